using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Tolvik.Pack;

/// <summary>What the game says, and which of it has no clip yet: tools/Voice speaks that.</summary>
public static partial class SpokenLines
{
    public const string Folder = "voice";
    public const string Clips = "VoiceOver";

    private const string MarkStart = "SPOKEN=";

    /// <summary>All lines, their words written as the voice must read them.</summary>
    public static List<Entry> Read(Lists lists)
    {
        var respelled = lists.Lines(Folder + "/respelled").ToDictionary(word => word.Name, word => word.Value);
        var lines = lists.Lines(Folder + "/en-us", SpellOut).Concat(LessonScripts.Spoken(lists));
        return [.. lines.Select(line => line with { Value = Reading.Of(line.Value, respelled) })];
    }

    public static List<Entry> Missing(string content, Lists lists) => Read(lists).FindAll(line => IsMissing(content, line));

    public static string Clip(string content, Entry line) => Path.Combine(content, Clips, line.Name + ".ogg");

    /// <summary>The comment that a spoken clip carries. It tells the clip from a recording, and from one of other words.</summary>
    public static string Mark(Entry line) => $"{MarkStart}<{string.Join(" | ", LessonScripts.Sentences(line.Value))}>";

    public static bool IsRecording(string clip) => !Holds(File.ReadAllBytes(clip), MarkStart);

    /// <summary>True unless a recording is there, or a clip of just these words.</summary>
    public static bool IsMissing(string content, Entry line)
    {
        var clip = Clip(content, line);
        return File.Exists(clip) ? !Holds(File.ReadAllBytes(clip), Mark(line)) && !IsRecording(clip) : !File.Exists(Path.ChangeExtension(clip, ".wav"));
    }

    private static bool Holds(ReadOnlySpan<byte> file, string text) => file.IndexOf(Encoding.UTF8.GetBytes(text)) >= 0;

    /// <summary>A name with "0..20" in it stands for each of these numbers, and "#" in its words is the number.</summary>
    private static IEnumerable<Entry> SpellOut(Entry line)
    {
        if (!line.Name.Contains("..", StringComparison.Ordinal) || Numbers().Match(line.Name) is not { Success: true } range)
            return [line];
        var (first, last) = (int.Parse(range.Groups[1].Value, CultureInfo.InvariantCulture), int.Parse(range.Groups[2].Value, CultureInfo.InvariantCulture));
        return from count in Enumerable.Range(first, Math.Max(0, last - first + 1))
               let number = count.ToString(CultureInfo.InvariantCulture)
               select line with { Name = line.Name.Replace(range.Value, number), Value = line.Value.Replace("#", number) };
    }

    [GeneratedRegex(@"(\d{1,6})\.\.(\d{1,6})")]
    private static partial Regex Numbers();
}
