using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>
/// Level 1 asks for shapes alone. From level 2 on each wanted thing has a twin of its shape at the same piece of furniture, so
/// that only the place word tells them apart: first above and under, at level 3 also beside, at level 4 behind and in front of.
/// At level 5 all six things have one shape.
/// </summary>
[QuestionsFor(FinderScene.Planet, "Shape Finder", "Position words", Emblem = "house-with-garden")]
public sealed class FinderQuestions : QuestionMaker<Search>
{
    protected override Search Make(int level, Random random)
    {
        var shapes = random.Shuffled(Enum.GetValues<Shape>());
        // A square is a rectangle too, so none lies about while a rectangle is wanted.
        if (shapes[..Search.Kids].Contains(Shape.Rectangle))
            shapes = [.. shapes.Where(shape => shape != Shape.Square)];
        if (level == 1)
        {
            var spots = TwoInEachRoom(random);
            Shape[] lying = [.. shapes, shapes[^1]];
            return new([.. shapes[..Search.Kids].Select(shape => new Wish($"{shape}"))],
                [.. spots.Select((spot, i) => new Thing(lying[i], spot))]);
        }
        var twins = Twins(level switch { 2 => Relation.Under, 3 => Relation.Beside, _ => Relation.InFront }, random);
        Thing[] things = [.. twins.Select((spot, i) => new Thing(shapes[level == 5 ? 0 : i % Search.Kids], spot))];
        return new([.. things[..Search.Kids].Select(thing =>
            new Wish($"{thing.Shape}", random.Pick(thing.Spot.Relation.Words()), thing.Spot.Landmark.Name))], things);
    }

    protected override string Answer(Search question) => $"{question.Things[0]}";

    /// <summary>The things of the first kid's shape from left to right; at level 1 all things.</summary>
    protected override IReadOnlyList<string> Choices(Search question, int level, Random random) =>
    [
        .. from thing in question.Things
        where level == 1 || thing.Shape == question.Things[0].Shape
        orderby thing.Spot.Place.X, thing.Spot.Y
        select $"{thing}",
    ];

    /// <summary>Two spots in each room, so that no room is empty.</summary>
    private static Spot[] TwoInEachRoom(Random random) => random.Shuffled(FloorPlan.Spots
        .Where(spot => !spot.IsTuckedAway)
        .GroupBy(spot => spot.Room)
        .SelectMany(room => random.Shuffled(room)[..2]));

    /// <summary>A spot in each room, and then the spots of their twins.</summary>
    private static Spot[] Twins(Relation hardest, Random random)
    {
        var pairs = random.Shuffled(FloorPlan.Spots.GroupBy(spot => spot.Room)).Select(room => random.Pick(
        [
            .. from spot in room
            from twin in room
            where spot.Relation <= hardest && spot.IsToldFrom(twin) && (hardest > Relation.Beside || twin.Relation <= Relation.Beside)
            select (spot, twin),
        ])).ToArray();
        return [.. pairs.Select(pair => pair.spot), .. pairs.Select(pair => pair.twin)];
    }
}
