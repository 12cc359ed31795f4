namespace Tolvik.Engine;

/// <summary>A clip that is being played.</summary>
internal sealed class Voice(AudioClip clip, float scale, bool loop, int handle)
{
    public readonly AudioClip Clip = clip;
    public readonly float Scale = scale;
    public readonly bool Loop = loop;
    public int Handle = handle;
    public float Time;
    public float HeardVolume = -1;
    public float HeardPitch = 1;
    public bool Paused;

    /// <summary>Silent while the game's clock stands, whatever its source says.</summary>
    public bool Held;
}

/// <summary>
/// Keeps count of what plays and for how long. The count goes by frames and not by the device, so waits for a sound are
/// the same in silence.
/// </summary>
internal sealed class Mixer(IHost host)
{
    private readonly MusicUnderSpeech music = new();

    /// <summary>Names of the clips started, newest last, for tests and tools.</summary>
    public List<string> Heard { get; } = [];

    public Voice Start(AudioSource source, AudioClip clip, float scale, bool loop)
    {
        if (Heard.Count == 1000)
            Heard.RemoveRange(0, 500);
        Heard.Add(clip.Name);
        var volume = VolumeOf(source, clip);
        return new(clip, scale, loop, host.PlaySound(clip, volume * scale, source.Pitch, loop, 0))
        {
            HeardVolume = volume,
            HeardPitch = source.Pitch,
        };
    }

    public void Pause(Voice voice, bool paused)
    {
        if (voice.Paused == paused)
            return;
        voice.Paused = paused;
        if (!voice.Held)
            host.PauseSound(voice.Handle, paused);
    }

    public void Seek(Voice voice, float second)
    {
        host.StopSound(voice.Handle);
        voice.Time = Math.Clamp(second, 0, voice.Clip.Length);
        voice.Handle = host.PlaySound(voice.Clip, voice.HeardVolume * voice.Scale, voice.HeardPitch, voice.Loop, voice.Time);
        if (voice.Paused || voice.Held)
            host.PauseSound(voice.Handle, true);
    }

    public void Stop(Voice voice) => host.StopSound(voice.Handle);

    public void Step(RunningGame game)
    {
        music.Step();
        foreach (var source in game.Tree.Sources)
        {
            if (source.Main is { } main && !GoOn(source, main))
                source.Main = null;
            for (var i = source.OneShots.Count - 1; i >= 0; i--)
                if (!GoOn(source, source.OneShots[i]))
                    source.OneShots.RemoveAt(i);
        }
    }

    public void BringIntoStep(RunningGame game, bool all)
    {
        foreach (var source in game.Tree.Sources)
        {
            if (source.Main is { } main && (all || source.KeepsInStep && !main.Paused))
                Seek(main, main.Time);
            if (all)
                source.OneShots.ForEach(voice => Seek(voice, voice.Time));
        }
    }

    public void StopAll()
    {
        foreach (var source in RunningGame.Current.Tree.Sources)
            source.OnDisabled();
    }

    private float VolumeOf(AudioSource source, AudioClip clip) => source.HeardVolume * PlayersVolume.For(clip) * (clip.IsMusic ? music.Share : 1);

    private bool GoOn(AudioSource source, Voice voice)
    {
        if (voice.Paused)
            return true;
        var volume = VolumeOf(source, voice.Clip);
        if (voice.HeardVolume != volume || voice.HeardPitch != source.Pitch)
        {
            (voice.HeardVolume, voice.HeardPitch) = (volume, source.Pitch);
            host.ChangeSound(voice.Handle, volume * voice.Scale, source.Pitch);
        }
        if (IsHeld(voice))
            return true;
        voice.Time += GameClock.FrameSeconds * Math.Abs(source.Pitch);
        if (voice.Time >= voice.Clip.Length)
        {
            if (!voice.Loop)
                return false;
            voice.Time -= voice.Clip.Length;
        }
        if (voice.Clip.IsSpeech && volume * voice.Scale > 0)
            music.HearSpeech();
        return true;
    }

    /// <summary>An effect that loops would never end in a pause. If the game is left from there, it doesn't come back behind the curtain.</summary>
    private bool IsHeld(Voice voice)
    {
        var held = voice.Loop && !voice.Clip.IsMusic && (GameClock.Scale == 0 || voice.Held && Pointer.EventsIgnored);
        if (voice.Held != held)
            host.PauseSound(voice.Handle, voice.Held = held);
        return held;
    }
}
