using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>
/// 1: so much for one, in small numbers. 2: for one, in larger numbers. 3: for several at once, and the target is a multiple. 4: the target
/// is no multiple, so the rate has to be made smaller first. 5: the same with larger numbers, and times of more than a minute.
/// </summary>
[QuestionsFor(RateScene.Planet, "Radid Aruv Evozu", "Rates", Emblem = "milky-way")]
public sealed class RateQuestions : QuestionMaker<RateQuestion>
{
    /// <summary>As rates name them, in the order of <see cref="ShipResource"/>.</summary>
    public static readonly string[] Units = ["energy", "sec", "fuel"];

    protected override RateQuestion Make(int level, Random random)
    {
        var needed = random.Pick([ShipResource.Energy, ShipResource.Time, ShipResource.Fuel]);
        var ratio = random.Until(dice => Draw(level, needed, dice), ratio => Fits(ratio, level, needed));
        var used = ratio.Used * ratio.Shown is > 1 and var several ? $"{several} {Units[(int)needed]}" : Units[(int)needed];
        return new($"{ratio.Made * ratio.Shown} km/{used}", $"{ratio.Made * ratio.Asked} km", needed, ratio.Amount);
    }

    private static Ratio Draw(int level, ShipResource needed, Random dice) => level switch
    {
        1 => new(dice.Between(2, 9), 1, 1, dice.Between(2, 9)),
        2 => new(dice.Between(11, 25), 1, 1, dice.Between(3, 12)),
        3 => new(dice.Between(3, 12), dice.Between(2, 6), 1, dice.Between(2, 9)),
        4 => new(dice.Between(2, 9), dice.Between(1, 4), dice.Between(2, 4), dice.Between(3, 15)),
        _ when needed == ShipResource.Time => new(dice.Between(3, 12), 5 * dice.Between(2, 7), dice.Between(2, 4), dice.Between(3, 20)),
        _ => new(dice.Between(5, 15), dice.Between(2, 5), dice.Between(2, 5), dice.Between(4, 15)),
    };

    private static bool Fits(Ratio ratio, int level, ShipResource needed)
    {
        const int longest = 10 * RateQuestion.Minute;
        return Fraction.Gcd(ratio.Made, ratio.Used) == 1 && (ratio.Shown == 1 || ratio.Asked % ratio.Shown != 0)
            && (needed == ShipResource.Time
                ? ratio.Amount < longest && ratio.Amount >= RateQuestion.Minute == (level == 5)
                : ratio.Amount <= RateQuestion.MostUnits);
    }

    /// <summary>So much is made of so much, in lowest terms; how many times that is shown, and how many times it is asked for.</summary>
    private readonly record struct Ratio(int Made, int Used, int Shown, int Asked)
    {
        public int Amount => Used * Asked;
    }
}
