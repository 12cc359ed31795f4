using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>The box on the scale. It weighs the oranges in it, and turns the needle.</summary>
public sealed class P48_ContainerScript : Behaviour, IContacted
{
    private const int HalfTurn = 180, Overload = 200;

    public SceneObject meterNeedleObject;

    /// <summary>The box itself, which gives way a little under each orange.</summary>
    public SceneObject box;

    private readonly HashSet<P48_LoadScript> loads = [];
    private bool isActivatedCollider;
    private int maxWeight;
    private Routine? bounce;

    /// <summary>How many grams lie in the box.</summary>
    [NotCopied] public int CurrentLoadMass { get; private set; }

    /// <summary>Degrees for a mass on a scale that reaches so far. Clockwise is negative.</summary>
    public static int NeedleAngle(int mass, int maxWeight) => mass > maxWeight ? -Overload : -(mass * HalfTurn / maxWeight);

    /// <summary>Starts to weigh, with nothing in it.</summary>
    public void SwitchOn(int heaviest)
    {
        loads.Clear();
        (isActivatedCollider, maxWeight) = (true, heaviest);
    }

    /// <summary>Nothing lies in it any more, and the needle rests.</summary>
    public void SwitchOff()
    {
        loads.Clear();
        (isActivatedCollider, CurrentLoadMass) = (false, 0);
        meterNeedleObject.Angle = 0;
    }

    public void PlayContainerUpDownAnimation()
    {
        bounce?.Stop();
        bounce = StartRoutine(RunBounce());
    }

    public void OnContactBegin(Collider own, Collider other)
    {
        if (isActivatedCollider && other.Object.Tag == P48_LoadScript.Tag)
            loads.Add(other.Object.Get<P48_LoadScript>());
    }

    public void OnContactEnd(Collider own, Collider other)
    {
        if (other.Object.Tag == P48_LoadScript.Tag)
            loads.RemoveWhere(load => load.Object == other.Object);
    }

    protected override void Update()
    {
        const float pace = 5;
        if (!isActivatedCollider)
            return;
        loads.RemoveWhere(load => !load.Exists() || load.IsLeaving);
        CurrentLoadMass = loads.Sum(load => load.LoadMass);
        // From 0 down to -200: the short way round would be the wrong one.
        var angle = meterNeedleObject.Angle is var turned && turned > HalfTurn / 2 ? turned - 2 * HalfTurn : turned;
        meterNeedleObject.Angle = float.Lerp(angle, NeedleAngle(CurrentLoadMass, maxWeight), MathF.Min(1, pace * GameClock.FrameTime));
    }

    private IEnumerator<Wait> RunBounce()
    {
        const float falling = 0.1f, sinking = 0.2f, rising = 0.1f, depth = 30;
        yield return falling;
        yield return box.MoveTo(Vector3.Zero with { Y = -depth }, sinking);
        yield return box.MoveTo(Vector3.Zero, rising);
    }
}
