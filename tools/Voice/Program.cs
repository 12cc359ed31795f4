using System.Diagnostics;
using Tolvik.Engine;
using Tolvik.Pack;
using Tolvik.Pack.Sound;

// Usage: dotnet run --project tools/Voice [-- CONTENT]
// Speaks what content/voice/en-us lists and no file says yet. Needs the Debian packages flite and vorbis-tools.
// A sentence that was changed is spoken anew after its file is deleted; a recording put in a file's place stays.
var content = args.FirstOrDefault() ?? Path.Combine("content");
var work = Directory.CreateTempSubdirectory("voice");
var spoken = 0;
Parallel.ForEach(SpokenLines.Read(new(content, (file, mistake) => Console.Error.WriteLine($"{file}: {mistake}"))), line =>
{
    var target = Path.Combine(content, "VoiceOver", line.Name + ".ogg");
    if (File.Exists(target))
        return;
    Directory.CreateDirectory(Path.GetDirectoryName(target)!);
    var wave = Path.Combine(work.FullName, line.Name.Replace('/', '_') + ".wav");
    // A little higher and slower than the voice speaks by itself: clear to a small child.
    Run("flite", "-voice", "slt", "--setf", "int_f0_target_mean=208", "--setf", "duration_stretch=1.08", "-t", line.Value, "-o", wave);
    File.WriteAllBytes(wave, SoundFile.WriteWave(Tidy(SoundFile.Read(File.ReadAllBytes(wave)))));
    Run("oggenc", "-Q", "-q", "0", "-o", target, wave);
    Interlocked.Increment(ref spoken);
});
work.Delete(recursive: true);
Console.WriteLine($"{spoken} new lines spoken.");

// Games wait for a line's end, so it has no silence around it; and all lines are equally loud.
static AudioSamples Tidy(AudioSamples speech)
{
    const float quiet = 0.006f;
    var samples = Array.ConvertAll(speech.Data, sample => sample / 32768f);
    var first = Math.Max(0, Array.FindIndex(samples, s => Math.Abs(s) > quiet) - speech.Rate / 50);
    var last = Math.Min(samples.Length, Array.FindLastIndex(samples, s => Math.Abs(s) > quiet) + speech.Rate / 20);
    samples = samples[first..last];
    var edge = speech.Rate / 100;
    for (var i = 0; i < edge; i++)
    {
        samples[i] *= (float)i / edge;
        samples[^(i + 1)] *= (float)i / edge;
    }
    return Loudness.Level(samples, speech.Rate, 1, 0.17, moment: 0.4);
}

static void Run(string program, params string[] words)
{
    using var process = Process.Start(program, words);
    process.WaitForExit();
    if (process.ExitCode != 0)
        throw new InvalidOperationException($"{program} failed: {string.Join(' ', words)}");
}
