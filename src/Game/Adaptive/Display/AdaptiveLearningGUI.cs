using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// What a child sees around an adaptive game: hearts, stars, the bar with their avatar, buttons, and the large captions. It
/// decides nothing; it shows what the engine says.
/// </summary>
public sealed partial class AdaptiveLearningGUI : Behaviour
{
    /// <summary>How far outside their places things wait, in interface units.</summary>
    private const float Aside = 250;
    private const float HeartGap = 65;

    /// <summary>How small hearts, bar and stars get while a hint is offered beside them.</summary>
    private const float Narrow = 0.78f;

    public SceneObject loadingScreen;
    public Widget[] loadingScreenSymbols = [];
    public AdaptiveLearningPauseMenu pauseMenuPanel;
    public AdaptiveLearningDebugMenu debugMenuPanel;
    public AudioClip? clickingSound;

    public SceneObject starContainer, starForLevelZero, starForLevelOne, starForLevelTwo, starForLevelThree, starForLevelFour, starForLevelFive;
    public SceneObject practiceModeStarContainer, practiceModeStarForLevelZero, practiceModeStarForLevelOne, practiceModeStarForLevelTwo,
        practiceModeStarForLevelThree, practiceModeStarForLevelFour, practiceModeStarForLevelFive;

    public SceneObject pauseButton, pauseButtonPos, hintButton, hintButtonPos, hintButtonTwo, hintButtonTwoPos, debugButton, debugButtonPos;

    /// <summary>Carries hearts, bar and stars.</summary>
    public SceneObject standingObject;

    [NotCopied] public SceneObject? currentStarObject;
    [NotCopied] public bool isShowingHintButton;

    /// <summary>The stars have changed since the last question.</summary>
    [NotCopied] public bool isChangingNumberOfStars;

    private static AdaptiveLearningManager Adaptive => AdaptiveLearningManager.Instance!;

    private SceneObject[] Buttons => [pauseButton, hintButton, hintButtonTwo, debugButton];

    public SceneObject GetLoadingScreen() => loadingScreen;

    public void ShowLoadingScreen()
    {
        loadingScreen.Show();
        foreach (var symbol in loadingScreenSymbols)
            symbol.Color = Color.FromHsv(GameRandom.Value, GameRandom.Range(0f, 0.5f), GameRandom.Range(0.4f, 0.8f));
    }

    public void HideLoadingScreen() => loadingScreen.Hide();

    public void ClickToPauseGame()
    {
        PlayClickingSound();
        pauseMenuPanel.PauseGame();
    }

    public void ClickToShowInstruction()
    {
        PlayClickingSound();
        Adaptive.hintController.OpenInstruction(true);
    }

    public void ClickToShowHint()
    {
        PlayClickingSound();
        Adaptive.hintController.OpenHint(Adaptive.currentHintIndex);
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.IN_GAME, "Hint_Clicked", SceneLoader.ActiveName);
    }

    public void ClickDebugButton()
    {
        PlayClickingSound();
        debugMenuPanel.ShowPanel();
    }

    public void PlayClickingSound() => Adaptive.PlaySoundEffect(clickingSound, 1);

    /// <summary>Offers a hint after a wrong answer.</summary>
    public void ShowHintButtonTwo()
    {
        isShowingHintButton = true;
        standingObject.ScaleTo(Narrow, hintButtonComingInDuration);
        hintButtonTwo.Show();
        hintButtonTwo.MoveToWorld(hintButtonTwoPos.Position, hintButtonComingInDuration, Arriving);
    }

    private void TakeBackHintButtonTwo()
    {
        if (!isShowingHintButton)
            return;
        isShowingHintButton = false;
        standingObject.ScaleTo(1, hintButtonComingInDuration);
        hintButtonTwo.MoveTo(hintButtonTwoPos.LocalPosition with { X = hintButtonTwoPos.X + Aside }, hintButtonComingInDuration, Leaving)
            .Finished.AddOnce(hintButtonTwo.Hide);
    }

    /// <summary>The background follows half a second after a caption.</summary>
    public void ShowCurrentDifficultyLevel(bool showLevelText, bool needToDelay)
    {
        if (!isProgressBarColorSplitted)
            UpdateProgressBarColorBasedOnCurrentNumberOfStars();
        UpdateStarBasedOnCurrentNumberOfStars();
        if (showLevelText)
            RunShowingLevel();
        if (needToDelay)
            After(0.5f, Adaptive.UpdateBackground);
        else
            Adaptive.UpdateBackground();
    }

    public void ShowDowngradingDifficultyLevel() => ShowCurrentDifficultyLevel(true, true);

    public void ShowUpgradingDifficultyLevel()
    {
        (Adaptive.currentDifficultyLevel < 4 ? levelUpgradeParticleLow : levelUpgradeParticleHigh).Play();
        ShowCurrentDifficultyLevel(true, true);
    }

    public void OnCurrentNumberOfStarsChanged()
    {
        GameLog.Debug("Current number of stars is changed.");
        isChangingNumberOfStars = true;
    }

    public void UpdateStarBasedOnCurrentNumberOfStars()
    {
        var stars = Adaptive.currentNumberOfStars;
        GameLog.Debug("_currentStars = " + stars);
        SceneObject[] places = AdaptiveLearningManager.LoginMode switch
        {
            PlayerLoginMode.NORMAL_MODE => [starForLevelZero, starForLevelOne, starForLevelTwo, starForLevelThree, starForLevelFour, starForLevelFive],
            PlayerLoginMode.PRACTISE_MODE =>
            [
                practiceModeStarForLevelZero, practiceModeStarForLevelOne, practiceModeStarForLevelTwo,
                practiceModeStarForLevelThree, practiceModeStarForLevelFour, practiceModeStarForLevelFive,
            ],
            _ => [],
        };
        if (places.ElementAtOrDefault(stars) is not { } shown || shown == currentStarObject)
            return;
        currentStarObject?.Hide();
        currentStarObject = shown;
        shown.Show();
    }

    public void HidePauseMenuPanel() => pauseMenuPanel.Object.Hide();

    public void HideThisGameObjet() => Object.Hide();
}
