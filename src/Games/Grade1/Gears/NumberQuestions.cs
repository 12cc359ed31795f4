using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>
/// Levels 1 to 5: numbers to 10; to 20; to 120, alike in their digits; a sum against a number; sums and differences on both
/// sides.
/// </summary>
[QuestionsFor("114", "Gears! More Or Less", "Comparing with >, = and <", Emblem = "gear")]
public sealed class NumberQuestions : GearsQuestions
{
    protected override (Side, Side) Draw(int level, Random random)
    {
        Side Number(int lowest, int highest) => Side.Of(random.Between(lowest, highest));
        Side Sum() => Side.Sum(random.Between(2, 10), random.Between(1, 9));
        Side Either() => random.Next(2) == 0 ? Sum() : Side.Difference(random.Between(10, 20), random.Between(1, 9));
        return level switch
        {
            1 => (Number(0, 10), Number(0, 10)),
            2 => (Number(8, 20), Number(8, 20)),
            3 => Alike(random),
            4 => (Sum(), Number(3, 20)),
            _ => (Either(), Either()),
        };
    }

    protected override bool Fits(int level, Fraction less, Fraction more) => level < 4 ? more <= 120 : more - less <= 2;

    /// <summary>The same, with digits swapped, with other ones, or a ten more with fewer ones.</summary>
    private static (Side, Side) Alike(Random random)
    {
        var (tens, ones) = (random.Between(2, 11), random.Between(1, 9));
        var other = random.Next(4) switch
        {
            0 => tens * 10 + ones,
            1 when tens < 10 => ones * 10 + tens,
            2 => tens * 10 + random.Next(10),
            _ => (tens + 1) * 10 + random.Next(ones),
        };
        return (Side.Of(tens * 10 + ones), Side.Of(other));
    }
}

/// <summary>
/// Levels 1 to 5: whole numbers on both sides of 0; two negative ones; negative decimals; a fraction against a decimal; a
/// mixed number against a decimal that is close to it.
/// </summary>
[QuestionsFor("118", "Gears! Rational", "Comparing rational numbers", Emblem = "thermometer")]
public sealed class RationalQuestions : GearsQuestions
{
    private static readonly int[] Denominators = [2, 4, 5, 10];

    protected override (Side, Side) Draw(int level, Random random)
    {
        Side Whole(int lowest, int highest) => Side.Of(random.Between(lowest, highest));
        Fraction Part() => Proper(random.Pick(Denominators), random).Reduced;
        (Side, Side) FractionAndDecimal(Fraction value, int twentieths) =>
            (new(value.ToMixed(), "", "", value), Decimal(value + new Fraction(random.Between(-twentieths, twentieths), 20)));
        return level switch
        {
            1 => (Whole(-10, 0), Whole(-10, 10)),
            2 => (Whole(-50, -5), Whole(-50, -5)),
            3 => Decimals(new(-random.Between(1, 30), 10), random),
            4 => FractionAndDecimal(Part() * (random.Next(4) == 0 ? 1 : -1), 5),
            _ => FractionAndDecimal(-(Part() + random.Between(1, 4)), 2),
        };
    }

    protected override bool Fits(int level, Fraction less, Fraction more) => level != 2 || more - less <= 12;

    private static Side Decimal(Fraction value) => new(value.ToDecimal(), "", "", value);

    /// <summary>Tenths against hundredths, which keep their nought: −0.5 and −0.50.</summary>
    private static (Side, Side) Decimals(Fraction tenths, Random random)
    {
        var hundredths = Math.Abs(tenths.Numerator * 10 + random.Between(-3, 3) * 5);
        return (Decimal(tenths), new($"{(hundredths == 0 ? "" : "-")}{hundredths / 100}.{hundredths % 100:00}", "", "", new(-hundredths, 100)));
    }
}
