using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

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

    protected override WeightSet Make(int level, Random random)
    {
        var all = level < 5 ? BelowOne : FromOne;
        var usual = level > 1 ? all : [.. all.Where(weight => weight.Denominator is 2 or 4 or 8)];
        // Drawn first, so that neither the lightest nor the heaviest is right more often than another.
        var lighter = random.Next(WeightSet.Count);
        return random.Until(dice => Draw(usual, all, dice), set => set.Others.Count(other => other < set.Answer) == lighter);
    }

    protected override IEnumerable<ResponseQuestion> Write(WeightSet set) => [set.ToRecord()];

    protected override string Identity(WeightSet set) => $"{set.Question} = {set.Answer}, not {string.Join(' ', set.Others.Order())}";

    protected override IReadOnlyList<string> Choices(WeightSet set, int level, Random random) =>
        [.. random.Shuffled(set.Weights).Select(weight => $"{weight}")];

    private static WeightSet Draw(Fraction[] usual, Fraction[] all, Random random)
    {
        var (question, answer) = random.Until(
            dice => (Question: dice.Pick(usual), Answer: dice.Pick(usual)),
            pair => pair.Question == pair.Answer && !pair.Question.HasTermsOf(pair.Answer));
        // One mistake keeps a number of the question, and one can be reduced as the answer often can: neither gives a weight away.
        var wrong = random.Shuffled(all.Where(weight => weight != question)).ToLookup(
            weight => weight.Numerator == question.Numerator || weight.Denominator == question.Denominator);
        var others = wrong[true].Take(1).Concat(wrong[false].Where(weight => !weight.IsReduced).Take(1)).Concat(wrong[false]).Distinct();
        return new(question, answer, [.. others.Take(WeightSet.Count - 1)]);
    }
}
