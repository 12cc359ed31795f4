using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>
/// Level 1: halves, quarters and eighths, seen as parts side by side. Level 2: thirds and sixths too, and the counted parts lie
/// anywhere. Level 3: parts on one side, numbers on the other. Level 4: only numbers. Level 5: numbers from 1 up, whole ones among them.
/// </summary>
[QuestionsFor(TightropeScene.Planet, "Weight Lifter", "Equivalent fractions", Emblem = "cheese")]
public sealed class TightropeQuestions : QuestionMaker<WeightSet>
{
    private const int HighestWhole = 4, HighestDigit = 9;

    private static readonly int[] Parts = [2, 3, 4, 6, 8];

    private static readonly Fraction[] BelowOne =
        [.. from parts in Parts from counted in Enumerable.Range(1, parts - 1) select new Fraction(counted, parts)];

    private static readonly Fraction[] FromOne =
    [
        .. from parts in Parts.Prepend(1)
           from counted in Enumerable.Range(parts, HighestDigit + 1 - parts)
           let weight = new Fraction(counted, parts)
           where weight <= HighestWhole
           select weight,
    ];

    /// <summary>Ways to guess without comparing. For each of them a wrong weight looks as right as the right one.</summary>
    private static readonly Func<Fraction, Fraction, bool>[] Signs =
    [
        static (_, weight) => weight.IsReduced,
        static (asked, weight) => asked.Numerator != weight.Numerator && asked.Denominator != weight.Denominator,
        static (asked, weight) => IsOtherMultiple(asked.Denominator, weight.Denominator),
        static (asked, weight) => asked.Denominator == 2 * weight.Denominator || weight.Denominator == 2 * asked.Denominator,
        static (asked, weight) => IsOtherMultiple(asked.Numerator, weight.Numerator),
    ];

    protected override WeightSet Make(int level, Random random)
    {
        var weights = level switch { 1 => [.. BelowOne.Where(weight => weight.Denominator is 2 or 4 or 8)], 5 => FromOne, _ => BelowOne };
        var inSeveralTerms = weights.GroupBy(weight => weight).Where(equal => equal.Count() > 1).Select(equal => equal.ToArray()).ToArray();
        // Drawn first, so that neither the lightest nor the heaviest is right more often than another.
        var lighter = random.Next(WeightSet.Count);
        return random.Until(dice => Draw(weights, dice.Pick(inSeveralTerms), dice), set =>
            set.Others.Count(other => other < set.Answer) == lighter
            && Signs.All(sign => set.Others.Any(other => sign(set.Question, other) == sign(set.Question, set.Answer)))
            // One half is right so often that it has to be there when it's wrong.
            && (level == 5 || set.Weights.Contains(new(1, 2))));
    }

    protected override string Identity(WeightSet set) => $"{set.Question} = {set.Answer}, not {string.Join(' ', set.Others.Order())}";

    protected override IReadOnlyList<string> Choices(WeightSet set, int level, Random random) =>
        [.. random.Shuffled(set.Weights).Select(weight => $"{weight}")];

    private static WeightSet Draw(Fraction[] weights, Fraction[] equal, Random random)
    {
        var balanced = random.Shuffled(equal);
        var others = random.Shuffled(weights.Where(weight => weight != equal[0])).Distinct();
        return new(balanced[0], balanced[1], [.. others.Take(WeightSet.Count - 1)]);
    }

    private static bool IsOtherMultiple(int one, int other) => one != other && (one % other == 0 || other % one == 0);
}
