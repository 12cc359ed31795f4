using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>
/// Shows how a game is played: an animation over everything, once or until it is closed. It can also show numbered hints.
/// The animator's states are "TutorialV3_Appear_Base", "TutorialV3_Dissapear_Base", "Hint_1_Appear" and so on, and
/// "Default" once it has run out.
/// </summary>
public sealed class GameInstructionAnimation : Behaviour
{
    internal const string Appear = "TutorialV3_Appear_Base", Disappear = "TutorialV3_Dissapear_Base", RunOut = "Default", Loop = "Loop";

    public SceneObject containerObject, hintAnimatorObject;
    public Animator hintAnimator;
    public Button closeButton;
    public AudioClip? closeButtonClickingSound;

    [NotCopied] public bool isHintAnimationSkipped, isPlayingHintAnimation;
    [NotCopied] public SceneObject? blockerObject;
    [NotCopied] public Vector3 hintAnimatorLocalPosition, hintAnimatorLocalRotation, hintAnimatorLocalScale;

    protected override void Start()
    {
        InterfaceCamera.BringForward(containerObject, GameSetup.Z_POSITION_OF_PANEL_TUTORIAL);
        (hintAnimatorLocalPosition, hintAnimatorLocalRotation, hintAnimatorLocalScale) =
            (hintAnimatorObject.LocalPosition, hintAnimatorObject.LocalAngles, hintAnimatorObject.LocalScale);
        blockerObject = GameUtilTolv.CreateHiddenBlocker(containerObject, GameSetup.UI_PANEL_DEPTH_OF_GAME_TUTORIAL_ANIMATION_BLOCKER);
        closeButton.Clicked.Add(ClickToCloseHint);
    }

    public bool GetIsPlayingHintAnimation() => isPlayingHintAnimation;

    public void OpenInstruction(bool isLoop) => StartRoutine(ShowAnimationOfInstruction(isLoop));

    public IEnumerator<Wait> ShowAnimationOfInstruction(bool isLoop)
    {
        Begin();
        (hintAnimatorObject.LocalPosition, hintAnimatorObject.LocalAngles, hintAnimatorObject.LocalScale) =
            (hintAnimatorLocalPosition, hintAnimatorLocalRotation, hintAnimatorLocalScale);
        hintAnimatorObject.Show();
        hintAnimator.Play(Appear, 0);
        hintAnimator.Set(Loop, isLoop);
        yield return Wait.For(RunOpeningHint());
    }

    public void OpenHint(int hintIndex)
    {
        Begin();
        hintAnimatorObject.Show();
        hintAnimator.Play($"Hint_{hintIndex}_Appear", 0);
        StartRoutine(RunOpeningHint());
    }

    public void ClickToCloseHint()
    {
        SoundManager_Tolvik.Instance?.PlaySoundEffect(closeButtonClickingSound, 1);
        CloseHint();
    }

    public void CloseHint() => isHintAnimationSkipped = true;

    private void Begin()
    {
        isPlayingHintAnimation = true;
        isHintAnimationSkipped = false;
        blockerObject?.Show();
    }

    private IEnumerator<Wait> RunOpeningHint()
    {
        yield return Wait.For(RunHintAnimation());
        hintAnimatorObject.Hide();
        yield return Wait.Frame;
        isPlayingHintAnimation = false;
        blockerObject?.Hide();
    }

    /// <summary>Until the animation has run out or is closed.</summary>
    private IEnumerator<Wait> RunHintAnimation()
    {
        // The state that was just asked for plays from the next frame on.
        yield return Wait.Frame;
        yield return Wait.Until(() => isHintAnimationSkipped || hintAnimator.Current.Name == RunOut);
        if (!isHintAnimationSkipped)
            yield break;
        hintAnimator.Play(Disappear, 0);
        yield return 0.3f;
    }
}
