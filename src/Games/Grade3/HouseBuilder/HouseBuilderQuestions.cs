using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>
/// 1: the perimeter of a rectangle. 2: its perimeter or its area, so the question has to be read. 3: the side that belongs to an area.
/// 4: perimeter or area of two rectangles together. 5: the same, but one side must first be found from its area.
/// </summary>
[QuestionsFor(HouseBuilderScene.SitePlanet, "Building Site", "Perimeter and area", Emblem = "builder")]
public sealed class SiteQuestions : QuestionMaker<SitePlan>
{
    /// <summary>In metres: a higher one leaves no room for its numbers.</summary>
    private const int HighestFigure = 11;

    protected override SitePlan Make(int level, Random random) => random.Until(draw => Drawn(level, draw), plan =>
        plan.Answer <= Plan.LargestAnswer && plan.First.Width != plan.First.Length && plan.First.Width != plan.Second?.Width
        && (plan.Second is not { } second || plan.First.Length + second.Length <= HighestFigure));

    private static SitePlan Drawn(int level, Random random)
    {
        var asked = random.Pick([Asked.Perimeter, Asked.Area]);
        return level switch
        {
            1 => new(Asked.Perimeter, Between(2, 9)),
            2 => new(asked, Between(3, 12)),
            3 => new(Asked.Side, Between(3, 12), Missing: OneSide()),
            4 => new(asked, Between(3, 8), Between(2, 8)),
            _ => new(asked, Between(4, 9), Between(3, 9), OneSide()),
        };

        Block Between(int shortest, int longest) => new(random.Between(shortest, longest), random.Between(shortest, longest));

        Side OneSide() => random.Pick([Side.Width, Side.Length]);
    }
}

/// <summary>
/// 1: small rectangles, to be counted. 2: small ragged figures. 3: rectangles that are quicker multiplied than counted.
/// 4: ragged figures that are best cut into rectangles. 5: the same with twice as many squares.
/// </summary>
[QuestionsFor(HouseBuilderScene.SquarePlanet, "Beach Builder", "Area in unit squares", Emblem = "beach")]
public sealed class SquareQuestions : QuestionMaker<SquarePlan>
{
    protected override SquarePlan Make(int level, Random random)
    {
        return level switch
        {
            1 => Rectangle(2, 6),
            2 => random.Pick(SquareFigures.Small),
            3 => Rectangle(4, 9),
            4 => random.Pick(SquareFigures.Middle),
            _ => random.Pick(SquareFigures.Large),
        };

        SquarePlan Rectangle(int shortest, int longest) =>
            new([new(random.Between(shortest, longest), random.Between(shortest, longest))]);
    }
}

/// <summary>
/// 1: width times length of a small floor. 2: the side that is missing. 3: both without tiles to count, only squares around the area.
/// 4: two floors together. 5: two large floors, or one from the end of the tables.
/// </summary>
[QuestionsFor(HouseBuilderScene.TilePlanet, "Tile Layer", "Area as width times length", Emblem = "brick")]
public sealed class TileQuestions : QuestionMaker<TilePlan>
{
    protected override TilePlan Make(int level, Random random)
    {
        return level switch
        {
            1 => new(Floor(2, 6, 2, 6)),
            2 => Missing(random.Between(3, 9), random.Between(2, 6)),
            3 => Single(Floor(3, 9, 3, 9)),
            4 => new(Floor(2, 5, 2, 6), Floor(2, 5, 2, 6)),
            _ => random.Next(2) == 0 ? new(Floor(3, 5, 5, 9), Floor(3, 5, 5, 9)) : Single(Floor(6, 9, 6, 9)),
        };

        Block Floor(int narrowest, int widest, int shortest, int longest) =>
            new(random.Between(narrowest, widest), random.Between(shortest, longest));

        Side OneSide() => random.Pick([Side.Width, Side.Length]);

        TilePlan Missing(int missing, int given) =>
            OneSide() == Side.Width ? new(new(missing, given), Missing: Side.Width) : new(new(given, missing), Missing: Side.Length);

        TilePlan Single(Block floor) => new(floor, Missing: random.Next(2) == 0 ? Side.None : OneSide());
    }
}
