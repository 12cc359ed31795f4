namespace Tolvik.Games.Grade5.BarChartMaze;

/// <summary>What is asked about a chart. Only <see cref="More"/>, <see cref="Together"/> and <see cref="Percent"/> name bars.</summary>
public enum Finding { More, Together, Range, Median, Mean, Percent }

/// <summary>A chart of five bars, and what is to be found in it.</summary>
/// <param name="First">The bar that the question names; <paramref name="Second"/> is the one that it is compared with.</param>
public sealed record ChartQuestion(Finding Finding, IReadOnlyList<int> Bars, int First = 0, int Second = 1)
{
    public const int Count = 5, Highest = 9;

    private static readonly string[] Texts =
    [
        "How many more @ than #?", "How much is @ plus #?", "What is the range?", "What is the median?", "What is the mean?",
        "What percent of all is @?",
    ];

    public static IReadOnlyList<string> Names { get; } = ["A", "B", "C", "D", "E"];

    public int Total => Bars.Sum();

    /// <summary>Null where it is no whole number.</summary>
    public int? Result => Finding switch
    {
        Finding.More => Bars[First] - Bars[Second],
        Finding.Together => Bars[First] + Bars[Second],
        Finding.Range => Bars.Max() - Bars.Min(),
        Finding.Median => InOrder[Count / 2],
        Finding.Mean => Total % Count == 0 ? Total / Count : null,
        _ => Total > 0 && Bars[First] * 100 % Total == 0 ? Bars[First] * 100 / Total : null,
    };

    /// <summary>How the answer comes about, which stands in the place of "?".</summary>
    public string Working => Finding switch
    {
        Finding.More => $"{Bars[First]}-{Bars[Second]}=?",
        Finding.Together => $"{Bars[First]}+{Bars[Second]}=?",
        Finding.Range => $"{Bars.Max()}-{Bars.Min()}=?",
        Finding.Median => string.Join("  ", InOrder.Select((bar, i) => i == Count / 2 ? "?" : $"{bar}")),
        Finding.Mean => $"({string.Join('+', Bars)}) / {Count}=?",
        _ => $"{Bars[First]} / {Total}=?",
    };

    private int[] InOrder => [.. Bars.Order()];

    /// <summary>Of the bars only the first sign of each counts. Throws over a question that can't be shown.</summary>
    public static ChartQuestion Read(ResponseQuestion_P312 record)
    {
        var values = (record.question_1 ?? "").Split(',');
        var named = (record.question_2 ?? "").Split(',').Select(name => Names.ToList().IndexOf(name)).ToArray();
        var finding = Array.IndexOf(Texts, record.question);
        if (values.Length < Count || values.Take(Count).Any(value => value.Length == 0 || !char.IsAsciiDigit(value[0])))
            throw new FormatException($"Question {record.id} has no five bars");
        if (string.IsNullOrEmpty(record.answer) || string.IsNullOrEmpty(record.answer_option_1))
            throw new FormatException($"Question {record.id} has no two answers");
        if (finding < 0)
            throw new FormatException($"Question {record.id} asks nothing about its chart");
        var question = new ChartQuestion((Finding)finding, [.. values.Take(Count).Select(value => value[0] - '0')]);
        var bars = record.question!.Count(static sign => sign is '@' or '#');
        if (named.Length < bars || named.Take(bars).Contains(-1))
            throw new FormatException($"Question {record.id} names no bar");
        return bars == 0 ? question : question with { First = named[0], Second = bars > 1 ? named[1] : question.Second };
    }

    public string Write(int number) => Finding == Finding.Percent ? $"{number}%" : $"{number}";

    public ResponseQuestion_P312 ToRecord(IReadOnlyList<int> wrong, int id = 0) => new()
    {
        id = $"{id}", difficulty = $"{Math.Max(id, 1)}", question = Texts[(int)Finding], answer = Write(Result!.Value),
        question_1 = string.Join(',', Bars),
        question_2 = Finding switch
        {
            Finding.More or Finding.Together => $"{Names[First]},{Names[Second]}",
            Finding.Percent => Names[First],
            _ => null,
        },
        answer_option_1 = Write(wrong[0]), answer_option_2 = Write(wrong[1]),
    };
}
