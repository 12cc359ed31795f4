using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SandBuilder;

// One question for practice, without reset and without a clock.
public abstract partial class SandGame
{
    public const string TutorialText1 = "Using the cards below, make the correct amount of sand that you see at the top and tap Submit.";
    public const string QuickTutorialText1 = "Using the cards below, quickly make the correct amount of sand that you see at the top.";
    public const string TutorialWrongFeedback = "That's not right. Try again.";
    public const string TutorialCorrectFeedback = "Well done, good luck to you in the upcoming challenges.";

    private const float RetrySeconds = 1;

    protected override ResponseQuestion_P107 TutorialQuestion => SandOrder.BuiltIn[0].ToRecord();

    protected virtual IEnumerator<Wait> RunPractice(bool isRight)
    {
        if (isRight)
            yield return Wait.For(RunDelivery());
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!IsTutorial)
            return base.ShowFeedback(isRight);
        openingCards = []; // The story is told once.
        if (!isRight)
            tutorialSteps?.ShowRetryStep();
        return RunCall(isRight ? winningSoundClip : losingSoundClip, isRight ? 0.1f : RetrySeconds);
    }

    /// <summary>The same cards come back to the same plate. False asks for the whole question anew.</summary>
    protected virtual bool TryAgainInPlace()
    {
        ResetQuestion();
        After(RetrySeconds, ShowInstructionAgain);
        return true;
    }

    protected void ShowInstructionAgain() => tutorialSteps?.ShowAgain(tutorialSteps.tutorialStepObjectList.Count - 1);

    private IEnumerator<Wait> RunCall(AudioClip? call, float seconds)
    {
        PlaySound(call);
        yield return seconds;
    }
}
