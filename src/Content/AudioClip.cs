namespace Tolvik.Engine;

/// <summary>
/// A sound by name. Its length is known at once; its samples are read when something first needs them, and again when
/// nobody has held on to them. May be used from any thread.
/// </summary>
/// <param name="open">For a long sound, which can be read while it plays.</param>
public sealed class AudioClip(string name, float length, Func<AudioSamples?> load, Func<SoundReader?>? open = null)
{
    private readonly Lock reading = new();
    private WeakReference<AudioSamples>? last;
    private bool damaged;

    public string Name { get; } = name;

    /// <summary>The folder tells what a clip is. Music gets quieter while speech is heard.</summary>
    public bool IsMusic { get; } = name.StartsWith("music/", StringComparison.Ordinal);

    /// <inheritdoc cref="IsMusic"/>
    public bool IsSpeech { get; } = name.StartsWith("VoiceOver/", StringComparison.Ordinal);

    /// <summary>Seconds. Waits are built on it, so it is right even where no sound can be heard.</summary>
    public float Length { get; } = length;

    /// <summary>Null when the file is damaged: the clip then passes in silence.</summary>
    public AudioSamples? Samples
    {
        get
        {
            lock (reading)
            {
                if (damaged)
                    return null;
                if (last != null && last.TryGetTarget(out var held))
                    return held;
                var samples = load();
                damaged = samples == null;
                last = samples == null ? null : new(samples);
                return samples;
            }
        }
    }

    /// <summary>For reading a long sound while it plays; null for one that is read whole.</summary>
    public SoundReader? Open() => open?.Invoke();

    public static AudioClip Silence(string name, float length) => new(name, length, () => null);
}

/// <summary>Signed 16-bit samples, channels interleaved.</summary>
public sealed record AudioSamples(short[] Data, int Rate, int Channels)
{
    /// <summary>Samples of one channel.</summary>
    public int Frames => Data.Length / Channels;
}
