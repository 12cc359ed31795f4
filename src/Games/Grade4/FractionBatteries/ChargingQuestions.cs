using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>
/// One of three batteries is missing. Level 1: the sum, and one has a multiple of the other's parts. Level 2: the sum or the difference.
/// Level 3: the same with any parts that have 12 or fewer in common. Level 4: any of the three is missing. Level 5: with up to 30
/// parts in common, and they come written in smaller ones.
/// </summary>
[QuestionsFor(BatterySite.Charging, "Dizav Odoveru", "Adding and subtracting fractions", Emblem = "plug")]
[QuestionsFor(BatterySite.FastCharging, "Fast Dizav Odoveru", "Adding and subtracting fractions", Emblem = "battery-low")]
public sealed class ChargingQuestions : QuestionMaker<BatterySum>
{
    private const int Last = BatterySum.Batteries - 1;

    private static readonly int[] Parts = [2, 3, 4, 5, 6, 8, 10, 12];

    protected override BatterySum Make(int level, Random random) => random.Until(dice => Draw(level, dice), sum => Fits(level, sum));

    protected override IEnumerable<ResponseQuestion> Write(BatterySum sum) => [sum.ToRecord()];

    protected override string Identity(BatterySum sum) =>
        string.Join(' ', sum.Charges.Select((charge, place) => place == sum.Missing ? "?" : $"{charge.Written}").Append(sum.Sign));

    protected override IReadOnlyList<string> Choices(BatterySum sum, int level, Random random) =>
        [.. random.Shuffled(Decoys.Draw(sum, random).Append(sum.Answer)).Select(charge => $"{charge}")];

    private static BatterySum Draw(int level, Random random)
    {
        var isMinus = level > 1 && random.Next(2) == 0;
        var (first, second) = (Any(), Any());
        Fraction[] charges = [first, second, (isMinus ? first - second : first + second).Reduced];
        var missing = level < 4 ? Last : random.Next(BatterySum.Batteries);
        // What is missing may be in any parts, as it is where a child reckons it.
        charges[missing] = Rewritten(charges[missing].Reduced, level == 1 ? 1 : random.Between(1, 2));
        return new(isMinus, [.. charges.Select(charge => new Charge(charge, level == 5 ? random.Between(1, 3) : 1))], missing, []);

        Fraction Any()
        {
            var parts = random.Pick(Parts);
            return new(random.Between(1, parts - 1), parts);
        }
    }

    private static bool Fits(int level, BatterySum sum)
    {
        int[] parts = [.. sum.Given.Select(given => given.Fraction.Denominator)];
        var (fewer, more, common) = (parts.Min(), parts.Max(), Fraction.Lcm(parts[0], parts[1]));
        return sum.Charges.All(charge => charge.Fraction > 0 && charge.Fraction < 1 && charge.Fraction.Denominator <= 15)
            // Near its ends there is no room for wrong batteries on both sides.
            && sum.Answer >= new Fraction(1, 6) && sum.Answer <= new Fraction(3, 4)
            && sum.Given.All(given => given.Fraction.IsReduced)
            && fewer < more
            && level switch { 1 or 2 => common == more, 3 or 4 => common <= 12, _ => common > more && common <= 30 };
    }

    private static Fraction Rewritten(Fraction fraction, int counter) => new Charge(fraction, counter).Written;
}
