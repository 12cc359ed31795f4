using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// A scene's sounds: music whose volume changes smoothly, single effects, and effects that go on until they are stopped,
/// each under a name of its own.
/// </summary>
public class SoundManager_Tolvik : Behaviour
{
    private static readonly Shared<SoundManager_Tolvik?> Known = new(() => null);

    public AudioSource backgroundMusic, soundEffect;
    public SceneObject soundEffectInLoop, loopingSoundObjectRef;

    /// <summary>Share of the music's first volume that is left while somebody speaks.</summary>
    public float backgroundMusicVolumeRateDuringSpeech = 0.5f;

    private readonly Dictionary<string, AudioSource> loopingSoundDictionary = [];
    private float initialBgmVolumeScale, currentBgmVolumeScale, currentBgmTransitionDuration;
    private bool isSettingUpDone;

    public static SoundManager_Tolvik? Instance => Known.Value ??= Finder.First<SoundManager_Tolvik>();

    protected override void OnCreated()
    {
        if (Known.Value.Exists() && Known.Value != this)
        {
            Object.Destroy();
            return;
        }
        Known.Value = this;
        SetUpOnce();
    }

    public void SetUp()
    {
        loopingSoundDictionary.Clear();
        initialBgmVolumeScale = currentBgmVolumeScale = backgroundMusic.Volume;
        backgroundMusic.Object.Tag = "BackgroundMusic";
        backgroundMusic.Mute = !AudioSettingManager.IsBackgroundMusicOn();
        soundEffect.AsEffect();
        isSettingUpDone = true;
    }

    private void SetUpOnce()
    {
        if (!isSettingUpDone)
            SetUp();
    }

    public void PlayBackgroundMusic(AudioClip? clip) => backgroundMusic.Play(clip);

    public void PlayBackgroundMusic(AudioClip? clip, float volumeScale)
    {
        backgroundMusic.Volume = volumeScale;
        backgroundMusic.Play(clip);
    }

    public void StopBackgroundMusic() => backgroundMusic.Stop();

    public void SetBackgroundMusicVolume(float volumeScale, bool hasTransition, float transitionDuration)
    {
        StopRoutine(nameof(RunSettingBackgroundMusicVolume));
        if (!hasTransition)
        {
            backgroundMusic.Volume = volumeScale;
            return;
        }
        (currentBgmVolumeScale, currentBgmTransitionDuration) = (volumeScale, transitionDuration);
        StartRoutine(RunSettingBackgroundMusicVolume());
    }

    private IEnumerator<Wait> RunSettingBackgroundMusicVolume()
    {
        var target = currentBgmVolumeScale;
        var speed = MathF.Abs(target - backgroundMusic.Volume) / Math.Max(currentBgmTransitionDuration, 0.001f);
        while (backgroundMusic.Volume != target)
        {
            yield return Wait.Frame;
            backgroundMusic.Volume = Kit.MoveTowards(backgroundMusic.Volume, target, speed * GameClock.FrameTime);
        }
    }

    public float GetBackgroundMusicVolume()
    {
        SetUpOnce();
        return currentBgmVolumeScale;
    }

    public void ResetBackgroundMusicVolumeToInitial()
    {
        SetUpOnce();
        SetBackgroundMusicVolume(initialBgmVolumeScale, false, 0);
    }

    public float GetInitialBackgroundMusicVolume()
    {
        SetUpOnce();
        return initialBgmVolumeScale;
    }

    public float GetBackgroundMusicVolumeRateDuringSpeech() => backgroundMusicVolumeRateDuringSpeech;

    public void PlaySoundEffect(AudioClip? clip, float volumeScale = 1) => soundEffect.PlayOneShot(clip, volumeScale);

    public void PlaySoundEffectInLoop(string soundId, float volumeScale)
    {
        var source = GetLoopingAudioSource(soundId);
        source.Volume = volumeScale;
        source.Play();
    }

    public void PlaySoundEffectInLoop(string soundId, AudioClip? clip, float volumeScale)
    {
        GetLoopingAudioSource(soundId).Clip = clip;
        PlaySoundEffectInLoop(soundId, volumeScale);
    }

    public void PlayAllSoundEffectsInLoop()
    {
        foreach (var source in loopingSoundDictionary.Values)
            source.Play();
    }

    public void StopSoundEffectInLoop(string soundId) => Registered(soundId)?.Stop();

    public void StopAllSoundEffectsInLoop()
    {
        SetUpOnce();
        foreach (var source in loopingSoundDictionary.Values)
            source.Stop();
    }

    public bool GetSoundEffectInLoopIsPlaying(string soundId) => Registered(soundId)?.IsPlaying == true;

    /// <summary>The source under that name, made when it is first asked for.</summary>
    public AudioSource GetLoopingAudioSource(string soundId)
    {
        SetUpOnce();
        if (loopingSoundDictionary.TryGetValue(soundId, out var known))
            return known;
        var copy = loopingSoundObjectRef.Copy(soundEffectInLoop);
        copy.Show();
        var source = copy.Need<AudioSource>().AsEffect();
        source.Loop = true;
        return loopingSoundDictionary[soundId] = source;
    }

    private AudioSource? Registered(string soundId)
    {
        SetUpOnce();
        if (loopingSoundDictionary.TryGetValue(soundId, out var known))
            return known;
        GameLog.Debug($"The looping Audio Source with ID = {soundId} is not found.");
        return null;
    }
}
