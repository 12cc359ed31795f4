using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>The adaptive build. After a mistake a gauge shows the fraction beside its percent.</summary>
public sealed class P24_GameManager_212_AL : FuelGame
{
    public FuelGauge answerDisplayScript;
    public Label task;

    /// <summary>In the place of the knob while the balloon crosses the valley.</summary>
    public SceneObject flight;
    public FuelGauge flightGauge;

    private const float EngineGone = 1, FlightScale = 0.85f, FlightGrows = 0.3f;

    public P24_GameManager_212_AL() => totalGameTime = 420;

    protected override string AnswerText => $"{knob.Value} %";

    protected override void ResetObjectsBeforeQuestion()
    {
        base.ResetObjectsBeforeQuestion();
        flight.Hide();
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight)
    {
        After(EngineGone, ShowFuel);
        return base.ShowOutcome(question, isRight);
    }

    /// <summary>
    /// The gauge makes room for the balloon, and comes back once that has gone by in space. What it said stays in the place of the task.
    /// </summary>
    protected override void ShowRightAmount()
    {
        const float goneBy = 3;
        flight.ScaleTo(0, 1, Ease.BackIn);
        task.Text = flightGauge.sum.Text;
        if (Asked.Burn(knob.Value) == FlightResult.ShootsOff)
            After(goneBy, () => flight.ScaleTo(FlightScale, FlightGrows, Ease.BackOut));
    }

    private void ShowFuel()
    {
        flight.Show();
        flight.ScaleTo(0, 0);
        flight.ScaleTo(FlightScale, FlightGrows, Ease.BackOut);
        flightGauge.Show(Asked, knob.Value);
        StartRoutine(flightGauge.Fill());
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion question)
    {
        panel.corrAnsUi_qLabel().Text = "";
        answerDisplayScript.Show(Asked, Asked.Percent);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion question) =>
        answerDisplayScript.Fill();

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion question, bool isRight)
    {
        const float flyingOn = 1, rest = 0.6f, closing = 0.1f, covered = 0.3f;
        yield return Wait.For(base.TakeOut(question, isRight));
        yield return isRight ? flyingOn + rest : rest;
        StartRoutine(cover.Close(closing));
        yield return covered;
    }
}
