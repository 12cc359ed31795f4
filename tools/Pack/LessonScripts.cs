using System.Text.RegularExpressions;

namespace Tolvik.Pack;

/// <summary>A lesson's script has a beat in each line. It is spoken sentence by sentence.</summary>
public static partial class LessonScripts
{
    public const string Folder = "lessons";

    /// <summary>Where the single sentences lie, among the spoken clips. The game needs only the narrations.</summary>
    public const string Sentences = "sentences";

    /// <summary>In seconds.</summary>
    public static readonly IReadOnlyDictionary<string, double> Pauses = new Dictionary<string, double> { ["(think)"] = 4, ["(wait)"] = 1 };

    /// <summary>What the voice has to say.</summary>
    public static IEnumerable<Entry> Spoken(Lists lists) =>
        Read(lists).Select(step => step.Line).Where(line => !Pauses.ContainsKey(line.Value));

    public static IEnumerable<Step> Read(Lists lists) =>
        from beat in lists.Lines(Folder, line => [line with { Name = $"{Path.GetFileNameWithoutExtension(line.File)}/{line.Name}" }])
        let names = beat.Name.Split('/', 2)
        from sentence in BetweenSentences().Split(beat.Value).Index()
        select new Step(names[0], names[1], new(beat.File, $"{Sentences}/{beat.Name}-{sentence.Index + 1}", sentence.Item));

    [GeneratedRegex(@"(?<=[.?!]|\(think\)|\(wait\)) ")]
    private static partial Regex BetweenSentences();

    public sealed record Step(string Lesson, string Beat, Entry Line);
}
