/*
 * Drives a running game from a small panel. ShowPanel brings the labels up to date and finds the
 * game manager, to which the answer buttons pass their touch. The clock's scale and the debug flag
 * live outside this menu, so their displays are read back from there.
 */
using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Adaptive;

/// <summary>For developers, in a running adaptive game: its speed, its level, and answers at a touch.</summary>
public sealed class AdaptiveLearningDebugMenu : Behaviour
{
    public SceneObject debugMenuPanelObject, btnSpriteDebugModeOff, btnSpriteDebugModeOn;
    public Label lblTimeScaleCounter;
    [NotCopied] public DifficultySelectorScript? difficultySelector;
    [NotCopied] public GameManager_Tolvik? gameManager;

    public void ShowPanel()
    {
        debugMenuPanelObject.Show();
        debugMenuPanelObject.ScaleTo(1, 0.1f, Ease.In);
        ShowFace();
        // Adds nothing to the speed; it refreshes the label with the current scale.
        ChangeTimeScale(0);
        // Until a manager is found, the answer buttons do nothing; each opening looks again.
        gameManager ??= Finder.First<GameManager_Tolvik>();
    }

    public void HidePanel() => StartRoutine(HidePanel_Coroutine());

    public IEnumerator<Wait> HidePanel_Coroutine()
    {
        // Waits for the shrinking to end, since hiding at once would cut it off.
        yield return debugMenuPanelObject.ScaleTo(0, 0.1f, Ease.Out);
        debugMenuPanelObject.Hide();
    }

    /// <summary>Opens the scene anew: debug mode has a formula of its own.</summary>
    public void ToggleDebugMode()
    {
        GameSetting.isDebugMode = !GameSetting.isDebugMode;
        // Leaving debug mode does not switch the debug log off again.
        if (GameSetting.isDebugMode)
            GameLog.DebugEnabled = true;
        ShowFace();
        SceneTransition.Instance.LoadScene(SceneLoader.ActiveName);
    }

    public void IncrementTimeScale() => ChangeTimeScale(1);

    public void DecrementTimeScale() => ChangeTimeScale(-1);

    public void AnswerCorrectly() => gameManager?.ClickToSkipQuestionWithCorrect();

    public void AnswerIncorrectly() => gameManager?.ClickToSkipQuestionWithWrong();

    public void ChooseDifficulty()
    {
        // Made on first use and then shown again.
        difficultySelector ??= Templates.Make<DifficultySelectorScript>("Prefabs/Panel_DifficultySelection", Object);
        difficultySelector?.ClickToShow();
    }

    private void ShowFace()
    {
        btnSpriteDebugModeOn.Active = GameSetting.isDebugMode;
        btnSpriteDebugModeOff.Active = !GameSetting.isDebugMode;
    }

    private void ChangeTimeScale(int by)
    {
        GameClock.Scale += by;
        lblTimeScaleCounter.Text = GameClock.Scale.ToString(CultureInfo.InvariantCulture);
    }
}
