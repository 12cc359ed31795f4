using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>
/// An area, to be counted plot by plot; a perimeter, which has to be planned; more than an area and more than a perimeter, where the
/// number itself isn't enough; at last both together, so that the shape matters and digging on until the counters fit doesn't help.
/// </summary>
[QuestionsFor("296", "Fence Builder", "Area and perimeter", Emblem = "tractor")]
[Meant("level 2: 11 different questions", "a fence of whole plots has an even length, and the land has room for 24")]
[Meant("level 4: 10 different questions", "a fence of whole plots has an even length, and the land has room for 24")]
public sealed class FenceQuestions : QuestionMaker<FenceOrder>
{
    /// <summary>The fields of a child who digs on without thinking, row by row or column by column.</summary>
    private static readonly Field[] DugOn =
    [
        .. from plots in new[] { Field.Land(pitch: 1).Cells, Field.Land(pitch: 1).Cells.OrderBy(plot => plot.Column) }
           from count in Enumerable.Range(1, plots.Count())
           select new Field(plots.Take(count)),
    ];

    protected override FenceOrder Make(int level, Random random) => level switch
    {
        1 => new(random.Between(2, 21), null),
        2 => new(null, 2 * random.Between(2, 12)),
        3 => new(random.Between(5, 24), null, IsMore: true),
        4 => new(null, 2 * random.Between(2, 11), IsMore: true),
        _ => random.Until(
            draw => new FenceOrder(draw.Between(4, 16), 2 * draw.Between(4, 12)),
            order => Field.Of(order.Area!.Value, order.Perimeter!.Value) is not null && !DugOn.Any(order.IsMetBy)),
    };
}
