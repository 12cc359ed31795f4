using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

/// <summary>Hands a lesson's parts to the player below it, and keeps the typing in step with it.</summary>
public sealed class AnimatedLessonPlayerManager : Behaviour
{
    public Animator animator;
    public AnimationClip animationClip;
    public AudioSource? audioSource;
    public AnimationEventNotifier eventNotifier;
    public TypingEffectController TypeEffectController;
    public string videoTitle = "";

    protected override void Start() => StartRoutine(RunSetUp());

    private IEnumerator<Wait> RunSetUp()
    {
        var player = Object.Children.Select(child => child.Find<AnimatedLessonPlayer>()).First(found => found is not null)!;
        player.SetAnimator(animator);
        player.SetAudioSource(audioSource);
        player.SetAnimationClip(animationClip);
        player.SetAnimationEventNotifier(eventNotifier);
        player.SetVideoTitle(videoTitle);
        yield return Wait.For(player.RunInitialize());
        player.OnPlayCallback = player.OnPauseCallback = player.OnFastForwardCallback = player.OnResetCallback = () => Type(backwards: false);
        player.OnRewindCallback = () => Type(backwards: true);

        void Type(bool backwards)
        {
            TypeEffectController.SetRewind(backwards);
            TypeEffectController.SetAnimationSpeed(player.CurrentSpeed);
        }
    }
}
