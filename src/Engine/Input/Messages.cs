using System.Numerics;

namespace Tolvik.Engine;

// What a component may hear about the pointer. Messages go to the object whose collider lies in front; each of its enabled
// components that has the handler is called, after its start. Handlers may hide or destroy anything, themselves included.

public interface IPressed
{
    /// <summary>
    /// True when a finger or the mouse goes down on the object, false when that one is lifted again, wherever it then is.
    /// </summary>
    void OnPress(bool isPressed);
}

public interface IClicked
{
    /// <summary>Pressed and released on this object without a drag between. Comes after the release.</summary>
    void OnClick();
}

public interface IHovered
{
    /// <summary>The mouse came onto the object or left it, with no button held.</summary>
    void OnHover(bool isOver);
}

/// <summary>
/// The object can be dragged: movement of more than 40 units is then a drag and no longer a click. Where nothing can be
/// dragged, a finger may wander and still click.
/// </summary>
public interface IDragged
{
    bool IsDraggable => true;

    void OnDragStart() { }

    /// <summary>Moved by so many stage units. The first movement includes all since the press.</summary>
    void OnDrag(Vector2 moved) { }

    /// <summary>After the release, and after what lies below heard of the drop.</summary>
    void OnDragEnd() { }
}

public interface IDraggedOver
{
    /// <summary>A held pointer came onto this object. <paramref name="held"/> is what was pressed: maybe this object itself.</summary>
    void OnDragOver(SceneObject held);

    void OnDragOut(SceneObject held);
}

public interface IDropTarget
{
    /// <summary>Something was dragged and let go over this object.</summary>
    void OnDrop(SceneObject dropped);
}

public interface ISelected
{
    /// <summary>This object now gets what is typed, or no longer does. A press elsewhere takes the selection away.</summary>
    void OnSelect(bool isSelected);
}

public interface IScrolled
{
    /// <summary>The wheel was turned over this object or over something inside it; up is positive.</summary>
    void OnScroll(float notches);
}

/// <summary>Moves with the pointer from the press on, before the movement counts as a drag.</summary>
public interface IFollowsPointer
{
    void OnFollow(Vector2 from, Vector2 to);
}

/// <summary>A piece that is dragged, drawn on or held. If a finger takes it while it is locked, it hears the press once it is free.</summary>
public interface IAwaitsFinger
{
    /// <summary>It is locked now. Where one touch may be the whole answer this is always false, and none that came too early is heard.</summary>
    bool IsDeaf { get; }
}

/// <summary>On the engine's own controls: they hear a message before a game's behaviours on the same object, which then find them up to date.</summary>
internal interface IHearsFirst;
