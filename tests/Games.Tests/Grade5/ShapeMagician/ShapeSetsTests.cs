using Tolvik.Games.Grade5.ShapeMagician;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class ShapeSetsTests
{
    [Theory]
    [InlineData("Square", "Rectangle", "Rhombus", Region.Both)]
    [InlineData("Square", "Kite", "Parallelogram", Region.Both)]
    [InlineData("Rhombus", "Rectangle", "Kite", Region.Right)]
    [InlineData("Rhombus", "Parallelogram", "Kite", Region.Both)]
    [InlineData("Rectangle", "Rhombus", "Parallelogram", Region.Right)]
    [InlineData("Kite", "Quadrilateral", "Parallelogram", Region.Left)]
    [InlineData("Trapezoid", "Parallelogram", "Kite", Region.Neither)]
    [InlineData("Isoceles Triangle", "Quadrilateral", "Triangle", Region.Right)]
    [InlineData("Heptagon", "Hexagon", "Octagon", Region.Neither)]
    public void A_shape_belongs_where_its_definition_puts_it(string shape, string left, string right, Region region) =>
        Assert.Equal(region, ShapeSets.RegionOf(ShapeCard.Find(shape), left, right));

    [Theory]
    [InlineData("FALSE", "Trapezoid", "Acute Triangle", "Pentagon", "Trapezoid Left, AcuteTriangle Right, Pentagon Neither")]
    [InlineData("TRUE", "Square", "0", "Kite, Rhombus", "Square Left, Kite Both, Rhombus Both")]
    [InlineData("FALSE", "Trapezoid, Parallelogram, Square", "0", "0", "Trapezoid Left, Parallelogram Left, Square Left")]
    public void A_record_tells_the_place_of_three_shapes(string overlaps, string left, string right, string third, string shapes) =>
        Assert.Equal(shapes.Split(", "), ShapeSets.Read(Record(overlaps, left, right, third)).Shapes
            .Select(shape => $"{shape.Card.Key} {shape.Region}"));

    [Theory]
    [InlineData("Square", "0", "Kite")]
    [InlineData("Square, Square", "0", "Kite")]
    [InlineData("Square, Kite", "Rhombus", "Trapezoid")]
    [InlineData("Square", "Circle", "Kite")]
    public void Other_than_three_known_shapes_are_refused(string left, string right, string third) =>
        Assert.Throws<FormatException>(() => ShapeSets.Read(Record("TRUE", left, right, third)));

    [Fact]
    public void All_that_is_packed_can_be_played_and_is_true() => MakerCheck.AllCanBeRead<ResponseQuestion_P271>("271", (record, _) =>
    {
        var sets = ShapeSets.Read(record);
        Assert.All(sets.Shapes, shape => Assert.Equal(ShapeSets.RegionOf(shape.Card, sets.Left, sets.Right), shape.Region));
        return sets;
    });

    /// <summary>Each habit puts a shape somewhere without knowing what the names of the sets mean.</summary>
    [Fact]
    public void Names_and_habits_alone_seldom_sort_three_shapes()
    {
        Func<ShapeSets, ShapeCard, Region>[] habits =
        [
            (sets, card) => ByName(sets, card) ?? Region.Neither,
            (sets, card) => ByName(sets, card) ?? Region.Both,
            (sets, card) => ByName(sets, card) ?? Region.Left,
            (sets, card) => card.Name == "Square" ? Region.Both : ByName(sets, card) ?? Region.Neither,
        ];
        for (var level = 2; level <= 5; level++)
        {
            var asked = new SetQuestions().MakeMany(level, seed: 3, count: 2000).ToArray();
            Assert.All(habits, habit =>
                Assert.InRange(asked.Count(sets => sets.Shapes.All(shape => habit(sets, shape.Card) == shape.Region)) / 2000.0, 0, 0.2));
        }

        static Region? ByName(ShapeSets sets, ShapeCard card) =>
            card.Name.EndsWith(sets.Left, StringComparison.Ordinal) ? Region.Left
            : card.Name.EndsWith(sets.Right, StringComparison.Ordinal) ? Region.Right : null;
    }

    private static ResponseQuestion_P271 Record(string overlaps, string left, string right, string third) => new()
    {
        question_1 = "Rectangle", question_2 = "Rhombus", question_3 = overlaps, answer_1 = left, answer_2 = right, answer_3 = third,
    };
}
