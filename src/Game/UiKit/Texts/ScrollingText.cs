using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A line that runs to the left and starts again once it has passed.</summary>
public sealed class ScrollingText : Behaviour
{
    [NotCopied] public float startingPosX, size;

    /// <summary>World units a second.</summary>
    public float speed = 0.1f;

    protected override void Start() => startingPosX = Object.X;

    protected override void Update()
    {
        size = Object.Get<Label>().Width;
        var left = Vector3.Normalize(Object.ToWorld(-Vector3.UnitX) - Object.ToWorld(Vector3.Zero));
        Object.Position += left * speed * GameClock.FrameTime;
        if (MathF.Abs(Object.X) > size + startingPosX)
            Object.LocalPosition = new(startingPosX, Object.Y, 0);
    }
}
