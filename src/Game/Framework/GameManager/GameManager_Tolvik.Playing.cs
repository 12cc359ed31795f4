using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

// The start, and what a round shows and counts outside the stage: card, bar and score.
public abstract partial class GameManager_Tolvik
{
    public void StartGame()
    {
        GameLog.Debug("GameManager: StartGame");
        if (currentGameStatus < GameStatus.READY)
        {
            GameLog.Warning("The game is still loading and not available to be started now.");
            return;
        }
        if (hasGameStarted)
        {
            GameLog.Warning("The game has already been started.");
            return;
        }
        currentGameStatus = GameStatus.GAME_STARTED;
        gameStartedTime = GameClock.Time;
        if (!IsAdaptive)
        {
            currentQuestionIndex = 0;
            userCorrectCount = 0;
            Ui?.ShowProgressBarHighlightedSlot(0);
            if (showHintButton)
                Ui?.ShowHintButtonOne();
            else
                Ui?.HideHintButtonOne();
            Ui?.HideHintButtonTwo();
            if (BackButton is { } back)
                back.Enabled = panelGuiBackButtonScriptEnabled;
        }
        OnGameStarted();
        InitializeQuestion();
        gameDebugController?.ShowSkippingButtonContainer();
        hasGameStarted = true;
    }

    public void ShowCorrect() => ShowCard(isRight: true);

    public void ShowWrong() => ShowCard(isRight: false);

    /// <summary>The card and the heroes say whether it was right, without a sound.</summary>
    public void ShowCard(bool isRight)
    {
        foreach (var hero in Finder.All<Hero>())
            hero.Answer(isRight);
        if (IsAdaptive)
        {
            if (isRight)
                Adaptive.ShowCorrect();
            else
                Adaptive.ShowWrong();
            return;
        }
        if (isRight)
            Ui?.ShowCorrect();
        else
            Ui?.ShowWrong();
        if (!showHintButton)
            return;
        // The second hint is offered after a wrong answer.
        if (isRight)
        {
            Ui?.HideHintButtonTwo();
            Ui?.ShowHintButtonOne();
        }
        else
        {
            Ui?.HideHintButtonOne();
            Ui?.ShowHintButtonTwo();
        }
    }

    public void IncreaseUserCorrectCount() => userCorrectCount++;

    public void ResetUserCorrectCount() => userCorrectCount = 0;

    public void ResetCurrentQuestionIndex() => currentQuestionIndex = 0;

    public void AddUserAnswerIntoList(JsonAnswer userAnswer) => userAnswerList.Add(userAnswer);

    public void UpdateCurrentQuestionInProgressBar(bool isCorrect, string questionID, string userAnswer)
    {
        if (IsAdaptive)
            Adaptive.UpdateProgress(isCorrect, questionID, userAnswer);
        else
            UpdateProgressBar(currentQuestionIndex, isCorrect);
    }

    public void UpdateProgressBar(int questionIndex, bool isCorrect)
    {
        if (OnlyInNormalMode(nameof(UpdateProgressBar)))
            Ui?.UpdateProgressBar(questionIndex, isCorrect);
    }

    public void SetUserScore(string score)
    {
        if (OnlyInNormalMode(nameof(SetUserScore)))
            Ui?.SetUserScore(score);
    }

    public SceneObject? GetUserScoreObject() => Ui?.GetUserScoreLabel()?.Object;

    /// <summary>Shows a thousand points for each right answer and lets the number pulse.</summary>
    public IEnumerator<Wait> UpdateUserScore(bool pulsesAlways = false)
    {
        if (!OnlyInNormalMode(nameof(UpdateUserScore)) || GetUserScoreObject() is not { } label)
            yield break;
        var score = userCorrectCount + "000";
        var isNew = userCorrectCount > 0 && Ui?.GetUserScore() != score;
        if (isNew)
            SetUserScore(score);
        if (isNew || pulsesAlways)
            yield return Wait.For(label.Pulse(ScorePulse.Scale, ScorePulse.Seconds));
    }

    /// <summary>How far the score swells, and how long that takes.</summary>
    protected virtual (float Scale, float Seconds) ScorePulse => (1.3f, 0.4f);

    private protected static bool OnlyInNormalMode(string operation)
    {
        if (IsAdaptive)
            GameLog.Debug($"GameManager_Tolvik.{operation}() is only available in Normal Game Mode.");
        return !IsAdaptive;
    }
}
