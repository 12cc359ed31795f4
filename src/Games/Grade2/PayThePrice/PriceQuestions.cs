using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>
/// 1: up to $1.45 in coins, without single cents. 2: up to $1.99 with them. 3: whole dollars, in bills. 4: dollars and cents up
/// to $29.99. 5: up to $69.99.
/// </summary>
[QuestionsFor(PriceScene.Planet, "Ruduvezi Viroz", "Money", Emblem = "purse")]
public sealed class PriceQuestions : QuestionMaker<Purchase>
{
    private const int Dollar = 100;

    protected override Purchase Make(int level, Random random) => level switch
    {
        1 => new(new(Uneven(random, 15, 145, 50, step: 5)), Cash.Coins),
        2 => new(new(Uneven(random, 11, 199, 5)), Cash.Coins),
        3 => new(new(Dollar * Uneven(random, 3, 49, 5)), Cash.Notes),
        4 => new(new(Uneven(random, 101, 2999, 5)), Purchase.AllCash),
        _ => new(new(Uneven(random, 3001, 6999, 5)), Purchase.AllCash),
    };

    /// <summary>Pieces of one kind never make it.</summary>
    private static int Uneven(Random random, int lowest, int highest, int kind, int step = 1)
    {
        while (true)
            if (random.Between(lowest / step, highest / step) * step is var number && number % kind != 0)
                return number;
    }
}
