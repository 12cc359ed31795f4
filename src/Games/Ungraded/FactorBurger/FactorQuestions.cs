using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.FactorBurger;

/// <summary>
/// Two numbers with a common factor from 2 to 10.
/// <list type="number">
/// <item>Numbers to 27 with three or four factor pairs together.</item>
/// <item>Numbers to 30 with four or five.</item>
/// <item>From 10 to 40, and five or six pairs.</item>
/// <item>From 12 to 50.</item>
/// <item>From 18 to 64.</item>
/// </list>
/// </summary>
[QuestionsFor(FactorScene.Planet, "Factor Burger", "Greatest common factor", Emblem = "burger")]
public sealed class FactorQuestions : QuestionMaker<FactorOrder>
{
    private const int HighestFactor = 10;

    /// <summary>Pieces on one burger, and on all together: more would take too long to stack.</summary>
    private const int MostOnBurger = 14, MostPieces = 100;

    private static readonly IReadOnlyList<IReadOnlyList<Couple>> Levels =
        [Couples(4, 27, 3, 4), Couples(6, 30, 4, 5), Couples(10, 40, 5, 6), Couples(12, 50, 5, 6), Couples(18, 64, 5, 6)];

    protected override FactorOrder Make(int level, Random random)
    {
        // In most, neither the smaller number nor the difference is the answer. All answers of a kind are equally likely.
        var hasShortcut = random.Next(100) >= (level == 1 ? 58 : 70);
        var byFactor = Levels[level - 1].Where(each => each.HasShortcut == hasShortcut).GroupBy(each => each.Factor).ToList();
        var couple = random.Pick(random.Pick(byFactor).ToList());
        var numbers = random.Shuffled([couple.Smaller, couple.Larger]);
        var right = FactorOrder.Of(numbers[0], numbers[1]);
        var choices = right.Choices.ToList();
        while (choices.Count < FactorOrder.MostChoices)
            choices.Add(random.Until(dice => NearMiss(dice.Pick(numbers), dice), pair => IsNew(pair, numbers, choices)));
        return right with { Choices = random.Shuffled(choices) };
    }

    protected override IEnumerable<ResponseQuestion> Write(FactorOrder order) => [order.ToRecord()];

    protected override ResponseQuestion WriteAdaptive(FactorOrder order) => order.ToAdaptiveRecord();

    /// <summary>Other wrong coins, or the boxes the other way round, are no new question.</summary>
    protected override string Identity(FactorOrder order) =>
        $"{Math.Min(order.Left.Value, order.Right.Value)} and {Math.Max(order.Left.Value, order.Right.Value)}";

    /// <summary>One factor is right and the other next to it, or the two add up to the number.</summary>
    private static string NearMiss(int number, Random random)
    {
        var factor = random.Pick([.. FactorNumber.Of(number).Factors.Where(factor => factor * factor <= number)]);
        var other = random.Next(4) == 0 ? number - factor : number / factor + random.Pick([-2, -1, 1, 2]);
        return $"{Math.Min(factor, other)} x {Math.Max(factor, other)}";
    }

    private static bool IsNew(string pair, int[] numbers, List<string> choices)
    {
        var factors = pair.Split(" x ").Select(int.Parse).ToArray();
        return factors[0] > 0 && !numbers.Contains(factors[0] * factors[1]) && !choices.Contains(pair);
    }

    private static IReadOnlyList<Couple> Couples(int lowest, int highest, int fewestPairs, int mostPairs) =>
    [
        .. from smaller in Enumerable.Range(lowest, highest - lowest)
        from larger in Enumerable.Range(smaller + 1, highest - smaller)
        let couple = new Couple(smaller, larger)
        let ofSmaller = FactorNumber.CountPairs(smaller)
        let ofLarger = FactorNumber.CountPairs(larger)
        where couple.Factor is > 1 and <= HighestFactor && Math.Max(ofSmaller, ofLarger) <= FactorOrder.MostPairs
            && ofSmaller + ofLarger >= fewestPairs && ofSmaller + ofLarger <= mostPairs
            && smaller + larger <= Math.Min(MostPieces, couple.Factor * MostOnBurger)
        select couple,
    ];

    private sealed record Couple(int Smaller, int Larger)
    {
        public int Factor => Fraction.Gcd(Smaller, Larger);

        /// <summary>The answer is the smaller number or the difference.</summary>
        public bool HasShortcut => Factor == Smaller || Factor == Larger - Smaller;
    }
}
