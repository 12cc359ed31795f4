using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>
/// Whole numbers and tenths; tenths and hundredths, where the longer number is often the smaller one; mixed numbers and fractions;
/// ones, tenths and hundredths of which there may be more than nine, against a decimal number; the same on both sides.
/// </summary>
[QuestionsFor("265", "Alien Carousel", "Comparing fractions and decimals", Emblem = "alien")]
public sealed class NumberQuestions : QuestionMaker<Duel>
{
    private const int MostCandidates = 12;

    /// <summary>What a child says who reads all digits of a side as one whole number.</summary>
    public static Relation Glance(Duel duel)
    {
        return Relations.Between(Digits(duel.Left), Digits(duel.Right));

        static long Digits(Side side) => long.Parse(
            string.Concat((side.Counts is { } counts ? $"{counts.Ones}{counts.Tenths}{counts.Hundredths}" : side.Text).Where(char.IsDigit)),
            CultureInfo.InvariantCulture);
    }

    /// <summary>Sign and glance are drawn apart, so that the one says little about the other.</summary>
    protected override Duel Make(int level, Random random)
    {
        var (answer, glance) = (random.Pick(Relations.All), random.Pick([Relation.More, Relation.Less]));
        var duel = Candidate();
        for (var tries = 1; tries < MostCandidates && Glance(duel) != glance; tries++)
            duel = Candidate();
        return duel;

        Duel Candidate() => random.Until(
            dice => Draw(level, dice) is var (one, other) && dice.Next(2) == 0 ? Duel.Of(one, other) : Duel.Of(other, one),
            drawn => drawn.Answer == answer && drawn.Left != drawn.Right);
    }

    protected override IEnumerable<ResponseQuestion> Write(Duel duel) => [duel.WriteNumbers()];

    protected override IReadOnlyList<string> Choices(Duel duel, int level, Random random) =>
        [.. Relations.All.Select(relation => relation.Sign())];

    private static (Side, Side) Draw(int level, Random random)
    {
        switch (level)
        {
            case 1:
                var ones = random.Between(1, 30);
                return (new($"{ones}"), Decimal(ones * 100 + 10 * Step(random), 1));
            case 2:
                var tenths = random.Between(2, 99);
                return (Decimal(tenths * 10, 1), Decimal(tenths * 10 + Step(random), 2));
            case 3:
                return Fractions(random);
            case 4:
                var number = random.Between(111, 989);
                return (Side.Of(Counts(number, random)), Decimal(Near(number, random), 2));
            default:
                number = random.Between(111, 989);
                return (Side.Of(Counts(number, random)), Side.Of(Counts(Near(number, random), random)));
        }
    }

    /// <summary>In units of the last place. A 0 there doesn't tell that both sides are equal.</summary>
    private static int Step(Random random) => random.Next(2) == 0 ? random.Between(-9, 9) : random.Between(-1, 1) * 10;

    private static int Near(int hundredths, Random random) => hundredths + random.Next(3) switch
    {
        0 => 0,
        1 => random.Between(-9, 9),
        _ => random.Between(-9, 9) * 10,
    };

    /// <summary>The same parts or twice as many of them, and about as many.</summary>
    private static (Side, Side) Fractions(Random random)
    {
        var (whole, parts) = (random.Between(1, 9), random.Between(2, 6));
        var one = new Fraction(whole * parts + random.Between(1, parts - 1), parts);
        var finer = parts * random.Between(1, 2);
        var other = new Fraction(one.Over(finer == parts ? parts : finer).Numerator + random.Between(-1, 1), finer);
        return (new(one.ToMixed()), new(random.Next(2) == 0 || $"{other}".Length > 4 ? other.ToMixed() : $"{other}"));
    }

    /// <summary>Ten of a place stand with the next smaller one: 3.42 as 2 ones 14 tenths 2 hundredths.</summary>
    private static PlaceCounts Counts(int hundredths, Random random)
    {
        var (ones, tenths, rest) = (hundredths / 100, hundredths / 10 % 10, hundredths % 10);
        if (random.Next(3) > 0 && ones > 1)
            (ones, tenths) = (ones - 1, tenths + 10);
        if (random.Next(2) == 0 && tenths > 1)
            (tenths, rest) = (tenths - 1, rest + 10);
        return new(ones, tenths == 0 && rest > 0 ? null : tenths, rest == 0 ? null : rest);
    }

    private static Side Decimal(int hundredths, int places) =>
        new((hundredths / 100m).ToString($"F{places}", CultureInfo.InvariantCulture));
}
