using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>
/// Ripples over the whole screen: rings of light and shade, which push the stars aside as they pass. It is drawn from triangles
/// alone, and at rest from none.
/// </summary>
public sealed class ImpactWave : Widget
{
    private const int Spokes = 48, Rings = 20;

    /// <summary>After these seconds a ripple has left the screen.</summary>
    private const float Life = 1.5f;

    /// <summary>Seconds in which it passes a point.</summary>
    private const float Passing = 0.5f;

    /// <summary>Units that a strength of 1 moves a star.</summary>
    private const float Push = 160;

    /// <summary>The profile of a ripple from its front inwards, as (part, height); 0.5 is still water.</summary>
    public (float At, float Height)[] waveform =
        [(0, 0.5f), (0.05f, 1), (0.15f, 0.1f), (0.25f, 0.8f), (0.35f, 0.3f), (0.45f, 0.6f), (0.55f, 0.4f), (0.65f, 0.55f), (0.75f, 0.46f), (0.85f, 0.52f), (0.99f, 0.5f)];

    public float refractionStrength = 0.5f, reflectionStrength = 0.7f;
    public Color reflectionColor = new(0.5f, 0.5f, 0.5f);

    /// <summary>Heights of the screen a second.</summary>
    public float waveSpeed = 1.25f;

    [NotCopied] public Droplet[] droplets = [new(), new(), new()];
    [NotCopied] public int dropCount;

    /// <summary>A ripple that still crosses the screen.</summary>
    public bool IsMoving
    {
        get
        {
            foreach (var droplet in droplets)
                if (droplet.time < Life)
                    return true;
            return false;
        }
    }

    /// <summary>Starts a ripple in the place of the oldest; (0, 0) is the lower left of the screen, (1, 1) the upper right.</summary>
    public void setImpactPos(float x, float y)
    {
        GameLog.Debug($"position : {x}, {y}");
        droplets[dropCount++ % droplets.Length].Start(new(x, y));
    }

    public void setBottom() => setImpactPos(0.5f, 0.1f);

    public void setLeft() => setImpactPos(0.1f, 0.5f);

    public void setRight() => setImpactPos(0.9f, 0.5f);

    public void setTop() => setImpactPos(0.5f, 0.9f);

    /// <summary>Where a point of the stage is seen through the ripples.</summary>
    public Vector2 Refracted(Vector2 point)
    {
        var moved = Vector2.Zero;
        foreach (var droplet in droplets)
        {
            var time = droplet.time;
            var way = point - OnStage(droplet);
            if (time < Life && way.Length() is > 1 and var distance)
                moved += way / distance * (HeightAfter(time - distance / Reach) * Strength(time) * refractionStrength * Push);
        }
        return point + moved;
    }

    protected override void Draw(in Pen pen)
    {
        foreach (var droplet in droplets)
            if (droplet.time < Life)
                DrawRipple(pen, OnStage(droplet), droplet.time);
    }

    /// <summary>Units of the stage a second.</summary>
    private float Reach => waveSpeed * Screen.Size.Y;

    private static float Strength(float time) => 1 - time / Life;

    private Vector2 OnStage(Droplet droplet) => (droplet.position - new Vector2(0.5f)) * Screen.Size;

    /// <summary>Above or below the still water, −1 to 1, so long after the front has passed.</summary>
    private float HeightAfter(float since)
    {
        since /= Passing;
        for (var i = 1; i < waveform.Length; i++)
            if (since >= waveform[i - 1].At && since < waveform[i].At)
            {
                var part = (since - waveform[i - 1].At) / (waveform[i].At - waveform[i - 1].At);
                return (Kit.Lerp(waveform[i - 1].Height, waveform[i].Height, part * part * (3 - 2 * part)) - 0.5f) * 2;
            }
        return 0;
    }

    private void DrawRipple(in Pen pen, Vector2 middle, float time)
    {
        pen.Use(null);
        var before = -1;
        for (var ring = 0; ring <= Rings; ring++)
        {
            var since = Math.Min(ring * Passing / Rings, time);
            var height = HeightAfter(since) * Strength(time) * reflectionStrength;
            var light = height > 0 ? Color.Lerp(reflectionColor, Color.White, 0.6f) : new Color(0.04f, 0.02f, 0.2f);
            var tint = pen.Tint(light.WithAlpha(MathF.Abs(height) * 0.8f));
            var (radius, first) = ((time - since) * Reach, 0);
            for (var spoke = 0; spoke < Spokes; spoke++)
            {
                var (sin, cos) = MathF.SinCos(spoke * MathF.Tau / Spokes);
                var corner = pen.Corner(middle.X + cos * radius, middle.Y + sin * radius, 0, 0, tint);
                if (spoke == 0)
                    first = corner;
            }
            for (var spoke = 0; before >= 0 && spoke < Spokes; spoke++)
            {
                var next = (spoke + 1) % Spokes;
                pen.Triangle(before + spoke, first + spoke, first + next);
                pen.Triangle(before + spoke, first + next, before + next);
            }
            before = first;
            if (since >= time)
                return;
        }
    }

    public sealed class Droplet
    {
        /// <summary>Long ago.</summary>
        private float start = -1000;

        /// <summary>In parts of the screen.</summary>
        public Vector2 position { get; private set; }

        /// <summary>Seconds since it began.</summary>
        public float time => GameClock.Time - start;

        public void Start(Vector2 place) => (position, start) = (place, GameClock.Time);

        /// <summary>Begins anew anywhere.</summary>
        public void Reset() => Start(new(GameRandom.Value, GameRandom.Value));
    }
}
