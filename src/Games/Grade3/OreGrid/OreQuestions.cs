using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>
/// Two numbers multiplied both ways, up to 20 and then up to 56. Three factors, up to 36 and then up to 80. At last a block is
/// there, and the child finds out what is missing to a larger one.
/// </summary>
[QuestionsFor("234", "Ore Train", "Multiplication arrays", Emblem = "hammer-and-pick")]
public sealed class OreQuestions : QuestionMaker<OreOrder>
{
    private const int LevelOnePairs = 20, LevelThreeOres = 36, MostOres = 80;

    protected override OreOrder Make(int level, Random random) => level switch
    {
        1 or 2 => MakePair(random, isSmall: level == 1),
        3 or 4 => MakeThreeFactors(random, isSmall: level == 3),
        _ => MakeMissingPart(random),
    };

    /// <summary>Either factor has to fit the height of the grid.</summary>
    private static OreOrder MakePair(Random random, bool isSmall)
    {
        var (columns, rows) = random.Until(draw => (draw.Between(2, OreOrder.Rows), draw.Between(2, OreOrder.Rows)),
            pair => pair.Item1 != pair.Item2 && pair.Item1 * pair.Item2 <= LevelOnePairs == isSmall);
        return OreOrder.Pair(columns, rows);
    }

    /// <summary>
    /// The first two make a block that can grow to the whole, downwards or to the right. The third is drawn before them: twice
    /// the block is no better a guess than three or four times.
    /// </summary>
    private static OreOrder MakeThreeFactors(Random random, bool isSmall)
    {
        var third = random.Between(2, 4);
        var (first, second) = random.Until(draw => (draw.Between(2, 8), draw.Between(2, 8)), factors =>
        {
            var (columns, rows) = factors;
            var total = columns * rows * third;
            return total <= MostOres && total <= LevelThreeOres == isSmall
                && (new OreArray(columns, rows * third).FitsGrid || new OreArray(columns * third, rows).FitsGrid);
        });
        return OreOrder.ThreeFactors(first, second, third);
    }

    /// <summary>The block grows by whole rows or by whole columns, and seldom by one alone.</summary>
    private static OreOrder MakeMissingPart(Random random)
    {
        const int fewest = 20, shortest = 4;
        var array = random.Until(draw =>
        {
            var (columns, rows) = (draw.Between(shortest, OreOrder.Columns), draw.Between(shortest, OreOrder.Rows));
            return draw.Next(2) == 0
                ? new OreArray(columns, rows, columns, draw.Between(2, rows - 1))
                : new OreArray(columns, rows, draw.Between(2, columns - 1), rows);
        }, drawn => drawn.Total is >= fewest and <= MostOres);
        return OreOrder.MissingPart(array, unknownFirst: random.Next(2) == 0);
    }
}
