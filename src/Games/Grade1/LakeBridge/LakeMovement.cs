using Tolvik.Engine;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>Moves the lake's waves to the right by a step each frame, and wraps them round.</summary>
public sealed class LakeMovement : Behaviour
{
    /// <summary>World units a frame.</summary>
    public float speed;

    protected override void Update()
    {
        var x = Object.Position.X + speed;
        Object.Position = new(x >= 1 ? -1 : x, Object.Position.Y, 0);
    }
}
