using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Adaptive;

// The large words in the middle. Whoever speaks them gets their untranslated key.
public sealed partial class AdaptiveLearningGUI
{
    public Label levelShowingLabel;

    /// <summary>"TransitionText_In" shows a level, "TransitionText_In2" anything else.</summary>
    public Animator levelShowingAnimator;
    public Color colorForShowingLevel, colorForShowingTryAgain, colorForShowingNextQuestion, colorForShowingLevelComplete;
    public int fontSizeForShowingLevel = 120, fontSizeForShowingTryAgain = 120, fontSizeForShowingNextQuestion = 120, fontSizeForShowingLevelComplete = 120;
    public ParticleSystem levelUpgradeParticleLow, levelUpgradeParticleHigh;

    /// <summary>A level was just shown: the next question needs no caption of its own.</summary>
    [NotCopied] public bool isChangingLevel;
    [NotCopied] public Action<string>? onQuestionFeedbackShownCallback;

    private void RunShowingLevel()
    {
        Show($"LEVEL {Adaptive.currentDifficultyLevel}", colorForShowingLevel, fontSizeForShowingLevel, "TransitionText_In");
        isChangingLevel = true;
    }

    public void ShowLevelComplete() =>
        Show($"LEVEL {Adaptive.currentDifficultyLevel} COMPLETE!", colorForShowingLevelComplete, fontSizeForShowingLevelComplete);

    public void ShowTryAgain() => Show("TRY AGAIN", colorForShowingTryAgain, fontSizeForShowingTryAgain);

    public void ShowNextQuestion()
    {
        if (isChangingNumberOfStars && isProgressBarColorSplitted)
            BeginNewStretch();
        isChangingNumberOfStars = false;
        if (!isChangingLevel)
            Show("NEXT QUESTION", colorForShowingNextQuestion, fontSizeForShowingNextQuestion);
        isChangingLevel = false;
        TakeBackHintButtonTwo();
    }

    private void Show(string key, Color color, int fontSize, string motion = "TransitionText_In2")
    {
        levelShowingLabel.Text = GameSetting.GetLocalizedString(key);
        levelShowingLabel.Color = color;
        levelShowingLabel.FontSize = fontSize;
        levelShowingAnimator.Play(motion, 0);
        onQuestionFeedbackShownCallback?.Invoke(key);
    }
}
