namespace Tolvik.Engine;

/// <summary>Curves from 0 to 1 for tweens and clips. Any function from 0–1 to 0–1 (it may overshoot between) serves as one.</summary>
public static class Ease
{
    public static float Linear(float t) => t;

    public static float In(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    public static float Out(float t) => MathF.Sin(t * MathF.PI / 2);

    public static float InOut(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    public static float InQuart(float t) => t * t * t * t;

    public static float OutQuart(float t) => 1 - InQuart(1 - t);

    /// <summary>For what goes out: it hops where it stands, then leaves.</summary>
    public static float BounceOut(float t) => 1 - BounceIn(1 - t);

    /// <summary>Bounces so little that even a large thing doesn't flicker.</summary>
    public static float SoftBounceIn(float t) => (InOut(t) + BounceIn(t)) / 2;

    public static float SoftBounceOut(float t) => 1 - SoftBounceIn(1 - t);

    /// <summary>For what comes in: it arrives early and bounces at its goal, like a dropped ball.</summary>
    public static float BounceIn(float t)
    {
        const float n = 7.5625f, d = 2.75f;
        return t switch
        {
            < 1 / d => n * t * t,
            < 2 / d => n * (t -= 1.5f / d) * t + 0.75f,
            < 2.5f / d => n * (t -= 2.25f / d) * t + 0.9375f,
            _ => n * (t -= 2.625f / d) * t + 0.984375f,
        };
    }

    /// <summary>Goes a little too far and comes back: for things that pop in.</summary>
    public static float BackOut(float t) => 1 + 2.70158f * MathF.Pow(t - 1, 3) + 1.70158f * MathF.Pow(t - 1, 2);

    public static float BackIn(float t) => 1 - BackOut(1 - t);
}
