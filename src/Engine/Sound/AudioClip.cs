namespace Tolvik.Engine;

/// <summary>A sound by name. Its length is known at once; its samples are read when something first needs them.</summary>
public sealed class AudioClip(string name, float length, Func<AudioSamples?> load)
{
    private readonly Lazy<AudioSamples?> samples = new(load);

    public string Name { get; } = name;

    /// <summary>Seconds. Waits are built on it, so it is right even where no sound can be heard.</summary>
    public float Length { get; } = length;

    /// <summary>Null when the file is damaged: the clip then passes in silence.</summary>
    public AudioSamples? Samples => samples.Value;

    public static AudioClip Silence(string name, float length) => new(name, length, () => null);
}

/// <summary>Signed 16-bit samples, channels interleaved.</summary>
public sealed record AudioSamples(short[] Data, int Rate, int Channels);
