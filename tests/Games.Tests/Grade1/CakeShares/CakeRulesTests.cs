using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Grade1.CakeShares;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade1;

public class CakeRulesTests
{
    [Fact]
    public void All_thirteen_cuts_make_equal_pieces_that_are_found_where_they_lie()
    {
        var layouts = (from shape in Enum.GetValues<CakeShape>() from count in new[] { 2, 4, 8, 12 } from style in new[] { 0, 1 }
                       select (shape, count, layout: CakeLayout.Of(shape, count, style))).DistinctBy(cut => cut.layout.Name).ToArray();
        Assert.Equal(13, layouts.Length);
        foreach (var (shape, count, layout) in layouts)
        {
            Assert.Equal(count, layout.Pieces.Count);
            for (var i = 0; i < count; i++)
            {
                Assert.Equal((shape == CakeShape.Circle ? MathF.PI : 4) / count, layout.Area(i), 0.002f);
                Assert.Equal(i, layout.PieceAt(layout.Middle(i)));
            }
            Assert.Equal(shape == CakeShape.Circle, layout.PieceAt(new Vector2(0.9f, 0.8f)) is null);
        }
    }

    [Theory]
    [InlineData("4", "2", "2", true)]
    [InlineData("4", "2", "3", false)]
    [InlineData("6", "3", "3", false)]
    [InlineData("4", "two", "2", false)]
    public void Only_orders_that_a_cake_can_fill_are_read(string pieces, string first, string second, bool isRead) =>
        Assert.Equal(isRead, CakeOrder.Read(new()
        {
            question_option = pieces, question_params = ["One half", "One half"], answers = [first, second],
        }) is not null);

    [Fact]
    public void Each_request_is_translated_and_comes_to_the_pieces_that_its_words_name()
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        Localiser.Language = "zh-CN";
        string[] numbers = ["", "One", "Two", "Three", "Four"];
        for (var seed = 0; seed < 1000; seed++)
        {
            var order = new CakeQuestions().Make(seed % 5 + 1, seed);
            Assert.Equal(new[] { 1, 2, 2, 3, 3 }[seed % 5], order.Requests.Length);
            foreach (var request in order.Requests)
            {
                Assert.NotEmpty(Localiser.Text(request.Text));
                var (parts, wanted) = order.ShareOf(request);
                Assert.Equal(Array.IndexOf(numbers, request.Text.Split(' ')[0]), wanted);
                Assert.Equal(wanted * order.TotalPieces, request.Pieces * parts);
            }
        }
    }

    [Fact]
    public void There_are_more_pieces_and_more_children() =>
        MakerCheck.GrowsHarder(new CakeQuestions(), (order, _) => order.TotalPieces + order.Requests.Length);

    [Fact]
    public void Every_packed_question_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P207>("207", (record, _) => CakeOrder.Read(record));
}
