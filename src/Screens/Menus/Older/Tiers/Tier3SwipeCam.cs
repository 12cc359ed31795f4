using System.Numerics;
using Tolvik.Engine;
using Tolvik.Screens.Menus.Older.Ring;

namespace Tolvik.Screens.Menus.Older.Tiers;

/// <summary>
/// Circles a group of planets when it is swiped, slower and slower, until it looks at one of them. A picture is always seen from
/// the front, so it is the group that turns.
/// </summary>
public sealed class Tier3SwipeCam : Behaviour
{
    private const float Tick = 1;

    public float minSwipeDist = 50, maxSwipeTime = 0.5f;

    /// <summary>Degrees a second after a touch.</summary>
    public float originalSpeed = 250;

    /// <summary>Seconds until it looks for a planet.</summary>
    public float originalTime = 3;

    /// <summary>If it turns anticlockwise, it stops so many seconds after it has found a planet.</summary>
    public float fixRotVal = 0.1f;

    /// <summary>Where a planet must be to be found, as fractions of the screen from the bottom left.</summary>
    public Vector2 CamLookDir = new(0.5f, 0.5f);

    public SceneObject trgt, playButton;
    public PlayBTNDisable playdis;

    /// <summary>The planet that it stands at, told whenever it stops.</summary>
    public Action<SceneObject> Found = static _ => { };

    /// <summary>It begins to turn.</summary>
    public Action Left = static () => { };

    [NotCopied] public bool isSwipe, rotate, rotateClockWise, lockAtPlanet;
    [NotCopied] public float speed, timeToSlowDownRotation;

    private Vector2 fingerStartPos;
    private float fingerStartTime;
    private bool wasOrbiting;
    private SceneObject? found;

    private static bool IsInBand(Vector2 point) => Screen.FromStage(point).Y is var y && y > Screen.Height / 4.3f && y < Screen.Height / 1.2f;

    /// <summary>Other planets have come: it stands before the first of them.</summary>
    public void LookAgain()
    {
        trgt.LocalAngles = Vector3.Zero;
        (speed, timeToSlowDownRotation, rotate, found) = (originalSpeed, originalTime, false, null);
        rotateClockWise = isSwipe = lockAtPlanet = true;
    }

    protected override void PhysicsUpdate()
    {
        if (playdis.disableNow)
            playButton.Active = !rotate;
        if (lockAtPlanet && isSwipe)
            LookForPlanet();
        if (rotate)
            Orbit();
    }

    /// <summary>Fingers are read once a frame: a physics step may miss the one in which they go down or up.</summary>
    protected override void Update()
    {
        foreach (var touch in Pointer.Touches)
            if (IsInBand(touch.Position))
                Take(touch);
    }

    private void Take(Touch touch)
    {
        (speed, timeToSlowDownRotation) = (originalSpeed, originalTime);
        Cancel(SlowDown);
        Every(Tick, Tick, SlowDown);
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                (isSwipe, fingerStartTime, fingerStartPos) = (true, GameClock.Time, touch.Position);
                wasOrbiting = rotate;
                rotate = lockAtPlanet = false;
                break;
            case TouchPhase.Cancelled:
                isSwipe = false;
                break;
            case TouchPhase.Ended:
                End(touch.Position - fingerStartPos);
                break;
        }
    }

    private void End(Vector2 way)
    {
        var isQuick = isSwipe && GameClock.Time - fingerStartTime < maxSwipeTime && way.Length() > minSwipeDist;
        if (isQuick && Math.Abs(way.X) > Math.Abs(way.Y))
        {
            (rotate, rotateClockWise) = (true, way.X > 0);
            Left();
        }
        else
            // A tap turns nothing. But if it stops a turning orbit, the orbit still ends at a planet.
            isSwipe = rotate = lockAtPlanet = wasOrbiting;
    }

    private void SlowDown()
    {
        speed = Math.Max(0, speed - speed / originalTime);
        if (--timeToSlowDownRotation > 0)
            return;
        lockAtPlanet = true;
        Cancel(SlowDown);
    }

    private void Orbit() =>
        trgt.LocalAngles += new Vector3(0, (rotateClockWise ? -1 : 1) * speed * GameClock.FrameTime, 0);

    private void LookForPlanet()
    {
        if (found is not null || PlanetAt(Screen.ToStage(CamLookDir * Screen.Size)) is not { } planet)
            return;
        found = planet;
        if (rotateClockWise)
            Stop();
        else
            After(fixRotVal, Stop);
    }

    private void Stop()
    {
        var planet = found;
        found = null;
        // A new touch may have begun meanwhile.
        if (planet is null || !lockAtPlanet)
            return;
        (speed, rotate, lockAtPlanet) = (0, false, false);
        Found(planet);
    }

    private static SceneObject? PlanetAt(Vector2 point) =>
        Physics.At(new Vector3(point / Camera.UnitsPerWorld, 0)).Select(area => area.Object).FirstOrDefault(thing => thing.Tag == Tagger.Planets);
}
