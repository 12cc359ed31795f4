using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>An area that hears swipes in four directions, each as soon as its way is clear, and one for each press.</summary>
public sealed class SwipeArea : HandControl, IAwaitsFinger
{
    /// <summary>A shorter stroke doesn't count.</summary>
    private const float Shortest = 60;

    /// <summary>Hears each swipe: (1, 0) to the right, (0, 1) up. False for one that leads nowhere.</summary>
    public Func<Vector2, bool> swiped;

    private Vector2? start;
    private bool isInVain;

    bool IAwaitsFinger.IsDeaf => false;

    protected override bool OnlyDrags => true;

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
        isInVain = !swiped(MathF.Abs(way.X) > MathF.Abs(way.Y) ? new(MathF.Sign(way.X), 0) : new(0, MathF.Sign(way.Y)));
        Changed.Call();
    }
}
