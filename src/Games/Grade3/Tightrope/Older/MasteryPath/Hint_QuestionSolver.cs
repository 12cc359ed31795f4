using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>Opens and closes the hint. The music is lower meanwhile.</summary>
public sealed class Hint_QuestionSolver : Behaviour
{
    public const string Open = "OpenHintObject", Close = "CloseHintObject";
    private const float FadeTime = 0.3f;

    public SceneObject hintObject;
    public Animator hintObjectAnimator;
    public float backgroundMusicVolume = 1, backgroundMusicVolumeRateDuringSpeech = 0.3f;

    public void openHint() => StartRoutine(openHintIEnu());

    public void closeHint()
    {
        hintObjectAnimator.Play(Close);
        SoundManager_Tolvik.Instance!.SetBackgroundMusicVolume(backgroundMusicVolume, hasTransition: true, FadeTime);
    }

    protected override void Start() => backgroundMusicVolume = SoundManager_Tolvik.Instance!.GetInitialBackgroundMusicVolume();

    private IEnumerator<Wait> openHintIEnu()
    {
        hintObjectAnimator.Play(Open);
        yield return Wait.Until(() => hintObject.Active);
        var sounds = SoundManager_Tolvik.Instance!;
        sounds.SetBackgroundMusicVolume(
            sounds.GetInitialBackgroundMusicVolume() * backgroundMusicVolumeRateDuringSpeech, hasTransition: true, FadeTime);
    }
}
