using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>
/// Level 1 multiplies by 1 and 2, level 2 by 5 and 10, level 3 by 3 and 4, level 4 by 6 and 7, and level 5 has the hardest facts.
/// A false product is its neighbour in the table, or the sum.
/// </summary>
[QuestionsFor("166", "Amber Collect X", "Basic multiplication", Emblem = "orange-diamond")]
[QuestionsFor("167", "Quick Collect X", "Basic multiplication", Emblem = "magnifier")]
public sealed class ProductStatements : StatementMaker
{
    private static readonly int[][] Tables = [[1, 2], [5, 10], [3, 4], [6, 7], [7, 8, 9]];

    protected override ResponseQuestion_CorrectCollector_New Make(int level, bool isTrue, Random random)
    {
        var (table, times) = (random.Pick(Tables[level - 1]), random.Between(level switch { 1 => 0, 5 => 4, _ => 2 }, 9));
        var product = table * times;
        int[] mistakes = level == 1 ? [product + table, table + times] : [product + table, product - table];
        var shown = isTrue ? product : random.Pick([.. mistakes.Where(mistake => mistake != product)]);
        return CollectorRules.Statement(random.Next(2) == 0 ? $"{table}x{times}={shown}" : $"{times}x{table}={shown}", isTrue);
    }
}
