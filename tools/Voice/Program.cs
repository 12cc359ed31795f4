using System.ComponentModel;
using Tolvik.Pack;
using Tolvik.Voice;

// Usage: dotnet run --project tools/Voice [-- CONTENT]
// Speaks the lines of content/voice that are new or changed, and removes spoken clips whose line is gone. Recordings stay.
var content = args.FirstOrDefault() ?? "content";
if (!Directory.Exists(Path.Combine(content, SpokenLines.Folder)))
    return Fail($"There are no lines in {Path.GetFullPath(content)}. Run this in the project's folder.");

var mistakes = new List<string>();
var lines = SpokenLines.Read(new(content, (file, mistake) => mistakes.Add($"content/{file}: {mistake}")));
mistakes.AddRange(from line in lines where !Reading.IsClear(line.Value) select $"content/{line.File}: write the signs in \"{line.Value}\" as words.");
mistakes.AddRange(from same in lines.GroupBy(line => line.Name, StringComparer.OrdinalIgnoreCase) where same.Count() > 1
                  select $"content/{same.Last().File}: \"{same.Last().Name}\" differs from \"{same.First().Name}\" in content/{same.First().File} by its capitals alone. Keep one.");
if (mistakes.Count > 0)
    return Fail(string.Join('\n', mistakes));

// First, since a disk may not tell the new clip's name from the old one's.
var wanted = lines.Select(line => Path.GetFullPath(SpokenLines.Clip(content, line))).ToHashSet();
var unused = Directory.GetFiles(Path.GetFullPath(Path.Combine(content, SpokenLines.Clips)), "*.ogg", SearchOption.AllDirectories)
    .Where(clip => (!wanted.Contains(clip) || File.Exists(Path.ChangeExtension(clip, ".wav"))) && !SpokenLines.IsRecording(clip)).ToList();
unused.ForEach(File.Delete);

var missing = lines.FindAll(line => SpokenLines.IsMissing(content, line));
try
{
    // The voice takes as long to wake as to say ten lines.
    Parallel.ForEach(missing.Chunk(50), new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, batch => Speech.Speak(content, batch));
}
catch (AggregateException e) when (e.InnerException is Win32Exception or IOException)
{
    return Fail($"{e.InnerException.Message}\nSpeaking needs the Debian packages festival, festvox-us-slt-hts, festlex-cmu and vorbis-tools.");
}

Console.WriteLine($"{missing.Count} spoken, {unused.Count} removed.");
return 0;

static int Fail(string why)
{
    Console.Error.WriteLine(why);
    return 1;
}
