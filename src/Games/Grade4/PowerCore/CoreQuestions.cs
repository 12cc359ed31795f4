using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>
/// At level 1 a unit fraction is taken several times, at level 2 one of several parts. It is among the pieces, and so is another one
/// that makes the same: 3 × 1/4 = 3/4, 4 × 3/8 = 3 × 4/8. From level 3 on no piece has the fraction's denominator, so it must be
/// built in other parts. Level 4 asks for a fraction alone, and some pieces have several parts; at level 5 all have, and it asks for
/// a product again.
/// </summary>
[QuestionsFor(CoreScene.Planet, "Power Core", "Whole number times fraction", Emblem = "lightning")]
public sealed class CoreQuestions : QuestionMaker<CoreOrder>
{
    private const int Finest = 9, MostTaps = 4;

    protected override CoreOrder Make(int level, Random random) => random.Until(draw => Draw(level, draw), order => order is not null)!;

    /// <summary>Other pieces don't make it another question.</summary>
    protected override string Identity(CoreOrder question) => question.Product;

    /// <summary>Null where no piece makes what was drawn.</summary>
    private static CoreOrder? Draw(int level, Random random)
    {
        var denominator = random.Between(level is 2 or 5 ? 3 : 2, Finest);
        var (times, numerator) = level switch
        {
            1 => (random.Between(2, 6), 1),
            3 => (random.Between(2, 6), random.Between(1, denominator - 1)),
            4 => (1, random.Between(2, Finest)),
            _ => (random.Between(2, 6), random.Between(2, denominator - 1)),
        };
        var power = new Fraction(numerator * times, denominator);
        if (power.IsWhole)
            return null;

        var taken = new Fraction(numerator, denominator);
        var pieces = AllPieces.Where(piece => piece != taken && IsOffered(piece, level, denominator))
            .ToLookup(piece => (power / piece).IsWhole);
        var fitting = pieces[true].Where(piece => level == 1 ? piece == power : (power / piece).Whole is > 1 and <= MostTaps)
            .Where(piece => level > 2 || piece.Denominator == denominator)
            .ToArray();
        if (fitting.Length == 0)
            return null;
        var key = random.Pick(fitting);
        var others = random.Shuffled([.. pieces[false]]).Distinct().OrderByDescending(MayFit);
        Fraction[] right = level > 2 ? [key] : [taken, key];
        var offered = random.Shuffled([.. right, .. others.Take(CoreOrder.Kinds - right.Length)]);
        return new(level == 4 ? $"{power}" : $"{times} x {numerator}/{denominator}", power, offered,
            [.. offered.Select(piece => piece == right[0] ? (power / piece).Whole : 0)]);

        // It looks so: it has related parts, or as many.
        bool MayFit(Fraction piece) =>
            Fraction.Gcd(piece.Denominator, denominator) > 1 || key.Numerator > 1 && piece.Numerator == key.Numerator;
    }

    private static bool IsOffered(Fraction piece, int level, int denominator) => level switch
    {
        1 or 2 => piece.IsReduced || piece.Denominator == denominator,
        3 => piece.Numerator == 1 && piece.Denominator != denominator,
        4 => piece.IsReduced && piece.Denominator != denominator,
        _ => piece.IsReduced && piece.Numerator > 1 && piece.Denominator != denominator,
    };

    private static IEnumerable<Fraction> AllPieces =>
        from denominator in Enumerable.Range(2, Finest - 1)
        from numerator in Enumerable.Range(1, denominator - 1)
        select new Fraction(numerator, denominator);
}
