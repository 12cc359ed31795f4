using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// Knows every part of a game's interface: bar, score, dialogs, pause menu, feedback cards and result page. One for each
/// scene; everybody reaches it through <see cref="Instance"/>.
/// </summary>
public sealed class UiManager_Tolvik : Behaviour
{
    private static readonly Shared<UiManager_Tolvik?> Known = new(() => null);

    public SceneObject uiRoot, loadingScreen, tutorialDialogBox;
    public Label worldTopScoreLabel, userScoreLabel;
    public ResultPageScript? resultPage;
    public GameTutorialAnimation? tutorialAnimation;
    public GameHintAnimation? hintAnimation;
    public GameInstructionAnimation? instructionAnimation;
    public SceneObject guiPanel;
    public ProgressBar progressBarPanel;
    public PanelPauseMenuScript pauseMenuPanel;
    public PanelFeedbackScript feedbackPanel;
    public SceneObject gamePanel;
    public Sprite winningUiSprite, losingUiSprite;

    [NotCopied] public Action? onInstructionAnimationComplete;
    [NotCopied] public bool isPlayingInstructionAnimation;

    private PanelGUI? guiPanelComponent;

    public static UiManager_Tolvik? Instance => Known.Value ??= Finder.First<UiManager_Tolvik>();

    protected override void OnCreated()
    {
        if (Known.Value.Exists() && Known.Value != this)
        {
            Object.Destroy();
            return;
        }
        Known.Value = this;
        Init();
    }

    public void Init() => StartRoutine(RunInit());

    /// <summary>Looks for the result page until there is one.</summary>
    public IEnumerator<Wait> RunInit()
    {
        while (resultPage is null)
        {
            yield return Wait.Frame;
            resultPage ??= Finder.All<InterfaceRoot>().Select(root => root.Object.FindInChildren<ResultPageScript>(hiddenToo: true)).FirstOrDefault(page => page is not null);
        }
        resultPage.Object.Show();
        resultPage.Object.LocalScale = new(1);
    }

    public SceneObject GetUiRoot() => uiRoot;

    public SceneObject GetLoadingScreen() => loadingScreen;

    public SceneObject GetTutorialDialogBox() => tutorialDialogBox;

    public Label GetUserScoreLabel() => userScoreLabel;

    public PanelPauseMenuScript GetPauseMenuPanel() => pauseMenuPanel;

    public PanelGUI? GetGuiPanel() => guiPanelComponent ??= guiPanel?.Find<PanelGUI>();

    public void SetWorldTopScore(string score) => ShowWorldBest(worldTopScoreLabel, score);

    /// <summary>A score, or why there is none: "Offline" is also a message's heading, which says something else.</summary>
    internal static void ShowWorldBest(Label label, string score) => label.ShowTerm(Localiser.InContext(Thousands.Write(score), "world best"));

    /// <summary>As it is shown: "4,500".</summary>
    public string GetWorldTopScore() => worldTopScoreLabel.Text;

    public void SetUserScore(string score)
    {
        userScoreLabel.Text = Thousands.Write(score);
        userScoreLabel.Object.Parent!.Show();
    }

    public string GetUserScore() => userScoreLabel.Text.Replace(",", "");

    public void SetWinningUiSprite(Picture? picture) => PutOnCard(winningUiSprite, picture);

    public void SetLosingUiSprite(Picture? picture) => PutOnCard(losingUiSprite, picture);

    /// <summary>Without a picture the card keeps the one that it came with.</summary>
    private static void PutOnCard(Sprite place, Picture? picture) => place.ShowWithin(picture ?? place.Picture, 600, 480);

    public void ShowGamePanel() => gamePanel.Show();

    public void HideGamePanel() => gamePanel.Hide();

    public void ShowGuiPanel() => guiPanel.Show();

    public void HideGuiPanel() => guiPanel.Hide();

    public void ShowCorrect() => feedbackPanel.setCorrect();

    public void ShowWrong() => feedbackPanel.setWrong();

    public void ShowProgressBarHighlightedSlot(int questionIndex) => progressBarPanel.ShowHighlightedSlot(questionIndex);

    public void UpdateProgressBar(int questionIndex, bool isCorrect) => progressBarPanel.UpdateProgressBar(questionIndex, isCorrect);

    public void ShowHintButtonOne() => GetGuiPanel()?.ShowHintButtonOne();

    public void HideHintButtonOne() => GetGuiPanel()?.HideHintButtonOne();

    public void ShowHintButtonTwo() => GetGuiPanel()?.ShowHintButtonTwo();

    public void HideHintButtonTwo() => GetGuiPanel()?.HideHintButtonTwo();

    public void ShowHintAnimation() => hintAnimation?.OpenHint();

    public void StopHintAnimation() => hintAnimation?.CloseHint();

    public void SetWorldTopScoreInResultPage(string score) => WithResultPage(page => page.setWorldScore(score));

    public void CreateResultPage() => WithResultPage(page => page.Create());

    public void ShowResultPage(string pid, int accuracy, int score, int rank, bool isBadgeSpeed, bool isBadgeAccuracy, bool isPassed,
        string currentDifficulty, string title, string[] rankArr, string worldHighScore, ResponseCoinReward? coinReward) => WithResultPage(page =>
        {
            page.ShowResultForNormal();
            page.setScore(pid, accuracy, score, rank, isBadgeSpeed, isBadgeAccuracy, isPassed, currentDifficulty, title, rankArr, worldHighScore, coinReward);
        });

    public void ShowResultPageForQuiz(int totalCorrect, int timeBonus, int totalScore) =>
        WithResultPage(page => page.ShowResultForQuiz(totalCorrect, timeBonus, totalScore));

    private void WithResultPage(Action<ResultPageScript> call)
    {
        Init();
        StartRoutine(Deliver());

        IEnumerator<Wait> Deliver()
        {
            if (resultPage is null)
                yield return Wait.Until(() => resultPage is not null);
            call(resultPage!);
        }
    }

    /// <summary>False when the scene has neither a tutorial nor an instruction to show.</summary>
    public bool ShowTutorialAnimation()
    {
        if (tutorialAnimation.Exists())
            return tutorialAnimation.ShowAnimation();
        if (instructionAnimation.Exists())
        {
            isPlayingInstructionAnimation = true;
            StartRoutine(RunShowingInstructionAnimation(instructionAnimation));
            return true;
        }
        GameLog.Debug("No tutorial animation.");
        return false;
    }

    public bool GetIsPlayingInstructionAnimation() => isPlayingInstructionAnimation;

    public void SetGameTutorialAnimation(GameTutorialAnimation animation) => tutorialAnimation = animation;

    private IEnumerator<Wait> RunShowingInstructionAnimation(GameInstructionAnimation animation)
    {
        yield return Wait.For(animation.ShowAnimationOfInstruction(isLoop: true));
        var complete = onInstructionAnimationComplete;
        onInstructionAnimationComplete = null;
        complete?.Invoke();
        isPlayingInstructionAnimation = false;
    }
}

/// <summary>The bar of a game with its pause button and the two hint buttons.</summary>
public sealed class PanelGUI : Behaviour
{
    public SceneObject hintButtonOneObject, hintButtonTwoObject;

    public void ShowHintButtonOne() => hintButtonOneObject.Show();

    public void HideHintButtonOne() => hintButtonOneObject.Hide();

    public void ShowHintButtonTwo() => hintButtonTwoObject.Show();

    public void HideHintButtonTwo() => hintButtonTwoObject.Hide();

    public void ClickToShowHint() => UiManager_Tolvik.Instance?.ShowHintAnimation();
}
