using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>A bridge as it should be. Its steps count from 0, from left to right.</summary>
/// <param name="Steps">What each step reads when the bridge is right.</param>
/// <param name="Spaces">The steps that the child fills.</param>
public sealed record Bridge(IReadOnlyList<string> Steps, IReadOnlyList<int> Spaces)
{
    public const int MostSteps = 5, BoardCount = 4;

    private const int FirstLongLevel = 3;

    public bool IsSum => Steps[1] == "+";

    public bool IsShort => Steps.Count < MostSteps;

    /// <summary>From one term of a pattern to the next.</summary>
    public int Stride => this[1] - this[0];

    /// <summary>The numbers that belong on the spaces.</summary>
    public int[] Missing => [.. Spaces.Select(space => this[space])];

    /// <summary>The bridge as it is asked: "? , 4 , ?" or "7 + 5 = ?".</summary>
    public string Statement => string.Join(IsSum ? " " : " , ", Steps.Select((text, step) => Spaces.Contains(step) ? "?" : text));

    public int this[int step] => Whole(Steps[step]);

    public static int StepsAt(int level) => level < FirstLongLevel ? 3 : MostSteps;

    /// <summary>Every second step is given.</summary>
    public static Bridge Pattern(ResponseQuestion_P203 record, int level) => new(
        [.. record.question_options.Take(StepsAt(level)).Select(term => $"{Whole(term)}")], level < FirstLongLevel ? [0, 2] : [0, 2, 4]);

    public static Bridge Addition(ResponseQuestion_P203 record)
    {
        var (first, second) = (Whole(record.question), Whole(record.question_modifier));
        return new([$"{first}", "+", $"{second}", "=", $"{first + second}"], [4]);
    }

    /// <summary>Null where the bridge holds. A pattern may run either way.</summary>
    public int? FirstWrongStep(IReadOnlyList<string> laid) =>
        laid.SequenceEqual(Steps) || laid.SequenceEqual(Steps.Reverse()) ? null : Spaces.First(space => laid[space] != Steps[space]);

    /// <summary>Wrong numbers lie between a pattern's ends. They miss a sum by its smaller number at most, so none is plainly too small.</summary>
    public int[] Deal(Random random)
    {
        if (!IsSum)
            return Deal(this[0], this[Steps.Count - 1], random);
        var reach = Math.Clamp(Math.Min(this[0], this[2]), 10, 99);
        return Deal(this[4] + reach, this[4] - reach - 1, random);
    }

    /// <summary>Four different numbers in any order: the missing ones, and wrong ones that make no pattern of their own.</summary>
    /// <param name="from">The first that a wrong one may be.</param>
    /// <param name="until">Where they end, upwards or downwards; it is none of them.</param>
    public int[] Deal(int from, int until, Random random)
    {
        const int widening = 3;
        var missing = Missing;
        var (lowest, highest) = from <= until ? (from, until - 1) : (until + 1, from);
        if (highest - lowest + 1 < BoardCount)
            (lowest, highest) = (lowest - widening, highest + widening);
        if (missing.Min() >= 0)
            (lowest, highest) = (Math.Max(lowest, 0), Math.Max(highest, BoardCount));
        var pool = Enumerable.Range(lowest, highest - lowest + 1).Except(missing).ToArray();
        var wrong = IsSum
            ? AroundTheSum(pool, random)
            : random.Until(draw => draw.Shuffled(pool)[..(BoardCount - missing.Length)], drawn => !MakeAnotherPattern(drawn));
        return random.Shuffled(missing.Concat(wrong));
    }

    /// <summary>Its size doesn't give the sum away, nor does its last digit where another such number is to be had.</summary>
    private int[] AroundTheSum(int[] pool, Random random)
    {
        var (sum, smaller) = (this[4], random.Next(BoardCount));
        int[] Draw(Random dice) =>
        [
            .. dice.Shuffled(pool.Where(number => number < sum)).Take(smaller)
                .Concat(dice.Shuffled(pool.Where(number => number > sum))).Take(BoardCount - 1),
        ];
        bool EndsAlike(int number) => (number - sum) % 10 == 0;
        return random.Until(Draw, drawn => drawn.Any(EndsAlike) || !pool.Any(EndsAlike));
    }

    /// <summary>Around a lone 4, the boards 3 and 5 would be as right as 2 and 6.</summary>
    private bool MakeAnotherPattern(int[] wrong) => IsShort && wrong.Sum() == 2 * this[1];

    private static int Whole(string? text) => int.Parse(text ?? "", CultureInfo.InvariantCulture);
}
