using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>The adaptive build. After a mistake a second ruler shows the right mark, and what one step is worth.</summary>
public sealed class GameManager_P18_New_AL : GameManager_P18_New
{
    public const string OneStep = "One step:";

    private const float TimeAfterAnswer = 0.5f;

    public SolvedRuler solved;
    public Label stepLabel;

    /// <summary>Null where the steps are fractions.</summary>
    public Narrator? narrator;

    private bool timerStopped;

    public GameManager_P18_New_AL() => (timeBeforeScore, timeAfterScore) = (0, 0);

    protected override bool EntranceCountsAsAnswerTime => true;

    /// <summary>Also while the question comes in.</summary>
    protected override bool TimerRuns => !timerStopped;

    protected override void SetUpGame() => panelAnswerDisplay!.restAfterOut = 0;

    /// <summary>Only taking the saucer sends the hand away.</summary>
    protected override void Update()
    {
        if (ufo.marker.IsCarried)
            idleHint!.OnOffPreMotionHand(CurrentLevel, IsOpen);
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P18_New question)
    {
        timerStopped = false;
        return base.BringIn(question);
    }

    protected override void OnAnswerSubmitted()
    {
        base.OnAnswerSubmitted();
        timerStopped = true;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowVerdict(isRight);
        if (!isRight)
            yield return SoonerPanel;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P18_New question)
    {
        WriteQuestion(panel.corrAnsUi_qLabel(), question, Rescue.Solved);
        solved.Show(Rescue.Scale, Rescue.Ruler.NumberEvery);
        solved.StepTo(Rescue.Mark, atOnce: true);
        solved.tick.Show();
        stepLabel.ShowSum(Rescue.Ruler.Step);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P18_New question)
    {
        narrator?.Say(OneStep, $"{Rescue.Ruler.Step}");
        yield break;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P18_New question, bool isRight)
    {
        // After a right answer the steps on the line stay in sight until the saucer flies on.
        if (!isRight)
            HideQuestion();
        landing.Object.Active = isRight;
        yield return TimeAfterAnswer;
    }
}
