using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>The oldest build: five wheels, the player's own Zivorero in the machine, and a shock for a wrong number.</summary>
public sealed class timemachineGameManager : DialGame
{
    /// <summary>Seconds from the submit: the machine beeps, it gathers or breaks down, and the traveller leaves or is shocked.</summary>
    private const float Beeps = 1.1f, Gathers = 2.3f, Leaves = 3.13f, BreaksDown = 2.1f, Shocks = 3.8f, IsDazed = 5;

    /// <summary>Seconds from the card to the next question.</summary>
    private const float WinStays = 1.67f, LossStays = 1.4f;

    /// <summary>Tells the child to try again, while the machine fails in the tutorial.</summary>
    public SceneObject retryLabel;

    /// <summary>Frames the wheels while they show what was right.</summary>
    public SceneObject NumbersBorder;
    public GoButton Submitbutton;

    public timemachineGameManager() => (timeBeforeScore, timeAfterScore) = (0, 0);

    protected override bool TimeBonusRuns => true;

    protected override bool FirstQuestionSetsLevel => true;

    protected override bool TensLieBelow => true;

    protected override string AnswerText => $"{wheels.Value}";

    protected override ResponseQuestion TutorialQuestion =>
        Tens.Record(CurrentLevel switch { 1 => 16, 2 => 14, 3 => 116, 4 => 114, _ => 516 });

    protected override void ShowTens()
    {
        base.ShowTens();
        NumbersBorder.Hide();
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight)
    {
        ScoreAtOnce();
        // The tutorial asks the same again, so it doesn't tell.
        if (retryLabel.Active = IsTutorial && !isRight)
            wheels.Number = 0;
        machine.Charge(isRight);
        yield return Beeps;
        PlaySound("beep");
        if (isRight)
        {
            yield return Gathers - Beeps;
            machine.Gather();
            yield return Leaves - Gathers;
            machine.Vanish();
            machine.Land(Asked.Answer);
            yield break;
        }
        yield return BreaksDown - Beeps;
        if (!IsTutorial)
        {
            ShowSolved(Tint.Orange.Ink);
            NumbersBorder.Show();
        }
        machine.Rumble(isRight: false);
        yield return Shocks - BreaksDown;
        yield return Wait.For(machine.RunShock(IsDazed - Shocks));
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowVerdict(isRight);
        yield return isRight ? WinStays : LossStays;
        retryLabel.Hide();
    }
}
