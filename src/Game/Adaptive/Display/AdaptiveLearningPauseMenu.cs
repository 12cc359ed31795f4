using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Adaptive;

/// <summary>Stands over a stopped adaptive game: go on, start anew, leave, or change the sounds. It moves while the game's clock stands.</summary>
public sealed class AdaptiveLearningPauseMenu : Behaviour
{
    private const float Moment = 0.1f;

    public AudioClip? clickingSound;
    public SceneObject blockerObjectOne, darkLayerObject, pauseMenuPanelObject;
    public SceneObject blockerObjectTwo, audioSettingPanelObject;
    public SceneObject menuButtonObject, restartButtonObject, resumeButtonObject;

    /// <summary>Leads to the feedback form, wherever that is offered.</summary>
    public SceneObject feedbackButtonObject;
    public Label? mainMenuButtonLabel;

    /// <summary>Asks before the game is left whose new stars would be lost.</summary>
    public ConfirmationDialogBox newStarsDialog;

    /// <summary>In that question, as on the bar. The new ones fade and come back.</summary>
    public Tween[] stars = [];
    public Label loss;
    public SpokenLine spokenLoss;

    /// <summary>On its YES: where that leads.</summary>
    public Sprite wayOutSign;

    private readonly Dictionary<SceneObject, Routine> closing = [];
    private Routine? refreshing;

    private static FeedbackForm Form => AdaptiveLearningManager.Instance!.feedbackFormRef;

    protected override void OnCreated()
    {
        if (mainMenuButtonLabel is { } label)
            label.Text = GameSetting.GetLocalizedString("MAIN MENU");
    }

    protected override void Start()
    {
        InterfaceCamera.BringForward(Object, GameSetup.Z_POSITION_OF_PANEL_PAUSE_MENU);
        BackButtonScript.isEnablePauseMenu = false;
    }

    public void PauseGame()
    {
        newStarsDialog.Object.Hide();
        Open(pauseMenuPanelObject, darkLayerObject, blockerObjectOne);
        darkLayerObject.ScaleTo(1, Moment, Ease.In);
        GameClock.Scale = 0;
        BackButtonScript.isEnablePauseMenu = !BackButtonScript.isEnablePauseMenu;
        feedbackButtonObject.Active = Form.Container.Active;
        refreshing?.Stop();
        refreshing = StartRoutine(RunRefreshingButtons());
    }

    public void ClickToResume()
    {
        PlayClickingSound();
        GameClock.Scale = 1;
        BackButtonScript.isEnablePauseMenu = false;
        Close(pauseMenuPanelObject, darkLayerObject, blockerObjectOne);
        darkLayerObject.ScaleTo(0, Moment, Ease.Out);
    }

    /// <summary>For the back key: opens the menu, or closes what is open.</summary>
    public void Toggle()
    {
        // The form hears the key and holds the clock itself.
        if (Form.IsShowing)
            return;
        if (GameClock.Scale > 0)
            PauseGame();
        else if (audioSettingPanelObject.Active)
            ClickToSaveAndCloseAudioSettings();
        else
            ClickToResume();
    }

    public void ClickToRestart() => AskFirst(Icon.Replay, Restart);

    public void ClickToMainMenu() => AskFirst(Icon.Home, GoToMainMenu);

    private void AskFirst(Icon sign, Action leave)
    {
        var engine = AdaptiveLearningManager.Instance!;
        var (before, now) = (engine.resultProgressList.FirstOrDefault()?.numberOfStars ?? 0, engine.currentNumberOfStars);
        if (now <= before)
        {
            leave();
            return;
        }
        PlayClickingSound();
        foreach (var (i, star) in stars.Index())
        {
            star.Object.Active = i < now;
            star.Reset().Enabled = i >= before;
        }
        var words = now == before + 1 ? "Your new star will be gone." : "Your new stars will be gone.";
        loss.ShowTerm(words);
        spokenLoss.line = "Stop now? " + words;
        wayOutSign.Become(Look.Sign(sign, 92));
        newStarsDialog.SetUp(leave, ClickToResume);
        newStarsDialog.Object.Show();
    }

    private void Restart()
    {
        PlayClickingSound();
        Leave(SceneLoader.ActiveName);
    }

    private void GoToMainMenu()
    {
        PlayClickingSound();
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.IN_GAME, "Quit_Game_From_Pause_Menu", AdaptiveLearningManager.Instance!.GetGameEventTrackingLabel());
        if (DataManager.isPlayingAssignedGameFromPlaylist)
            DataManager.needToOpenPlaylist = true;
        Leave(DataManager.WayOut(DataManager.MenuOfGame));
    }

    public void ClickToOpenAudioSettings()
    {
        PlayClickingSound();
        Open(audioSettingPanelObject, blockerObjectTwo);
    }

    public void ClickToSaveAndCloseAudioSettings()
    {
        PlayClickingSound();
        Close(audioSettingPanelObject, blockerObjectTwo);
    }

    /// <summary>The menu goes first: the form takes a picture of the question. The game waits for both.</summary>
    public void ClickToGiveFeedback()
    {
        ClickToResume();
        GameClock.Scale = 0;
        StartRoutine(RunOpeningForm());

        IEnumerator<Wait> RunOpeningForm()
        {
            yield return closing[pauseMenuPanelObject];
            if (GameClock.Scale > 0 || BackButtonScript.isEnablePauseMenu || Form.feedbackPageObject.Active)
                yield break;
            GameClock.Scale = 1;
            Form.ToggleWindow();
        }
    }

    public void PlayClickingSound() => AdaptiveLearningManager.Instance?.PlaySoundEffect(clickingSound, 1);

    /// <summary>A button that was held when the menu last closed looks untouched again.</summary>
    private IEnumerator<Wait> RunRefreshingButtons()
    {
        yield return Wait.RealSeconds(0.2f);
        foreach (var button in (SceneObject[])[menuButtonObject, restartButtonObject, resumeButtonObject])
        {
            button.Hide();
            button.Show();
        }
    }

    private void Open(SceneObject panel, params SceneObject[] behind)
    {
        // Closed a moment ago, it would vanish again.
        closing.GetValueOrDefault(panel)?.Stop();
        foreach (var part in behind.Append(panel))
            part.Show();
        panel.ScaleTo(1, Moment, Ease.In);
    }

    private void Close(SceneObject panel, params SceneObject[] behind)
    {
        panel.ScaleTo(0, Moment, Ease.Out);
        closing.GetValueOrDefault(panel)?.Stop();
        closing[panel] = StartRoutine(RunHiding());

        IEnumerator<Wait> RunHiding()
        {
            yield return Wait.RealSeconds(0.2f);
            foreach (var part in behind.Append(panel))
                part.Hide();
        }
    }

    private void Leave(string scene)
    {
        GameUtilTolv.CreateAllBlocker(Object).Layer = AdaptiveLearningManager.GetLayerOfAdaptiveLearningUI();
        GameClock.Scale = 1;
        SceneTransition.Instance.LoadScene(scene);
    }
}
