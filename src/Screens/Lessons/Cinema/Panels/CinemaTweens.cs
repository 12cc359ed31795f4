using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>How the cinema's things come, go and slide.</summary>
static class CinemaTweens
{
    private const float Strength = 6;

    /// <summary>From nothing to full size. It waits to be played.</summary>
    public static ScaleTween Growing(Func<float, float> ease) => new() { To = new(1), Duration = 0.2f, Method = ease, Enabled = false };

    public static void GrowIn(this ScaleTween tween)
    {
        tween.Object.Show();
        tween.Finished.Clear();
        tween.Forward();
    }

    public static void ShrinkAway(this ScaleTween tween)
    {
        tween.Finished.Set(tween.Object.Hide);
        tween.Reverse();
    }

    /// <summary>Slides a clipped list along one axis until this thing of it stands at a place. Any other list stays.</summary>
    public static void Bring(this Panel? list, SceneObject thing, Vector3 place, Vector3 axis, Action? arrived = null)
    {
        if (list is not { Clips: true })
            return;
        var now = list.Object.LocalPosition;
        list.Object.SpringTo(now + (place - list.Object.ToLocal(thing.Position) - now) * axis, Strength, arrived);
    }
}
