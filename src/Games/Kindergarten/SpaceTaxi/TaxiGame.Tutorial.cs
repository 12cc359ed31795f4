using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

// One question for practice, in which Fly waits for an answer.
public abstract partial class TaxiGame
{
    public const string TutorialText2 = "Tap 'Fly' to submit your answer.", TutorialWrongFeedback = "That's not right. Try again.";
    public const string TutorialCorrectFeedback = "Well done, good luck to you in the upcoming challenges.";

    private const int CardStep = 0, FlyStep = 1;

    private bool isTutorialAnswered;

    public virtual string TutorialText1 =>
        "Using the cards below, make the correct number of passengers that you see at the top and tap Fly.";

    public bool CanFly => IsOpen && (!IsTutorial || isTutorialAnswered);

    protected override ResponseQuestion_P157 TutorialQuestion => BuiltIn[0].ToRecord();

    /// <summary>Seconds from a wrong answer to the next try.</summary>
    protected virtual float RetrySeconds => 1;

    /// <summary>For a scene that lets any tap lead on from the first step.</summary>
    public void OnClickTapAnywhereContainer() => OfferFly(isSaid: true);

    protected virtual IEnumerator<Wait> RunPracticeFlight(bool isRight)
    {
        if (isRight)
            yield return Wait.For(RunTakeOff(beforeCheer: 0));
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!IsTutorial)
            return base.ShowFeedback(isRight);
        if (isRight)
            return RunCall(winningSoundClip, seconds: 0.1f);
        tutorialSteps?.ShowRetryStep();
        return RunCall(losingSoundClip, RetrySeconds);
    }

    /// <summary>The same cards come back to the same taxi. False asks for the whole question anew.</summary>
    protected virtual bool TryAgainInPlace()
    {
        TakeBack();
        After(RetrySeconds, () =>
        {
            if (IsOpen && IsTutorial)
                tutorialSteps?.ShowStep(IsTutorialSolved ? FlyStep : CardStep);
        });
        return true;
    }

    protected void RewindTutorial()
    {
        isTutorialAnswered = false;
        tutorialSteps?.tutorialIndex = CardStep;
    }

    /// <summary>The button waits for any answer. The words ask for it only when the right riders are aboard.</summary>
    private void OfferFly(bool isSaid)
    {
        isTutorialAnswered = true;
        tutorialSteps?.Done(CardStep, isSaid);
    }
}
