using System.Text.RegularExpressions;

namespace Tolvik.Pack;

/// <summary>
/// Reads the scripts of lessons. Each line is a beat, a step of the lesson, and each sentence in it is a spoken clip of
/// its own.
/// </summary>
public static partial class LessonScripts
{
    public const string Folder = "lessons";

    /// <summary>Where the single sentences lie, among the spoken clips. The game needs only the narrations.</summary>
    public const string Clips = "sentences";

    /// <summary>Seconds between two sentences of a lesson or of any other line.</summary>
    public const double BetweenSentences = 0.35;

    /// <summary>In seconds.</summary>
    public static readonly IReadOnlyDictionary<string, double> Pauses = new Dictionary<string, double> { ["(think)"] = 4, ["(wait)"] = 1 };

    /// <summary>What the voice has to say.</summary>
    public static IEnumerable<Entry> Spoken(Lists lists) =>
        Read(lists).Select(step => step.Line).Where(line => !Pauses.ContainsKey(line.Value));

    /// <summary>The sentences of a line. Each is spoken by itself, since the voice would leave no pause between them.</summary>
    public static string[] Sentences(string line) => SentenceEnd().Split(line);

    public static IEnumerable<Step> Read(Lists lists) =>
        from beat in lists.Lines(Folder, line => [line with { Name = $"{Path.GetFileNameWithoutExtension(line.File)}/{line.Name}" }])
        let names = beat.Name.Split('/', 2)
        from sentence in Sentences(beat.Value).Index()
        select new Step(names[0], names[1], new(beat.File, $"{Clips}/{beat.Name}-{sentence.Index + 1}", sentence.Item));

    [GeneratedRegex(@"(?<=[.?!]|\(think\)|\(wait\)) ")]
    private static partial Regex SentenceEnd();

    public sealed record Step(string Lesson, string Beat, Entry Line);
}
