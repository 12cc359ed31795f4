using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>The jar that the stars fly into. Each one that arrives is seen inside, and makes it shine more.</summary>
public sealed class StarJar : Behaviour
{
    public const string Absorb = "JarsAndStars_Absorb", StarsEnter = "JarsAndStars_StarsEnter";
    public const float MiddleY = 172;

    public Animator motion;
    public SceneObject mouth, light, burst;

    /// <summary>Sounds for as long as it draws things in.</summary>
    public AudioSource hum;

    public SceneObject[] inside = [];

    public void Open()
    {
        motion.Play(Absorb);
        hum.Play();
    }

    public void Close(bool isFull)
    {
        motion.Play(StarsEnter);
        hum.Stop();
        burst.Active = isFull;
    }

    /// <summary>So many of all the stars that fell are in it. The fewer fell, the larger they are.</summary>
    public void Hold(int stars, int of)
    {
        const float room = 290;
        var columns = (int)MathF.Ceiling(MathF.Sqrt(Math.Max(of, 2)));
        var (pitch, rows) = (room / columns, (of + columns - 1) / columns);
        foreach (var (i, star) in inside.Index())
        {
            var inRow = Math.Min(columns, of - i / columns * columns);
            star.LocalPosition = new((i % columns - (inRow - 1) / 2f) * pitch, MiddleY + (i / columns - (rows - 1) / 2f) * pitch * 0.9f, 0);
            star.LocalScale = new(pitch * 1.1f / StarArt.StarSize);
            star.Active = i < stars;
        }
        light.FadeTo(stars / (float)Math.Max(of, 1), stars > 0 ? 0.3f : 0);
    }

    protected override void Update() => hum.Mute = GameClock.Scale == 0;
}
