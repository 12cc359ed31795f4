using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.RocketEngine;

// What follows each drop, and the astronaut who brings the thrusters.
public abstract partial class RocketGame
{
    /// <summary>Seconds that the astronaut takes to come, or to leave.</summary>
    public const float Errand = 0.35f;

    private const float OffStage = -2000, Below = 225;
    private static readonly Vector2 HandOver = new(0, -800);

    /// <summary>Something is going on that no thruster may be picked up in.</summary>
    [NotCopied] public bool bool_Submitting = true;

    /// <summary>The thruster that the dispenser tries next.</summary>
    [NotCopied] public int answerInt;

    private Routine? check, leaving;

    public IEnumerable<RocketEnginNear_Thruster> Loose => thrusters_Parent.AllInChildren<RocketEnginNear_Thruster>();

    /// <summary>On the stage and below the task: a thruster left there can be picked up again.</summary>
    public static bool IsWithinReach(Vector2 place) => MathF.Abs(place.X) < 500 && place.Y is > -900 and < 560;

    public Gesture NextGesture() => Gesture.Drag(
        Loose.Select(thruster => thruster.Object), Ports.Where(port => port.Thruster is null).Select(port => port.middle));

    public void OnThrusterPickedUp() => PlaySound("pick-up");

    /// <summary>A thruster has come to rest. One that does so during a check gets a check of its own afterwards.</summary>
    public void ThrusterCheck()
    {
        GameLog.Debug("Thruster Check");
        check = StartRoutine(ThrusterCheckIEnum(check));
    }

    /// <summary>Between a drop and the look at the ports.</summary>
    protected abstract float TimeBeforeCheck { get; }

    /// <summary>A port is still empty, and the child may go on.</summary>
    protected virtual void OnCheckFinished() { }

    private IEnumerator<Wait> ThrusterCheckIEnum(Routine? before)
    {
        if (before is { Running: true })
            yield return before;
        if (!IsOpen)
            yield break;
        SetBusy(true);
        yield return TimeBeforeCheck;
        if (Ports.All(port => port.Thruster is not null))
            TrySubmit();
        else
        {
            yield return Wait.For(RunFinishingCheck());
            OnCheckFinished();
        }
    }

    /// <summary>With a dispenser exactly one thruster lies loose afterwards.</summary>
    private IEnumerator<Wait> RunFinishingCheck()
    {
        if (Rules.HasDispenser && Loose.Count() > 1 && Loose.Last() is { dragObj.IsHeld: false } surplus)
            yield return Wait.For(RunTakingBack(surplus));
        else if (Rules.HasDispenser && !Loose.Any())
            yield return Wait.For(RunDispensing());
        SetBusy(false);
    }

    private void SetBusy(bool isBusy)
    {
        bool_Submitting = isBusy;
        idleHint?.OnOffPreMotionHand(HintLevel, !isBusy);
        foreach (var thruster in Thrusters)
            thruster.SetIsInteractable(!isBusy);
    }

    private IEnumerator<Wait> RunLayingOut()
    {
        GameLog.Debug("Astronaut Anim");
        yield return Bring(Thrusters);
        foreach (var (i, thruster) in Thrusters.Index())
        {
            PutDown(thruster, Rules.ThrusterPlaces[i]);
            yield return RocketEnginNear_Thruster.Flight + 0.1f;
        }
        yield return Wait.For(RunLeaving());
    }

    private IEnumerator<Wait> RunDispensing()
    {
        GameLog.Debug("Dispensing new thruster");
        var next = Thrusters.Skip(answerInt).Concat(Thrusters).First(thruster => thruster.Port is null);
        answerInt = (list_Thrusters.IndexOf(next) + 1) % list_Answers.Count;
        next.cannotReturn = true;
        yield return Bring([next]);
        PutDown(next, HandOver);
        // It can be taken while he flies off.
        leaving = StartRoutine(RunLeaving());
    }

    private IEnumerator<Wait> RunTakingBack(RocketEnginNear_Thruster thruster)
    {
        GameLog.Debug("Removing extra thruster");
        yield return Come(new(thruster.Object.X, thruster.Object.Y));
        thruster.Object.TurnTo(8, RocketEnginNear_Thruster.Flight);
        yield return RocketEnginNear_Thruster.Flight;
        thruster.Object.SetParent(astronaut, Keep.World);
        yield return Wait.For(RunLeaving());
        thruster.Object.SetParent(rocket, Keep.World);
        thruster.Faded(0);
    }

    private float Bring(IEnumerable<RocketEnginNear_Thruster> thrusters)
    {
        foreach (var thruster in thrusters)
        {
            thruster.Object.SetParent(astronaut, Keep.Local);
            thruster.At(0, -Below).Turned(8).Scaled(Rules.PieceScale).Faded(1);
        }
        return Come(HandOver);
    }

    /// <summary>The astronaut flies in, until what hangs below is at this place.</summary>
    private float Come(Vector2 place)
    {
        leaving?.Stop();
        astronaut.LocalPosition = new(OffStage, place.Y + Below, 0);
        astronaut.Show();
        astronaut.Get<Animator>().Play("Come");
        astronaut.MoveTo(place.X, place.Y + Below, Errand, Ease.Out);
        PlaySound("whoosh");
        return Errand;
    }

    private IEnumerator<Wait> RunLeaving()
    {
        astronaut.Get<Animator>().Play("Leave");
        astronaut.MoveTo(OffStage, astronaut.Y, Errand, Ease.In);
        yield return Errand;
        astronaut.Hide();
    }

    private void PutDown(RocketEnginNear_Thruster thruster, Vector2 place)
    {
        thruster.Loosen();
        thruster.label.Object.FadeTo(1, Fade);
        thruster.FlyTo(thruster.startPos = place);
        PlaySound("drop");
    }
}
