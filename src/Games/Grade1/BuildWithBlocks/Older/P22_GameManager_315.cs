using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>The plain build: a tutorial teaches the dragging, and a wrong composite turns into the right one where it stands.</summary>
public sealed class P22_GameManager_315 : BuildWithBlocksGame
{
    private const int DragStep = 0, WellDoneStep = 1;

    public P22_GameManager_315() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 0, 1);

    protected override string AnswerText => Layout.ReturnUserAnswerString(solid => $"{solid}");

    protected override ResponseQuestion_P315 TutorialQuestion => dummyQuestionList[0];

    /// <summary>The button of the tutorial's last step.</summary>
    public void OnClickContinueGameButton()
    {
        tutorialSteps!.OffAllInteractiveTutorialObjects();
        ProceedToPlayingGame();
    }

    protected override int ReturnCurrentDifficulty(ResponseQuestion_P315 record) => record.Level() ?? 0;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P315 question) =>
        IsTutorial && currentQuestionParent is not null ? ResetQuestionForTutorial() : base.BringIn(question);

    protected override IEnumerator<Wait> RunAnimationOfInitializingQuestion() =>
        IsTutorial ? RunAnimationOfInitializingTutorialQuestion() : base.RunAnimationOfInitializingQuestion();

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P315 question, bool isRight) =>
        IsTutorial ? RunAnimationOfSubmittingAnswerDuringTutorial(isRight) : RunAnimationOfSubmittingAnswer(isRight);

    protected override IEnumerator<Wait> RunCorrecting()
    {
        Layout.ShowCorrectShape();
        hero.Think();
        yield return 2;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!IsTutorial)
            yield return Wait.For(base.ShowFeedback(isRight));
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P315 question, bool isRight)
    {
        if (IsTutorial)
            yield break;
        RecordAnswer();
        yield return 0.5f;
        StartRoutine(blackCoverSpriteObject.Close(0.5f));
        ScoreAtOnce();
    }

    protected override void EndTutorialQuestion(bool isRight)
    {
        if (!isRight)
        {
            InitializeQuestion();
            return;
        }
        tutorialSteps!.ShowStep(WellDoneStep);
        PlaySound(winningSoundClip);
    }

    private IEnumerator<Wait> RunAnimationOfInitializingTutorialQuestion()
    {
        yield return 0.1f;
        yield return Wait.For(RunUncovering());
        yield return Wait.For(RunPuttingQuestionInScreen());
    }

    private IEnumerator<Wait> RunAnimationOfSubmittingAnswerDuringTutorial(bool isRight)
    {
        if (isRight)
        {
            correctParticle.Show();
            PlaySound(correctShapeAudio);
            hero.Answer(isRight);
            ShrinkLayout();
            yield return 1.5f;
            yield break;
        }
        Layout.ShowMarks();
        hero.Answer(isRight);
        tutorialSteps!.ShowRetryStep();
        PlaySound(losingSoundClip);
        yield return 1;
    }

    private IEnumerator<Wait> ResetQuestionForTutorial()
    {
        ResetQuestion();
        OnOffButtons(true);
        After(1, SayWhatToDoAgain);
        yield return ButtonTime;
    }

    private void SayWhatToDoAgain()
    {
        // A quick child has answered again by now.
        if (IsTutorial && IsOpen)
            tutorialSteps!.ShowStep(DragStep);
    }
}
