using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// "Scale to 1.3 in 0.4 s" in one call. Each starts from the present value and takes the place of a running tween of its
/// kind on that object; 0 seconds apply at once. The result can be waited for in a routine.
/// </summary>
public static class TweenCalls
{
    public static Tween MoveTo(this SceneObject thing, Vector3 position, float seconds, Func<float, float>? ease = null)
    {
        var tween = thing.Need<PositionTween>();
        tween.InWorld = false;
        return tween.Begin(position, seconds, ease);
    }

    /// <summary>Keeps its depth.</summary>
    public static Tween MoveTo(this SceneObject thing, float x, float y, float seconds, Func<float, float>? ease = null) =>
        thing.MoveTo(thing.LocalPosition with { X = x, Y = y }, seconds, ease);

    public static Tween MoveToWorld(this SceneObject thing, Vector3 place, float seconds, Func<float, float>? ease = null)
    {
        var tween = thing.Need<PositionTween>();
        tween.InWorld = true;
        return tween.Begin(place, seconds, ease);
    }

    public static Tween ScaleTo(this SceneObject thing, float scale, float seconds, Func<float, float>? ease = null) =>
        thing.ScaleTo(new Vector3(scale), seconds, ease);

    public static Tween ScaleTo(this SceneObject thing, Vector3 scale, float seconds, Func<float, float>? ease = null) =>
        thing.Need<ScaleTween>().Begin(scale, seconds, ease);

    /// <summary>
    /// Counts from the present angle, which reads back as 0 to 360: from −11° to 0 that is nearly a whole turn. What shall come to
    /// rest takes <see cref="SwingTo"/>.
    /// </summary>
    public static Tween TurnTo(this SceneObject thing, float angle, float seconds, Func<float, float>? ease = null) =>
        thing.Need<RotationTween>().Begin(thing.LocalAngles with { Z = angle }, seconds, ease);

    public static Tween TurnTo(this SceneObject thing, Vector3 angles, float seconds, Func<float, float>? ease = null) =>
        thing.Need<RotationTween>().Begin(angles, seconds, ease);

    /// <summary>The short way round.</summary>
    public static Tween SwingTo(this SceneObject thing, float angle, float seconds, Func<float, float>? ease = null) =>
        thing.TurnTo(thing.Angle + Kit.DeltaAngle(thing.Angle, angle), seconds, ease);

    public static Tween FadeTo(this SceneObject thing, float alpha, float seconds, Func<float, float>? ease = null) =>
        thing.Need<AlphaTween>().Begin(alpha, seconds, ease);

    public static Tween ColorTo(this SceneObject thing, Color color, float seconds, Func<float, float>? ease = null) =>
        thing.Need<ColorTween>().Begin(color, seconds, ease);

    public static Tween WidthTo(this SceneObject thing, int width, float seconds, Func<float, float>? ease = null) =>
        thing.Need<WidthTween>().Begin(width, seconds, ease);

    public static Tween HeightTo(this SceneObject thing, int height, float seconds, Func<float, float>? ease = null) =>
        thing.Need<HeightTween>().Begin(height, seconds, ease);

    public static Tween FillTo(this SceneObject thing, float amount, float seconds, Func<float, float>? ease = null) =>
        thing.Need<FillTween>().Begin(amount, seconds, ease);

    /// <summary>Hands out values from one number to another, frame by frame.</summary>
    public static Tween Count(this SceneObject thing, float from, float to, float seconds, Action<float> changed, Func<float, float>? ease = null)
    {
        var tween = thing.Need<ValueTween>();
        tween.Changed = changed;
        tween.Value = from;
        return tween.Begin(to, seconds, ease);
    }
}
