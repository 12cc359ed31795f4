using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.SuitcaseBelt;

/// <summary>Two suitcases on the belt, and what makes the third.</summary>
public sealed record LuggageSum(int First, int Second, bool IsPlus = true)
{
    public const int Pieces = 4, Highest = 99;

    public int Result => IsPlus ? First + Second : First - Second;

    public string Sign => IsPlus ? "+" : "-";

    /// <summary>The ones make a ten, or need one.</summary>
    public bool CrossesTen => IsPlus ? First % 10 + Second % 10 >= 10 : First % 10 < Second % 10;

    /// <summary>Throws over a question that has no answer, or another one than it tells.</summary>
    public static LuggageSum Read(ResponseQuestion_P262 record) =>
        Number(record.question_number1) is { } first && Number(record.question_number2) is { } second
        && record.question_operator is "+" or "-"
        && new LuggageSum(first, second, record.question_operator == "+") is var sum && record.answer == $"{sum.Result}"
            ? sum : throw new FormatException($"Question {record.id} is no sum");

    public ResponseQuestion_P262 ToRecord(int id = 0) => new()
    {
        id = $"{id}", question = "Solve this equation!", answer = $"{Result}", difficulty = "1",
        question_number1 = $"{First}", question_operator = Sign, question_number2 = $"{Second}",
    };

    /// <summary>
    /// The numbers on the suitcases to choose from: the result, and three that a child gets by a mistake. As many of them are larger as
    /// the dice say, so that the size of a number tells nothing.
    /// </summary>
    public string[] DealPieces(Random dice)
    {
        var wrong = dice.Shuffled(Mistakes().Where(number => number is >= 1 and <= Highest && number != Result).Distinct());
        var (smaller, larger) = (wrong.Where(number => number < Result).ToArray(), wrong.Where(number => number > Result).ToArray());
        var below = Math.Clamp(dice.Next(Pieces), Math.Max(0, Pieces - 1 - larger.Length), smaller.Length);
        return dice.Shuffled(smaller.Take(below).Concat(larger.Take(Pieces - 1 - below)).Append(Result).Select(number => $"{number}"));
    }

    private IEnumerable<int> Mistakes()
    {
        // A ten or two too many or too few, and the other operation.
        int[] tens =
            [Result + 10, Result - 10, Result + 20, Result - 20, Result + 30, Result - 30, IsPlus ? First - Second : First + Second];
        if (First % 10 == 0 && Second % 10 == 0)
            return tens;
        // Tens added to ones, digits swapped, a one too many or too few.
        var swapped = Second % 10 * 10 + Second / 10;
        return
        [
            .. tens, IsPlus ? First + swapped : First - swapped, Result % 10 * 10 + Result / 10,
            Result + 1, Result - 1, Result + 2, Result - 2, Result + 11, Result - 11,
        ];
    }

    private static int? Number(string? text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
}
