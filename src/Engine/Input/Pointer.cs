using System.Numerics;

namespace Tolvik.Engine;

public enum MouseButton { Left, Right, Middle }

/// <summary>
/// The mouse and the fingers, for code that reads them directly. A held left button is also a touch, and the finger that plays
/// also holds the left button, so code that reads only one of them works with both.
/// </summary>
/// <remarks>
/// Of several fingers, the last one that took hold of something is the pointer; one that draws stays it. One that lies still for
/// half a second when another one comes only rests, like the thumb of a child who holds a tablet: what it lies on is free for the
/// other one, and once that one has taken hold of something, it taps nothing when it is lifted.
/// </remarks>
public static class Pointer
{
    private static PointerDispatch State => RunningGame.Current.Pointer;

    /// <summary>All fingers that play, the pointer first. One that was lifted in this frame is still here, as ended.</summary>
    public static IReadOnlyList<Touch> Touches => State.Touches;

    /// <summary>
    /// Stage units from the centre, y up: of the finger that a running message is about, else of the one that plays, else of
    /// the mouse.
    /// </summary>
    public static Vector2 Position => State.Position;

    /// <summary>The pointer's place in pixels from the bottom left; see <see cref="Screen"/>.</summary>
    public static Vector2 ScreenPosition => Screen.FromStage(Position);

    /// <summary>The pointer's place in the world, as the interface's camera sees it.</summary>
    public static Vector3 World => State.Tree.ViewOf("Default").FromStage(Position, 0);

    /// <summary>
    /// The pointer's place in an object's own units: the local position that one of its children would need to lie there.
    /// </summary>
    public static Vector2 In(SceneObject parent) => State.Tree.ToLocal(parent, Position) ?? Vector2.Zero;

    /// <summary>Stage units since the last frame.</summary>
    public static Vector2 Moved => State.Moved;

    /// <summary>The movement as an axis: 1 for 20 units in a frame.</summary>
    public static Vector2 Axes => Moved / 20;

    /// <summary>Notches that the wheel turned since the last frame, up is positive.</summary>
    public static float Wheel => State.Wheel;

    /// <summary>Went down in this frame.</summary>
    public static bool Pressed(MouseButton button = MouseButton.Left) => State.IsPressed(button);

    public static bool Held(MouseButton button = MouseButton.Left) => State.IsHeld(button);

    /// <summary>Was let go in this frame.</summary>
    public static bool Released(MouseButton button = MouseButton.Left) => State.IsReleased(button);

    /// <summary>In a press: nobody meant it. The finger was lifted here after a drag, and bounced.</summary>
    public static bool Bounces => State.Bounces;

    /// <summary>
    /// Asked in a press or a click: it is the second half of a double tap, so it doesn't take back what the first half has done. The first
    /// half is the first tap that asks; quick ones on the same thing belong to it for two seconds. Ask only where the tap would be obeyed.
    /// </summary>
    public static bool TapsAgain() => State.TapsAgain();

    /// <summary>In a release: the finger taps nothing. It only rested here while another one played, or came too early.</summary>
    public static bool IsOutplayed => State.IsOutplayed;

    /// <summary>No finger is down, or the one that plays has lain still for half a second. It may belong to a child who waits.</summary>
    public static bool LiesStill => State.LiesStill;

    /// <summary>What lies under the pointer and takes touches; null over nothing.</summary>
    public static Collider? Over => State.Over;

    /// <summary>In a release: the other thing of the same kind onto which a finger has drawn this one. Null if it only taps, or taps nothing.</summary>
    public static T? DrawnOnto<T>(T thing) where T : Component =>
        !IsOutplayed && Over?.Object.Find<T>() is { } other && other != thing ? other : null;

    /// <summary>In a release or a click: how far the finger has drawn since it came down.</summary>
    public static Vector2 Stroke => State.Stroke;

    /// <summary>Nothing that lay under the finger hears it, it came too early, or it was let go beside the button that it had pressed.</summary>
    public static bool IsUnheard => State.IsUnheard;

    /// <summary>What would take a touch at a place of the stage.</summary>
    public static Collider? At(Vector2 point) => State.Tree.TouchedAt(point);

    /// <summary>The object that gets what is typed.</summary>
    public static SceneObject? Selected
    {
        get => State.Selected;
        set => State.Selected = value;
    }

    /// <summary>
    /// While true no object hears of new presses, drags, clicks or the wheel. What is held is still released. Reading the
    /// pointer here goes on.
    /// </summary>
    public static bool EventsIgnored
    {
        get => State.EventsIgnored;
        set => State.EventsIgnored = value;
    }
}
