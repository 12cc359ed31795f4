using Tolvik.Game.Framework;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

/// <summary>
/// A short number times one digit, then times tens; a long number times one digit, then times two, where a few digits are missing,
/// and at last nearly all.
/// </summary>
[QuestionsFor(SushiScene.Planet, "Zizovidode", "Long multiplication", Emblem = "sushi")]
public sealed class SushiQuestions : QuestionMaker<SushiSum>
{
    protected override SushiSum Make(int level, Random random) => random.Until(dice => Draw(level, dice), Fits);

    private static SushiSum Draw(int level, Random random)
    {
        // 1 leaves nothing to work out.
        int Digit() => random.Between(2, 9);
        return level switch
        {
            1 => new(random.Between(12, 199), Digit(), level),
            2 => new(random.Between(12, 99), 10 * Digit(), level),
            3 => new(random.Between(1002, 9999), Digit(), level),
            4 => new(random.Between(1002, 4999), 10 * random.Between(2, 5) + random.Between(2, 5), level),
            _ => new(random.Between(2002, 9999), 10 * Digit() + Digit(), level),
        };
    }

    private static bool Fits(SushiSum sum) => sum.IsServable && sum.Upper % 10 > 0;
}
