using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Adaptive;

// What follows from an answer. AdaptiveStanding works out where it leads; this part shows that, step by step.
public partial class AdaptiveLearningManager
{
    /// <summary>How long a caption is given before play goes on.</summary>
    private const float CaptionSeconds = 1.6f;

    /// <summary>When the current question could be answered, in game seconds.</summary>
    [NotCopied] public float questionStartedTime;

    /// <summary>Answering time since the last point of the graph.</summary>
    [NotCopied] public float accumulatedTimeUsed;

    /// <summary>The path of the game, for the graph of the result.</summary>
    [NotCopied] public List<ResultProgress> resultProgressList = [];
    [NotCopied] public List<EnterprisePostResultData_Answer> userAnswerDataList = [];

    /// <param name="used">Seconds that already count as answering time.</param>
    public void OnQuestionReadyToBeAnswered(float used = 0) => questionStartedTime = GameClock.Time - used;

    /// <summary>Waits until the card that says right or wrong was read. The card leaves by itself.</summary>
    public IEnumerator<Wait> RunReadingCard()
    {
        yield return Wait.While(() => feedbackController.isPlayingAnimation);
        CountWholeCard();
    }

    /// <summary>Waits without counting the time as answering time.</summary>
    public IEnumerator<Wait> RunUncounted(Wait wait)
    {
        var since = GameClock.Time;
        yield return wait;
        questionStartedTime += GameClock.Time - since;
        feedbackController.Postpone(GameClock.Time - since);
    }

    /// <summary>Takes one attempt. The game waits for what the engine answers.</summary>
    public void UpdateProgress(bool isCorrect, string questionID, string userAnswer)
    {
        if (IsOver)
            return;
        CountWholeCard();
        accumulatedTimeUsed += GameClock.Time - questionStartedTime;
        AddResultDataAnswer(questionID, currentDifficultyLevel, userAnswer, isCorrect, accumulatedTimeUsed);
        StartRoutine(isCorrect ? RunProgressOfCorrectAnswer() : RunProgressOfWrongAnswer());
    }

    /// <summary>
    /// Lets the whole card count as answering time, though play goes on before it has left: scores stay comparable with
    /// older ones.
    /// </summary>
    private void CountWholeCard() => questionStartedTime -= feedbackController.TakeRest();

    private void AddResultDataAnswer(string questionID, int currentDifficulty, string userAnswer, bool isCorrect, float timeSpent) => userAnswerDataList.Add(new()
    {
        question_id = questionID,
        difficulty = currentDifficulty.ToString(CultureInfo.InvariantCulture),
        answer = userAnswer,
        correct = isCorrect ? "1" : "0",
        time_spent = DateTimeHelper.GetTimeInMilliseconds(timeSpent),
    });

    private IEnumerator<Wait> RunProgressOfCorrectAnswer()
    {
        var step = standing.AfterCorrect(formula);
        // The caption names the level that is left behind.
        if (step.AnnouncesLevel)
            guiController.ShowLevelComplete();
        Show(step.To);
        if (step.FinishesLevel)
        {
            StartRoutine(RunGainingLives(step.GainedLives));
            yield return CaptionSeconds;
            if (step.isLevelUpgraded && step.Next != AdaptiveNext.Completed)
            {
                if (step.AnnouncesLevel && levelsWithNews.Contains(currentDifficultyLevel))
                    yield return Wait.For(hintController.ShowAnimationOfInstruction(false));
                guiController.ShowUpgradingDifficultyLevel();
            }
        }
        AddGraphPoint();
        if (step.Next == AdaptiveNext.Completed)
        {
            yield return 0.6f;
            ShowResultPage(true);
        }
        else
            GoToNextQuestion(true);
    }

    private IEnumerator<Wait> RunProgressOfWrongAnswer()
    {
        Show(standing.LoseLife());
        yield return 0.1f;
        var step = standing.AfterWrong(formula);
        Show(step.To);
        if (step.FailsLevel || step.Next == AdaptiveNext.GameOver)
            AddGraphPoint();
        switch (step.Next)
        {
            case AdaptiveNext.GameOver:
                ShowResultPage(false);
                break;
            case AdaptiveNext.SameQuestion:
                yield return Wait.For(RunTryingAgain());
                break;
            default:
                if (step.IsLevelDowngraded)
                    guiController.ShowDowngradingDifficultyLevel();
                GoToNextQuestion(!step.IsLevelDowngraded);
                break;
        }
    }

    private IEnumerator<Wait> RunTryingAgain()
    {
        if (enableMicroskillHint && !isHintAnimationHidden)
        {
            hintController.OpenHint(currentHintIndex);
            yield return Wait.While(() => hintController.isPlayingHintAnimation);
        }
        else if (enableMicroskillHint)
            guiController.ShowHintButtonTwo();
        guiController.ShowTryAgain();
        onQuestionComing?.Invoke(true);
        yield return CaptionSeconds;
        questionCount++;
        onQuestionReplayed?.Invoke();
    }

    /// <summary>Hearts come one by one, also while play goes on; those beyond the maximum are lost.</summary>
    private IEnumerator<Wait> RunGainingLives(int lifeAmount)
    {
        for (var added = 0; added < lifeAmount && numberOfLives < maximumNumberOfLives; added++)
        {
            standing = standing.GainLife(maximumNumberOfLives);
            guiController.ShowGainingLife(numberOfLives);
            yield return showingGainedLifeInterval;
        }
    }

    /// <summary>Moves on and tells the display what has changed.</summary>
    private void Show(AdaptiveStanding next)
    {
        var before = standing;
        standing = next;
        if (next.Progress > before.Progress)
            guiController.ShowIncreasingProgress(next.Progress);
        if (next.Lives < before.Lives)
            guiController.ShowLosingLife(next.Lives);
        if (next.Stars == before.Stars)
            return;
        guiController.OnCurrentNumberOfStarsChanged();
        guiController.UpdateStarBasedOnCurrentNumberOfStars();
        if (!guiController.isProgressBarColorSplitted)
            guiController.UpdateProgressBarColorBasedOnCurrentNumberOfStars();
    }

    private void AddGraphPoint()
    {
        resultProgressList.Add(new(currentProgress, currentNumberOfStars, accumulatedTimeUsed));
        accumulatedTimeUsed = 0;
    }
}
