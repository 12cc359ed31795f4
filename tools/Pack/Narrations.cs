/*
 * Builds a sound file and a table of times for each lesson from the steps that LessonScripts
 * reads. Pack handles the lessons in parallel and shares nothing between them but the output; Join
 * lays rests and clips end to end in one list of samples. All times are computed from the length
 * of that list, so sound and table cannot drift apart.
 */
using System.Globalization;
using System.Text;
using Tolvik.Engine;
using Tolvik.Pack.Sound;
using static Tolvik.Pack.LessonScripts;

namespace Tolvik.Pack;

/// <summary>
/// Joins the sentences of each lesson into one narration, and writes down when each begins and ends:
/// a row of beat, start, end and words.
/// </summary>
public static class Narrations
{
    private const int Rate = 16000;

    /// <summary>Seconds of silence; the first of them pass while the curtain opens.</summary>
    private const double BeforeAll = 1.2, BeforeBeat = 0.9;

    public static void Pack(string content, Lists lists, Output output) => Parallel.ForEach(Read(lists).GroupBy(step => step.Lesson), lesson =>
    {
        // Holds each step's text and the write time of its clip, so a new recording changes the
        // recipe even if the words stay.
        var recipe = string.Concat(lesson.Select(step => $"{step.Line} {File.GetLastWriteTimeUtc(ClipOf(content, step.Line)).Ticks}"));
        // Both files come from one joining, done when the first of them asks for it.
        var joined = new Lazy<(byte[] Sound, byte[] Times)>(() => Join(content, lesson));
        output.Make($"{SpokenLines.Clips}/{Folder}/{lesson.Key}.wav", recipe, () => joined.Value.Sound);
        output.Make($"{Folder}/{lesson.Key}.txt", recipe, () => joined.Value.Times);
    });

    private static (byte[] Sound, byte[] Times) Join(string content, IEnumerable<Step> steps)
    {
        var (sound, times, beat) = (new List<short>(), new StringBuilder(), "");
        void Rest(double seconds) => sound.AddRange(new short[(int)(seconds * Rate)]);
        Rest(BeforeAll);
        foreach (var step in steps)
        {
            // The first step differs from the empty beat too, so it starts at 1.2 + 0.9 + 0.35 =
            // 2.45 seconds.
            Rest(step.Beat == beat ? BetweenSentences : BeforeBeat + BetweenSentences);
            var start = sound.Count / (double)Rate;
            // A pause is silence but still gets its row. A sentence without a clip is filled by
            // Silences.Of, so a lesson can be joined before all is recorded.
            if (Pauses.TryGetValue(step.Line.Value, out var seconds))
                Rest(seconds);
            else
                sound.AddRange(Fitted(ClipOf(content, step.Line) is var clip && File.Exists(clip) ? SoundFile.Read(File.ReadAllBytes(clip)) : Silences.Of(step.Line.Value)));
            // The beat is remembered inside the text, after the rest above has compared it with
            // the one before.
            times.Append(CultureInfo.InvariantCulture, $"{beat = step.Beat}\t{start:0.000}\t{sound.Count / (double)Rate:0.000}\t{step.Line.Value}\n");
        }
        return (SoundFile.WriteWave(new([.. sound], Rate, 1)), Encoding.UTF8.GetBytes(times.ToString()));
    }

    /// <summary>
    /// A .wav beside the clip goes before the clip itself.
    /// </summary>
    private static string ClipOf(string content, Entry line) =>
        Path.ChangeExtension(SpokenLines.Clip(content, line), ".wav") is var wave && File.Exists(wave) ? wave : SpokenLines.Clip(content, line);

    /// <summary>A recording may have another rate, or two channels.</summary>
    private static IEnumerable<short> Fitted(AudioSamples clip)
    {
        // Keeps the first channel only: of a stereo clip the values 0, 2, 4 and so on.
        float[] first = [.. Enumerable.Range(0, clip.Frames).Select(frame => (float)clip.Data[frame * clip.Channels])];
        // A clip of 48000 has the ratio 3. Clamping keeps loud samples from wrapping round to the
        // other sign.
        return Samples.Stretch(first, clip.Rate / (double)Rate).Select(sample => (short)Math.Clamp(sample, short.MinValue, short.MaxValue));
    }
}
