using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>
/// Shapes by their angles. One shape among nine pieces, then more of it among twelve. From level 3 two shapes at once: a few
/// from three kinds, more from four, and at last up to four of each, with a pentagon or hexagon among them. All kinds
/// lie out equally often, so the board tells nothing.
/// </summary>
[QuestionsFor("112", "Ruvar-Ero", "Plane shapes by number of angles", Emblem = "sushi")]
[QuestionsFor("150", "Speedy Ruvar-Ero", "Plane shapes by number of angles", Emblem = "bento")]
public sealed class SushiAngleQuestions : QuestionMaker<SushiOrder>
{
    private const int FullBoard = 12;

    protected override SushiOrder Make(int level, Random random)
    {
        var (kinds, asked, fewest, most) = level switch
        {
            1 => (3, 1, 1, 3),
            2 => (3, 1, 2, 4),
            3 => (3, 2, 1, 2),
            4 => (4, 2, 1, 3),
            _ => (3, 2, 2, 4),
        };
        var each = level == 1 ? most : FullBoard / kinds;
        var shapes = random.Until(
            draw => draw.Shuffled(AngleOrders.Shapes)[..kinds], drawn => level < 5 || drawn[..asked].Any(shape => shape.Corners() > 4));
        return AngleOrders.Of(Counts(shapes, () => each), Counts(shapes[..asked], () => random.Between(fewest, most)));
    }

    protected override IEnumerable<ResponseQuestion> Write(SushiOrder question) => [AngleOrders.Write(question)];

    private static int[] Counts(FlatShape[] shapes, Func<int> count) =>
        [.. AngleOrders.Shapes.Select(shape => shapes.Contains(shape) ? count() : 0)];
}

/// <summary>
/// A shape by its picture. The game makes the levels: from 2 on a shape has several forms, from 3 on pieces lie turned, and at 5
/// all four shapes lie out.
/// </summary>
[QuestionsFor("502", "Dozud Izori", "Naming plane shapes", Emblem = "onigiri")]
[Meant("different questions", "there are four shapes; the game draws what lies beside them")]
public sealed class SushiShapeQuestions : QuestionMaker<FlatShape>
{
    protected override FlatShape Make(int level, Random random) => random.Pick(CollectOrders.Shapes);

    protected override IEnumerable<ResponseQuestion> Write(FlatShape question) =>
        [new() { question = CollectOrders.Code(question), answer = CollectOrders.Code(question) }];
}

/// <summary>A shape by its name, without a picture. The game makes the levels, as for <see cref="SushiShapeQuestions"/>.</summary>
[QuestionsFor("503", "Vozud Urez", "Naming plane shapes", Emblem = "fish-cake")]
[Meant("different questions", "there are four shapes; the game draws what lies beside them")]
public sealed class SushiStarQuestions : QuestionMaker<FlatShape>
{
    protected override FlatShape Make(int level, Random random) => random.Pick(CollectOrders.Shapes);

    protected override IEnumerable<ResponseQuestion> Write(FlatShape question) =>
        [new() { question = question.Name(2), answer = question.Name(2) }];
}
