using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>The oldest build, on a smaller site. A light falls on it, and the two carry what they found into their tent.</summary>
public sealed class P26_GameManager_210 : DigGame
{
    public SceneObject lightParent;
    public FossilTent tent;
    public SceneObject nTooLessFeedbackObject, nTooMuchFeedbackObject;

    public P26_GameManager_210() => (retryStays, feedbackTime, timeBeforeScore, timeAfterScore) = (1, 2, 0, 0.5f);

    protected override ResponseQuestion_P210 TutorialQuestion => new Excavation([new(6, IsUpright: true)]).ToRecord();

    protected override string DiggingInstruction => "Find the fossil.";

    protected override string CountingInstruction => "Count the number of squares the fossil is occupying.";

    protected override bool TimeBonusRuns => currentGameStatus == GameStatus.GAME_STARTED;

    /// <summary>The same question anew, with its fossils at other places.</summary>
    public void OnClickResetButton() => Lock(SetUpQuestion(Question));

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P210 question) => SetUpQuestion(question);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P210 question, bool isRight)
    {
        const float fading = 0.5f, lit = 0.8f, blackened = 1.3f, walking = 1.5f;
        if (IsTutorial)
            yield break;
        lightParent.Show();
        lightParent.FadeTo(1, fading);
        yield return lit;
        BlackenLifted(blackened);
        yield return blackened;
        lightParent.FadeTo(0, fading);
        yield return lit;
        tent.WalkIn();
        yield return walking;
        if (!isRight)
            (slider.Mark < Excavation.Total ? nTooLessFeedbackObject : nTooMuchFeedbackObject).Show();
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P210 question, bool isRight)
    {
        nTooLessFeedbackObject.Hide();
        nTooMuchFeedbackObject.Hide();
        ScoreAtOnce();
        yield break;
    }

    protected override IEnumerator<Wait> StartUserSliderPanelOnAnimation()
    {
        const float swelling = 0.1f;
        ShowSlider(true);
        SwellFossils(1.1f, swelling);
        yield return swelling;
        SwellFossils(1, swelling);
        instructionLabel.Object.Pop();
    }

    protected override object Record(GameResult result, string difficulty) => RecordInNumbers(result, difficulty);

    private IEnumerator<Wait> SetUpQuestion(ResponseQuestion_P210 question)
    {
        SetUpQuestionDetail(question);
        instructionLabel.ShowTerm(DiggingInstruction);
        lightParent.Hide();
        tent.WalkOut();
        yield break;
    }
}
