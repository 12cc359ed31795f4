using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>
/// Thirds to sixths. Level 1: two fractions below one. Level 2: the first is above one. Level 3: a mixed number and a fraction.
/// Level 4: a mixed number and a fraction above one. Level 5: two mixed numbers whose fractions make another whole.
/// </summary>
[QuestionsFor(TransferScene.Planet, "Wake the Robot", "Adding fractions", Emblem = "plug")]
public sealed class ChargeQuestions : QuestionMaker<ChargeSum>
{
    protected override ChargeSum Make(int level, Random random) => random.Until(dice => Draw(level, dice.Between(3, 6), dice), sum =>
        !sum.Total.IsWhole && sum.First.Value.Whole + sum.Second.Value.Whole <= ChargeSum.MostWholes
        && (level < 5 || sum.Total.Whole > sum.First.Whole + sum.Second.Whole));

    private static ChargeSum Draw(int level, int parts, Random dice)
    {
        return level switch
        {
            1 => new(Below(), Below()),
            2 => new(Above(highestWhole: 3), Below()),
            3 => new(Below(dice.Between(1, 4)), Below()),
            4 => new(Below(dice.Between(1, 2)), Above(highestWhole: 2)),
            _ => new(Below(dice.Between(1, 3)), Below(dice.Between(1, 3))),
        };

        Addend Below(int whole = 0) => new(whole, dice.Between(1, parts - 1), parts);

        Addend Above(int highestWhole) => new(0, dice.Between(1, highestWhole) * parts + dice.Between(1, parts - 1), parts);
    }
}
