using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>
/// 1: up to $1.45 in coins, without single cents. 2: up to $1.99 with them. 3: whole dollars, in bills. 4: dollars and cents up
/// to $29.99. 5: from $30. Each level takes more pieces, but never more than twelve.
/// </summary>
[QuestionsFor(PriceScene.Planet, "Ruduvezi Viroz", "Money", Emblem = "purse")]
public sealed class PriceQuestions : QuestionMaker<Purchase>
{
    private const int Dollar = 100;

    protected override Purchase Make(int level, Random random) => level switch
    {
        1 => Draw(random, 15, 145, Cash.Coins, 2, 6, step: 5),
        2 => Draw(random, 11, 199, Cash.Coins, 5, 8),
        3 => Draw(random, 3 * Dollar, 49 * Dollar, Cash.Notes, 5, 10, step: Dollar),
        4 => Draw(random, 101, 2999, Purchase.AllCash, 8, 11),
        _ => Draw(random, 3001, 5999, Purchase.AllCash, 10, 12),
    };

    /// <summary>Draws a price that takes more than one kind of money.</summary>
    private static Purchase Draw(Random random, int lowest, int highest, IReadOnlyList<Cash> offered, int fewest, int most, int step = 1) =>
        random.Until(dice => new Purchase(new(dice.Between(lowest / step, highest / step) * step), offered),
            purchase => purchase.Solution.Count > 1
                && purchase.Solution.Sum(part => part.Count) is var pieces && pieces >= fewest && pieces <= most);
}
