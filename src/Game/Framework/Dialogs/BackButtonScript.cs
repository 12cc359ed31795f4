using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>The device's back key, Escape on a keyboard: one screen back, the pause menu, or the question whether to leave.</summary>
public sealed class BackButtonScript : Behaviour
{
    public enum SceneType { System, Planet, Game, AvatarScene, ConfirmationPage, CreditPanel }

    private const float Moment = 0.1f;

    private static readonly Shared<bool> PopUpIsOpen = new(() => false);

    /// <summary>The scenes that the key leads back to.</summary>
    public string GoToSystem = "", GoToConfirmationPage = "";

    public SceneType mSceneType;

    /// <summary>Hidden while a pop-up is open.</summary>
    public SceneObject[] ObjectsToDisable = [];

    [NotCopied] public SceneObject? OptionalPanelGame;
    public SceneObject? exitGamePanel;

    /// <summary>Carries the rate-us card's behaviour.</summary>
    public SceneObject? ratingCardScript;
    public SceneObject? ratingCardPanel;

    private bool hidesObjects;

    /// <summary>Whether the pause menu or the question whether to leave is open.</summary>
    public static bool isEnablePauseMenu
    {
        get => PopUpIsOpen.Value;
        set => PopUpIsOpen.Value = value;
    }

    private static bool IsHeard => Finder.First<PauseButtonScript>()?.MayPause ?? !Pointer.EventsIgnored;

    protected override void Start()
    {
        OptionalPanelGame = Finder.Named("PanelGame");
        if (mSceneType == SceneType.ConfirmationPage)
            exitGamePanel?.Hide();
    }

    protected override void Update()
    {
        // The pop-up has buttons of its own to close it.
        if (hidesObjects && !isEnablePauseMenu)
            HideObjects(false);
        // A clock that stands still starts again, whatever lies over the game.
        if (!Keys.Pressed(Key.Escape) || GameClock.Scale > 0 && !IsHeard)
            return;
        GameLog.Debug("Pressed");
        switch (mSceneType)
        {
            case SceneType.System:
                GoBack(GoToConfirmationPage);
                break;
            case SceneType.Planet:
                GoBack(GoToSystem);
                break;
            case SceneType.Game:
                isEnablePauseMenu = GameClock.Scale > 0 && !(OptionalPanelGame.Exists() && !OptionalPanelGame.Active);
                TogglePopUp(() => Finder.Tagged("PauseMenu")?.ScaleTo(1, Moment, Ease.In));
                break;
            case SceneType.ConfirmationPage:
                isEnablePauseMenu = !isEnablePauseMenu;
                TogglePopUp(AskWhetherToLeave);
                break;
        }
    }

    /// <summary>Closes what the key opened.</summary>
    public void Exit_No()
    {
        isEnablePauseMenu = false;
        GameClock.Scale = 1;
        (Finder.Tagged("PauseMenu") ?? exitGamePanel)?.ScaleTo(0, Moment, Ease.Out);
        if (!OptionalPanelGame.Exists())
            return;
        OptionalPanelGame.Show();
        GameLog.Debug("Active back");
    }

    public void Exit_Yes()
    {
        GameLog.Debug("Exit Game");
        RunningGame.Current.Quit();
    }

    private void GoBack(string scene)
    {
        if (ratingCardPanel is { ActiveInHierarchy: true })
            ratingCardScript?.Send("NoThanksDisable");
        else
            SceneLoader.Load(scene);
    }

    private void TogglePopUp(Action open)
    {
        if (isEnablePauseMenu)
        {
            GameClock.Scale = 0;
            open();
        }
        else
            Exit_No();
        HideObjects(isEnablePauseMenu);
    }

    private void HideObjects(bool hide)
    {
        hidesObjects = hide;
        foreach (var thing in ObjectsToDisable)
            thing.Active = !hide;
    }

    private void AskWhetherToLeave()
    {
        GameLog.Debug("Exit Pop Up");
        if (exitGamePanel is null)
            return;
        exitGamePanel.LocalScale = new(0.1f);
        exitGamePanel.Show();
        exitGamePanel.ScaleTo(1, Moment);
    }
}
