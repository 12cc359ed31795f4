using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>
/// Turns the ring by swipes. A quick one flings it; then, as after a slow one, it turns on until a planet is in front. While it
/// turns it takes no new touch.
/// </summary>
public sealed class SmoothTouchRotation : RingPiece
{
    private const float FlingPace = 6, SettlingPace = 4;

    /// <summary>The ring follows the finger too.</summary>
    public bool isDragRotationActive;

    /// <summary>What is quicker and longer flings the ring.</summary>
    public float swipeTimeVal = 0.3f, swipteDistVal = 100;

    /// <summary>Degrees a second.</summary>
    public float rotationVelocity = 250;

    /// <summary>Seconds of a fling.</summary>
    public float stopRotaionTime = 1.5f;

    /// <summary>The shortest swipe that turns the ring.</summary>
    public float thr = 80;

    /// <summary>A fling is running.</summary>
    [NotCopied] public bool rotate;

    /// <summary>The ring turns on to the next planet.</summary>
    [NotCopied] public bool snapTouch;

    /// <summary>It does so because it stood with none in front.</summary>
    [NotCopied] public bool fixRotation;

    [NotCopied] public bool rotateClockWise, allowRot;
    [NotCopied] public float speed, swipteDist, swipeTime;

    private int? finger;
    private Vector2 fingerStartPos, fingerLastPos;
    private float touchStartTime, lastRot;
    private bool isSlowed;

    public bool IsSettling => snapTouch && swipteDist > thr || fixRotation;

    /// <summary>Only between these heights does a finger turn the ring.</summary>
    private static bool IsInBand(Vector2 point) => Screen.FromStage(point).Y is var y && y > Screen.Height / 2.5f && y < Screen.Height / 1.2f;

    public void SlowDown()
    {
        if (!isSlowed)
            (speed, isSlowed) = (speed / 2, true);
    }

    public void SpeedUp()
    {
        if (isSlowed)
            (speed, isSlowed) = (speed * 2, false);
    }

    /// <summary>Ends every turn that runs by itself.</summary>
    public void Rest()
    {
        rotate = snapTouch = fixRotation = false;
        Cancel(EndFling);
    }

    protected override void Start() => speed = rotationVelocity;

    protected override void Update()
    {
        allowRot = Object.LocalAngles.Y == lastRot;
        lastRot = Object.LocalAngles.Y;
        if (finger is null && allowRot && !rotate && !IsSettling)
            Take();
        else if (finger is not null)
            Follow();
        if (rotate)
            Turn(FlingPace);
        else if (IsSettling)
        {
            objr.interceptNow = true;
            Turn(SettlingPace);
        }
    }

    protected override void OnDisabled() => finger = null;

    private void Take()
    {
        foreach (var touch in Pointer.Touches)
        {
            if (touch.Phase != TouchPhase.Began || !IsInBand(touch.Position))
                continue;
            Rest();
            (finger, fingerStartPos, fingerLastPos, touchStartTime) = (touch.Id, touch.Position, touch.Position, GameClock.Time);
            (speed, isSlowed, objr.rotateOnLoadBool) = (rotationVelocity, false, false);
            return;
        }
    }

    private void Follow()
    {
        Touch? held = null;
        foreach (var touch in Pointer.Touches)
            if (touch.Id == finger)
                held = touch;
        if (held is { Phase: not (TouchPhase.Ended or TouchPhase.Cancelled) } going && IsInBand(going.Position))
        {
            if (isDragRotationActive)
                TurnBy((fingerLastPos.X - going.Position.X) / PlanetsSetter.Radius * (180 / MathF.PI));
            fingerLastPos = going.Position;
            return;
        }
        finger = null;
        Measure(held?.Position ?? fingerLastPos);
        if (swipteDist > thr)
            Sounds?.PlaySwipeClip();
        if (held is { Phase: TouchPhase.Ended } && swipeTime < swipeTimeVal && swipteDist > swipteDistVal)
        {
            rotate = true;
            After(stopRotaionTime, EndFling);
        }
        else
            snapTouch = true;
    }

    private void Measure(Vector2 end)
    {
        var way = end - fingerStartPos;
        (swipteDist, swipeTime) = (way.Length(), GameClock.Time - touchStartTime);
        if (Math.Abs(way.X) > Math.Abs(way.Y))
            rotateClockWise = way.X > 0;
    }

    private void EndFling() => (rotate, snapTouch) = (false, true);

    private void Turn(float pace) => TurnBy((rotateClockWise ? -1 : 1) * speed * pace * GameClock.FrameTime);

    private void TurnBy(float degrees) => Object.LocalAngles += new Vector3(0, degrees, 0);
}
