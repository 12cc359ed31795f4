using Tolvik.Engine;

namespace Tolvik.Pack.Sound;

/// <summary>Makes sounds equally loud to the ear and turns them into 16 bits.</summary>
public static class Loudness
{
    /// <summary>The level of all spoken lines, and the seconds over which it is measured.</summary>
    public const double OfSpeech = 0.17, MomentOfSpeech = 0.4;

    private const double Loudest = 0.89;

    /// <summary>The level of the loudest moment, as an ear hears it: deep tones count less, and a short sound seems softer than a long one.</summary>
    public static double Measure(ReadOnlySpan<float> samples, int rate, int channels = 1, double moment = 0.2)
    {
        var window = (int)(moment * rate) * channels;
        var squares = new double[samples.Length];
        var keep = Math.Exp(-Math.Tau * 180 / rate);
        var (loudest, sum) = (0.0, 0.0);
        Span<double> deep = stackalloc double[channels];
        for (var i = 0; i < samples.Length; i++)
        {
            ref var low = ref deep[i % channels];
            low = samples[i] * (1 - keep) + low * keep;
            var heard = samples[i] - 0.8 * low;
            sum += squares[i] = heard * heard;
            if (i >= window)
                sum -= squares[i - window];
            loudest = Math.Max(loudest, sum);
        }
        return Math.Sqrt(loudest / window);
    }

    /// <summary>Brings the loudest moment to the wanted level. What would then be too high is bent down softly.</summary>
    public static AudioSamples Level(float[] samples, int rate, int channels, double level, double moment = 0.2)
    {
        var loud = Measure(samples, rate, channels, moment);
        var gain = loud > 1e-6 ? level / loud : 0;
        var data = new short[samples.Length];
        for (var i = 0; i < data.Length; i++)
            data[i] = (short)Math.Round(Bend(samples[i] * gain) * short.MaxValue);
        return new(data, rate, channels);
    }

    private static double Bend(double sample)
    {
        const double straight = 0.6;
        var size = Math.Abs(sample);
        return size <= straight ? sample : Math.Sign(sample) * (straight + (Loudest - straight) * Math.Tanh((size - straight) / (Loudest - straight)));
    }
}
