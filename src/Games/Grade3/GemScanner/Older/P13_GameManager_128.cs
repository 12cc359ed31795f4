using Tolvik.Engine;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>The plain build. After a mistake in its tutorial, gems and wheels stay as they are, to be put right.</summary>
public sealed class P13_GameManager_128 : ScannerGame
{
    public const string StoryText = "Hello. We would like you to evaluate these gems CAREFULLY.";
    public const string tutorialText1 = "Figure out what the numbers mean!";
    public const string tutorialWrongFeedbackString = "That's not right. Try again.";
    public const string tutorialCorrectFeedbackString = "Well done, good luck to you in the upcoming challenges.";

    public SceneObject tutorialMainParent;
    public Label tutorial1Label;

    public P13_GameManager_128() => (timeBeforeScore, timeAfterScore, totalGameTime) = (1, 1, 420);

    protected override ResponseQuestion_P128 TutorialQuestion => GemRow.FirstParts.ToRecord();

    /// <summary>The score is written without a pulse.</summary>
    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    protected override void OnGameStarted() => tutorialMainParent.Hide();

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P128 question)
    {
        if (IsTutorial && TimesAsked > 1)
            yield break;
        ResetObjectsBeforeQuestion(question);
        yield return Wait.For(RunAnimationOfInitializingQuestion());
        if (!IsTutorial)
            yield break;
        tutorialMainParent.Show();
        yield return 0.5f;
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P128 question, bool isRight) =>
        IsTutorial ? RunSubmittingInTutorial(isRight) : base.ShowOutcome(question, isRight);

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (IsTutorial)
            yield break;
        ShowVerdict(isRight);
        yield return isRight ? 1.5f : 2;
    }

    /// <summary>The bar is marked meanwhile, and the score comes with the cover.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P128 question, bool isRight)
    {
        if (!IsTutorial)
            After(timeBeforeScore, () => CloseCover(0.5f));
        yield break;
    }

    private IEnumerator<Wait> RunSubmittingInTutorial(bool isRight)
    {
        if (isRight)
        {
            AskedGem.PlayShowAnswerTColor(Row.Solved);
            yield return 1;
        }
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        gentlemanObject.Answer(isRight);
        if (isRight)
        {
            tutorialMainParent.Hide();
            yield return 0.1f;
            yield break;
        }
        tutorial1Label.ShowTerm(tutorialWrongFeedbackString);
        yield return 1;
        After(1, () => tutorial1Label.ShowTerm(tutorialText1));
    }
}
