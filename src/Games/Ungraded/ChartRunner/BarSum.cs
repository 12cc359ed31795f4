using System.Globalization;
using System.Text.RegularExpressions;

namespace Tolvik.Games.Ungraded.ChartRunner;

/// <summary>One bar: which chart, and its place there. Both count from 0.</summary>
public readonly record struct Bar(int Chart, int Place);

/// <summary>
/// One or two bar charts and the bars that are asked for: "2" is the second bar, "1-3" how many more the first is than the third,
/// and "A2+B2" joins those of two charts.
/// </summary>
public sealed partial record BarSum(IReadOnlyList<IReadOnlyList<int>> Charts, Bar First, Bar? Second = null, bool IsDifference = false)
{
    /// <summary>The number of bars on a single chart, and on each of two.</summary>
    public const int BarsOfOne = 4, BarsOfTwo = 3;

    public static IReadOnlyList<string> Letters { get; } = ["A", "B"];

    public bool HasTwoCharts => Charts.Count > 1;

    public int Result => Second is { } second ? Value(First) + (IsDifference ? -Value(second) : Value(second)) : Value(First);

    /// <summary>With the numbers that the bars stand for.</summary>
    public string Working => Second is { } second ? $"{Value(First)}{(IsDifference ? '-' : '+')}{Value(second)}={Result}" : $"{Result}";

    /// <summary>The task in words. Which bars it is about is shown beside it.</summary>
    public string Task => Second is null ? "How many are there?" : IsDifference ? "How many more?" : "How many together?";

    public int Highest => Charts.Max(chart => chart.Max());

    /// <summary>Throws over a question that no chart can show.</summary>
    public static BarSum Read(ResponseQuestion_P51_New record)
    {
        IReadOnlyList<int>[] charts = string.IsNullOrEmpty(record.question_2)
            ? [Bars(record.question_1, BarsOfOne)]
            : [Bars(record.question_1, BarsOfTwo), Bars(record.question_2, BarsOfTwo)];
        var asked = Asked().Match(record.question ?? "");
        if (!asked.Success)
            throw new FormatException($"Question {record.id} asks for no bar");
        var sign = asked.Groups[3].Value;
        return new(charts, Find(1), sign.Length > 0 ? Find(4) : null, sign == "-");

        Bar Find(int group)
        {
            var bar = new Bar(asked.Groups[group].Value == Letters[1] ? 1 : 0, asked.Groups[group + 1].Value[0] - '1');
            return bar.Chart < charts.Length && bar.Place < charts[bar.Chart].Count
                ? bar
                : throw new FormatException($"Question {record.id} asks for a bar that it doesn't have");
        }
    }

    public int Value(Bar bar) => Charts[bar.Chart][bar.Place];

    public ResponseQuestion_P51_New ToRecord(IReadOnlyList<int> wrong, int id = 0) => new()
    {
        id = $"{id}", difficulty = "1", answer = $"{Result}",
        question = Name(First) + (Second is { } second ? (IsDifference ? "-" : "+") + Name(second) : ""),
        question_1 = string.Join(',', Charts[0]), question_2 = HasTwoCharts ? string.Join(',', Charts[1]) : null,
        answer_option_1 = $"{wrong[0]}", answer_option_2 = wrong.Count > 1 ? $"{wrong[1]}" : null,
    };

    private string Name(Bar bar) => $"{(HasTwoCharts ? Letters[bar.Chart] : "")}{bar.Place + 1}";

    /// <summary>A chart with fewer values has only its first bars.</summary>
    private static int[] Bars(string? values, int count)
    {
        int[] bars = [.. (values ?? "").Split(',').Select(value => int.Parse(value, NumberStyles.None, CultureInfo.InvariantCulture))];
        return bars.Length <= count ? [.. bars, .. new int[count - bars.Length]] : throw new FormatException($"{values} are too many bars");
    }

    [GeneratedRegex("^([AB]?)([1-4])(?:([+-])([AB]?)([1-4]))?$")]
    private static partial Regex Asked();
}
