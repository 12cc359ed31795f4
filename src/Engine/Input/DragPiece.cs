using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// A piece that follows the pointer while it is held. It is drawn as one with all its children, and in front of its
/// panel's others while it is held. Where it was let go is for the game to judge.
/// </summary>
public class DragPiece : Behaviour, IPressed, IDragged, IFollowsPointer, IHearsFirst
{
    private SceneObject? parent;
    private Vector3 start;
    private Vector3 followed;

    /// <summary>How far the piece follows along each axis of its parent; zero holds it where it is.</summary>
    public Vector2 DragScale { get; set; } = Vector2.One;

    public Handlers Pressed { get; } = new();

    public Handlers Released { get; } = new();

    /// <summary>The pointer went far enough to make it a drag and no tap.</summary>
    public Handlers DragStarted { get; } = new();

    [NotCopied]
    public bool IsHeld
    {
        get;
        private set
        {
            field = value;
            Object.Game.Tree.OrderChanged();
        }
    }

    /// <summary>Whether the last press, which may still go on, became a drag.</summary>
    [NotCopied]
    public bool WasDragged { get; private set; }

    public virtual bool IsDraggable => true;

    internal int DrawDepth => IsHeld ? int.MaxValue : Object.Widget?.Depth ?? 0;

    public virtual void OnPress(bool isPressed)
    {
        IsHeld = isPressed;
        if (isPressed)
        {
            (parent, start, followed, WasDragged) = (Object.Parent, Object.LocalPosition, Vector3.Zero, false);
            Pressed.Call();
        }
        else
            Released.Call();
    }

    public virtual void OnDragStart()
    {
        WasDragged = true;
        DragStarted.Call();
    }

    public virtual void OnDrag(Vector2 moved) { }

    public virtual void OnDragEnd() { }

    void IFollowsPointer.OnFollow(Vector2 from, Vector2 to) => Follow(from, to);

    private protected virtual void Follow(Vector2 from, Vector2 to)
    {
        var tree = Object.Game.Tree;
        var step = new Vector3((tree.ToParent(Object, to) - tree.ToParent(Object, from)) * DragScale, 0);
        followed += step;
        Object.LocalPosition += step;
    }

    /// <summary>The finger trembles in a tap: that must not leave the piece beside its place.</summary>
    internal void Settle()
    {
        if (!WasDragged && Object.Parent == parent && Object.LocalPosition == start + followed)
            Object.LocalPosition = start;
    }

    protected internal override void OnDisabled() => IsHeld = false;
}
