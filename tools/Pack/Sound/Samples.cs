/*
 * Turns a FLAC file of the sample package into one channel of floats at the rate the caller mixes
 * in. Read decodes the file, averages its channels and passes the result to Stretch, which
 * resamples between neighbours and also serves callers who want another pitch. The decoding engine
 * is made for the first file found and then shared by later reads until Dispose.
 */
using SoundFlow.Backends.MiniAudio;
using SoundFlow.Providers;

namespace Tolvik.Pack.Sound;

/// <summary>Reads the recorded sounds of the sample package, as one channel.</summary>
public sealed class Samples(Packages? packages) : IDisposable
{
    public const string Package = "supersonic-scsynth-samples";
    private readonly Lazy<MiniAudioEngine> engine = new(() => new());

    /// <summary>Null when there is none of that name or the package could not be fetched.</summary>
    public float[]? Read(string name, int rate)
    {
        if (packages?.File(Package, $"samples/{name}.flac") is not { } path || !File.Exists(path))
            return null;
        float[] all;
        int channels, from;
        // Sounds.Pack reads through one instance from parallel threads, so the lock lets one at a
        // time use the shared engine.
        lock (engine)
        {
            using var file = File.OpenRead(path);
            using var reader = new AssetDataProvider(engine.Value, file);
            all = new float[reader.Length];
            reader.ReadBytes(all);
            (channels, from) = (reader.FormatInfo?.ChannelCount ?? 1, reader.SampleRate);
        }
        var mono = new float[all.Length / channels];
        for (var i = 0; i < mono.Length; i++)
            for (var c = 0; c < channels; c++)
                mono[i] += all[i * channels + c] / channels;
        return Stretch(mono, (double)from / rate);
    }

    /// <summary>Plays faster (and higher) above 1, slower below.</summary>
    public static float[] Stretch(float[] samples, double speed)
    {
        // Here the caller gets its own array back, not a copy, so changing the result changes the
        // input.
        if (speed == 1)
            return samples;
        var stretched = new float[(int)(samples.Length / speed)];
        for (var i = 0; i < stretched.Length; i++)
        {
            var at = i * speed;
            var first = (int)at;
            // At speed 0.5, 3 samples become 6, the last read at 2.5; its next would be 3, past
            // the end, so sample 2 is held.
            var next = Math.Min(first + 1, samples.Length - 1);
            stretched[i] = (float)(samples[first] + (samples[next] - samples[first]) * (at - first));
        }
        return stretched;
    }

    public void Dispose()
    {
        // Asking for Value would start an engine only to dispose of it.
        if (engine.IsValueCreated)
            engine.Value.Dispose();
    }
}
