using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>One question: the muncher's number times one or two multipliers is the friend's number.</summary>
/// <param name="Second">0 where one food is enough.</param>
public sealed record Meal(int Start, int First, int Second = 0) : IQuestion<ResponseQuestion_P311>
{
    public bool TakesTwo => Second > 0;

    public int Target => (int)After(Multipliers);

    public IReadOnlyList<int> Multipliers => TakesTwo ? [First, Second] : [First];

    /// <summary>The multipliers are to be found: "2x?x?=60".</summary>
    public string Riddle => $"{Start}{(TakesTwo ? "x?x?" : "x?")}={Target}";

    /// <summary>The riddle with its multipliers filled in.</summary>
    public string Solution => Sum(Multipliers);

    /// <summary>Throws over a question that its foods don't answer; the host then says a kind word and leads back.</summary>
    public static Meal Read(ResponseQuestion_P311 record)
    {
        var meal = new Meal(Number(record.question), Number(record.question_object_1), Number(record.question_object_2));
        return meal is { Start: > 0, First: > 0, Second: >= 0 }
            && (Int128)meal.Start * meal.First * Math.Max(1, meal.Second) is var target
            && target <= int.MaxValue && record.answer == $"{target}"
            ? meal
            : throw new FormatException($"No food leads from {record.question} to {record.answer}");

        static int Number(string? text) => int.Parse(text ?? "", NumberStyles.None, CultureInfo.InvariantCulture);
    }

    public ResponseQuestion_P311 ToRecord() => new()
    {
        difficulty = "1", question = $"{Start}", answer = $"{Target}",
        question_object_1 = $"{First}", question_object_2 = $"{Second}",
    };

    /// <summary>The muncher's number when it has eaten these.</summary>
    public long After(IEnumerable<int> eaten) => eaten.Aggregate((long)Start, (number, multiplier) => number * multiplier);

    public string Sum(IEnumerable<int> eaten) => $"{Start}{string.Concat(eaten.Select(multiplier => $"x{multiplier}"))}={After(eaten)}";

    /// <summary>The way there as the adaptive engine keeps it: "5x 3x 7".</summary>
    public string Write(IEnumerable<int> eaten) => Start + string.Concat(eaten.Select(multiplier => $"x {multiplier}"));

    /// <summary>
    /// The multipliers of the four foods, in the order of their places: the right ones, and others of the level. Two of those
    /// others may be alike.
    /// </summary>
    public int[] Serve(int level, Random random)
    {
        var (lowest, highest) = RangeOf(level);
        var second = TakesTwo ? Second : random.Until(Draw, drawn => drawn != First);
        return random.Shuffled([First, second, Other(), Other()]);

        int Draw(Random dice) => dice.Between(lowest, highest);
        int Other() => random.Until(Draw, drawn => drawn != First && drawn != second);
    }

    /// <summary>What the foods of a level multiply by. Right ones are drawn from it too, or they would stand out.</summary>
    public static (int Lowest, int Highest) RangeOf(int level) => level switch { 2 or 4 => (2, 6), 3 or 5 => (5, 9), _ => (2, 9) };
}
