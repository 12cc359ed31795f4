/*
 * Gives clips one uniform way to read, write and blend a value of a scene object, whatever its
 * type. Each trait holds three delegates: one reads the current value, one blends two values at a
 * fraction t, and one writes a value back. Pose traits swap in a copy of Pose with a few fields
 * changed, so the other fields survive; the rest set the object or its widget directly.
 */
using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Something about an object that a clip can change.</summary>
internal sealed record Trait<T>(Func<SceneObject, T> Read, Action<SceneObject, T> Write, Func<T, T, float, T> Between)
{
    /// <summary>Only clips change this value, so it always goes back to its rest.</summary>
    public bool IsPose { get; init; }
}

internal static class Traits
{
    public static readonly Trait<float> None = new(static _ => 0, static (_, _) => { }, Mix);

    public static readonly Trait<Vector2> Offset = new(thing => new(thing.Pose.X, thing.Pose.Y), (thing, offset) => thing.Pose = thing.Pose with { X = offset.X, Y = offset.Y }, Vector2.Lerp) { IsPose = true };
    public static readonly Trait<float> OffsetX = new(thing => thing.Pose.X, (thing, x) => thing.Pose = thing.Pose with { X = x }, Mix) { IsPose = true };
    public static readonly Trait<float> OffsetY = new(thing => thing.Pose.Y, (thing, y) => thing.Pose = thing.Pose with { Y = y }, Mix) { IsPose = true };
    public static readonly Trait<float> Turn = new(thing => thing.Pose.Turn, (thing, angle) => thing.Pose = thing.Pose with { Turn = angle }, Mix) { IsPose = true };
    /// <summary>
    /// Pose stores growth beyond 1, so a scale of 1.2 is kept as 0.2. This must stay above Stance,
    /// which copies it while static fields are set in textual order.
    /// </summary>
    public static readonly Trait<Vector2> Scale = new(thing => new(1 + thing.Pose.GrowX, 1 + thing.Pose.GrowY), (thing, scale) => thing.Pose = thing.Pose with { GrowX = scale.X - 1, GrowY = scale.Y - 1 }, Vector2.Lerp) { IsPose = true };

    /// <summary>Stretched about its lower edge instead of its middle.</summary>
    public static readonly Trait<Vector2> Stance = Scale with
    {
        Write = (thing, scale) =>
        {
            Scale.Write(thing, scale);
            // With Bottom -50, a local scale of 1 and scale.Y 0.8, Sink becomes -10, as far as the
            // lower edge would rise. Without a widget it is 0.
            var feet = (thing.Widget?.LocalArea.Bottom ?? 0) * thing.LocalScale.Y;
            thing.Pose = thing.Pose with { Sink = feet * (1 - scale.Y) };
        },
    };

    public static readonly Trait<Vector2> Position = new(
        thing => new(thing.X, thing.Y),
        (thing, place) => thing.LocalPosition = new(place, thing.LocalPosition.Z),
        Vector2.Lerp);

    public static readonly Trait<float> Alpha = new(thing => thing.Alpha, (thing, alpha) => thing.Alpha = alpha, Mix);

    /// <summary>
    /// Widgets hold whole numbers and halves round to even, so 10.5 is stored and read back as 10.
    /// </summary>
    public static readonly Trait<float> Width = new(
        thing => thing.Widget?.Width ?? 0,
        (thing, width) => { if (thing.Widget is { } widget) widget.Width = (int)MathF.Round(width); },
        Mix);

    public static readonly Trait<float> Height = new(
        thing => thing.Widget?.Height ?? 0,
        (thing, height) => { if (thing.Widget is { } widget) widget.Height = (int)MathF.Round(height); },
        Mix);

    public static readonly Trait<bool> Shown = new(thing => thing.Active, (thing, shown) => thing.Active = shown, Step);

    /// <summary>
    /// The type needs its namespace here because this field hides its name.
    /// </summary>
    public static readonly Trait<Color> Color = new(
        thing => thing.Widget?.Color ?? Engine.Color.White,
        (thing, color) => { if (thing.Widget is { } widget) widget.Color = color; },
        Engine.Color.Lerp);

    public static readonly Trait<float> Fill = new(
        thing => (thing.Widget as Sprite)?.FillAmount ?? 0,
        (thing, amount) => { if (thing.Widget is Sprite sprite) sprite.FillAmount = amount; },
        Mix);

    public static readonly Trait<Picture?> Picture = new(
        thing => (thing.Widget as Sprite)?.Picture,
        (thing, picture) => { if (thing.Widget is Sprite sprite) sprite.Picture = picture; },
        Step);

    /// <summary>
    /// t isn't clamped: from 0 to 10, a t of 1.2 gives 12.
    /// </summary>
    private static float Mix(float from, float to, float t) => from + (to - from) * t;

    /// <summary>
    /// For values that can't be blended: even at 0.99 the old one stays.
    /// </summary>
    private static T Step<T>(T from, T to, float t) => t < 1 ? from : to;
}
