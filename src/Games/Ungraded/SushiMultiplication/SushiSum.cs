using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

/// <summary>A row that the child completes before the next one comes.</summary>
/// <param name="Row">From the top; the two factors are 0 and 1.</param>
/// <param name="Places">Where a digit is missing: 0 for the ones.</param>
/// <param name="Digits">These lie on the tray, whatever else does.</param>
public sealed record Course(int Row, IReadOnlyList<int> Places, string Digits);

/// <summary>A written multiplication. Its kind, 1 to 5, says which digits are missing.</summary>
public sealed record SushiSum(int Upper, int Lower, int Kind) : IQuestion<ResponseQuestions_StandardAlgorithm>
{
    public const int Pieces = 6;

    private const int FirstProduct = 2;

    /// <summary>A row has so many places in the last two kinds; the result has one more, as has the row above it.</summary>
    private const int FirstRowWidth = 5;

    public int Tens => Lower / 10 * 10;

    public int Ones => Lower % 10;

    public IReadOnlyList<WrittenRow> Rows => WrittenSum.Rows($"{Upper}x{Lower}");

    /// <exception cref="FormatException">It isn't worked out rightly, or has too few digits for its kind.</exception>
    public static SushiSum Read(ResponseQuestions_StandardAlgorithm record)
    {
        int Number(string? text) => int.TryParse(text, NumberStyles.AllowTrailingWhite, CultureInfo.InvariantCulture, out var number)
            ? number : throw Unreadable(record);
        var lower = Number(record.question_multiplier_1) + Number(record.question_multiplier_2);
        var sum = new SushiSum(Number(record.question), lower, Number(record.difficulty));
        var isWorkedOut = Number(record.question_row_1) == sum.Upper * sum.Ones
            && Number(record.question_row_2) == sum.Upper * sum.Tens && Number(record.answer) == sum.Upper * sum.Lower;
        return isWorkedOut && sum.IsServable ? sum : throw Unreadable(record);
    }

    public ResponseQuestions_StandardAlgorithm ToRecord() => new()
    {
        difficulty = $"{Kind}", question = $"{Upper}", answer = $"{Upper * Lower}",
        question_multiplier_1 = $"{Tens}", question_multiplier_2 = $"{Ones}",
        question_row_1 = $"{Upper * Ones}", question_row_2 = $"{Upper * Tens}",
    };

    /// <summary>Two factors of the lengths that the kind asks for, each row long enough for what is missing there.</summary>
    public bool IsServable => Kind switch
    {
        1 => Upper is >= 10 and <= 999 && Lower is >= 1 and <= 9 && Upper * Lower <= 999,
        2 => Upper is >= 10 and <= 99 && Lower is >= 10 and <= 90 && Ones == 0,
        3 => Upper is >= 1000 and <= 9999 && Lower is >= 1 and <= 9,
        4 or 5 => Upper is >= 1000 and <= 9999 && Lower is >= 11 and <= 99 && Ones > 0,
        _ => false,
    };

    /// <summary>
    /// One digit of a short product, two below a number of tens, two of a long product, then two in each of three rows, and at last
    /// every digit but the nought that the second product always has.
    /// </summary>
    public IReadOnlyList<Course> DrawCourses(Random dice)
    {
        var rows = Rows;
        Course Some(int row, params int[] places) =>
            new(row, places, string.Concat(places.Select(place => rows[row].Digits[^(place + 1)])));
        Course Any(int row, int count, params int[] places) => Some(row, [.. dice.Shuffled(places).Take(count)]);
        Course All(int row, int from = 0) =>
            new(row, [.. Enumerable.Range(from, rows[row].Digits.Length - from)], rows[row].Digits);
        return Kind switch
        {
            1 => [Any(FirstProduct, 1, 0, 1)],
            2 => [Some(FirstProduct + 1, 1, 2)],
            3 => [Any(FirstProduct, 2, 0, 1, 2, 3)],
            4 => [Some(FirstProduct, 2, 3), Some(FirstProduct + 1, 3, 4), Any(FirstProduct + 2, 2, 2, 3, 4)],
            _ => [All(FirstProduct), All(FirstProduct + 1, from: 1), All(FirstProduct + 2)],
        };
    }

    /// <summary>Six different digits: those that are missing, and others from 1 to 9.</summary>
    public static string[] DealTray(Course course, Random dice)
    {
        var missing = course.Digits.Distinct().ToArray();
        var others = dice.Shuffled("123456789".Except(missing)).Take(Pieces - missing.Length);
        return [.. dice.Shuffled(missing.Concat(others)).Select(static digit => $"{digit}")];
    }

    /// <summary>A completed row as the record keeps it: in the last two kinds an empty place at its head counts as 0.</summary>
    public string Record(int row, string digits) =>
        Kind < 4 ? digits : digits.PadLeft(FirstRowWidth + (row > FirstProduct ? 1 : 0), '0');

    private static FormatException Unreadable(ResponseQuestions_StandardAlgorithm record) =>
        new($"Question {record.id}, {record.question} times {record.question_multiplier_1} + {record.question_multiplier_2}, can't be served");
}
