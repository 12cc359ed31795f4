using System.Collections.Concurrent;
using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>
/// Listens in on a play: mixes the sounds of each frame as one loudspeaker plays them, and keeps the loudest moment. None may be much
/// louder than the voice, or a child who has set her headphones by it is startled.
/// </summary>
public sealed class LoudnessWatch
{
    /// <summary>How many decibels over the voice are borne. Quick taps alone reach six.</summary>
    private const double Bearable = 8;

    /// <summary>The mean square of a spoken line in its loudest moment, as the ear weighs it. Half of all lines lie within 0.3 dB.</summary>
    private const double Voice = 0.044;

    private const int Rate = 24000, FramesInMoment = 24;

    /// <summary>Reading a sound costs more than listening to it, so all plays share what one has read.</summary>
    private static readonly ConcurrentDictionary<string, AudioSamples?> Sounds = new();

    private readonly PlayStage stage;
    private readonly float[] mixed = new float[Rate / 60];
    private readonly double[] moment = new double[FramesInMoment];
    private readonly Ear ear = new();
    private int frame;
    private double loudest;
    private string started = "";

    public LoudnessWatch(PlayStage stage)
    {
        this.stage = stage;
        stage.BeforeFrame += Listen;
    }

    public IEnumerable<string> Faults => 10 * Math.Log10(loudest / Voice) is var over and > Bearable
        ? [string.Create(CultureInfo.InvariantCulture, $"It gets {over:0.0} dB louder than the voice, at {started}")]
        : [];

    private void Listen()
    {
        Array.Clear(mixed);
        foreach (var source in stage.Game.Tree.Sources)
            foreach (var voice in source.OneShots.Append(source.Main))
                if (voice is { Paused: false, Held: false, Time: > 0 })
                    Mix(voice);
        moment[frame++ % FramesInMoment] = mixed.Average(ear.Hear);
        if (moment.Average() is var loudness && loudness > loudest)
            (loudest, started) = (loudness, $"{frame / 60} s, after {string.Join(", ", stage.Game.Heard.TakeLast(8))}");
    }

    /// <summary>Adds what was heard of it in the last frame.</summary>
    private void Mix(Voice voice)
    {
        if (Sounds.GetOrAdd(voice.Clip.Name, static (_, clip) => clip.Samples, voice.Clip) is not { } clip)
            return;
        var volume = voice.HeardVolume * voice.Scale / short.MaxValue / clip.Channels;
        var step = voice.HeardPitch * clip.Rate / Rate;
        var at = Math.Max(0, voice.Time * clip.Rate - step * mixed.Length);
        for (var i = 0; i < mixed.Length && at < clip.Frames - 1; i++, at += step)
            for (var (channel, sample) = (0, (int)at); channel < clip.Channels; channel++)
                mixed[i] += volume * float.Lerp(clip.Data[sample * clip.Channels + channel], clip.Data[(sample + 1) * clip.Channels + channel], at - sample);
    }

    /// <summary>Weighs tones as broadcasters do (K-weighting, ITU-R BS.1770): high ones count more, the deepest nothing.</summary>
    private sealed class Ear
    {
        private double a, b, c, d;

        /// <summary>The power of the next sample.</summary>
        public double Hear(float sample)
        {
            var high = 1.48790022 * sample + a;
            a = 1.39023461 * high - 2.24620547 * sample + b;
            b = 0.90490912 * sample - 0.53683848 * high;
            var heard = high + c;
            c = 1.98014413 * heard - 2 * high + d;
            d = high - 0.98024282 * heard;
            return heard * heard;
        }
    }
}
