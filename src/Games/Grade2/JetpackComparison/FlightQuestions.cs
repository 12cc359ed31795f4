using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.JetpackComparison;

/// <summary>
/// What the makers of the three planets do alike: each sign is as likely as the others, and what a hasty child sees says as
/// little about it as the level allows. Where equal sides look alike they are rare, or seeing that and guessing the rest would win.
/// </summary>
/// <param name="lastPlainLevel">Up to this level equal sides look alike.</param>
public abstract class FlightQuestions(int lastPlainLevel) : QuestionMaker<Comparison>
{
    private const int MostCandidates = 12, PlainPerEqual = 6;

    /// <summary>Any two sides of a level. Which stands on the left is drawn afterwards.</summary>
    protected abstract (string, string) Draw(int level, Random random);

    /// <summary>What a child says who takes a short cut: of two numbers by the last digits, of sums by the first numbers.</summary>
    public virtual Relation Glance(Comparison comparison) => comparison.HasSum
        ? Compare(comparison, side => int.Parse(side.Replace(",", "").Split('+', '-')[0], CultureInfo.InvariantCulture))
        : Compare(comparison, side => side.TrimEnd('0')[^1]);

    protected sealed override Comparison Make(int level, Random random)
    {
        var answer = level > lastPlainLevel ? random.Pick(Relations.All)
            : random.Next(PlainPerEqual) == 0 ? Relation.Equal
            : random.Pick([Relation.More, Relation.Less]);
        var glance = random.Pick(Relations.All);
        var candidate = Candidate();
        for (var tries = 1; tries < MostCandidates && Glance(candidate) != glance; tries++)
            candidate = Candidate();
        return candidate;

        Comparison Candidate() => random.Until(
            dice => Draw(level, dice) is var (one, other) && dice.Next(2) == 0 ? Comparison.Of(one, other) : Comparison.Of(other, one),
            drawn => drawn.Answer == answer && (drawn.Left != drawn.Right || !drawn.HasSum) && IsDecidedByDigits(drawn));
    }

    /// <summary>Of 9,900 and 10,900 the length decides, and the hint to look for the first different digit would mislead.</summary>
    private static bool IsDecidedByDigits(Comparison drawn) =>
        drawn.ToColumns() is { } columns && !$"{columns.Upper}{columns.Lower}".Contains(' ');

    protected override IEnumerable<ResponseQuestion> Write(Comparison comparison) => [comparison.ToRecord()];

    protected sealed override IReadOnlyList<string> Choices(Comparison comparison, int level, Random random) =>
        [.. Relations.All.Select(relation => relation.Sign())];

    protected static Relation Compare(Comparison comparison, Func<string, int> look) =>
        Relations.Between(look(comparison.Left), look(comparison.Right));

    /// <summary>The same number, two neighbouring digits swapped, or one digit changed by one or two.</summary>
    protected static int Alike(int number, Random random)
    {
        var digits = $"{number}".ToCharArray();
        var at = random.Next(digits.Length - 1);
        if (random.Next(2) == 0 || digits[at + 1] == '0')
            return OneDigitOff(number, random);
        (digits[at], digits[at + 1]) = (digits[at + 1], digits[at]);
        return int.Parse(digits, CultureInfo.InvariantCulture);
    }

    /// <summary>The same number, or one digit changed by one or two.</summary>
    protected static int OneDigitOff(int number, Random random)
    {
        var digits = $"{number}".ToCharArray();
        var at = random.Next(digits.Length);
        digits[at] = (char)('0' + Math.Clamp(digits[at] - '0' + random.Between(-2, 2), 1, 9));
        return int.Parse(digits, CultureInfo.InvariantCulture);
    }
}

/// <summary>
/// 1: three digits, of which one may differ. 2: three digits that look alike, some of them swapped. 3: hundreds and the rest, to be
/// put together. 4: a sum or difference of tens against a number close to it. 5: two sums or differences.
/// </summary>
[QuestionsFor("214", "Deep Sea Jetpack", "Comparing numbers", Emblem = "diving-mask")]
public sealed class DeepSeaQuestions() : FlightQuestions(lastPlainLevel: 2)
{
    private const int Ten = 10, Hundred = 100;

    protected override (string, string) Draw(int level, Random random)
    {
        var number = random.Between(111, 989);
        switch (level)
        {
            case 1:
                return ($"{number}", $"{OneDigitOff(number, random)}");
            case 2:
                return ($"{number}", $"{Alike(number, random)}");
            case 3:
                var rest = random.Next(3) == 0 ? random.Between(1, 9) : random.Between(11, 99);
                number = random.Between(1, 9) * Hundred + rest;
                return ($"{number - rest}+{rest}", $"{Alike(number, random)}");
            case 4:
                var (sum, value) = Sum(random);
                return (sum, $"{value + random.Between(-2, 2) * Ten}");
            default:
                var (one, near) = Sum(random);
                return (one, random.Until(Sum, other => Math.Abs(other.Value - near) <= 2 * Ten).Text);
        }
    }

    protected override IEnumerable<ResponseQuestion> Write(Comparison comparison) => [comparison.ToRecord(inPieces: true)];

    private static (string Text, int Value) Sum(Random random)
    {
        var (first, second) = (random.Between(12, 88) * Ten, random.Between(11, 45) * Ten);
        return random.Next(2) == 0 && first - second >= Hundred ? ($"{first}-{second}", first - second)
            : first + second < 980 ? ($"{first}+{second}", first + second)
            : Sum(random);
    }
}

/// <summary>
/// 1: four digits that look alike. 2: six digits. 3: thousands and the rest, to be put together. 4: six digits by their places, in any
/// order. 5: two sums or differences that are close together.
/// </summary>
[QuestionsFor("229", "Canyon Jetpack", "Comparing numbers", Emblem = "parachute")]
public sealed class CanyonQuestions() : FlightQuestions(lastPlainLevel: 2)
{
    private const int Thousand = 1000;

    protected override (string, string) Draw(int level, Random random)
    {
        var number = level == 1 ? random.Between(1111, 9899) : random.Between(111_111, 989_999);
        switch (level)
        {
            case 1 or 2:
                return ($"{number}", $"{Alike(number, random)}");
            case 3:
                var (thousands, rest) = (random.Between(111, 988) * Thousand, random.Between(11, 98) * random.Pick([1, 10]));
                return ($"{thousands}+{rest}", $"{Alike(thousands + rest, random)}");
            case 4:
                number = WithFourPlaces(random);
                var other = random.Until(dice => Alike(number, dice), alike => $"{alike}".Count(digit => digit != '0') == 4);
                return (ByPlaces(number, random), ByPlaces(other, random));
            default:
                var (one, near) = Sum(random);
                return (one, random.Until(Sum, drawn => Math.Abs(drawn.Value - near) <= Thousand).Text);
        }
    }

    private static int WithFourPlaces(Random random)
    {
        var digits = random.Shuffled(Enumerable.Range(1, 5))[..3];
        return digits.Aggregate(random.Between(1, 9) * 100_000, (sum, place) => sum + random.Between(1, 9) * (int)Math.Pow(10, place - 1));
    }

    /// <summary>"4000+300000+50".</summary>
    private static string ByPlaces(int number, Random random) => string.Join('+', random.Shuffled(
        $"{number}".Reverse().Select((digit, place) => (digit - '0') * (int)Math.Pow(10, place)).Where(part => part > 0)));

    private static (string Text, int Value) Sum(Random random)
    {
        var (first, second) = (random.Between(120, 900) * 100, random.Between(11, 99) * 100);
        return random.Next(2) == 0
            ? ($"{first}-{second}", first - second)
            : ($"{first}+{second}", first + second);
    }
}

/// <summary>
/// 1: whole numbers against tenths. 2: tenths against hundredths, where the longer number is often the smaller one. 3: hundredths
/// against thousandths. 4: a sum or difference against a number close to it. 5: two of them.
/// </summary>
[QuestionsFor("236", "Meteor Jetpack", "Comparing numbers", Emblem = "satellite")]
public sealed class MeteorQuestions() : FlightQuestions(lastPlainLevel: 0)
{
    protected override (string, string) Draw(int level, Random random)
    {
        switch (level)
        {
            case 1:
                var ones = random.Between(2, 19);
                return ($"{ones}", Decimal((ones * 10 + random.Between(-9, 9) * random.Next(2)) * 100, 1));
            case 2:
                var near = random.Between(1, 39);
                return (Decimal(near * 100, 1), Decimal(Math.Max(1, near * 10 + random.Between(-9, 9) * random.Next(2)) * 10, 2));
            case 3:
                var hundredths = random.Between(11, 399);
                return (Decimal(hundredths * 10, 2), Decimal(hundredths * 10 + random.Between(-9, 9) * random.Next(2), 3));
            case 4:
                var (sum, value) = Sum(random);
                return (sum, Shortest(Math.Max(10, value + random.Between(-1, 1) * random.Pick([10, 90, 100]))));
            default:
                var (one, other) = Sum(random);
                return (one, random.Until(Sum, drawn => Math.Abs(drawn.Value - other) <= 60).Text);
        }
    }

    /// <summary>The first numbers of both sides, read as if they had no point: 0.45 is more than 0.5.</summary>
    public override Relation Glance(Comparison comparison) =>
        Compare(comparison, side => int.Parse(side.Split('+', '-')[0].Replace(".", ""), CultureInfo.InvariantCulture));

    private static string Decimal(int thousandths, int places) =>
        (thousandths / 1000m).ToString($"F{places}", CultureInfo.InvariantCulture);

    private static string Shortest(int thousandths) => (thousandths / 1000m).ToString("0.###", CultureInfo.InvariantCulture);

    /// <summary>Tenths and hundredths, so that places have to be kept apart.</summary>
    private static (string Text, int Value) Sum(Random random)
    {
        var (tenths, hundredths) = (random.Between(2, 29) * 100, random.Between(2, 59) * 10);
        return random.Next(2) == 0 && tenths > hundredths
            ? ($"{Shortest(tenths)}-{Shortest(hundredths)}", tenths - hundredths)
            : ($"{Shortest(tenths)}+{Shortest(hundredths)}", tenths + hundredths);
    }
}
