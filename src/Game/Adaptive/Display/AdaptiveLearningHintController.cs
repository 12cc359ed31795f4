using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// Plays the animation that explains the game, and its hints, until they end or the child closes them. The animator's
/// states: "TutorialV3_Appear_Base" explains, over and over while its switch "Loop" is on; "Hint_0_Appear" is hint 0, and
/// "Hint_-1_Appear" the one of a game that names none; "TutorialV3_Dissapear_Base" closes; back in "Default" a play is over.
/// </summary>
public sealed class AdaptiveLearningHintController : Behaviour
{
    public SceneObject containerObject, hintAnimatorObject;
    public Animator hintAnimator;
    public Button closeButton;
    public AudioClip? closeButtonClickingSound;

    /// <summary>A close was asked for.</summary>
    [NotCopied] public bool isHintAnimationSkipped;

    /// <summary>From the opening of an animation until the game can be touched again.</summary>
    [NotCopied] public bool isPlayingHintAnimation;
    [NotCopied] public SceneObject? blockerObject;

    /// <summary>Called when everything here is set up.</summary>
    [NotCopied] public Action? onStartCallback;

    private Vector3 hintAnimatorLocalPosition, hintAnimatorLocalRotation, hintAnimatorLocalScale;

    public bool GetIsPlayingHintAnimation() => isPlayingHintAnimation;
    public SceneObject GetContainerObject() => containerObject;
    public SceneObject GetHintAnimatorObject() => hintAnimatorObject;
    public Animator GetHintAnimator() => hintAnimator;

    protected override void Start()
    {
        containerObject.Position = containerObject.Position with { Z = GameSetup.Z_POSITION_OF_PANEL_TUTORIAL };
        (hintAnimatorLocalPosition, hintAnimatorLocalRotation, hintAnimatorLocalScale) =
            (hintAnimatorObject.LocalPosition, hintAnimatorObject.LocalAngles, hintAnimatorObject.LocalScale);
        blockerObject = GameUtilTolv.CreateHiddenBlocker(containerObject, GameSetup.UI_PANEL_DEPTH_OF_GAME_TUTORIAL_ANIMATION_BLOCKER);
        closeButton.Calls(ClickToCloseHint);
        onStartCallback?.Invoke();
    }

    public void OpenInstruction(bool isLoop)
    {
        Begin();
        StartRoutine(ShowAnimationOfInstruction(isLoop));
    }

    public IEnumerator<Wait> ShowAnimationOfInstruction(bool isLoop)
    {
        AdaptiveLearningManager.Instance!.onInstructionAnimationStarted?.Invoke();
        Begin();
        (hintAnimatorObject.LocalPosition, hintAnimatorObject.LocalAngles, hintAnimatorObject.LocalScale) =
            (hintAnimatorLocalPosition, hintAnimatorLocalRotation, hintAnimatorLocalScale);
        hintAnimator.Set("Loop", isLoop);
        yield return Wait.For(RunHintAnimation("TutorialV3_Appear_Base"));
        AdaptiveLearningManager.Instance.onInstructionAnimationEnded?.Invoke();
    }

    public void OpenHint(int hintIndex)
    {
        Begin();
        StartRoutine(RunHintAnimation($"Hint_{hintIndex}_Appear"));
    }

    public void ClickToCloseHint()
    {
        AdaptiveLearningManager.Instance?.PlaySoundEffect(closeButtonClickingSound, 1);
        CloseHint();
    }

    public void CloseHint() => isHintAnimationSkipped = true;

    public void HideContainerObject() => containerObject.Hide();

    private void Begin()
    {
        blockerObject?.Show();
        isPlayingHintAnimation = true;
        isHintAnimationSkipped = false;
    }

    private IEnumerator<Wait> RunHintAnimation(string state)
    {
        hintAnimatorObject.Show();
        hintAnimator.Play(state, 0);
        yield return Wait.Frame;
        yield return Wait.Until(() => isHintAnimationSkipped || hintAnimator.Current.Name == "Default");
        if (isHintAnimationSkipped)
        {
            hintAnimator.Play("TutorialV3_Dissapear_Base", 0);
            yield return 0.3f;
        }
        hintAnimatorObject.Hide();
        yield return Wait.Frame;
        isPlayingHintAnimation = false;
        blockerObject?.Hide();
    }
}

/// <summary>Puts the voice of the hints under the switch for sound effects, though it stands on a hidden object.</summary>
public sealed class ExternalAdaptiveLearningHintController : Behaviour
{
    public AdaptiveLearningHintController adaptiveLearningHintControllerRef;

    protected override void OnCreated() => adaptiveLearningHintControllerRef.onStartCallback = SetUp;

    private void SetUp()
    {
        var voice = adaptiveLearningHintControllerRef.hintAnimatorObject;
        var handler = adaptiveLearningHintControllerRef.containerObject.Need<AudioSettingHandler>();
        if ((voice.Find<AudioSource>() ?? voice.Find<VoiceOverAssetBundleHandlerForAnimation>()?.voiceOverHandlerRef?.Object.Find<AudioSource>()) is { } source)
            handler.AddInactiveAudioSource(source);
        handler.SetSelectedAudioType(AudioSettingType.SOUND_EFFECT);
    }
}
