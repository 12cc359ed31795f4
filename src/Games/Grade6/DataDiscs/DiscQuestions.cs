using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>
/// 1: a number is added to x or taken from it. 2: x is also multiplied or divided. 3: larger numbers, and x may be taken from one.
/// 4: mostly a number less x or divided by x, so the order matters. 5: the same, and x may lie below zero.
/// </summary>
[QuestionsFor(DiscScene.Planet, "Data Discs", "Function rules", Emblem = "sapling")]
public sealed class DiscQuestions : QuestionMaker<FunctionRule>
{
    private const int FewestDivisors = 5;

    /// <summary>What can be divided by many numbers.</summary>
    private static readonly int[] Divisible = [.. Enumerable.Range(12, 61).Where(number => Divisors(number).Count() >= FewestDivisors)];

    protected override FunctionRule Make(int level, Random random)
    {
        var kind = random.Pick(level switch
        {
            1 => ["x+n", "x-n"],
            2 => ["x+n", "x-n", "x*n", "x/n"],
            3 => ["x+n", "x-n", "n-x", "x*n", "x/n"],
            4 => ["n-x", "n/x", "n-x", "n/x", "x/n"],
            _ => (string[])["x+n", "n-x", "n/x", "x*n", "x/n"],
        });
        var number = kind switch
        {
            "n/x" => random.Pick(Divisible),
            "x*n" or "x/n" => level == 2 ? random.Between(2, 9) : random.Between(3, 12),
            _ => level <= 2 ? random.Between(2, 15) : random.Between(12, 60),
        };
        var all = kind switch
        {
            "x+n" => Enumerable.Range(1, level <= 2 ? 20 : 50),
            "x-n" => Enumerable.Range(number + 1, level <= 2 ? 20 : 50),
            "n-x" => Enumerable.Range(1, number - 1),
            "n/x" => Divisors(number),
            "x/n" => Enumerable.Range(2, 9).Select(y => y * number),
            _ => Enumerable.Range(2, 9),
        };
        var range = random.Shuffled(all).Take(FunctionRule.Rows).ToArray();
        if (level == 5)
            for (var i = 0; i < FunctionRule.Rows / 2; i++)
                range[i] = -range[i];
        var turns = kind is "x+n" or "x*n" && random.Next(2) == 0;
        var (left, right) = kind[0] == 'x' != turns ? ("x", $"{number}") : ($"{number}", "x");
        return new(left, kind[1], right) { Range = range };
    }

    /// <summary>The same rule with other x values is no new question.</summary>
    protected override string Identity(FunctionRule rule) => rule.PossibleAnswers.Order(StringComparer.Ordinal).First();

    protected override string Answer(FunctionRule rule) => $"{rule.Constant}";

    protected override IReadOnlyList<string> Choices(FunctionRule rule, int level, Random random) =>
        random.Shuffled([$"{rule.Constant}", .. rule.DealNumbers(random)]).ToArray();

    /// <summary>Without 1 and the number itself, which would tell it.</summary>
    private static IEnumerable<int> Divisors(int number) => Enumerable.Range(2, number / 2 - 1).Where(each => number % each == 0);
}
