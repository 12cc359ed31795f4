using Tolvik.Games.Grade5.ClawMachine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class ShapeOrderTests
{
    /// <summary>
    /// The adaptive build's records have other keys. Their right shapes stand under the key that lists all shapes in
    /// other builds.
    /// </summary>
    [Theory]
    [InlineData(false, "Kite, Rhombus, Square", "Kite Rhombus Square")]
    [InlineData(false, "Kite,Acute Triangle,", "Kite AcuteTriangle")]
    [InlineData(true, "Acutetriangle, , Square", "AcuteTriangle Square")]
    public void A_record_names_the_right_shapes(bool isAdaptive, string right, string shapes)
    {
        var order = ShapeOrder.Read(Record(isAdaptive, right, "Acute Triangle"), isAdaptive);
        Assert.Equal(shapes, string.Join(' ', order.Right.Select(card => card.Key)));
        Assert.Equal(["AcuteTriangle", "Kite", "Rhombus", "Square", "Pentagon"], order.Cards.Select(card => card.Key));
    }

    [Theory]
    [InlineData("", "Acute Triangle")]
    [InlineData("Hexagon", "Acute Triangle")]
    [InlineData("Kite", "Kite")]
    [InlineData("Kite", "Circle")]
    [InlineData("Kite", null)]
    public void What_has_no_answer_among_five_shapes_is_refused(string right, string? first) => Assert.All([true, false], isAdaptive =>
        Assert.Throws<FormatException>(() => ShapeOrder.Read(Record(isAdaptive, right, first), isAdaptive)));

    [Theory]
    [InlineData("Square Kite Rhombus", true)]
    [InlineData("Kite Rhombus", false)]
    [InlineData("Kite Rhombus Square Pentagon", false)]
    [InlineData("Kite Rhombus Pentagon", false)]
    [InlineData("", false)]
    public void All_right_shapes_and_no_other_make_a_robot(string picked, bool isRight) => Assert.Equal(isRight,
        ShapeOrder.Read(Record(false, "Kite, Rhombus, Square", "Acute Triangle"), isAdaptive: false)
            .IsRight([.. picked.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(ShapeCard.Find)]));

    [Theory]
    [InlineData("Rectangle", "Rectangle Square")]
    [InlineData("Kite", "Kite Rhombus Square")]
    [InlineData("Parallelogram", "Parallelogram Rectangle Rhombus Square")]
    [InlineData("Isocelestriangle", "EquilateralTriangle IsocelesTriangle")]
    [InlineData("Scalenetriangle", "AcuteTriangle RightTriangle ScaleneTriangle")]
    [InlineData("Righttriangle", "RightTriangle")]
    public void A_family_holds_all_that_its_definition_does(string family, string shapes) => Assert.Equal(
        shapes, string.Join(' ', ShapeCard.All.Where(card => card.Shape.Is(ShapeCard.Family(family))).Select(card => card.Key).Order()));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void All_that_is_packed_can_be_played_and_is_true(bool isAdaptive) =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P297>("297", (record, _) => ReadAsTrue(record, isAdaptive));

    private static ShapeOrder ReadAsTrue(ResponseQuestion_P297 record, bool isAdaptive)
    {
        var order = ShapeOrder.Read(record, isAdaptive);
        var family = ShapeCard.Family(order.Family);
        Assert.Equal(order.Cards.Where(card => card.Shape.Is(family)), order.Right);
        Assert.All(order.Cards, card => Assert.True(card.IsClearIn(family)));
        Assert.NotEmpty(order.Definition);
        return order;
    }

    [Fact]
    public void Who_only_counts_sides_or_knows_only_the_usual_shape_builds_few_robots()
    {
        Func<ShapeOrder, ShapeCard, bool>[] habits =
        [
            (order, card) => card.Shape.Sides == order.Right[0].Shape.Sides,
            (order, card) => card.Key.Equals(order.Family, StringComparison.OrdinalIgnoreCase),
            (order, card) => card.Name == "Square" || card.Key.Equals(order.Family, StringComparison.OrdinalIgnoreCase),
        ];
        for (var level = 2; level <= 5; level++)
        {
            var asked = Enumerable.Range(1, 100).SelectMany(seed => new ShapeQuestions().MakeMany(level, seed, count: 20)).ToArray();
            var wins = Array.ConvertAll(habits, habit =>
                asked.Count(order => order.IsRight([.. order.Cards.Where(card => habit(order, card))])) / 2000.0);
            Assert.Equal(0, wins[0]);
            // At level 2 some families have one shape only.
            Assert.InRange(wins[1], 0, level == 2 ? 0.4 : 0);
            Assert.InRange(wins[2], 0, level == 2 ? 0.7 : 0.5);
        }
    }

    private static ResponseQuestion_P297 Record(bool isAdaptive, string right, string? first) => isAdaptive
        ? new()
        {
            question = "Quadrilateral", answer = "Pentagon", optionList = right,
            answerOptions = [first, "Kite", "Rhombus", "Square", "Pentagon"],
        }
        : new()
        {
            question = "Quadrilateral", answer = right, optionList = "Acute Triangle, Kite",
            answer_options = [first, "Kite", "Rhombus", "Square", "Pentagon"],
        };
}
