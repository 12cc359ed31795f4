using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.SuitcaseBelt;

/// <summary>
/// Tens and ones put together and taken apart; whole tens; tens more or less; ones more or less within the ten; at last tens and ones at
/// the same time, or ones across the ten. No sum is above 99, and no difference below 1.
/// </summary>
[QuestionsFor(BeltScene.Planet, "Vovevez Averuze", "Addition and subtraction", Emblem = "handbag")]
public sealed class LuggageQuestions : QuestionMaker<LuggageSum>
{
    protected override LuggageSum Make(int level, Random random) => random.Until(dice => Draw(level, dice), sum => Fits(sum, level));

    protected override IReadOnlyList<string> Choices(LuggageSum question, int level, Random random) => question.DealPieces(random);

    private static LuggageSum Draw(int level, Random random)
    {
        int Digit() => random.Between(1, 9);
        int Tens() => 10 * Digit();
        var isPlus = random.Next(2) == 0;
        var (tens, ones) = (Tens(), Digit());
        return level switch
        {
            1 => isPlus ? new(tens, ones) : new(tens + ones, ones, IsPlus: false),
            2 => new(tens, Tens(), isPlus),
            3 => new(tens + ones, Tens(), isPlus),
            4 => new(tens + ones, Digit(), isPlus),
            _ => new(tens + ones, random.Next(2) * Tens() + Digit(), isPlus),
        };
    }

    /// <summary>Only the last level crosses a ten, and only with ones.</summary>
    private static bool Fits(LuggageSum sum, int level) =>
        sum.Result is >= 1 and <= LuggageSum.Highest && sum.CrossesTen == (level == 5 && sum.Second < 10);
}
