using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>
/// Carries a tutorial that is shown step by step, with buttons to go on, to see it again and to leave. Leaving starts the
/// game. The tutorial itself is the one child of this object: an animator whose states are "Tutorial_Appear",
/// "Tutorial_Step_1" and so on, with the parts at the paths below.
/// </summary>
public sealed class GameTutorialAnimation : Behaviour
{
    private const string Root = "Animator (Root Component)/Grouped Game/GameTutorial (Root)";
    private const string Block = Root + "/MenuBlock_Game (Root)/MenuBlock (Anim)";
    private const string Appear = "Tutorial_Appear", Step = "Tutorial_Step_";

    public bool showDebugLog;

    /// <summary>Carries the game that starts when the tutorial is left.</summary>
    public SceneObject? gameManagerObject;
    public string tutorialAnimatorPath = "Animator (Root Component)";
    public string tutorialModeLabelPath = Root + "/Label_TutorialUI";
    public string nextButtonPath = Block + "/Button_Next (Object)/Button_Next (Sprite)";
    public string replayButtonPath = Block + "/Button_Replay (Object)/Button_Replay (Sprite)";
    public string exitButtonPath = Block + "/Button_Exit (Object)/Button_Exit (Sprite)";
    public Color buttonHoverColor = Color.White, buttonPressedColor = Color.White, buttonDisabledColor = Color.White;
    public AudioClip? buttonTappingSound;

    [NotCopied] public bool isPlayingAnimation;

    /// <summary>The step on screen; 0 while the tutorial appears.</summary>
    [NotCopied] public int tutorialIndex;
    [NotCopied] public string currentAnimationStateName = "";
    [NotCopied] public bool hasTutorialAnimation;
    [NotCopied] public Animator? tutorialAnimator;
    [NotCopied] public SceneObject? animationRootObject, animationBlockerObject;
    [NotCopied] public Action? OnTutorialAnimationExited;

    protected override void OnCreated()
    {
        if (Object.ChildCount != 1)
        {
            GameLog.Warning($"{Name} needs exactly one child, the tutorial animation, and has {Object.ChildCount}");
            return;
        }
        var root = Object.Child(0);
        tutorialAnimator = root.Find(tutorialAnimatorPath)?.Find<Animator>();
        if (tutorialAnimator is null || root.Find(nextButtonPath) is not { } next || root.Find(replayButtonPath) is not { } replay
            || root.Find(exitButtonPath) is not { } exit || root.Find(tutorialModeLabelPath)?.Find<Label>() is not { } label)
        {
            GameLog.Warning($"The tutorial animation below {Name} has the wrong format and can't be set up");
            return;
        }
        animationRootObject = root;
        root.Need<Panel>().Depth = GameSetup.UI_PANEL_DEPTH_OF_GAME_TUTORIAL_ANIMATION;
        animationBlockerObject = GameUtilTolv.CreateHiddenBlocker(Object, GameSetup.UI_PANEL_DEPTH_OF_GAME_TUTORIAL_ANIMATION_BLOCKER);
        SetUpButton(next, ClickToNextStep);
        SetUpButton(replay, ClickToReplay);
        SetUpButton(exit, ClickToExitTutorial);
        label.PinToUpperLeft(left: 240, right: 800, top: 24, bottom: 150);
        root.Hide();
        hasTutorialAnimation = true;
    }

    protected override void Start() => InterfaceCamera.BringForward(Object, GameSetup.Z_POSITION_OF_PANEL_TUTORIAL_DIALOG_BOX);

    private void SetUpButton(SceneObject thing, Action click)
    {
        var button = thing.Need<Button>();
        (button.HoverColor, button.PressedColor, button.DisabledColor) = (buttonHoverColor, buttonPressedColor, buttonDisabledColor);
        if (thing.Find<Widget>() is { } face)
            thing.Need<BoxCollider>().Fit(face);
        button.Clicked.Add(() => SoundManager_Tolvik.Instance?.PlaySoundEffect(buttonTappingSound));
        button.Clicked.Add(click);
    }

    /// <summary>False when there is no tutorial to show.</summary>
    public bool ShowAnimation()
    {
        if (!hasTutorialAnimation)
        {
            GameLog.Warning($"No tutorial animation is attached to {Name}");
            return false;
        }
        UiManager_Tolvik.Instance?.HideGamePanel();
        animationRootObject!.Show();
        animationBlockerObject!.Show();
        isPlayingAnimation = true;
        tutorialIndex = 0;
        PlayAnimation(Appear);
        return true;
    }

    public bool PlayAnimation(string stateName)
    {
        if (tutorialAnimator?.Has(stateName) != true)
            return false;
        currentAnimationStateName = stateName;
        tutorialAnimator.Play(stateName);
        return true;
    }

    public void ClickToNextStep()
    {
        Log(nameof(ClickToNextStep));
        tutorialIndex++;
        PlayAnimation(Step + tutorialIndex);
    }

    public void ClickToReplay()
    {
        Log(nameof(ClickToReplay));
        tutorialIndex = 1;
        PlayAnimation(Step + tutorialIndex);
    }

    public void ClickToExitTutorial()
    {
        Log(nameof(ClickToExitTutorial));
        isPlayingAnimation = false;
        animationRootObject?.Hide();
        animationBlockerObject?.Hide();
        if (hasTutorialAnimation)
            UiManager_Tolvik.Instance?.ShowGamePanel();
        if (gameManagerObject?.Find<GameManager_Tolvik>() is { } game)
            game.StartGame();
        else
            GameLog.Warning($"{nameof(gameManagerObject)} of {Name} must be set to the game's manager");
        SoundManager_Tolvik.Instance?.ResetBackgroundMusicVolumeToInitial();
        OnTutorialAnimationExited?.Invoke();
    }

    /// <summary>Follows an animation that goes on to its next step by itself.</summary>
    protected override void LateUpdate()
    {
        if (!isPlayingAnimation || currentAnimationStateName.Length == 0 || tutorialAnimator is null)
            return;
        var next = Step + (tutorialIndex + 1);
        if (tutorialAnimator.Current.Name != next || currentAnimationStateName == next)
            return;
        Log("Next Step.");
        currentAnimationStateName = next;
        tutorialIndex++;
    }

    private void Log(string text)
    {
        if (showDebugLog)
            GameLog.Debug(text);
    }
}
