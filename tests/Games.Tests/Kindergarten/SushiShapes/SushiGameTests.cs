using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Kindergarten.SushiShapes;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.SushiShapes;

public class SushiGameTests
{
    private const string Order = """
        {"id":"1","question":"2 Triangles and 1 Hexagon","difficulty":"1",
         "questions":{"angle3":5,"angle4":5,"angle5":5,"angle6":5},"answers":{"angle3":2,"angle4":0,"angle5":0,"angle6":1}}
        """;
    private const string Orders = $"[{Order},{Order},{Order}]";

    [Theory]
    [InlineData("P112", "hexagon: 1, quad: 0, pentagon: 0, triangle: 2")]
    [InlineData("P112_First", """{"angle3":2,"angle4":0,"angle5":0,"angle6":1}""")]
    public async Task A_wrong_piece_is_taken_back_by_starting_again(string scene, string answer)
    {
        await using var open = await OpenGame.Open(scene, Orders);
        var game = open.Ask<SushiGame>();
        IHand hand = open.Stage;
        Serve(hand, game, FlatShape.Pentagon);
        hand.Tap(game.resetButton.Object).Seconds(0.3f);
        Assert.Equal((0, 20), (game.bowl.Served.Count, game.board.Lying.Count()));

        Serve(hand, game, FlatShape.Triangle, FlatShape.Hexagon, FlatShape.Triangle);
        hand.Tap(game.go.Object).Tap(game.resetButton.Object).Until(() => game.userAnswerList.Count > 0, "the record");
        Assert.Equal((answer, "1"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
    }

    [Fact]
    public async Task When_time_is_up_the_bowl_is_judged_as_it_stands_and_a_held_piece_does_not_count()
    {
        await using var open = await OpenGame.Open("P150", Orders);
        var game = open.Ask<SushiGame>();
        IHand hand = open.Stage;
        Serve(hand, game, FlatShape.Triangle, FlatShape.Hexagon, FlatShape.Triangle);
        hand.Press(game.board.Lying.First().Object);
        game.timer!.remainingTime = 0.1f;
        hand.Seconds(0.5f).MoveTo(game.bowl.mouth).Release();
        Assert.Equal((3, 0), (game.bowl.Served.Count, MathF.Round(game.bowl.Object.LocalPosition.X)));
        hand.Until(() => game.userAnswerList.Count > 0, "the record");
        Assert.Equal("1", game.userAnswerList[0].correct);
    }

    [Fact]
    public async Task A_piece_stays_where_it_is_put_down_but_not_on_GO()
    {
        await using var open = await OpenGame.Open("P01_SushiShape_K_502_Proto1", level: 1);
        var game = open.Ask<SushiGame>();
        IHand hand = open.Stage;
        var piece = game.board.Lying.MinBy(each => each.Object.MiddleOnStage.X)!.Object;
        var (home, aside) = (piece.MiddleOnStage, new Vector2(-480, -100));
        hand.Drag(home, aside).Seconds(1);
        Assert.InRange(Vector2.Distance(aside, piece.MiddleOnStage), 0, 1);
        hand.Drag(piece, game.go.Object).Seconds(1);
        Assert.InRange(Vector2.Distance(home, piece.MiddleOnStage), 0, 1);
    }

    private static void Serve(IHand hand, SushiGame game, params FlatShape[] shapes)
    {
        foreach (var shape in shapes)
            hand.Drag(game.board.Lying.First(piece => piece.Sushi.Shape == shape).Object, game.bowl.mouth);
    }
}
