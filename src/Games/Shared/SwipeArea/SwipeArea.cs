using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>An area that hears swipes in four directions, each as soon as its way is clear, and one for each press.</summary>
public sealed class SwipeArea : HandControl, IAwaitsFinger
{
    /// <summary>A shorter stroke doesn't count.</summary>
    private const float Shortest = 60;

    private Vector2? start;
    private bool isRefused;

    /// <summary>(1, 0) to the right, (0, 1) up.</summary>
    public Handlers<Vector2> Swiped { get; } = new();

    bool IAwaitsFinger.IsDeaf => false;

    protected override bool OnlyDrags => true;

    /// <summary>It was too short, or led nowhere.</summary>
    protected override bool IsUnmoved => start is not null || isRefused;

    /// <summary>For who has heard a swipe that leads nowhere: once the finger is lifted, the hand shows one that does.</summary>
    public void Refuse() => isRefused = true;

    protected override void OnGrab(Vector2 at) => (start, isRefused) = (at, false);

    protected override void OnMove(Vector2 from, Vector2 to)
    {
        var way = to - start ?? Vector2.Zero;
        // On the diagonal the way isn't clear yet.
        if (way.Length() < Shortest || MathF.Abs(MathF.Abs(way.X) - MathF.Abs(way.Y)) < 1)
            return;
        start = null;
        Swiped.Call(MathF.Abs(way.X) > MathF.Abs(way.Y) ? new(MathF.Sign(way.X), 0) : new(0, MathF.Sign(way.Y)));
        Changed.Call();
    }
}
