namespace Tolvik.Engine;

/// <summary>
/// Plays a clip, and single sounds over it. A loop that isn't music stands still with the game's clock; all other sound goes
/// on in a pause. A disabled or hidden source ignores play, and hiding it ends what it plays.
/// </summary>
public sealed class AudioSource : Component
{
    [NotCopied]
    internal Voice? Main;

    [NotCopied]
    internal readonly List<Voice> OneShots = [];

    public AudioClip? Clip { get; set; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    public bool Mute { get; set; }

    /// <summary>Plays the clip whenever the object is shown.</summary>
    public bool PlayOnEnabled { get; set; }

    /// <summary>For the voice of a film: after a stall it goes back to where the game stands, instead of staying ahead.</summary>
    public bool KeepsInStep { get; set; }

    /// <summary>True until the clip's own length has passed, also where nothing can be heard.</summary>
    public bool IsPlaying => Main is { Paused: false };

    /// <summary>The clip or a single sound.</summary>
    public bool IsSounding => IsPlaying || OneShots.Count > 0;

    /// <summary>This single sound hasn't ended yet.</summary>
    public bool IsSoundingOnce(AudioClip? clip) => OneShots.Exists(voice => voice.Clip == clip);

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => Main?.Time ?? 0;
        set
        {
            if (Main is { } voice)
                Mixer.Seek(voice, value);
        }
    }

    internal float HeardVolume => Mute ? 0 : Volume;

    private Mixer Mixer => Object.Game.Mixer;

    /// <summary>From the start. Single sounds go on.</summary>
    public void Play()
    {
        StopMain();
        if (ActiveAndEnabled && Clip is not null)
            Main = Mixer.Start(this, Clip, 1, Loop);
    }

    public void Play(AudioClip? clip)
    {
        Clip = clip;
        Play();
    }

    /// <summary>
    /// Once, over whatever else this source plays. Returns the clip's length, 0 without one. Many that start in one frame would
    /// be one bang, so of the same clip only the first does.
    /// </summary>
    public float PlayOneShot(AudioClip? clip, float volumeScale = 1)
    {
        if (clip is null)
            return 0;
        if (ActiveAndEnabled && !OneShots.Exists(voice => voice.Clip == clip && voice.Time == 0))
            OneShots.Add(Mixer.Start(this, clip, volumeScale, loop: false));
        return clip.Length;
    }

    public void Pause()
    {
        if (Main is { } voice)
            Mixer.Pause(voice, true);
    }

    public void Unpause()
    {
        if (Main is { } voice)
            Mixer.Pause(voice, false);
    }

    /// <summary>The clip and all single sounds.</summary>
    public void Stop()
    {
        StopMain();
        foreach (var voice in OneShots)
            Mixer.Stop(voice);
        OneShots.Clear();
    }

    protected internal override void OnEnabled()
    {
        if (PlayOnEnabled)
            Play();
    }

    protected internal override void OnDisabled() => Stop();

    private void StopMain()
    {
        if (Main is { } voice)
            Mixer.Stop(voice);
        Main = null;
    }
}
