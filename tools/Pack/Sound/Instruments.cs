namespace Tolvik.Pack.Sound;

/// <summary>
/// The voices that tunes and sounds are played with. Each plays one note and lets it ring out: samples between about -1 and 1,
/// starting and ending in silence.
/// </summary>
public static class Instruments
{
    private delegate float[] Voice(double hz, double seconds, int rate);

    private static readonly Dictionary<string, Voice> Voices = new()
    {
        ["bell"] = (hz, _, rate) => Ring(rate, hz, Life(hz, 0.5), (1, 1, 1), (2, 0.2, 0.7), (3.01, 0.28, 0.35), (5.42, 0.1, 0.12), (8.9, 0.04, 0.06)),
        ["mallet"] = (hz, _, rate) => Ring(rate, hz, Life(hz, 0.14), (1, 1, 1), (2, 0.08, 0.6), (3.95, 0.22, 0.25), (9.6, 0.08, 0.1)),
        ["wood"] = (hz, _, rate) => Ring(rate, hz, 0.018, (1, 1, 1), (1.51, 0.5, 0.8), (2.7, 0.3, 0.5)),
        ["pluck"] = Pluck,
        ["bass"] = (hz, seconds, rate) => Blow(hz, seconds, rate, 0.008, 0.07, 0.35, (1, 1), (2, 0.4), (3, 0.16), (4, 0.06)),
        ["flute"] = (hz, seconds, rate) => Blow(hz, seconds, rate, 0.05, 0.12, 3, (1, 1), (2, 0.22), (3, 0.07)),
        ["brass"] = (hz, seconds, rate) => Blow(hz, seconds, rate, 0.03, 0.12, 1.2, (1, 1), (2, 0.7), (3, 0.5), (4, 0.3), (5, 0.18), (6, 0.1)),
        ["pad"] = Pad,
        ["kick"] = (_, _, rate) => Glide([125, 62, 48, 44], 0.28, rate, fall: 0.055),
        ["tom"] = (hz, _, rate) => Glide([hz * 1.3, hz, hz * 0.9], 0.3, rate, fall: 0.07),
        ["shaker"] = (_, _, rate) => Noise.Sweep([7500, 8500], 0.07, rate, attack: 0.35, width: 0.9),
        ["hat"] = (_, _, rate) => Noise.Sweep([10000, 9500], 0.05, rate, attack: 0.03, width: 0.8),
        ["clap"] = (_, _, rate) => Noise.Sweep([1700, 1400, 1300], 0.14, rate, attack: 0.02, width: 1.1),
        ["brush"] = (_, _, rate) => Noise.Sweep([3200, 2600], 0.13, rate, attack: 0.12, width: 1.4),
    };

    public static bool Has(string voice) => Voices.ContainsKey(voice);

    /// <param name="seconds">How long the note is held; what rings by itself rings on.</param>
    public static float[] Play(string voice, double hz, double seconds, int rate) => Voices[voice](hz, seconds, rate);

    /// <summary>A sine that glides through the given pitches and falls to a half every <paramref name="fall"/> seconds.</summary>
    public static float[] Glide(double[] path, double seconds, int rate, double fall = double.PositiveInfinity)
    {
        var samples = new float[(int)(seconds * rate)];
        var phase = 0.0;
        for (var i = 0; i < samples.Length; i++)
        {
            phase += Along(path, (double)i / samples.Length) / rate;
            samples[i] = (float)(Math.Sin(phase * Math.Tau) * Math.Pow(0.5, i / (fall * rate)));
        }
        return Soften(samples, rate, 0.003, Math.Min(0.03, seconds / 3));
    }

    /// <summary>The value at t (0 to 1) on a path whose points are evenly spaced; pitches are heard by ratio, so it runs by ratio.</summary>
    public static double Along(double[] path, double t)
    {
        var at = t * (path.Length - 1);
        var step = Math.Min((int)at, path.Length - 2);
        return path.Length == 1 ? path[0] : path[step] * Math.Pow(path[step + 1] / path[step], at - step);
    }

    /// <summary>Fades both ends, so that nothing clicks.</summary>
    public static float[] Soften(float[] samples, int rate, double fadeIn, double fadeOut)
    {
        var (rise, fall) = (Math.Max(1, (int)(fadeIn * rate)), Math.Max(1, (int)(fadeOut * rate)));
        for (var i = 0; i < Math.Min(rise, samples.Length); i++)
            samples[i] *= (float)i / rise;
        for (var i = 0; i < Math.Min(fall, samples.Length); i++)
            samples[^(i + 1)] *= (float)i / fall;
        return samples;
    }

    /// <summary>High notes die sooner.</summary>
    private static double Life(double hz, double seconds) => seconds * Math.Sqrt(523 / hz);

    /// <summary>Something struck: partials (ratio, strength, life), each falling to a half within its share of the life.</summary>
    private static float[] Ring(int rate, double hz, double life, params (double Ratio, double Strength, double Life)[] partials)
    {
        var samples = new float[(int)(life * 9 * rate)];
        foreach (var (ratio, strength, share) in partials)
        {
            if (hz * ratio > rate * 0.45)
                continue;
            var turn = hz * ratio * Math.Tau / rate;
            var fall = Math.Pow(0.5, 1 / (life * share * rate));
            // Each sample follows from the two before it, which is far quicker than a sine for each.
            var (before, now, factor) = (0.0, Math.Sin(turn) * strength * 0.6, 2 * fall * Math.Cos(turn));
            for (var i = 1; i < samples.Length; i++)
            {
                samples[i] += (float)now;
                (before, now) = (now, factor * now - fall * fall * before);
            }
        }
        return Soften(samples, rate, 0.002, life);
    }

    /// <summary>Something held: harmonics (number, strength) that swell, sink slowly and are let go.</summary>
    private static float[] Blow(double hz, double seconds, int rate, double attack, double release, double life, params (int Number, double Strength)[] harmonics)
    {
        var samples = new float[(int)((seconds + release) * rate)];
        var phase = 0.0;
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / rate;
            var vibrato = 1 + 0.003 * Math.Sin(t * 5.2 * Math.Tau) * Math.Clamp((t - 0.25) * 3, 0, 1);
            phase += hz * vibrato / rate;
            var sum = 0.0;
            // The upper harmonics come a little later and go a little sooner, as breath and string do.
            var open = 0.6 + 0.4 * Math.Exp(-t / 0.25);
            foreach (var (number, strength) in harmonics)
                sum += Math.Sin(phase * number * Math.Tau) * strength * Math.Pow(open, number - 1);
            samples[i] = (float)(sum * 0.55 * Math.Pow(0.5, t / life));
        }
        return Soften(samples, rate, attack, release);
    }

    private static float[] Pad(double hz, double seconds, int rate)
    {
        var (attack, release) = (Math.Min(0.5, seconds / 3), 0.9);
        var samples = new float[(int)((seconds + release) * rate)];
        foreach (var detune in (double[])[0.9965, 1, 1.0038])
            for (var number = 1; number <= 5; number++)
            {
                var turn = hz * detune * number * Math.Tau / rate;
                var strength = 0.16 / Math.Pow(number, 1.9);
                var (before, now, factor) = (Math.Sin(detune * 900 * number - turn), Math.Sin(detune * 900 * number), 2 * Math.Cos(turn));
                for (var i = 0; i < samples.Length; i++)
                {
                    samples[i] += (float)(now * strength);
                    (before, now) = (now, factor * now - before);
                }
            }
        return Soften(samples, rate, attack, release);
    }

    /// <summary>A plucked string: a burst of noise goes round a loop as long as one swing and loses its edge each time.</summary>
    private static float[] Pluck(double hz, double seconds, int rate)
    {
        var samples = new float[(int)((Math.Min(seconds, 2.5) + 0.25) * rate)];
        var swing = rate / hz - 0.5;
        var (whole, part) = ((int)swing, (float)(swing % 1));
        var noise = new Random(7);
        var burst = samples.AsSpan(0, Math.Min(whole + 2, samples.Length));
        for (var i = 1; i < burst.Length; i++)
            burst[i] = burst[i - 1] * 0.55f + (float)(noise.NextDouble() - 0.5) * 1.5f;
        // The burst must have a middle of zero: any other value would stay in the loop for ever.
        var middle = burst.ToArray().Average();
        foreach (ref var sample in burst)
            sample -= middle;
        var keep = (float)Math.Pow(0.5, 1 / (hz * Life(hz, 0.45)));
        // A swing is no whole number of samples, so what lies between two is mixed from both.
        for (var i = whole + 2; i < samples.Length; i++)
            samples[i] = keep * 0.5f * ((1 - part) * (samples[i - whole] + samples[i - whole - 1]) + part * (samples[i - whole - 1] + samples[i - whole - 2]));
        return Soften(samples, rate, 0.001, 0.25);
    }
}

/// <summary>Wind, water, steam, brushes.</summary>
public static class Noise
{
    /// <summary>Noise around pitches that move along a path.</summary>
    /// <param name="attack">The share of the time in which it swells; the rest fades. 0 stays even.</param>
    /// <param name="width">How wide around the pitch: 0.1 whistles, 2 rushes.</param>
    public static float[] Sweep(double[] path, double seconds, int rate, double attack = 0.4, double width = 0.8)
    {
        var samples = new float[(int)(seconds * rate)];
        var random = new Random(3);
        var (once, twice) = (new Filter(), new Filter());
        for (var i = 0; i < samples.Length; i++)
        {
            var t = (double)i / samples.Length;
            var pitch = Math.Min(Instruments.Along(path, t), rate * 0.3) / rate;
            var band = twice.Pass(once.Pass(random.NextDouble() * 2 - 1, pitch, width), pitch, width) * width;
            var swell = attack == 0 ? 1 : t < attack ? t / attack : (1 - t) / (1 - attack);
            samples[i] = (float)(band * swell * swell * (3 - 2 * swell));
        }
        // A narrow or deep wind lets little noise through; it is to be as strong as any other.
        var loudest = samples.Max(Math.Abs);
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= 0.7f / loudest;
        return Instruments.Soften(samples, rate, 0.002, 0.005);
    }

    /// <summary>Lets through what lies around a pitch, given as a share of the samples a second.</summary>
    private sealed class Filter
    {
        private double low, band;

        public double Pass(double sample, double pitch, double width)
        {
            var f = 2 * Math.Sin(Math.PI * pitch / 2);
            // Two runs a sample keep it steady at high pitches.
            for (var run = 0; run < 2; run++)
            {
                low += f * band;
                band += f * (sample - low - width * band);
            }
            return band;
        }
    }
}
