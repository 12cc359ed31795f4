using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>Counts down, holds the time that is left, lights a star for each pair, and shows a fortune when all are found.</summary>
public sealed class CrystalBall : Behaviour
{
    private const float StarRadius = 205, StarAngle = 27;

    public Sprite timeball, glowcolor, fortune;
    public Label timeballlabel;

    /// <summary>The rings that spread when the ball is full, and the fortune in its light.</summary>
    public SceneObject rings, vision;
    public Sprite[] stars = [];

    /// <summary>Empty, in the colour of the deal's level, with a dull star for each of its pairs.</summary>
    public void Prepare(Deal deal)
    {
        timeball.Color = glowcolor.Color = ColorOf(deal.Level);
        timeball.FillAmount = 0;
        timeballlabel.Text = "";
        foreach (var thing in new[] { glowcolor.Object, rings, vision })
            thing.Hide();
        foreach (var (i, star) in stars.Index())
        {
            var angle = float.DegreesToRadians((i - (deal.Pairs.Count - 1) / 2f) * StarAngle);
            star.At(StarRadius * MathF.Sin(angle), StarRadius * MathF.Cos(angle)).Picture = BallArt.Star(isLit: false);
            star.Object.Active = i < deal.Pairs.Count;
        }
    }

    public void Count(int number)
    {
        timeballlabel.ShowSum(number);
        timeballlabel.Object.Pop(1.4f);
    }

    public void LightStar(int index)
    {
        stars[index].Picture = BallArt.Star(isLit: true);
        stars[index].Object.Pop(2);
    }

    /// <summary>One of the level's three fortunes.</summary>
    public void Foretell(int level)
    {
        fortune.Picture = Resources.Picture(GameRandom.Pick(FortunesOf(level)));
        vision.Show();
    }

    private static string[] FortunesOf(int level) => level switch
    {
        1 => ["rainbow", "balloon", "ice-cream"],
        2 => ["gift", "butterfly", "lollipop"],
        3 => ["teddy-bear", "kite", "birthday-cake"],
        4 => ["rocket", "unicorn", "dolphin"],
        _ => ["crown", "trophy", "gem"],
    };

    private static Color ColorOf(int level) => level switch
    {
        1 => new(0.117f, 0.529f, 0.882f),
        2 => new(0.392f, 0.902f, 0.117f),
        3 => new(1, 0.98f, 0.059f),
        4 => new(1, 0.666f, 0.059f),
        _ => new(1, 0.274f, 0.098f),
    };
}
