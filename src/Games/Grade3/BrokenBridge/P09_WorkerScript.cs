using Tolvik.Engine;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>Walks onto the bridge, mends a plank, and tries it out. His object stands at his feet.</summary>
public sealed class P09_WorkerScript : Behaviour
{
    public const string Walks = "WorkerZivoreroWalk", Waits = "WorkerZivoreroIdle1", Fixes = "WorkerZivoreroFix";
    public const string Falls = "WorkerZivoreroFall", Cheers = "Success";

    /// <summary>How far left of a plank's middle he stands to mend it.</summary>
    private const float ArmsLength = 130;

    private const float WalkTime = 1, Tumble = 0.5f, BeforeCrack = 0.2f, DeepWater = -1300;

    /// <summary>The part of a fall after which the water is reached.</summary>
    private const float InTheAir = 0.5f;

    public Animator figure;
    public ParticleSystem splash;
    public BridgeGame manager;

    /// <summary>Where he stands at either end of the bridge, and where nobody sees him.</summary>
    public float leftEnd, rightEnd, offStage = 1100;

    /// <summary>Seconds that he rejoices before he leaves, that he hangs in the air, and that he falls.</summary>
    public float cheer = 2, fright = 0.5f, fall = 2.5f;

    private float deck;

    protected override void OnCreated() => deck = Object.Y;

    public void WalkInLeftScreen()
    {
        this.At(-offStage, deck);
        Begin(RunWalk(leftEnd));
    }

    public void WalkAndFixSlot(Plank plank) => Begin(RunWalkAndFixing(plank));

    public void TestWalkingSuccess() => Begin(RunSuccess());

    public void TestWalkingFail(Plank plank) => Begin(RunFail(plank));

    private void Begin(IEnumerator<Wait> steps)
    {
        Object.Show();
        StopAllRoutines();
        StartRoutine(steps);
    }

    private IEnumerator<Wait> RunWalk(float x)
    {
        figure.Play(Walks);
        yield return Object.MoveTo(x, deck, WalkTime);
        figure.Play(Waits);
    }

    private IEnumerator<Wait> RunWalkAndFixing(Plank plank)
    {
        yield return Wait.For(RunWalk(PlaceOf(plank) - ArmsLength));
        figure.Play(Fixes);
    }

    private IEnumerator<Wait> RunSuccess()
    {
        yield return Wait.For(RunWalk(rightEnd));
        if (cheer > 0)
        {
            figure.Play(Cheers);
            yield return cheer;
        }
        yield return Wait.For(RunWalk(offStage));
    }

    private IEnumerator<Wait> RunFail(Plank plank)
    {
        var x = PlaceOf(plank);
        figure.Play(Walks);
        yield return Object.MoveTo(x, deck, Tumble);
        yield return BeforeCrack;
        manager.PlaySound("crack");
        plank.Drop(fall);
        figure.Play(Falls);
        yield return fright;
        After(fall * InTheAir, () =>
        {
            splash.At(x, splash.Object.Y).Object.Replay();
            manager.PlaySound("splash");
        });
        yield return Object.MoveTo(x, DeepWater, fall, Ease.In);
    }

    private float PlaceOf(Plank plank) => Object.Parent!.ToLocal(plank.Object.Position).X;
}
