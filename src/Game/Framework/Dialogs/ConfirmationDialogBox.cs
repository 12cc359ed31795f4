using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// Asks yes or no, as before a tutorial. When it has something to say, it lowers the music meanwhile; an answer cuts it
/// short.
/// </summary>
public sealed class ConfirmationDialogBox : Behaviour
{
    private const float MusicTransition = 0.3f;

    /// <summary>Spoken one after the other.</summary>
    public AudioClip[] speechAudioClips = [];

    [NotCopied] public Action? onYesCallback, onNoCallback;
    [NotCopied] public AudioSource? thisAudioSource;
    [NotCopied] public float backgroundMusicVolume;
    [NotCopied] public bool hasSpeechPack;

    public void SetUp(Action? onYesCallback, Action? onNoCallback) =>
        (this.onYesCallback, this.onNoCallback) = (onYesCallback, onNoCallback);

    protected override void Start()
    {
        InterfaceCamera.BringForward(Object, GameSetup.Z_POSITION_OF_PANEL_TUTORIAL_DIALOG_BOX);
        if (speechAudioClips.Length == 0)
            return;
        hasSpeechPack = true;
        if (SoundManager_Tolvik.Instance is { } sound)
        {
            backgroundMusicVolume = sound.GetBackgroundMusicVolume();
            sound.SetBackgroundMusicVolume(
                sound.GetInitialBackgroundMusicVolume() * sound.GetBackgroundMusicVolumeRateDuringSpeech(), true, MusicTransition);
        }
        thisAudioSource = Object.Need<AudioSource>().AsEffect();
        StartRoutine(RunPlayingSpeechAudioClips());
    }

    public void ClickYes() => Answer(onYesCallback);

    public void ClickNo() => Answer(onNoCallback);

    public void StopPlayingSpeechAudioClips()
    {
        StopRoutine(nameof(RunPlayingSpeechAudioClips));
        thisAudioSource?.Stop();
        thisAudioSource?.Destroy();
        thisAudioSource = null;
        SoundManager_Tolvik.Instance?.SetBackgroundMusicVolume(backgroundMusicVolume, true, MusicTransition);
    }

    private void Answer(Action? callback)
    {
        callback?.Invoke();
        if (hasSpeechPack)
            StopPlayingSpeechAudioClips();
    }

    private IEnumerator<Wait> RunPlayingSpeechAudioClips()
    {
        foreach (var clip in VoiceOverAssetBundleManager.InLanguage(speechAudioClips))
        {
            thisAudioSource!.Loop = false;
            thisAudioSource.Play(clip);
            yield return Wait.While(() => thisAudioSource is { IsPlaying: true });
        }
        StopPlayingSpeechAudioClips();
    }
}
