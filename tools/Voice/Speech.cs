/*
 * Synthesizes every distinct sentence once in a single festival run, then builds one Ogg clip per
 * line from those sentence waves. Each sentence is trimmed and levelled, the sentences are joined
 * with pauses, and oggenc encodes the result. Intermediate files live in a temporary folder that
 * is deleted even on failure, though clips already moved into the content folder stay.
 */
using System.Diagnostics;
using Tolvik.Engine;
using Tolvik.Pack;
using Tolvik.Pack.Sound;

namespace Tolvik.Voice;

/// <summary>Makes clips of lines. The same words give the same bytes, so a line that two people made is no conflict.</summary>
static class Speech
{
    /// <summary>Slower than the voice speaks by itself: clear to a small child.</summary>
    private const string Voice = """
        (voice_cmu_us_slt_arctic_hts)
        (set! hts_engine_params (append hts_engine_params '(("-r" 0.85))))
        """;

    public static void Speak(string content, Entry[] lines)
    {
        var work = Directory.CreateTempSubdirectory("voice").FullName;
        try
        {
            // A sentence's position in this list names its wave file, so the order must not change
            // before the loop below looks it up with IndexOf.
            var sentences = lines.SelectMany(line => LessonScripts.Sentences(line.Value)).Distinct().ToList();
            // A double quote inside a sentence would end the Scheme string early, so quotes are
            // dropped.
            File.WriteAllLines(Path.Combine(work, "lines.scm"),
                [Voice, .. sentences.Select((words, i) => $"""(utt.save.wave (SynthText "{words.Replace("\"", "")}") "{i}.wav" 'riff)""")]);
            Run(work, "festival", "-b", "lines.scm");
            foreach (var line in lines)
            {
                var speech = LessonScripts.Sentences(line.Value)
                    .Select(words => Tidy(SoundFile.Read(File.ReadAllBytes(Path.Combine(work, $"{sentences.IndexOf(words)}.wav")))));
                File.WriteAllBytes(Path.Combine(work, "tidy.wav"), SoundFile.WriteWave(Join([.. speech])));
                // The fixed serial keeps the bytes repeatable, since an Ogg stream's serial number
                // is otherwise random.
                Run(work, "oggenc", "-Q", "-q", "0", "--resample", "16000", "--serial", "1", "-c", SpokenLines.Mark(line), "-o", "clip.ogg", "tidy.wav");
                var clip = SpokenLines.Clip(content, line);
                Directory.CreateDirectory(Path.GetDirectoryName(clip)!);
                File.Move(Path.Combine(work, "clip.ogg"), clip, overwrite: true);
            }
        }
        finally
        {
            Directory.Delete(work, recursive: true);
        }
    }

    /// <summary>Games wait for a line's end, so it has no silence around it; and all lines are equally loud.</summary>
    private static AudioSamples Tidy(AudioSamples speech)
    {
        const float quiet = 0.006f;
        var samples = Array.ConvertAll(speech.Data, sample => sample / 32768f);
        // Keeps 20 ms before the first loud sample and 50 ms after the last: 320 and 800 samples
        // at 16000 Hz.
        var first = Math.Max(0, Array.FindIndex(samples, s => Math.Abs(s) > quiet) - speech.Rate / 50);
        var last = Math.Min(samples.Length, Array.FindLastIndex(samples, s => Math.Abs(s) > quiet) + speech.Rate / 20);
        samples = samples[first..last];
        var edge = speech.Rate / 100;
        // Fades both ends over 10 ms, starting from zero, so the cut makes no click.
        for (var i = 0; i < edge; i++)
        {
            samples[i] *= (float)i / edge;
            samples[^(i + 1)] *= (float)i / edge;
        }
        return Loudness.Level(samples, speech.Rate, 1, Loudness.OfSpeech, Loudness.MomentOfSpeech);
    }

    private static AudioSamples Join(AudioSamples[] sentences)
    {
        // The first sentence's rate sizes the pause and labels the whole result, so all sentences
        // must share it.
        var pause = new short[(int)(LessonScripts.BetweenSentences * sentences[0].Rate)];
        return sentences[0] with { Data = [.. sentences.SelectMany((sentence, i) => i == 0 ? sentence.Data : pause.Concat(sentence.Data))] };
    }

    private static void Run(string folder, string program, params string[] words)
    {
        using var process = Process.Start(new ProcessStartInfo(program, words) { WorkingDirectory = folder })!;
        // Callers read the program's output files right after this returns.
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new IOException($"{program} failed.");
    }
}
