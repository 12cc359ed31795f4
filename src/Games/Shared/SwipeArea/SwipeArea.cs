using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>An area that hears swipes in four directions, each as soon as its way is clear, and one for each press.</summary>
public sealed class SwipeArea : HandControl, IAwaitsFinger
{
    /// <summary>A shorter stroke doesn't count.</summary>
    private const float Shortest = 60;

    private const float ArrowReach = 130;

    /// <summary>Hears each swipe: (1, 0) to the right, (0, 1) up. False for one that leads nowhere.</summary>
    public Func<Vector2, bool> swiped;

    /// <summary>Arrows or signs that lie over it, each with its direction. A tap on one in sight does what a swipe its way does.</summary>
    public (SceneObject Arrow, Vector2 Way)[] arrows = [];

    /// <summary>Asked as the finger is lifted: whether its touch has moved what lies there.</summary>
    public Func<bool>? lifted;

    private Vector2? start;
    private bool isInVain;

    bool IAwaitsFinger.IsDeaf => false;

    protected override bool OnlyDrags => isInVain;

    /// <summary>It was too short, or led nowhere.</summary>
    protected override bool IsUnmoved => isInVain;

    protected override void OnGrab(Vector2 at) => (start, isInVain) = (at, true);

    protected override void OnMove(Vector2 from, Vector2 to)
    {
        var way = to - start ?? Vector2.Zero;
        // On the diagonal the way isn't clear yet.
        if (way.Length() < Shortest || MathF.Abs(MathF.Abs(way.X) - MathF.Abs(way.Y)) < 1)
            return;
        start = null;
        Hear(MathF.Abs(way.X) > MathF.Abs(way.Y) ? new(MathF.Sign(way.X), 0) : new(0, MathF.Sign(way.Y)));
    }

    protected override void OnLift(Vector2 at, bool isTap)
    {
        var tapped = Array.Find(arrows, each =>
            each.Arrow.ActiveInHierarchy && Vector2.Distance(Object.FromStage(each.Arrow.MiddleOnStage), at) < ArrowReach);
        if (isTap && tapped.Arrow is not null)
            Hear(tapped.Way);
        isInVain &= lifted?.Invoke() != true;
    }

    private void Hear(Vector2 way)
    {
        isInVain = !swiped(way);
        Changed.Call();
    }
}
