using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.SuitcaseBelt;

/// <summary>Two suitcases on the belt, and what makes the third.</summary>
public sealed record LuggageSum(int First, int Second, bool IsPlus = true) : IQuestion<ResponseQuestion_P262>
{
    public const int Pieces = 4, Highest = 99;

    public int Result => IsPlus ? First + Second : First - Second;

    /// <summary>The result of the other operation: of minus for a plus, and the other way round.</summary>
    private int Opposite => IsPlus ? First - Second : First + Second;

    public string Sign => IsPlus ? "+" : "-";

    /// <summary>The ones make a ten, or need one.</summary>
    public bool CrossesTen => IsPlus ? First % 10 + Second % 10 >= 10 : First % 10 < Second % 10;

    /// <summary>Throws over a question that has no answer, or another one than it tells.</summary>
    public static LuggageSum Read(ResponseQuestion_P262 record) =>
        WholeNumber.Read(record.question_number1) is { } first && WholeNumber.Read(record.question_number2) is { } second
        && record.question_operator is "+" or "-"
        && new LuggageSum(first, second, record.question_operator == "+") is { Result: >= 0 } sum && record.answer == $"{sum.Result}"
            ? sum : throw new FormatException($"Question {record.id} is no sum");

    public ResponseQuestion_P262 ToRecord() => new()
    {
        question = "Solve this equation!", answer = $"{Result}", difficulty = "1",
        question_number1 = $"{First}", question_operator = Sign, question_number2 = $"{Second}",
    };

    /// <summary>The numbers on the suitcases to choose from: the result, and three that a child gets by a mistake.</summary>
    public string[] DealPieces(Random dice) =>
        dice.Shuffled((First % 10 == 0 && Second % 10 == 0 ? DealTens(dice) : DealDigits(dice)).Select(number => $"{number}"));

    /// <summary>A ten or more too many or too few, and the other operation. The dice say how many are larger than the result.</summary>
    private IEnumerable<int> DealTens(Random dice)
    {
        int[] mistakes = [Result + 10, Result - 10, Result + 20, Result - 20, Result + 30, Result - 30, Opposite];
        var wrong = dice.Shuffled(mistakes.Where(number => number >= 1 && number <= Math.Max(Highest, Result) && number != Result).Distinct());
        var (smaller, larger) = (wrong.Where(number => number < Result).ToArray(), wrong.Where(number => number > Result).ToArray());
        var below = Math.Clamp(dice.Next(Pieces), Math.Max(0, Pieces - 1 - larger.Length), smaller.Length);
        return [Result, .. smaller.Take(below), .. larger.Take(Pieces - 1 - below)];
    }

    /// <summary>A wrong ten and a wrong one. Each digit stands on two suitcases, so what they have in common doesn't tell the result.</summary>
    private int[] DealDigits(Random dice)
    {
        var (tens, ones) = (Result / 10, Result % 10);
        var wrongTens = Miss(tens, ones, 1, [tens - 1, tens + 1, Opposite / 10]);
        var wrongOnes = Miss(ones, tens, tens == 0 ? 1 : 0, [ones - 1, ones + 1, Opposite % 10]);
        return [Result, 10 * tens + wrongOnes, 10 * wrongTens + ones, 10 * wrongTens + wrongOnes];

        // Half the time it is the digit of the other place.
        int Miss(int digit, int swapped, int lowest, int[] mistakes)
        {
            bool IsWrong(int other) => other >= lowest && other <= Math.Max(9, digit) && other != digit;
            if (IsWrong(swapped) && dice.Next(2) == 0)
                return swapped;
            var sides = mistakes.Where(IsWrong).GroupBy(mistake => mistake > digit).ToArray();
            return dice.Pick(dice.Pick(sides).ToArray());
        }
    }
}
