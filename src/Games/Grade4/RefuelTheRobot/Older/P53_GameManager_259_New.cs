using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>The newer build tells the story, and shows the right digits after the answer.</summary>
public sealed class P53_GameManager_259_New : TwoPanelGame
{
    /// <summary>The right total, ones first.</summary>
    public Label[] realAnswerLabelClassArray = [];
    public SceneObject realAnswer;

    protected override float LookingTime => 1;

    protected override IEnumerator<Wait> RunChangeQuestionPanel2Animation()
    {
        realAnswer.Hide();
        tutorialSteps?.tutorialStepObjectList[0].Hide();
        yield return Wait.For(base.RunChangeQuestionPanel2Animation());
        tutorialSteps?.Done(0);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P259 question, bool isRight)
    {
        if (IsTutorial && !isRight)
            yield break;
        entry.Hide();
        Write(realAnswerLabelClassArray, Model.Total);
        yield return 0.3f;
        if (isRight)
        {
            robot.Close(1, Ease.SoftBounceIn);
            robot.Fill(1, 2);
            yield return 2;
            yield return Wait.For(RunAwakening(untilAwake: 2, untilCard: 4));
            yield break;
        }
        task.ShowSum($"{Model.A.Whole}x{Model.B.Whole}!={Entered}");
        realAnswer.Replay();
        yield return 3;
        yield return Wait.For(RunBreakdown(smoking: 2));
        yield return 1;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P259 question, bool isRight)
    {
        if (IsTutorial && !isRight)
            yield break;
        yield return Wait.For(blackCoverSpriteObject.Close(0.5f));
        robot.Reset();
    }
}
