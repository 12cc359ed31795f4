using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ShapeMagician;

/// <summary>
/// Level 1: how many sides a shape has. Level 2: a square is a rectangle too. Level 3: one set lies within the other. Level 4:
/// they cross. Level 5: either, and hardly a shape is called like its set.
/// </summary>
[QuestionsFor("271", "Shape Magician", "Classifying shapes", Emblem = "magic-wand")]
public sealed class SetQuestions : QuestionMaker<ShapeSets>
{
    private static readonly string[] polygons = ["Triangle", "Quadrilateral", "Pentagon", "Hexagon", "Heptagon", "Octagon"];

    private static readonly (string, string)[]
        apart =
        [
            .. from one in new[] { "Parallelogram", "Rectangle", "Rhombus" }
               from other in new[] { "Triangle", "Pentagon", "Hexagon" }
               select (one, other),
        ],
        nested =
        [
            ("Quadrilateral", "Parallelogram"), ("Quadrilateral", "Rectangle"), ("Quadrilateral", "Rhombus"), ("Quadrilateral", "Kite"),
            ("Parallelogram", "Rectangle"), ("Parallelogram", "Rhombus"),
            ("Rectangle", "Square"), ("Rhombus", "Square"), ("Kite", "Rhombus"),
        ],
        crossing = [("Rectangle", "Rhombus"), ("Parallelogram", "Kite"), ("Rectangle", "Kite")];

    /// <summary>No set is a kind of triangle, so three of them are enough.</summary>
    private static readonly ShapeCard[] cards =
        [.. ShapeCard.All.Where(card => card.Name is not ("Equilateral Triangle" or "Right Triangle"))];

    protected override ShapeSets Make(int level, Random random) => random.Until(dice => Draw(level, dice), sets => Fits(sets, level));

    /// <summary>The order of the shapes doesn't matter.</summary>
    protected override string Identity(ShapeSets question) =>
        $"{question.Left}, {question.Right}: {string.Join(", ", question.Shapes.Select(shape => shape.Card.Name).Order())}";

    protected override string Answer(ShapeSets question) => string.Join(" ", question.Shapes.Select(shape => shape.Region).Order());

    private static ShapeSets Draw(int level, Random random)
    {
        var sets = random.Shuffled(Pair(level, random));
        // Who belongs to both and who to neither share a field of the record.
        var without = random.Pick([Region.Both, Region.Neither]);
        var shapes = cards.Where(card => level < 3 || card.Shape.Sides == 4)
            .Select(card => (Card: card, Region: ShapeSets.RegionOf(card, sets[0], sets[1])))
            .Where(shape => shape.Region != without).ToArray();
        // The many shapes that belong to neither would fill the first levels, the few in a set the later ones: one in each place.
        var groups = level < 3 ? [.. shapes.GroupBy(shape => shape.Region).Select(region => region.ToArray())] : new[] { shapes };
        return new(sets[0], sets[1], [.. Enumerable.Range(0, ShapeSets.ShapeCount).Select(_ => random.Pick(random.Pick(groups)))]);
    }

    private static string[] Pair(int level, Random random)
    {
        if (level == 1)
            return random.Shuffled(polygons)[..2];
        var (one, other) = random.Pick(level switch { 2 => apart, 3 => nested, 4 => crossing, _ => [.. nested[4..], .. crossing] });
        return [one, other];
    }

    /// <summary>
    /// Three shapes that don't all go to one place. Nor is it enough to go by their names, and to leave the others outside or to
    /// put them into the middle.
    /// </summary>
    private static bool Fits(ShapeSets sets, int level) =>
        sets.Shapes.DistinctBy(shape => shape.Card).Count() == ShapeSets.ShapeCount
        && sets.Shapes.DistinctBy(shape => shape.Region).Count() > 1
        && (level == 1 || sets.Shapes.Any(shape => (ByName(shape.Card, sets) ?? Region.Neither) != shape.Region))
        && (level == 1 || sets.Shapes.Any(shape => (ByName(shape.Card, sets) ?? Region.Both) != shape.Region))
        && (level < 5 || sets.Shapes.Count(shape => ByName(shape.Card, sets) is not null) < 2);

    private static Region? ByName(ShapeCard card, ShapeSets sets) =>
        card.Name.EndsWith(sets.Left, StringComparison.Ordinal) ? Region.Left
        : card.Name.EndsWith(sets.Right, StringComparison.Ordinal) ? Region.Right
        : null;
}
