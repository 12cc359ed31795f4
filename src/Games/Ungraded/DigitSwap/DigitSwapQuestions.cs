using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DigitSwap;

/// <summary>
/// Adding with carrying, taking away with borrowing, two digits times two digits with both partial products, three digits divided by
/// two with all that is written below, and at last the same with a decimal point in both numbers.
/// </summary>
[QuestionsFor(OrganScene.Planet, "Voziviz Evere", "Standard written methods", Emblem = "trumpet")]
public sealed class DigitSwapQuestions : QuestionMaker<Calculation>
{
    protected override Calculation Make(int level, Random random) =>
        random.Until(dice => Calculation.Of(Draw(level, dice)), calculation => Fits(level, calculation));

    private static string Draw(int level, Random random)
    {
        switch (level)
        {
            case 1:
                return $"{random.Between(10000, 89999)}+{random.Between(10000, 89999)}";
            case 2:
                return $"{random.Between(200000, 999999)}-{random.Between(20000, 799999)}";
            case 3:
                return $"{random.Between(13, 99)}x{random.Between(12, 99)}";
            case 4:
                var divisor = random.Between(12, 39);
                return $"{divisor * random.Between(11, 999 / divisor)}/{divisor}";
            default:
                var tenths = random.Between(2, 9);
                var dividend = tenths * random.Between(111, 999 / tenths);
                return $"{dividend / 10}.{dividend % 10}/0.{tenths}";
        }
    }

    /// <summary>Numbers without a 0 to be worked with, and enough tiles that nobody hits on their order.</summary>
    private static bool Fits(int level, Calculation calculation)
    {
        var (answer, tiles) = (calculation.Answer, calculation.Tiles.Length);
        return answer.Distinct().Count() >= level switch { < 3 => 5, 3 => 3, _ => 2 } && level switch
        {
            1 => answer.Length == 5 && Carried(calculation) >= 2,
            2 => answer.Length == 6 && Carried(calculation) >= 3,
            3 => tiles > 8 && calculation.Second[1] > '1' && calculation.First[1] != '0' && WrittenSum.HasOneWay(calculation.Rows),
            4 => tiles == 11 && answer.Length == 2 && !answer.Contains('0'),
            _ => tiles >= 13 && answer.Length == 3 && !answer.Contains('0') && !calculation.First.EndsWith('0'),
        };
    }

    /// <summary>In how many columns something is carried. Taking away borrows in the same columns in which adding back carries.</summary>
    private static int Carried(Calculation calculation)
    {
        int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
        var (one, other) = (Number(calculation.Sign == '-' ? calculation.Answer : calculation.First), Number(calculation.Second));
        return new[] { 10, 100, 1000, 10000, 100000 }.Count(unit => one % unit + other % unit >= unit);
    }
}
