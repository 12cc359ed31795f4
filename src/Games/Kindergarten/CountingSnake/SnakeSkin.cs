using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The body: discs so close together that they make one curve through the joints, and a tail that wags.</summary>
public sealed class SnakeSkin : Behaviour
{
    public const int DiscsInLink = 6, DiscsInTail = 18;

    private const float Wag = 0.22f, WagSpeed = 3;

    /// <summary>The discs of each layer of colour, from the head to the tip of the tail.</summary>
    public SceneObject[][] coats;
    public float tailLength;

    /// <summary>The share of its width that the body has at a disc of the tail.</summary>
    public static float Taper(int disc) => 1 - 0.8f * MathF.Pow((disc + 1f) / DiscsInTail, 1.3f);

    public void Stretch(SnakeFigure snake)
    {
        var (last, disc) = (snake.joints.Length - 1, 0);
        var behind = snake[last] - snake[last - 1];
        for (var joint = 0; joint < last; joint++)
        {
            var (before, after) = (snake[Math.Max(joint - 1, 0)], joint + 2 <= last ? snake[joint + 2] : snake[last] + behind);
            for (var i = 1f; i <= DiscsInLink; i++)
                Put(Curve(before, snake[joint], snake[joint + 1], after, i / DiscsInLink));
        }
        var along = behind / Math.Max(behind.Length(), 1) * tailLength;
        for (var i = 1f; i <= DiscsInTail; i++)
        {
            var part = i / DiscsInTail;
            var swing = Wag * part * part * (float)Math.Sin(GameClock.Time * WagSpeed - part * 3);
            Put(snake[last] + along * part + new Vector2(-along.Y, along.X) * swing);
        }

        void Put(Vector2 place)
        {
            foreach (var coat in coats)
                coat[disc].LocalPosition = new(place, 0);
            disc++;
        }
    }

    /// <summary>From b to c, without a kink at either.</summary>
    private static Vector2 Curve(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}
