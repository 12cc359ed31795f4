using Tolvik.Engine;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>The plain build, with a tutorial in which nobody has to set foot on the bridge.</summary>
public sealed class P09_GamaManager_249 : BridgeGame
{
    private const float WrongTakesLonger = 0.5f;

    public P09_GamaManager_249() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 0.5f, 0);

    protected override ResponseQuestion_P249 TutorialQuestion => BuiltIn.ToRecord();

    /// <summary>The tutorial's first step was read: now there is something to drag.</summary>
    public void OnClickTapAnywhereContainer()
    {
        PutOptionsInScreen();
        tutorialSteps!.GoToNextTutorialStep();
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P249 question)
    {
        if (IsTutorial && TimesAsked > 1)
        {
            PutOptionsInScreen();
            yield return 1;
            yield break;
        }
        if (!cover.Active)
        {
            CloseCover(CoverTime);
            answerSlot.Piece?.Object.Hide();
            yield return 1;
        }
        yield return Wait.For(base.BringIn(question));
        if (IsTutorial)
            ResetOptionsOutScreen();
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P249 question, bool isRight)
    {
        if (!IsTutorial)
            yield return Wait.For(base.ShowOutcome(question, isRight));
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        yield return Wait.For(base.ShowFeedback(isRight));
        yield return isRight || IsTutorial ? 0 : WrongTakesLonger;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P249 question, bool isRight)
    {
        ScoreAtOnce();
        yield break;
    }
}
