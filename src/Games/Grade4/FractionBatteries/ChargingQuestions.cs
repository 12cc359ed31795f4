using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>
/// One of three batteries is missing. Level 1: the sum, and one has a multiple of the other's parts. Level 2: the sum or the difference.
/// Level 3: the same with any parts that have 12 or fewer in common. Level 4: any of the three is missing. Level 5: none has a
/// multiple of another's parts, and they come written in smaller ones.
/// </summary>
[QuestionsFor(BatterySite.Charging, "Dizav Odoveru", "Adding and subtracting fractions", Emblem = "plug")]
[QuestionsFor(BatterySite.FastCharging, "Fast Dizav Odoveru", "Adding and subtracting fractions", Emblem = "battery-low")]
public sealed class ChargingQuestions : QuestionMaker<BatterySum>
{
    private const int Last = BatterySum.Batteries - 1, MostParts = 12;

    private static readonly Fraction[] Charges =
    [
        .. from parts in new[] { 2, 3, 4, 5, 6, 8, 10, MostParts }
           from full in Enumerable.Range(1, parts - 1)
           let charge = new Fraction(full, parts)
           where charge.IsReduced
           select charge,
    ];

    protected override BatterySum Make(int level, Random random)
    {
        var isMinus = level > 1 && random.Next(2) == 0;
        var missing = level < 4 ? Last : random.Next(BatterySum.Batteries);
        var asked = AllSums(isMinus).Where(sum => Fits(level, sum, missing)).SelectMany(sum => Writings(sum, missing))
            .ToLookup(sum => sum.Where((_, place) => place != missing).Any(given => given.Denominator == sum[missing].Denominator));
        // The answer has the denominator of a given battery in two of five questions. More often, and a child could guess by that.
        var isInGivenParts = asked.Contains(true) && (random.Next(5) < 2 || !asked.Contains(false));
        var charges = random.PickEvenly(asked[isInGivenParts], sum => sum[missing]);
        return new(isMinus, [.. charges.Select(charge => new Charge(charge, level == 5 ? random.Between(1, 3) : 1))], missing, []);
    }

    protected override string Identity(BatterySum sum) =>
        string.Join(' ', sum.Charges.Select((charge, place) => place == sum.Missing ? "?" : $"{charge.Written}").Append(sum.Sign));

    protected override IReadOnlyList<string> Choices(BatterySum sum, int level, Random random) =>
        [.. random.Shuffled(Decoys.Draw(sum, random).Append(sum.Answer)).Select(charge => $"{charge}")];

    private static IEnumerable<Fraction[]> AllSums(bool isMinus) =>
        from first in Charges
        from second in Charges
        let third = (isMinus ? first - second : first + second).Reduced
        where third > 0 && third < 1
        select new[] { first, second, third };

    private static bool Fits(int level, Fraction[] sum, int missing)
    {
        int[] parts = [.. sum.Where((_, place) => place != missing).Select(given => given.Denominator).Order()];
        var common = Fraction.Lcm(parts[0], parts[1]);
        // Near the ends there is little room for wrong batteries on both sides.
        var end = new Fraction(1, level == 5 ? 10 : 5);
        return sum[missing] >= end && sum[missing] <= 1 - end
            && parts[0] < parts[1] && parts[1] <= MostParts
            && level switch
            {
                1 or 2 => common == parts[1],
                3 or 4 => common <= MostParts,
                _ => common > parts[1],
            };
    }

    /// <summary>The missing one in 4 to 12 parts, so that there may be wrong batteries with more and with fewer.</summary>
    private static IEnumerable<Fraction[]> Writings(Fraction[] sum, int missing) =>
        from parts in Enumerable.Range(4, 9)
        where parts % sum[missing].Denominator == 0
        select sum.Select((charge, place) => place == missing ? charge.Over(parts) : charge).ToArray();
}
