using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The question as the service sends it: the window of each thief, as "x,y".</summary>
public sealed class ResponseQuestion_P302 : ResponseQuestion
{
    public string? question_option_1 { get; set; }
    public string? question_option_2 { get; set; }
    public string? question_option_3 { get; set; }
    public string? question_option_4 { get; set; }

    /// <summary>Empty where the last level has four thieves.</summary>
    public string? question_option_5 { get; set; }
}

/// <summary>Behind which windows the thieves hide, in their order.</summary>
public sealed record Hideouts(params IReadOnlyList<Cell> Windows) : IQuestion<ResponseQuestion_P302>
{
    /// <summary>The level says how many thieves there are.</summary>
    public static Hideouts Read(ResponseQuestion_P302 record, int level)
    {
        var fifth = record.question_option_5;
        string?[] options = [record.question_option_1, record.question_option_2, record.question_option_3, record.question_option_4, fifth];
        return new([.. options.Take(CountAt(level, hasFifth: !string.IsNullOrWhiteSpace(fifth))).Select(Grounds.Read)]);
    }

    public ResponseQuestion_P302 ToRecord()
    {
        return new()
        {
            id = "1", difficulty = "1", answer = string.Join(" ", Windows),
            question_option_1 = Option(0), question_option_2 = Option(1), question_option_3 = Option(2), question_option_4 = Option(3),
            question_option_5 = Option(4),
        };

        string Option(int thief) => thief < Windows.Count ? $"{Windows[thief].Column},{Windows[thief].Row}" : "";
    }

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
