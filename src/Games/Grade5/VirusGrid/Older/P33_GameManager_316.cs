using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>The plain build, with a story and a tutorial. A mistake is put right where the child has made it.</summary>
public sealed class P33_GameManager_316 : ProductGame
{
    public const string Story = "Oh no, our computers are infected! Please help us tolv the viruses!",
        tutorialText1 = "Read and understand the question.",
        tutorialText2 = "Enter the correct numerator and drag to form correct decimal answer.",
        tutorialWrongFeedbackString = "That's not right. Try again.",
        tutorialCorrectFeedbackString = "Well done, good luck to you in the upcoming challenges.";

    public WaitingCard story, tutorial1;

    public P33_GameManager_316() => (totalGameTime, retryStays, timeBeforeScore, timeAfterScore) = (300, 1, 0, 0);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P316 question)
    {
        if (IsTutorial && TimesAsked > 1)
        {
            // The child goes on with what it has set.
            OnOffButtons(true);
            yield break;
        }
        if (IsTutorial)
            yield return Wait.For(story.ShowUntilTapped());
        yield return Wait.For(base.BringIn(question));
    }

    protected override IEnumerator<Wait> RunBeforeInput()
    {
        if (!IsTutorial)
            yield break;
        tutorialSteps!.ShowHighlights();
        yield return Wait.For(tutorial1.ShowUntilTapped());
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P316 question, bool isRight)
    {
        const float look = 1, solved = 3, alarm = 1;
        if (IsTutorial && !isRight)
            yield break;
        yield return Wait.For(RunStrike(isRight));
        if (isRight)
            yield break;
        yield return look;
        ShowNumerator(Asked.Viruses);
        userNumeratorLabelClass.Text = $"[2FA84F]{Asked.Viruses}[-]";
        draggedObjectScript.ShowRealAnswer();
        yield return solved;
        RaiseAlarm();
        yield return alarm;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (IsTutorial)
        {
            yield return Wait.For(ShowStepFeedback(isRight));
            yield break;
        }
        ShowVerdict(isRight);
        yield return 1.5f;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P316 question, bool isRight)
    {
        const float rest = 0.5f, closing = 0.5f;
        if (IsTutorial)
            yield break;
        yield return rest;
        yield return Wait.For(blackCoverSpriteObject.Close(closing));
        yield return closing;
    }
}
