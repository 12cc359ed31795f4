using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>A sentence of the narration, or a pause in it. Times are seconds of the lesson.</summary>
public sealed record Sentence(float Start, float End, string Words)
{
    public bool IsSpoken => !Words.StartsWith('(');

    public bool IsTimeToThink => Words == "(think)";
}

/// <summary>One line of a script. It begins a moment before its first word and lasts until the next one begins.</summary>
public sealed record Beat(string Name, float Start, float End, IReadOnlyList<Sentence> Sentences)
{
    /// <summary>In English.</summary>
    public string Caption => string.Join(' ', Sentences.Where(sentence => sentence.IsSpoken).Select(sentence => sentence.Words));
}

/// <summary>Reads what packing wrote down when it joined a lesson's narration.</summary>
static class Script
{
    private const float BeforeFirstWord = 0.5f, AfterLastWord = 3;

    public static IReadOnlyList<Beat> Of(Lesson lesson)
    {
        var lines = (Resources.Text("lessons/" + lesson.Name) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(row => row.Split('\t'))
            .GroupBy(row => row[0], row => new Sentence(Seconds(row[1]), Seconds(row[2]), row[3]))
            .ToList();
        float StartOf(int line) => line == 0 ? 0
            : line < lines.Count ? lines[line].First().Start - BeforeFirstWord
            : lines[^1].Last().End + AfterLastWord;
        return [.. lines.Select((line, i) => new Beat(line.Key, StartOf(i), StartOf(i + 1), [.. line]))];
    }

    private static float Seconds(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
