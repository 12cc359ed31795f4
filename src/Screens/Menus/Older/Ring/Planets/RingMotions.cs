using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Turns the ring softly to an angle, and holds it there until it is touched.</summary>
public sealed class OnLoadPlanetsRotaion : RingPiece
{
    public float rotY, rotationalVelocity = 0.0002f;

    /// <param name="rotYVal">The planet nearest to this angle comes to the front.</param>
    public void RotateLoad(float rotYVal) => (objr.rotateOnLoadBool, rotY) = (true, Object.Get<PlanetsSetter>().NearestStop(rotYVal));

    protected override void Update()
    {
        const float closeEnough = 0.1f;
        if (!objr.rotateOnLoadBool)
            return;
        var now = Object.LocalAngles.Y;
        Object.LocalAngles = Object.LocalAngles with
        {
            Y = Math.Abs(Kit.DeltaAngle(now, rotY)) < closeEnough ? rotY : Kit.LerpAngle(now, rotY, rotationalVelocity * GameClock.FrameTime),
        };
    }
}

/// <summary>Lets the ring swell for a moment whenever the topics of another grade come by, but not the first time.</summary>
public sealed class TweenPlanetsRing : Behaviour
{
    public Vector3 from = Vector3.One;
    public ScaleTween ts;

    [NotCopied] public bool flag;

    public void PlayPlanetsTweener()
    {
        if (flag)
        {
            ts.From = from;
            ts.Restart();
        }
        flag = true;
    }
}

/// <summary>Looks now and then whether the ring stands with no planet in front, and then has it turn on to the next one.</summary>
public sealed class NeedToRotateFix : Behaviour
{
    private const float Period = 2;

    public SmoothTouchRotation planetsRing;

    protected override void Start() => Every(Period, Period, Look);

    private void Look()
    {
        var ring = planetsRing;
        var objr = Object.Get<ObjectRecorder>();
        if (!objr.needToRotate || !ring.ActiveAndEnabled || !ring.allowRot || ring.rotate || ring.IsSettling)
            return;
        GameLog.Debug("Rotation need to be fixed");
        (ring.fixRotation, objr.rotateOnLoadBool) = (true, false);
    }
}

/// <summary>Faces whoever looks at it, however what carries it turns.</summary>
public sealed class LookAtTargetWhileRotating : Behaviour
{
    protected override void LateUpdate() => Object.WorldTurn = Quaternion.Identity;
}

/// <summary>Keeps the place where it was made, to go back to.</summary>
public sealed class PlanetOriginalPos : Behaviour
{
    [NotCopied] public Vector3 orgPos;

    public void ResetPlanetPos() => Object.LocalPosition = orgPos;

    public IEnumerator<Wait> Wait()
    {
        yield return 0.4f;
        ResetPlanetPos();
    }

    protected override void OnCreated() => orgPos = Object.LocalPosition;
}
