using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Lists of handlers for what happens to an object, for scenes and code that bind without a behaviour of their own.</summary>
public sealed class EventTrigger : Behaviour, IPressed, IClicked, IHovered, IDraggedOver, IDragged, IDropTarget, IControl
{
    public Handlers Pressed { get; } = new();

    /// <summary>The finger was lifted, wherever it then was.</summary>
    public Handlers Released { get; } = new();

    public Handlers Clicked { get; } = new();

    public Handlers HoverOver { get; } = new();

    public Handlers HoverOut { get; } = new();

    /// <summary>A held pointer came onto the object, be it this one or another that is held.</summary>
    public Handlers DragOver { get; } = new();

    public Handlers DragOut { get; } = new();

    /// <summary>With a handler here or in <see cref="DragEnded"/> the object counts as draggable.</summary>
    public Handlers DragStarted { get; } = new();

    public Handlers DragEnded { get; } = new();

    public Handlers<Vector2> Dragged { get; } = new();

    public Handlers<SceneObject> Dropped { get; } = new();

    public bool IsDraggable => DragStarted.Count + DragEnded.Count + Dragged.Count > 0;

    Handlers IControl.Does => Pressed.Count > 0 ? Pressed : Released.Count > 0 ? Released : Clicked;

    public void OnPress(bool isPressed) => (isPressed ? Pressed : Released).Call();

    public void OnClick() => Clicked.Call();

    public void OnHover(bool isOver) => (isOver ? HoverOver : HoverOut).Call();

    public void OnDragOver(SceneObject held) => DragOver.Call();

    public void OnDragOut(SceneObject held) => DragOut.Call();

    public void OnDragStart() => DragStarted.Call();

    public void OnDrag(Vector2 moved) => Dragged.Call(moved);

    public void OnDragEnd() => DragEnded.Call();

    public void OnDrop(SceneObject dropped) => Dropped.Call(dropped);
}
