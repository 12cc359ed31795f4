using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>
/// The wrong batteries of the planets that deal their own: in 2 to 15 parts, but never in those of the right one. None holds as much
/// as the right one, and none of its looks gives that away.
/// </summary>
public static class Decoys
{
    private const int FewestParts = 2, MostParts = 15, Tries = 500;

    /// <summary>Ways to guess without reckoning. For each of them a wrong battery looks as right as the right one.</summary>
    private static readonly Func<BatterySum, Fraction, bool>[] Looks =
    [
        static (sum, charge) => sum.Given.Any(given => given.Written.Denominator == charge.Denominator),
        static (sum, charge) => CommonParts(sum) % charge.Denominator == 0,
    ];

    /// <summary>The parts that questions are made of. Too many elevenths and thirteenths would point at the rest.</summary>
    private static readonly int[] UsualParts = [2, 3, 4, 5, 6, 8, 10, 12];

    public static IReadOnlyList<Fraction> Draw(BatterySum sum, Random random)
    {
        var draws = Enumerable.Range(0, Tries).Select(_ => DrawAny(sum.Answer, random)).ToArray();
        var fair = draws.Where(decoys => AreFair(sum, decoys)).DefaultIfEmpty(draws[0]);
        // The right battery is equally often the fullest, the emptiest or one between, and so with the number of its parts.
        return random.PickEvenly(fair, decoys => (decoys.Count(decoy => decoy < sum.Answer),
            decoys.Count(decoy => decoy.Denominator < sum.Answer.Denominator)));
    }

    private static bool AreFair(BatterySum sum, List<Fraction> decoys) =>
        decoys.Any(decoy => UsualParts.Contains(decoy.Denominator))
        && decoys.Count(decoy => decoy.IsReduced == sum.Answer.IsReduced) >= 2
        && Looks.All(look => decoys.Any(decoy => look(sum, decoy) == look(sum, sum.Answer)));

    private static List<Fraction> DrawAny(Fraction answer, Random random)
    {
        var decoys = new List<Fraction>();
        while (decoys.Count < BatterySum.Choices - 1)
        {
            var parts = random.Between(FewestParts, MostParts);
            var decoy = new Fraction(random.Between(1, parts - 1), parts);
            if (parts != answer.Denominator && decoy != answer && !decoys.Contains(decoy))
                decoys.Add(decoy);
        }
        return decoys;
    }

    private static int CommonParts(BatterySum sum) =>
        sum.Given.Aggregate(1, (parts, given) => Fraction.Lcm(parts, given.Fraction.Denominator));
}
