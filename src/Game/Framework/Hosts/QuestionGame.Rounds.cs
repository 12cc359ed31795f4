using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

// One round: the question comes in, is answered, and leads on.
public abstract partial class QuestionGame<TRecord>
{
    private Routine? answering;

    protected override void InitializeQuestion() => StartRoutine(RunSafely(RunAsking));

    protected override void RunNextQuestionAnimation() => InitializeQuestion();

    protected override void OnAnswerSubmitted() => IsOpen = false;

    protected override void RunSubmittingAnswer()
    {
        // Some controls submit in ways of their own: one question still gets one answer.
        if (answering is not { Running: true })
            answering = StartRoutine(RunSafely(RunAnswer));
    }

    protected override void RunSubmittingAnswerForTutorial() => RunSubmittingAnswer();

    private IEnumerator<Wait> RunSafely(Func<IEnumerator<Wait>> steps)
    {
        var routine = StartRoutine(steps());
        if (routine.Running)
            yield return routine;
        if (routine.Failed)
            SayThatQuestionsAreMissing();
    }

    private IEnumerator<Wait> RunAsking()
    {
        IsOpen = false;
        Question = GetCurrentQuestion();
        TimesAsked++;
        if (IsAdaptive && EntranceCountsAsAnswerTime)
            AdaptiveLearningManager.Instance!.OnQuestionReadyToBeAnswered();
        yield return Wait.For(BringIn(Question));
        IsOpen = true;
        if (IsTutorial && tutorialSteps is { tutorialIndex: 0 })
            tutorialSteps.GoToNextTutorialStep();
        if (IsAdaptive && !EntranceCountsAsAnswerTime)
            AdaptiveLearningManager.Instance!.OnQuestionReadyToBeAnswered();
    }

    private IEnumerator<Wait> RunAnswer()
    {
        IsOpen = false;
        tutorialSteps?.OffAllInteractiveTutorialObjects();
        var (question, isRight, answer) = (Question, Judge(Question), AnswerText);
        GameLog.Debug($"Player answer: {answer}, right: {isRight}");
        yield return Wait.For(ShowOutcome(question, isRight));
        if (isRight && !IsTutorial)
            IncreaseUserCorrectCount();
        yield return Wait.For(ShowFeedback(isRight));
        if (!isRight && ShowsRightAnswer && panelAnswerDisplay.Exists())
            yield return Wait.For(RunRightAnswer(panelAnswerDisplay, question));
        yield return Wait.For(TakeOut(question, isRight));
        if (IsTutorial)
        {
            EndTutorialQuestion(isRight);
            yield break;
        }
        AddUserAnswerIntoList(new() { question_id = question.id, answer = answer, correct = isRight ? "1" : "0" });
        UpdateCurrentQuestionInProgressBar(isRight, question.id ?? "", answer);
        if (IsAdaptive)
            yield break;
        yield return timeBeforeScore;
        yield return Wait.For(UpdateUserScore());
        yield return timeAfterScore;
        if (isRight || gameTypeID != GameSetting.GameTypeID.ACCURACY)
            NextQuestion();
        else
        {
            ResetUserCorrectCount();
            EndGame();
        }
    }

    /// <summary>Right ends the tutorial, wrong asks the same once more: nobody gets stuck in it.</summary>
    protected virtual void EndTutorialQuestion(bool isRight)
    {
        if (isRight)
        {
            StartGame();
            return;
        }
        tutorialSteps?.ShowRetryStep();
        ProceedToGameTutorial();
    }

    private IEnumerator<Wait> RunRightAnswer(CorrectAnswerDisplay panel, TRecord question)
    {
        FillPanel(panel, question);
        yield return Wait.For(panel.PlayCorrectPanelIn());
        if (tapToContinueCorrectAnswer is { } tap)
        {
            tap.Show();
            yield return Wait.Until(() => !tap.Active);
        }
        yield return Wait.For(panel.PlayCorrectPanelOut());
    }
}
