using Mirell.Extension;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>
/// Turns the swipes and taps of a scene into directions. Each of the two kinds has a switch of its own, and each direction
/// of either; a tap's direction is seen from a point of reference.
/// </summary>
public sealed class InputManager : SwipeReader
{
    private static readonly Shared<InputManager?> _instance = new(() => null);

    public bool enableDebugLog;

    /// <summary>Called whenever the switch of a pair of directions is set, also to what it was.</summary>
    public Action? OnHorizontalSwipeToTrue, OnHorizontalSwipeToFalse, OnVerticalSwipeToTrue, OnVerticalSwipeToFalse;
    public bool isEnableSwipe, isEnableSwipeUp, isEnableSwipeDown, isEnableSwipeLeft, isEnableSwipeRight;

    /// <summary>After each swipe in a direction that is switched on.</summary>
    public Action? OnSwipePlaySound;

    public Camera? cam;
    public SceneObject? tapObjectReference;

    /// <summary>World units around the point of reference in which a tap has no direction.</summary>
    public float minimumTapDistance = 0.2f;
    public bool isEnableTap, isEnableTapUp, isEnableTapDown, isEnableTapLeft, isEnableTapRight;
    public Action? OnTapUp, OnTapDown, OnTapLeft, OnTapRight, OnTapPress, OnTapRelease, OnTapPlaySound;

    /// <summary>The scene's; null in a scene without one.</summary>
    public static InputManager? Instance => _instance.Value ??= Finder.First<InputManager>();

    public bool isEnableSwipeHorizontal
    {
        set
        {
            isEnableSwipeLeft = isEnableSwipeRight = value;
            (value ? OnHorizontalSwipeToTrue : OnHorizontalSwipeToFalse)?.Invoke();
        }
    }

    public bool isEnableSwipeVertical
    {
        set
        {
            isEnableSwipeUp = isEnableSwipeDown = value;
            (value ? OnVerticalSwipeToTrue : OnVerticalSwipeToFalse)?.Invoke();
        }
    }

    public bool isEnableTapHorizontal { set => isEnableTapLeft = isEnableTapRight = value; }

    public bool isEnableTapVertical { set => isEnableTapUp = isEnableTapDown = value; }

    public Camera? TapCamera => cam ??= InterfaceCamera.Current;

    public SceneObject TapObjectReference => tapObjectReference ??= Object;

    protected override void OnCreated()
    {
        if (_instance.Value is not null && _instance.Value != this)
            Object.Destroy();
        else
            _instance.Value = this;
    }

    protected override void Update()
    {
        if (isEnableSwipe)
            DetectSwipe();
        if (isEnableTap)
            DetectTap();
    }

    protected override void OnSwipe(Way way)
    {
        (IsAcross(way) ? "Horizontal Swipe" : "Verticle Swipe").ConditionLog(enableDebugLog);
        if (!(way switch { Way.Up => isEnableSwipeUp, Way.Down => isEnableSwipeDown, Way.Left => isEnableSwipeLeft, _ => isEnableSwipeRight }))
            return;
        $"{way} Swipe".ConditionLog(enableDebugLog);
        base.OnSwipe(way);
        OnSwipePlaySound?.Invoke();
    }

    private void DetectTap()
    {
        if (Pointer.Touches is not [var touch, ..])
            return;
        if (touch.Phase == TouchPhase.Began)
            TapOnPress(TapCamera?.FromStage(touch.Position) ?? Pointer.World);
        else if (touch.Phase == TouchPhase.Ended)
            TapOnRelease();
    }

    private void TapOnRelease() => OnTapRelease?.Invoke();

    private void TapOnPress(Vector3 place)
    {
        var reference = TapObjectReference.Position;
        if (Vector3.Distance(reference, place) < minimumTapDistance)
            return;
        OnTapPress?.Invoke();
        // Whether it lies beside or above is told from the middle of the world, on which side from the point of reference.
        if (Along(new(place.X, place.Y)) is not { } axis)
            return;
        (IsAcross(axis) ? "Horizontal Tap" : "Vertical Tap").ConditionLog(enableDebugLog);
        var beyond = IsAcross(axis) ? place.X - reference.X : place.Y - reference.Y;
        var (way, isOn, tapped) = (axis, beyond) switch
        {
            (Way.Left or Way.Right, > 0) => (Way.Right, isEnableTapRight, OnTapRight),
            (Way.Left or Way.Right, < 0) => (Way.Left, isEnableTapLeft, OnTapLeft),
            (_, > 0) => (Way.Up, isEnableTapUp, OnTapUp),
            (_, < 0) => (Way.Down, isEnableTapDown, OnTapDown),
            _ => (axis, false, null),
        };
        if (!isOn)
            return;
        if (tapped is not null)
            $"{way} Tap".ConditionLog(enableDebugLog);
        tapped?.Invoke();
        OnTapPlaySound?.Invoke();
    }

    private static bool IsAcross(Way way) => way is Way.Left or Way.Right;
}
