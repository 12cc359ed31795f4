using System.Globalization;
using Tolvik.Engine;
using Tolvik.Pack.Sound;

namespace Tolvik.Pack;

/// <summary>Plays the sounds that the lists describe; the head of sounds/Common.txt tells how they are written.</summary>
public static class Sounds
{
    public const string Folder = "sounds";

    private const int Rate = 44100;

    /// <summary>The level of a sound of volume 1.</summary>
    private const double FullLevel = 0.24;

    /// <summary>
    /// A looping sound is half as loud as the voice, which may speak over it. No other sound is louder than the voice.
    /// </summary>
    private const double LoopBesideSpeech = 0.5;

    public static void Pack(Lists lists, Packages? packages, Output output)
    {
        using var samples = new Samples(packages);
        if (packages != null)
            output.Copy("licences/sounds.txt", packages.File(Samples.Package, "LICENSE"));
        Parallel.ForEach(lists.Lines(Folder), sound =>
        {
            try
            {
                output.Make(sound.Name + ".wav", $"{sound.Value} {packages != null}", () => SoundFile.WriteWave(Play(sound.Value, samples)));
            }
            catch (FormatException e)
            {
                output.Complain(sound.File, $"\"{sound.Name}\" can't be played: {e.Message}.");
            }
        });
    }

    public static AudioSamples Play(string text, Samples samples)
    {
        var words = text.Split(' ', 2, StringSplitOptions.TrimEntries);
        var volume = Number(words[0]);
        var loop = words.Length == 2 && words[1].StartsWith("loop ", StringComparison.Ordinal);
        var parts = (words.Length < 2 ? throw new FormatException("nothing follows its volume") : loop ? words[1][5..] : words[1])
            .Split('+', StringSplitOptions.TrimEntries).Select(part => Part.Play(part, samples, Rate)).ToList();
        var mix = new float[parts.Max(part => part.Start + part.Samples.Length)];
        foreach (var (start, part) in parts)
            for (var i = 0; i < part.Length; i++)
                mix[start + i] += part[i];
        mix = loop ? Close(mix) : Trim(mix);
        return Loudness.Level(mix, Rate, 1, Math.Min(volume * FullLevel, LevelOfSpeech(mix) * (loop ? LoopBesideSpeech : 1)));
    }

    /// <summary>The level at which a sound is as loud as the voice. It is low for deep rumbles.</summary>
    private static double LevelOfSpeech(float[] mix) =>
        Loudness.OfSpeech * Loudness.Measure(mix, Rate) / Math.Max(1e-6, Loudness.Measure(mix, Rate, 1, Loudness.MomentOfSpeech, deepLeftOut: 0));

    public static double Number(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : throw new FormatException($"\"{text}\" is no number");

    /// <summary>Cuts the silence that rings out after a sound, so that whoever waits for its end doesn't wait for nothing.</summary>
    private static float[] Trim(float[] samples)
    {
        var quiet = samples.Max(Math.Abs) * 0.004f;
        var end = samples.Length;
        while (end > 1 && Math.Abs(samples[end - 1]) < quiet)
            end--;
        return Instruments.Soften(samples[..end], Rate, 0.0005, 0.01);
    }

    /// <summary>Lays the last quarter over the beginning, so that the end leads into the start without a seam.</summary>
    private static float[] Close(float[] samples)
    {
        var over = samples.Length / 4;
        var closed = samples[..^over];
        for (var i = 0; i < over; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 2 * i / over);
            closed[i] = samples[i] * sin + samples[closed.Length + i] * cos;
        }
        return closed;
    }
}

/// <summary>Plays one of the parts that a sound is mixed from.</summary>
internal static class Part
{
    public static (int Start, float[] Samples) Play(string text, Samples recorded, int rate)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var isRecorded = words[0].Contains('_');
        var options = new Dictionary<string, double>();
        for (var i = isRecorded ? 1 : 2; i + 1 < words.Length; i += 2)
            options[words[i]] = Sounds.Number(words[i + 1]);
        double Option(string name, double otherwise) => options.Remove(name, out var value) ? value : otherwise;

        var start = (int)(Option("at", 0) * rate);
        var gain = (float)Option("gain", 1);
        float[] samples;
        if (isRecorded)
        {
            samples = Samples.Stretch(recorded.Read(words[0], rate) ?? Instruments.Play("mallet", 660, 0.1, rate), Option("speed", 1));
            var from = Math.Min((int)(Option("from", 0) * rate), samples.Length);
            samples = samples[from..Math.Min(samples.Length, from + (int)(Option("for", 60) * rate))];
            Instruments.Soften(samples, rate, from == 0 ? 0.0005 : 0.004, Option("fade", 0.01));
        }
        else if (words.Length < 2)
            throw new FormatException($"\"{text}\" has no pitch");
        else if (words[0] is "tone")
            samples = Instruments.Soften(Instruments.Glide(Path(words[1]), Option("for", 0.1), rate, Option("fall", 1)), rate, 0.002, Option("fade", 0.01));
        else if (words[0] is "noise")
            samples = Noise.Sweep(Path(words[1]), Option("for", 0.3), rate, Option("attack", 0.4), Option("width", 0.8));
        else if (Instruments.Has(words[0]) && Pitch.TryNote(words[1], out var hz))
        {
            // A tune lets its bells ring out; here somebody may wait for the end.
            var seconds = Option("for", 0.45);
            samples = Instruments.Play(words[0], hz, seconds, rate);
            samples = Instruments.Soften(samples[..Math.Min(samples.Length, (int)((seconds + 0.1) * rate))], rate, 0.001, seconds * 0.6);
        }
        else
            throw new FormatException($"\"{words[0]} {words[1]}\" is no voice with a note");
        if (options.Count > 0)
            throw new FormatException($"\"{options.Keys.First()}\" means nothing to {words[0]}");
        for (var i = 0; i < samples.Length; i++)
            samples[i] *= gain;
        return (start, samples);
    }

    private static double[] Path(string text) => [.. text.Split('-').Select(Sounds.Number)];
}
