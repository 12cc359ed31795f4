using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The question as the service sends it: the window of each thief, as "x,y".</summary>
public sealed class ResponseQuestion_P302 : ResponseQuestion
{
    /// <summary>The last one is empty where the last level has four thieves.</summary>
    [Numbered(5, "question_option_#", Absent = "")] public string?[] question_options { get; set; } = [];
}

/// <summary>Behind which windows the thieves hide, in their order.</summary>
public sealed record Hideouts(params IReadOnlyList<Cell> Windows) : IQuestion<ResponseQuestion_P302>
{
    /// <summary>The level says how many thieves there are.</summary>
    public static Hideouts Read(ResponseQuestion_P302 record, int level)
    {
        var hasFifth = !string.IsNullOrWhiteSpace(record.question_options.ElementAtOrDefault(4));
        return new([.. record.question_options.Take(CountAt(level, hasFifth)).Select(Grounds.Read)]);
    }

    public ResponseQuestion_P302 ToRecord() => new()
    {
        difficulty = "1", answer = string.Join(" ", Windows),
        question_options = [.. Windows.Select(window => $"{window.Column},{window.Row}")],
    };

    private static int CountAt(int level, bool hasFifth) => level switch { 1 => 2, 2 or 3 => 3, 4 => 4, _ => hasFifth ? 5 : 4 };
}

/// <summary>The numbers that a question keeps back, by the thief's place in the row. The pattern of the others tells them.</summary>
public sealed record Secrets(IReadOnlyCollection<int> Columns, IReadOnlyCollection<int> Rows)
{
    public const int FirstLevel = 3;

    public static Secrets Draw(int level, int thieves, Random random) => level switch
    {
        < FirstLevel => new([], []),
        3 => new([random.Next(3)], []),
        4 => new([random.Next(4)], [random.Next(4)]),
        _ => new([random.Next(2), random.Next(2, thieves)], [random.Next(2), random.Next(2, thieves)]),
    };
}
