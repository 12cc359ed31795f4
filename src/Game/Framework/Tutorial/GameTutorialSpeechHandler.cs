using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Speaks the lines of a tutorial and lowers the music meanwhile.</summary>
public sealed class GameTutorialSpeechHandler : Behaviour
{
    private const float FadeSeconds = 0.3f;

    public AudioClip?[] speechAudioClips = [];

    [NotCopied] public AudioSource thisAudioSource;
    [NotCopied] public float backgroundMusicVolume = 1;
    [NotCopied] public bool isPlayingAudioClip;

    private static SoundManager_Tolvik? Sounds => SoundManager_Tolvik.Instance;

    protected override void OnCreated() => thisAudioSource = Object.Need<AudioSource>().AsEffect();

    public void PlaySpeechAudioClip(int clipIndex)
    {
        if (clipIndex < 0 || clipIndex >= speechAudioClips.Length)
            return;
        StopRoutine(nameof(RunPlayingSpeechAudioClip));
        if (Sounds is { } sounds)
        {
            backgroundMusicVolume = sounds.GetInitialBackgroundMusicVolume();
            sounds.SetBackgroundMusicVolume(backgroundMusicVolume * sounds.GetBackgroundMusicVolumeRateDuringSpeech(), true, FadeSeconds);
        }
        isPlayingAudioClip = true;
        thisAudioSource.Play(speechAudioClips[clipIndex]);
        StartRoutine(RunPlayingSpeechAudioClip());
    }

    private IEnumerator<Wait> RunPlayingSpeechAudioClip()
    {
        yield return Wait.While(() => thisAudioSource.IsPlaying);
        OnAudioClipPlayingFinished();
    }

    public void OnAudioClipPlayingFinished()
    {
        Sounds?.SetBackgroundMusicVolume(backgroundMusicVolume, true, FadeSeconds);
        if (!thisAudioSource.IsPlaying)
            thisAudioSource.Clip = null;
        isPlayingAudioClip = false;
    }

    protected override void OnDisabled()
    {
        if (isPlayingAudioClip)
            OnAudioClipPlayingFinished();
    }
}
