using System.Numerics;

namespace Tolvik.Engine;

/// <summary>One finger, or the mouse with its left button held, from its press to its release.</summary>
internal sealed class Finger(int id, bool isMouse, Vector2 start)
{
    public readonly int Id = id;
    public readonly bool IsMouse = isMouse;
    public readonly Vector2 Start = start;
    public Vector2 Position = start;
    public Vector2 Moved;
    public TouchPhase Phase = TouchPhase.Began;

    /// <summary>What hears of this finger until it is lifted.</summary>
    public SceneObject? Held;

    /// <summary>What is dragged: the held object, or the list that it lies in.</summary>
    public SceneObject? Dragged;

    public Collider? Over;

    public bool IsDown => Phase != TouchPhase.Ended;

    public void Follow(Vector2 place, bool isDown)
    {
        Moved = place - Position;
        Position = place;
        Phase = !isDown ? TouchPhase.Ended : Moved == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved;
    }
}
