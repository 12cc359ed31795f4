using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// A piece that follows the pointer while it is pressed. It is drawn as one with all its children, and in front of its
/// panel's others while it is held.
/// </summary>
public sealed class DragPiece : Behaviour
{
    public bool IsHeld { get; internal set; }

    /// <summary>How far the piece follows along each axis; zero holds it where it is.</summary>
    public Vector2 DragScale { get; set; } = Vector2.One;

    internal int DrawDepth => IsHeld ? int.MaxValue : Object.Widget?.Depth ?? 0;
}
