using Tolvik.Engine;

namespace Tolvik.Pack;

/// <summary>
/// Makes silent clips for lines that nobody has spoken yet, so that a new game can be played. Each build names these lines.
/// </summary>
public static class Silences
{
    /// <summary>Set where a line that nobody has spoken shall fail the build.</summary>
    private const string Strict = "ALL_LINES_SPOKEN";

    private const int Rate = 16000;

    public static void Pack(string content, Lists lists, Output output)
    {
        var missing = SpokenLines.Missing(content, lists);
        Action<string, string> tell = Environment.GetEnvironmentVariable(Strict) == "1" ? output.Complain : output.Remind;
        foreach (var list in missing.GroupBy(line => line.File))
            tell(list.Key, $"\"{list.First().Name}\" is not spoken yet: run \"dotnet run --project tools/Voice\".");

        // Where a clip of this name exists with other words or other capitals, it is heard meanwhile.
        var folder = Path.Combine(content, SpokenLines.Clips);
        var clips = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(clip => Path.ChangeExtension(Path.GetRelativePath(folder, clip).Replace('\\', '/'), null)).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var line in missing.Where(line => !clips.Contains(line.Name) && !line.Name.StartsWith(LessonScripts.Clips, StringComparison.Ordinal)))
            output.Make($"{SpokenLines.Clips}/{line.Name}.wav", line.Value, () => SoundFile.WriteWave(Of(line.Value)));
    }

    /// <summary>As long as the words would take.</summary>
    public static AudioSamples Of(string words) => new(new short[words.Length * Rate / 14], Rate, 1);
}
