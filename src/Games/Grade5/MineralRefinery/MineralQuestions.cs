using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.MineralRefinery;

/// <summary>
/// Level 1: a part of a part, and one of them takes a single piece. Level 2: a part of more than one whole, which makes less than a whole.
/// Level 3: a part of more than two wholes. Level 4: the product is more than a whole. Level 5: it has more than twelve cubes.
/// </summary>
[QuestionsFor("314", "Mineral Refinery", "Multiplying fractions with an area model", Emblem = "gem")]
public sealed class MineralQuestions : QuestionMaker<MineralProduct>
{
    private const int ManyCubes = 12;

    protected override MineralProduct Make(int level, Random random) => random.Until(
        dice => new MineralProduct(Part(dice, level == 1 ? 1 : MineralProduct.MostWholes), Part(dice, 1)),
        drawn => !drawn.Rows.IsWhole && Fits(level, drawn));

    private static bool Fits(int level, MineralProduct drawn) => level switch
    {
        1 => drawn.Rows.Numerator == 1 || drawn.Columns.Numerator == 1,
        2 => drawn.Rows > 1 && drawn.Rows < 2 && drawn.Product < 1,
        3 => drawn.Rows > 2 && drawn.Columns.Numerator <= 2,
        4 => drawn.Rows > 1 && drawn.Product > 1,
        _ => drawn.Product > 1 && drawn.Cubes > ManyCubes,
    };

    private static Fraction Part(Random dice, int wholes)
    {
        var parts = dice.Between(MineralProduct.FewestParts, MineralProduct.MostParts);
        return new(dice.Between(1, wholes * parts - 1), parts);
    }
}
