using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

static class SlidingIn
{
    /// <summary>Waits so far beside its place, and slides there when the tween runs forward.</summary>
    public static PositionTween SlidesIn(this Component thing, float away)
    {
        var place = thing.Object.LocalPosition;
        var start = thing.Object.LocalPosition = place with { X = place.X + away };
        return thing.Object.Add(new PositionTween { From = start, To = place, Duration = 0.3f, Method = Ease.Out, Enabled = false });
    }
}
