using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>
/// Two batteries are added. Level 1: both have the same 3 to 6 parts. Level 2: the same 7 to 12. Level 3: the same 3 to 6, but one is
/// written in smaller ones. Level 4: 3 to 5, and both are written in smaller ones. Level 5: one has a multiple of the other's parts, and
/// none can be written anew.
/// </summary>
[QuestionsFor(BatterySite.Adding, "Revuzu Ze", "Adding fractions", Emblem = "battery")]
[QuestionsFor(BatterySite.FastAdding, "Rizi Zuvare", "Adding fractions", Emblem = "lightning")]
public sealed class AddingQuestions : QuestionMaker<BatterySum>
{
    /// <summary>In writing, and in a wrong battery for which both denominators were added.</summary>
    private const int MostParts = 15, MostAddedParts = 24;

    protected override BatterySum Make(int level, Random random)
    {
        // Drawn first, so that neither the fullest nor the emptiest is right more often than another.
        var emptier = random.Next(BatterySum.Choices);
        return random.Until(dice => Ask(level, Draw(level, dice), dice), sum =>
            sum.Options.Distinct().Count() == BatterySum.Choices && sum.Options.All(option => option <= 1)
            && sum.Options.Count(option => option < sum.Answer) == emptier);
    }

    protected override IEnumerable<ResponseQuestion> Write(BatterySum sum) => [sum.ToRecord()];

    protected override string Identity(BatterySum sum) => $"{sum.Charges[0].Written} + {sum.Charges[1].Written}";

    protected override IReadOnlyList<string> Choices(BatterySum sum, int level, Random random) =>
        [.. random.Shuffled(sum.Options).Select(option => $"{option}")];

    private static (Charge First, Charge Second) Draw(int level, Random random)
    {
        var (fewest, most) = level switch { 1 or 3 => (3, 6), 2 => (7, 12), 4 => (3, 5), _ => (2, 6) };
        var parts = random.Between(fewest, most);
        if (level == 5)
        {
            var smaller = parts * random.Between(2, 12 / parts);
            var (large, small) = (random.Between(1, parts - 1), random.Between(1, smaller - 1));
            return InAnyOrder(new(new(large, parts)), new(new(small, smaller)));
        }
        var total = random.Between(2, parts);
        var first = random.Between(1, total - 1);
        int[] counters = level switch { 3 => [1, random.Pick(Smaller())], 4 => random.Shuffled(Smaller()), _ => [1, 1] };
        return InAnyOrder(new(new(first, parts), counters[0]), new(new(total - first, parts), counters[1]));

        int[] Smaller() => [.. Enumerable.Range(2, 3).Where(counter => parts * counter <= MostParts)];

        (Charge, Charge) InAnyOrder(Charge one, Charge other) => random.Next(2) == 0 ? (one, other) : (other, one);
    }

    /// <summary>The answer, another numerator, another denominator, and both: none looks more like the others than the rest do.</summary>
    private static BatterySum Ask(int level, (Charge First, Charge Second) given, Random random)
    {
        var (first, second) = (given.First.Written, given.Second.Written);
        var total = given.First.Fraction + given.Second.Fraction;
        int[] seen = [.. new[] { first.Denominator, second.Denominator, total.Denominator }.Distinct()];
        var answer = total.Over(random.Pick(seen.Where(parts => total.Numerator * parts % total.Denominator == 0).ToArray()));
        var (upper, lower) = (answer.Numerator, answer.Denominator);

        var (added, taken) = (first.Numerator + second.Numerator, Math.Abs(first.Numerator - second.Numerator));
        int[] slips = [upper - 2, upper - 1, upper + 1, upper + 2, added, taken];
        var uppers = random.Shuffled(slips.Distinct().Where(slip => slip > 0 && slip != upper));
        // With like parts, the one that keeps them would be found without a thought if not all of them often did.
        Fraction[] options = level <= 2 && random.Next(3) > 0 && uppers.Length >= BatterySum.Choices - 1
            ? [answer, .. uppers.Take(BatterySum.Choices - 1).Select(slip => new Fraction(slip, lower))]
            : Crossed(random.Pick(uppers), random.Pick(Lowers()));
        return new(IsMinus: false, [given.First, given.Second, new(answer)], Missing: 2, random.Shuffled(options));

        Fraction[] Crossed(int otherUpper, int otherLower) =>
            [answer, new(otherUpper, lower), new(upper, otherLower), new(otherUpper, otherLower)];

        // Both denominators added, or one that was seen; where there is but one, a neighbour.
        int[] Lowers()
        {
            int[] others = seen.Length > 1 ? seen : [lower - 1, lower + 1];
            return [.. others.Append(first.Denominator + second.Denominator).Distinct()
                .Where(parts => parts != lower && parts is > 1 and <= MostAddedParts)];
        }
    }
}
