using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>
/// Makes a row, and deals it as the game will, so that there are always gaps which can be filled in one way only. The record
/// keeps the row alone: each game draws its own gaps.
/// </summary>
public abstract class OrbQuestions(string planet) : QuestionMaker<OrbDeal>
{
    private static readonly string[] Mixtures = ["RYO", "YRO", "BYG", "YBG", "BRP", "RBP"];

    /// <summary>A whole row to explain the game with: always the same one for a level.</summary>
    public static OrbRow Example(string planet, int level)
    {
        const int seed = 1;
        OrbQuestions maker = planet switch
        {
            OrbRules.SmallSums => new SmallSumQuestions(),
            OrbRules.Sums => new SumQuestions(),
            OrbRules.Thousands => new ThousandQuestions(),
            _ => new ShapeQuestions(),
        };
        return maker.Make(level, seed).Row;
    }

    protected abstract Orb[] MakeRow(int level, Random random);

    /// <summary>Two colours and what they make.</summary>
    protected static (string First, string Second, string Both) DrawMixture(Random random) =>
        random.Pick(Mixtures) is [var first, var second, var both] ? ($"{first}", $"{second}", $"{both}") : default;

    protected static Orb Small(string color, int number) => new(color, $"{number}");

    protected sealed override OrbDeal Make(int level, Random random)
    {
        var isOld = planet is OrbRules.Shapes or OrbRules.Thousands;
        return random.Until(draw =>
        {
            var row = OrbRules.Read(ResponseQuestion_P110.Of(MakeRow(level, draw)), planet, level);
            return isOld
                ? OrbDeal.Draw(row, gaps => OrbRules.DrawOldGaps(planet, level, gaps), OrbRules.OldChoicesAt(planet, level), draw)
                : OrbDeal.Draw(row, gaps => OrbRules.DrawGaps(planet, level, gaps), choices: 6, draw);
        }, deal => deal.Row.IsTrue);
    }

    protected override IEnumerable<ResponseQuestion> Write(OrbDeal deal)
    {
        var record = ResponseQuestion_P110.Of(deal.Row.Orbs);
        record.question = string.Join(", ", deal.Row.Sums);
        return [record];
    }

    protected sealed override string Identity(OrbDeal deal) => $"{deal.Row}";

    protected sealed override string Answer(OrbDeal deal) => $"{deal.Missing[0]}";

    protected sealed override IReadOnlyList<string> Choices(OrbDeal deal, int level, Random random) =>
        [.. deal.Choices.Select(orb => $"{orb}")];
}

/// <summary>
/// 1: plus to 10. 2: plus and minus to 12. 3: to 20, with the result in front. 4: two sentences that share an orb, to 10. 5: the same
/// to 20.
/// </summary>
[QuestionsFor(OrbRules.SmallSums, "Zer Izazid", "Addition and subtraction sentences", Emblem = "palette")]
public sealed class SmallSumQuestions() : OrbQuestions(OrbRules.SmallSums)
{
    /// <summary>The oldest build offers two wrong orbs of the record's.</summary>
    protected override IEnumerable<ResponseQuestion> Write(OrbDeal deal)
    {
        var record = (ResponseQuestion_P110)base.Write(deal).Single();
        record.Fakes = [.. deal.Choices.Except(deal.Missing).Take(2)];
        return [record];
    }

    protected override Orb[] MakeRow(int level, Random random)
    {
        var (first, second, both) = DrawMixture(random);
        var (lowest, highest) = level switch { 1 => (3, 10), 2 => (6, 12), 3 => (11, 20), 4 => (4, 10), _ => (11, 20) };
        var whole = random.Between(lowest, highest);
        var part = random.Between(1, whole - 1);
        Orb[] plus = [Small(first, part), Small(second, whole - part), Small(both, whole)];
        Orb[] minus = [plus[2], plus[1], plus[0]];
        var adds = level == 1 || random.Next(2) == 0;
        if (level < 3)
            return adds ? plus : minus;
        if (level == 3)
            return adds ? [plus[2], plus[0], plus[1]] : [plus[0], plus[2], plus[1]];
        if (adds)
        {
            // Not what was just put in: that would be no new sum.
            var taken = random.Until(draw => draw.Between(1, whole - 1), number => number != part && number != whole - part);
            return [.. plus, Small(first, taken), Small(second, whole - taken)];
        }
        // Taken apart, a colour can be mixed anew.
        var (_, added, mixed) = random.Until(DrawMixture, mixture => mixture.First == first);
        var more = random.Between(1, Math.Max(1, highest - part));
        return [.. minus, Small(added, more), Small(mixed, part + more)];
    }
}

/// <summary>Numbers of two orbs each: the last one holds two digits, unless the number itself has only two.</summary>
public abstract class LargeSumQuestions(string planet) : OrbQuestions(planet)
{
    /// <param name="first">The range of one part.</param>
    /// <param name="second">The range of the other one.</param>
    /// <param name="step">All numbers are whole tens, or any.</param>
    /// <param name="carries">Whether ones or tens carry.</param>
    protected static Orb[] MakeSum(
        (int Lowest, int Highest) first, (int Lowest, int Highest) second, int highest, int step, bool carries, bool mayTake, Random random)
    {
        var (a, b) = random.Until(
            draw => (First: Draw(draw, first), Second: Draw(draw, second)),
            sum => sum.First + sum.Second <= highest && Carries(sum.First, sum.Second) == carries
                && Array.TrueForAll([sum.First, sum.Second, sum.First + sum.Second], CanBeSplit));
        var (one, other, both) = DrawMixture(random);
        Orb[] parts = Split(a, one), added = Split(b, other), whole = Split(a + b, both);
        return mayTake && random.Next(2) == 0 ? [.. whole, .. added, .. parts] : [.. parts, .. added, .. whole];

        int Draw(Random draw, (int Lowest, int Highest) range) => draw.Between(range.Lowest / step, range.Highest / step) * step;
    }

    private static bool Carries(int first, int second) => first % 10 + second % 10 > 9 || first % 100 + second % 100 > 99;

    /// <summary>
    /// No orb begins with 0: before another digit it would make a number such as 08. The orbs 1 and 11 make 111 in either order.
    /// </summary>
    private static bool CanBeSplit(int number) => number < 100 ? number % 10 > 0 : number % 100 > 9 && number % 111 > 0;

    private static Orb[] Split(int number, string color)
    {
        var place = number < 100 ? 10 : 100;
        return [Small(color, number / place), Small(color, number % place)];
    }
}

/// <summary>
/// 1: plus within 100 without a carry. 2: plus and minus within 100 with one. 3: a number over 100 and one below. 4: two numbers over
/// 100. 5: the same with a carry.
/// </summary>
[QuestionsFor(OrbRules.Sums, "Zivuz Oza", "Adding and subtracting within 1,000", Emblem = "light-bulb")]
public sealed class SumQuestions() : LargeSumQuestions(OrbRules.Sums)
{
    protected override Orb[] MakeRow(int level, Random random) => level switch
    {
        1 => MakeSum((10, 80), (10, 80), 99, 1, carries: false, mayTake: false, random),
        2 => MakeSum((12, 80), (12, 80), 99, 1, carries: true, mayTake: true, random),
        3 => MakeSum((110, 980), (11, 89), 999, 1, carries: false, mayTake: true, random),
        4 => MakeSum((110, 880), (110, 880), 999, 1, carries: false, mayTake: true, random),
        _ => MakeSum((110, 880), (110, 880), 999, 1, carries: true, mayTake: true, random),
    };
}

/// <summary>
/// One orb counts the hundreds, the other one what is left. 1: whole tens to 1000. 2: whole tens beyond 1000. 3: one of the numbers is
/// over 1000. 4: both are, and have ones. 5: the same with a carry.
/// </summary>
[QuestionsFor(OrbRules.Thousands, "Rodovuzevuz Ezo", "Hundreds and thousands", Emblem = "balloon")]
public sealed class ThousandQuestions() : LargeSumQuestions(OrbRules.Thousands)
{
    protected override Orb[] MakeRow(int level, Random random) => level switch
    {
        1 => MakeSum((110, 800), (110, 800), 990, 10, carries: false, mayTake: false, random),
        2 => MakeSum((510, 980), (510, 980), 1980, 10, carries: false, mayTake: true, random),
        3 => MakeSum((1110, 5000), (110, 980), 5980, 10, carries: false, mayTake: true, random),
        4 => MakeSum((1110, 5000), (1110, 5000), 9999, 1, carries: false, mayTake: true, random),
        _ => MakeSum((1110, 5000), (1110, 5000), 9999, 1, carries: true, mayTake: true, random),
    };
}

/// <summary>
/// One rule a level, since three orbs alone can't tell which it is. Two shapes take turns; one more corner each time; one less; five
/// orbs in which two shapes take turns; five with one twice beside itself, or with steps. All are of one colour, so the row tells it.
/// </summary>
[Meant("18 different questions", "steps begin with one of three shapes, in one of six colors")]
[QuestionsFor(OrbRules.Shapes, "Daziz Ivud", "Shape patterns", Emblem = "top-hat")]
public sealed class ShapeQuestions() : OrbQuestions(OrbRules.Shapes)
{
    private const int Kinds = 6, FewestCorners = 2;

    protected override Orb[] MakeRow(int level, Random random)
    {
        var color = $"{Orb.Colors[random.Next(Orb.Colors.Length)]}";
        var count = OrbRules.OrbsAt(OrbRules.Shapes, level);
        var shapes = level switch
        {
            1 or 4 => Repeating("AB", count, random),
            2 => Growing(count, random),
            3 => Growing(count, random).Reverse(),
            _ => random.Next(3) switch
            {
                0 => Growing(count, random),
                1 => Growing(count, random).Reverse(),
                _ => Repeating("ABB", count, random),
            },
        };
        return [.. shapes.Select(shape => Small(color, shape))];
    }

    private static IEnumerable<int> Growing(int count, Random random) =>
        Enumerable.Range(random.Between(FewestCorners, Kinds - count + 1), count);

    /// <param name="unit">What is repeated: each letter is a shape.</param>
    private static IEnumerable<int> Repeating(string unit, int count, Random random)
    {
        var shapes = random.Shuffled(Enumerable.Range(1, Kinds));
        return Enumerable.Range(0, count).Select(i => shapes[unit[i % unit.Length] - 'A']);
    }
}
