using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>
/// One table is counted; two tables together, or how many more stand on one. Then the food comes in boxes of 2 to 5, first for a sum,
/// then for a difference too and with more boxes; at last in boxes of 6 to 10.
/// </summary>
[QuestionsFor("309", "Restaurant Tables", "Reading picture data, two-step totals", Emblem = "plate")]
public sealed class TablesQuestions : QuestionMaker<(Order Order, int Level)>
{
    protected override (Order, int) Make(int level, Random random)
    {
        var wanted = level switch { 1 => Wanted.First, 3 => Wanted.Sum, _ => random.Pick([Wanted.Sum, Wanted.Difference]) };
        return (random.Until(_ => new Order(Draw(), Draw(), wanted), IsFair), level);

        Serving Draw() => level switch
        {
            1 => new(random.Between(2, 7)),
            2 => new(random.Between(1, 8)),
            3 => new(random.Between(1, 4), random.Between(2, 5)),
            4 => new(random.Between(2, 4), random.Between(2, 5)),
            _ => new(random.Between(1, 4), random.Between(6, 10)),
        };
    }

    protected override IEnumerable<ResponseQuestion> Write((Order Order, int Level) question) => [question.Order.ToRecord(question.Level)];

    /// <summary>
    /// Two mistakes must never give the right number: counting the other table, and counting boxes instead of what is in them. Nor does a
    /// table's sign show it.
    /// </summary>
    private static bool IsFair(Order order) => order.Total > 0 && order.First.Plates != order.Second.Plates
        && order.First.Total != order.Second.Total && order.Total != order.Second.Total
        && (order.First.Each == 1 || order.Total != order.First.Each && order.Total != order.Second.Each);
}
