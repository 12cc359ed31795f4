using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// A game's scene. Everything that games share is there already: bar, score, sounds, dialogs, pause menu, feedback, result
/// page. The scene of a game only says what is particular to it, in <see cref="Build(T)"/>.
/// </summary>
/// <typeparam name="T">What all builds of the game have in common.</typeparam>
public abstract class MiniGameScene<T> : MiniGameScene where T : GameManager_Tolvik
{
    /// <summary>
    /// Called with <see cref="Composer.Here"/> set to the game's own panel, which is hidden when the game is over. The bar
    /// takes the upper 200 units of the stage.
    /// </summary>
    protected abstract void Build(T game);

    private protected sealed override Type Game => typeof(T);

    private protected sealed override void BuildGame(GameManager_Tolvik game) => Build((T)game);
}

/// <inheritdoc cref="MiniGameScene{T}"/>
public abstract partial class MiniGameScene : GameDesign
{
    /// <summary>
    /// What an adaptive game has in place of the normal interface. The adaptive room brings it: its engine, which makes the
    /// scene an adaptive one, and bar, hints, pause menu and result of its own.
    /// </summary>
    public const string AdaptiveInterface = "Prefabs/AdaptiveInterface";

    private SceneObject root;
    private SceneObject overlay;
    private GameManager_Tolvik manager;

    /// <summary>Null in an adaptive build.</summary>
    protected UiManager_Tolvik? uiManager;

    /// <summary>Which planet and build this scene is. One that only tries something out in a game's frame is planet 0.</summary>
    protected new PlanetAttribute Attribute => base.Attribute as PlanetAttribute ?? new("0", GameBuild.Plain, Game, base.Attribute.Name);

    /// <summary>The engine of an adaptive build, for hints and backgrounds of the game's own; null in other builds.</summary>
    protected AdaptiveLearningManager? Adaptive { get; private set; }

    private protected abstract Type Game { get; }

    private protected abstract void BuildGame(GameManager_Tolvik game);

    protected sealed override void Build()
    {
        root = Here;
        Part<Camera>("game camera").Tagged("MainCamera");
        InterfaceCamera();
        SoundManager<SoundManager_Tolvik>();
        manager = (GameManager_Tolvik)Group("GameManager").Add((Component)Activator.CreateInstance(Attribute.Manager!)!);
        (manager.planetID, manager.build) = (Attribute.Id, Attribute.Build);
        manager.backgroundMusicClip = Resources.Sound("music/playful");
        manager.winningSoundClip = Resources.Sound("correct");
        manager.losingSoundClip = Resources.Sound("wrong");

        var panel = Panel("PanelGame", 0).Object;
        panel.Add<GameTimeZone>();
        overlay = Group("interface");
        overlay.Layer = Core.InterfaceCamera.Layer;
        using (Inside(overlay))
        {
            manager.panelAnswerDisplay = AnswerPanel();
            manager.panelAnswerDisplay.Object.Add<GameTimeZone>();
            manager.tapToContinueCorrectAnswer = TapToContinue();
            if (Attribute.Build == GameBuild.Adaptive)
            {
                Adaptive = Templates.Make<AdaptiveLearningManager>(AdaptiveInterface, overlay)!;
                Adaptive.gamePanelObject = panel;
            }
            else
                NormalInterface(panel);
        }
        using (Inside(panel))
            BuildGame(manager);
        if (Adaptive is not null)
            Explain(Adaptive.hintController.hintAnimator);
    }

    private void NormalInterface(SceneObject gamePanel)
    {
        var ui = uiManager = Part<UiManager_Tolvik>("UiManager");
        (ui.uiRoot, ui.gamePanel) = (overlay, gamePanel);
        Bar(ui);
        Feedback(ui);
        ui.tutorialDialogBox = TutorialDialog();
        PauseMenu(ui);
        ui.resultPage = Part<ResultPageScript>("ResultPage");
        ui.loadingScreen = LoadingScreen();
        ui.loadingScreen.PaintAhead(ui.tutorialDialogBox);
    }
}
