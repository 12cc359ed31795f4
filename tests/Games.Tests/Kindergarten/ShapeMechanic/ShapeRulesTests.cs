using Tolvik.Games.Kindergarten.ShapeMechanic;
using Tolvik.Games.Shared;
using static Tolvik.Games.Shared.FlatShape;

namespace Tolvik.Games.Tests.ShapeMechanic;

public class ShapeRulesTests
{
    [Theory]
    [InlineData(Circle, "HC42 DOWN 2 4; HC42 TOP 2 2")]
    [InlineData(Circle, "HC42 LEFT 1 1; HC42 RIGHT 3 1")]
    [InlineData(Circle, "1QC41 LEFT 4 4; 2QC41 LEFT 5 4; 2QC41 RIGHT 6 4; 1QC41 RIGHT 7 4")]
    [InlineData(Circle, "3QC22 TOP 1 1; 3QC22 RIGHT 3 1; 3QC22 LEFT 1 3; 3QC22 DOWN 3 3")]
    [InlineData(Square, "R42 TOP 1 1; R42 DOWN 1 3")]
    [InlineData(Square, "HR14 LEFT 1 1; HR14 RIGHT 3 1; HR14 RIGHT 2 1; HR14 LEFT 4 1")]
    [InlineData(Square, "S22 TOP 1 1; S22 LEFT 3 1; S22 DOWN 1 3; S22 RIGHT 3 3")]
    [InlineData(Rectangle, "S22 TOP 1 1; S22 TOP 1 3")]
    [InlineData(Rectangle, "HR14 LEFT 1 1; HR14 RIGHT 2 1")]
    [InlineData(Rectangle, "HR14 TOP 0 3; HR14 DOWN 4 3")]
    [InlineData(Rectangle, "QR12 TOP 1 1; QR12 TOP 1 2; QR12 DOWN 1 3; QR12 TOP 1 4")]
    [InlineData(Rectangle, "QR12 LEFT 1 1; QR12 LEFT 2 1; QR12 LEFT 1 3; QR12 LEFT 2 3")]
    [InlineData(Rectangle, "QR12 TOP 1 3; QR12 TOP 1 4; QR12 LEFT 1 1; QR12 RIGHT 2 1")]
    [InlineData(Rectangle, "QR12 TOP 1 1; QR12 TOP 1 4; QR12 LEFT 1 2; QR12 LEFT 2 2")]
    [InlineData(Triangle, "1T42 RIGHT 3 1; 2T42 LEFT 1 1")]
    [InlineData(Triangle, "1T42 LEFT 1 1; 2T42 RIGHT 3 1")]
    [InlineData(Triangle, "2T42 DOWN 1 1; 1T42 DOWN 1 3")]
    [InlineData(Triangle, "1QT21 RIGHT 4 3; 2QT41 RIGHT 3 1; 3QT41 RIGHT 2 1; 4QT21 RIGHT 1 3")]
    [InlineData(Triangle, "4QT21 DOWN 0 0; 3QT41 DOWN 0 1; 2QT41 DOWN 0 2; 1QT21 DOWN 0 3")]
    [InlineData(Triangle, "6QT22 LEFT 0 0; 7QT22 LEFT 2 0; 5QT21 LEFT 1 2; 8QT21 LEFT 2 2")]
    [InlineData(Triangle, "7QT22 DOWN 0 0; 8QT21 DOWN 2 1; 6QT22 DOWN 0 2; 5QT21 DOWN 2 2")]
    [InlineData(Triangle, "5QT21 RIGHT 0 0; 6QT22 RIGHT 0 2; 7QT22 LEFT 0 4; 8QT21 LEFT 0 6")]
    [InlineData(Triangle, "2QT41 RIGHT 0 0; 1QT21 RIGHT 1 2; 3QT41 LEFT 0 4; 4QT21 LEFT 1 4")]
    [InlineData(Hexagon, "2HH42 LEFT 1 1; 2HH42 RIGHT 3 1")]
    [InlineData(Hexagon, "3QH41 TOP 1 1; 4QH41 TOP 1 2; 4QH41 DOWN 1 3; 3QH41 DOWN 1 4")]
    [InlineData(Hexagon, "1QH41 TOP 1 1; 2QH41 DOWN 1 2; 2QH41 DOWN 1 3; 1QH41 DOWN 1 4")]
    public void These_make_their_shape_and_no_other(FlatShape shape, string pieces) => Assert.Equal([shape], ShapesMadeBy(pieces));

    [Theory]
    [InlineData("HC42 TOP 1 3; HC42 DOWN 1 1")]
    [InlineData("HC42 TOP 1 1; HC42 DOWN 1 4")]
    [InlineData("HC42 TOP 1 1; HC42 DOWN 1 2")]
    [InlineData("HC42 TOP 1 1; HC42 DOWN 1 3; S22 TOP 6 6")]
    [InlineData("1QC41 TOP 1 1; 2QC41 DOWN 1 2; 2QC41 TOP 1 3; 1QC41 DOWN 1 4")]
    [InlineData("QR12 TOP 1 1; QR12 TOP 1 3")]
    [InlineData("S22 TOP 1 1; S22 TOP 3 2")]
    [InlineData("HR14 TOP 1 1; HR14 TOP 1 2; HR14 TOP 1 3; HR14 TOP 1 5")]
    [InlineData("QR12 TOP 1 1; QR12 TOP 1 4; QR12 LEFT 1 2; QR12 LEFT 4 2")]
    [InlineData("1T42 RIGHT 3 1; 2T42 RIGHT 1 1")]
    [InlineData("1QT21 TOP 1 1; 2QT41 TOP 1 2; 3QT41 TOP 1 3; 4QT21 TOP 3 4")]
    [InlineData("1HH42 TOP 1 1; 2HH42 DOWN 1 3")]
    [InlineData("3QH41 TOP 1 1; 4QH41 DOWN 1 2; 4QH41 TOP 1 3; 3QH41 DOWN 1 4")]
    public void Gaps_overlaps_spare_pieces_and_wrong_turns_make_nothing(string pieces) => Assert.Empty(ShapesMadeBy(pieces));

    [Theory]
    [InlineData("Make a Triangle", "1T42, 2|2T42, 2", Whole.Triangle, 1, 2)]
    [InlineData("a square, or a circle", "HC42,2|HC42,2", Whole.Circle, 1, 2)]
    [InlineData("Make a Hexagon", "3QH41,2|3QH41,4|4QH41,2|4QH41,4", Whole.FlatHexagon, 1, 0)]
    [InlineData("Make a Hexagon", "1HH42,2|1HH42,1", Whole.FlatHexagon, 2, 1)]
    [InlineData("Make a Rectangle", "HR14,2|HR14,4", Whole.Rectangle, 0, 2)]
    public void An_order_knows_its_outline_and_the_fewest_taps(string words, string options, Whole whole, int quarters, int taps)
    {
        var order = ShipOrder.Read(ResponseQuestion_P283.Of(words, options.Split('|')));
        Assert.Equal(((whole, quarters), taps), (order.Outline, order.Taps));
    }

    [Theory]
    [InlineData("Make a Star", "S22,1|S22,1")]
    [InlineData("Make a Circle", "S22,1|S22,1")]
    [InlineData("Make a Circle", "HC42,5|HC42,1")]
    [InlineData("Make a Circle", "HC42|HC42,1")]
    [InlineData("Make a Circle", "HC42,1|HC42,3|HC42,1")]
    public void An_order_that_nobody_could_build_is_refused(string words, string options) =>
        Assert.Throws<FormatException>(() => ShipOrder.Read(ResponseQuestion_P283.Of(words, options.Split('|'))));

    [Theory]
    [InlineData("Make a Rectangle", "HR14,1", "1", "1T42", "1T42")]
    [InlineData("Make a Rectangle", "HR14,1", "3", "7QT22", "3QT41")]
    [InlineData("Make a Circle", "HC42,1", "1", "3QC22", "3QC22")]
    [InlineData("Make a Circle", "HC42,1", "1", "1QC41", "2QC41")]
    [InlineData("Make a Hexagon", "1HH42,1", "1", "6QT22", "7QT22")]
    [InlineData("Make a Hexagon", "1HH42,1", "1", "S22", "S22")]
    public void Spare_pieces_make_no_second_true_shape(string words, string option, string difficulty, string one, string other)
    {
        var (order, dice) = (ShipOrder.Read(ResponseQuestion_P283.Of(words, option, option)), new Random(1));
        for (var deal = 0; deal < 300; deal++)
        {
            var codes = order.FillTray(6, difficulty, [], dice).ConvertAll(piece => piece.Kind.Code);
            Assert.False(codes.Remove(one) && codes.Remove(other));
        }
    }

    [Fact]
    public void Each_level_has_more_pieces_or_more_to_turn() =>
        MakerCheck.GrowsHarder(new MechanicQuestions(), (order, _) => order.Pieces.Count + order.Taps);

    [Theory]
    [InlineData("283")]
    [InlineData("322")]
    public void All_packed_questions_can_be_built(string planet) => MakerCheck.AllCanBeRead<ResponseQuestion_P283>(
        planet, (record, _) => ShipOrder.Read(record) is var order && order.IsBuiltBy(order.Solution.Pieces) ? order : null);

    private static IEnumerable<FlatShape> ShapesMadeBy(string pieces) => ShapeRules.Shapes.Where(shape =>
        new[] { 2, 4 }.Any(count => ShapeRules.CheckIsCorrectShapeCombination(shape, count, Arrangement.Read(pieces))));
}
