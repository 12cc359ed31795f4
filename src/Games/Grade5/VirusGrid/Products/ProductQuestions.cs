using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>
/// Levels 1 to 3: larger and larger products. Level 4: some end in a nought, as 0.5 times 0.4, and some are less than a tenth.
/// Level 5: all are less than a tenth, so that a nought stands behind the point.
/// </summary>
[QuestionsFor("316", "Virus Grid", "Multiplying decimals", Emblem = "microbe")]
public sealed class ProductQuestions : QuestionMaker<TenthsProduct>
{
    protected override TenthsProduct Make(int level, Random random) => random.Until(
        dice => new TenthsProduct(dice.Between(1, 9), dice.Between(1, 9)),
        drawn => level switch
        {
            1 => drawn.Viruses is >= 10 and <= 21,
            2 => drawn.Viruses is >= 24 and <= 40,
            3 => drawn.Viruses >= 36,
            4 => drawn.Viruses < 10 || drawn.Viruses % 10 == 0,
            _ => drawn.Viruses < 10,
        });
}
