using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Contract;

/// <summary>
/// Sums to be done in the head, with four answers to choose from: 25 easy ones, 15 harder ones, and 10 for whoever gets that far.
/// </summary>
public static class RaceQuestions
{
    public const int Count = 50;

    private const int Easy = 25, Harder = 15;

    /// <summary>Kindergarten is 0. The nearest for a grade without questions, and 1 for none.</summary>
    public static int GradeOf(string? grade) =>
        grade is "K" or "k" ? 0 : int.TryParse(grade?.TrimEnd('+'), CultureInfo.InvariantCulture, out var number) ? Math.Clamp(number, 1, 6) : 1;

    /// <summary>No two alike, and the right answer in any place.</summary>
    public static ResponsePlayerPMulti01Question[] Make(int grade, Random dice) =>
        Make(dice, firstPlace: 0, (difficulty, _) => Draw(grade, difficulty, dice));

    /// <summary>For play without the service, in every grade: 34 plus and 16 minus, with answers up to 38.</summary>
    internal static ResponsePlayerPMulti01Question[] MakeBuiltIn(Random dice) => Make(dice, firstPlace: 1, (difficulty, number) =>
    {
        var (from, to) = difficulty switch { 1 => (2, 14), 2 => (8, 24), _ => (15, 38) };
        return number % 3 == 2 ? Minus(dice, from, to) : Plus(dice, from, to);
    });

    /// <param name="firstPlace">The first of the four in which the right answer may stand, from 0.</param>
    /// <param name="draw">Difficulty and number in, a sum out.</param>
    private static ResponsePlayerPMulti01Question[] Make(Random dice, int firstPlace, Func<int, int, Sum> draw)
    {
        var (questions, seen) = (new List<ResponsePlayerPMulti01Question>(), new HashSet<string>());
        while (questions.Count < Count)
        {
            var difficulty = questions.Count switch { < Easy => 1, < Easy + Harder => 2, _ => 3 };
            var sum = dice.Until(_ => draw(difficulty, questions.Count), sum => !seen.Contains(sum.Text));
            seen.Add(sum.Text);
            questions.Add(Write(dice, sum, difficulty, firstPlace));
            questions[^1].id = $"{questions.Count}";
        }
        return [.. questions];
    }

    /// <summary>
    /// The first difficulty is what the grade begins with, the second what it practises, and the third needs two steps or
    /// the way back.
    /// </summary>
    private static Sum Draw(int grade, int difficulty, Random dice) => (grade, difficulty) switch
    {
        (0, 1) => PlusOrMinus(dice, 2, 6),
        (0, 2) => PlusOrMinus(dice, 7, 10),
        (0, _) => ThreeNumbers(dice, 10),
        (1, 1) => PlusOrMinus(dice, 5, 10),
        (1, 2) => PlusOrMinus(dice, 11, 20),
        (1, _) => ThreeNumbers(dice, 20),
        (2, 1) => PlusOrMinus(dice, 11, 20),
        (2, 2) => PlusOrMinus(dice, 21, 99, mostSecond: 9),
        (2, _) => PlusOrMinus(dice, 41, 99, leastSecond: 11),
        (3, 1) => Times(dice.Pick([2, 3, 4, 5, 10]), dice.Between(2, 10)),
        (3, 2) => Times(dice.Between(3, 9), dice.Between(6, 9)),
        (3, _) => SharedBy(dice.Between(3, 9), dice.Between(4, 9)),
        (4, 1) => PlusOrMinus(dice, 60, 180, leastSecond: 12),
        (4, 2) => Times(dice.Between(2, 6), dice.Between(12, 29)),
        (4, _) => SharedBy(dice.Between(3, 8), dice.Between(12, 29)),
        (5, 1) => PlusOrMinus(dice, 5, 30, unit: 0.1m),
        (5, 2) => Times(dice.Between(3, 9), dice.Between(2, 9), unit: 0.1m),
        (5, _) => Brackets(dice),
        (_, 1) => SharedBy(dice.Between(3, 9), dice.Between(2, 9), unit: 0.1m),
        (_, 2) => PlusOrMinusSquare(dice),
        _ => TimesSquare(dice.Between(2, 5), dice.Between(3, 7)),
    };

    private static Sum PlusOrMinus(Random dice, int from, int to, int leastSecond = 1, int mostSecond = int.MaxValue, decimal unit = 1) =>
        dice.Next(2) == 0 ? Plus(dice, from, to, leastSecond, mostSecond, unit) : Minus(dice, from, to, leastSecond, mostSecond, unit);

    /// <param name="from">The least answer.</param>
    private static Sum Plus(Random dice, int from, int to, int leastSecond = 1, int mostSecond = int.MaxValue, decimal unit = 1)
    {
        var answer = dice.Between(from, to);
        var second = dice.Between(leastSecond, Math.Min(mostSecond, answer - leastSecond));
        var first = answer - second;
        return new($"{Number(first * unit)} + {Number(second * unit)}", answer * unit, Math.Abs(first - second) * unit, unit);
    }

    /// <param name="from">The least number that something is taken from.</param>
    private static Sum Minus(Random dice, int from, int to, int leastSecond = 1, int mostSecond = int.MaxValue, decimal unit = 1)
    {
        var first = dice.Between(from, to);
        var second = dice.Between(leastSecond, Math.Min(mostSecond, first - leastSecond));
        return new($"{Number(first * unit)} − {Number(second * unit)}", (first - second) * unit, (first + second) * unit, unit);
    }

    private static Sum ThreeNumbers(Random dice, int most)
    {
        var answer = dice.Between(most / 2 + 1, most);
        var first = dice.Between(1, answer - 2);
        var second = dice.Between(1, answer - first - 1);
        return new($"{first} + {second} + {answer - first - second}", answer, first + second);
    }

    private static Sum Times(int one, int other, decimal unit = 1) =>
        new($"{one} × {Number(other * unit)}", one * other * unit, one * (other - 1) * unit, unit);

    private static Sum SharedBy(int number, int answer, decimal unit = 1) =>
        new($"{Number(number * answer * unit)} ÷ {number}", answer * unit, unit == 1 ? number : answer, unit);

    private static Sum Brackets(Random dice)
    {
        var (one, other, times) = (dice.Between(2, 9), dice.Between(2, 9), dice.Between(3, 6));
        return new($"({one} + {other}) × {times}", (one + other) * times, one + other * times);
    }

    private static Sum TimesSquare(int times, int root) => new($"{times} × {root}²", times * root * root, times * root * 2);

    private static Sum PlusOrMinusSquare(Random dice)
    {
        var (root, other) = (dice.Between(3, 9), dice.Between(2, 8));
        return dice.Next(2) == 0
            ? new($"{root}² + {other}", root * root + other, root * 2 + other)
            : new($"{root}² − {other}", root * root - other, Math.Abs(root * 2 - other));
    }

    private static ResponsePlayerPMulti01Question Write(Random dice, Sum sum, int difficulty, int firstPlace)
    {
        var options = dice.Shuffled(Mistakes(dice, sum)).ToList();
        options.Insert(dice.Between(firstPlace, options.Count), sum.Answer);
        var texts = options.ConvertAll(Number);
        return new()
        {
            question = sum.Text, answer = Number(sum.Answer), difficulty = $"{difficulty}",
            question_option1 = texts[0], question_option2 = texts[1], question_option3 = texts[2], question_option4 = texts[3],
        };
    }

    /// <summary>
    /// Three near misses, any number of them below the answer: neither the smallest nor a middle one is a good guess. Of larger
    /// answers some share the last digit.
    /// </summary>
    private static List<decimal> Mistakes(Random dice, Sum sum)
    {
        var offsets = (sum.Answer >= 11 * sum.Unit ? new[] { 10, 1, 2 } : [1, 2, 3]).Select(offset => offset * sum.Unit).ToList();
        List<decimal> below = [.. Side(-1).Where(number => number >= 0).Take(dice.Between(0, 3))];
        return [.. below, .. Side(1).Take(3 - below.Count)];

        IEnumerable<decimal> Side(int sign) => dice.Shuffled(offsets.Select(offset => sum.Answer + sign * offset)
            .Concat(Math.Sign(sum.Slip - sum.Answer) == sign ? [sum.Slip] : []).Distinct());
    }

    private static string Number(decimal number) => number.ToString("0.##", CultureInfo.InvariantCulture);

    /// <param name="Slip">What comes out for who takes another operation or stops half-way.</param>
    /// <param name="Unit">1, or 0.1 among tenths.</param>
    private sealed record Sum(string Text, decimal Answer, decimal Slip, decimal Unit = 1);
}
