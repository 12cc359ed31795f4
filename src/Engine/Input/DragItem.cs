using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// A piece that is dragged from one <see cref="DropArea"/> to another and becomes a child of the one it is let go over, or
/// of its old parent again. A tap doesn't move it. A game's own kind overrides the steps, which come in this order: press,
/// drag start, drag, <see cref="ReleaseOver"/>, <see cref="DropEnded"/>, release.
/// </summary>
public class DragItem : DragPiece
{
    [NotCopied]
    private Collider? lifted;

    /// <summary>False leaves presses, drags and drops unheard.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Where it goes back to when nothing takes it.</summary>
    public SceneObject? Home { get; set; }

    public override bool IsDraggable => Interactable;

    public override void OnPress(bool isPressed)
    {
        if (isPressed ? !Interactable : !IsHeld)
            return;
        if (!isPressed && WasDragged)
        {
            var below = Pointer.At(Pointer.Position)?.Object;
            if (lifted is not null)
                lifted.Enabled = true;
            lifted = null;
            ReleaseOver(below);
            DropEnded();
        }
        base.OnPress(isPressed);
    }

    public override void OnDragStart()
    {
        if (!IsHeld)
            return;
        // Out of the way, so that what lies below is found.
        lifted = Object.Find<Collider>() is { Enabled: true } collider ? collider : null;
        if (lifted is not null)
            lifted.Enabled = false;
        Home = Object.Parent;
        base.OnDragStart();
        Object.FindInParents<Grid>()?.Reposition();
    }

    public override void OnDrag(Vector2 moved)
    {
        if (IsHeld)
            base.Follow(Vector2.Zero, moved);
    }

    /// <summary>Gives the piece its new parent. <paramref name="surface"/> is what lies below the pointer; null over nothing.</summary>
    protected virtual void ReleaseOver(SceneObject? surface)
    {
        var parent = surface?.FindInParents<DropArea>()?.Holder ?? Home;
        if (!parent.Exists())
            return;
        if (parent != Object.Parent)
            Object.SetParent(parent, Keep.World);
        Home = parent;
        Object.FindInParents<Grid>()?.Reposition();
    }

    protected virtual void DropEnded() { }

    private protected override void Follow(Vector2 from, Vector2 to) { }

    protected internal override void OnDisabled()
    {
        if (lifted is not null)
            lifted.Enabled = true;
        lifted = null;
        base.OnDisabled();
    }
}

/// <summary>Takes pieces that are let go over it or over something in it.</summary>
public sealed class DropArea : Component
{
    /// <summary>What the pieces become children of, if not this object itself.</summary>
    public SceneObject? Reparent { get; set; }

    internal SceneObject Holder => Reparent.Exists() ? Reparent : Object;
}
