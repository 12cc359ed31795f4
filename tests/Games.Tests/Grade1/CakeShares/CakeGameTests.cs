using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.CakeShares;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade1;

public class CakeGameTests
{
    private const string HalfAndQuarter = """
        {"id":"7","question_option":"4","question_param_1":"One half","question_param_2":"One quarter",
         "answer_1":"2","answer_2":"1","answer_3":"0"}
        """;

    private static void Top(PlayStage stage, CakeGame game, int bowl, params int[] pieces)
    {
        foreach (var piece in pieces)
            stage.Until(() => game.bowls[bowl].HasArrived).Drag(game.bowls[bowl].Object, game.cake.cakeSlicesScriptList[piece].Object);
    }

    [Theory]
    [InlineData("P207", "Topping 1: 2, Topping 2: 1, Topping 3: 0")]
    [InlineData("P207_AL", "Topping 1: 2/4, Topping 2: 1/4, Topping 3: 0/4")]
    [InlineData("P207_First", "2, 1, 0")]
    public async Task Any_pieces_will_do_and_a_second_topping_replaces_the_first(string scene, string answer)
    {
        await using var open = await OpenGame.Open(scene, $"[{HalfAndQuarter},{HalfAndQuarter}]");
        var (stage, game) = (open.Stage, open.Ask<CakeGame>());
        Top(stage, game, 0, 0, 1, 3, 3);
        Top(stage, game, 1, 0);
        stage.Tap(game.submitButton.Object);
        Assert.Equal((answer, "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_near_miss_lands_but_a_far_one_and_a_tap_do_not_and_reset_bares_the_cake()
    {
        await using var open = await OpenGame.Open("P207_AL", $"[{HalfAndQuarter}]");
        var (stage, game) = (open.Stage, open.Ask<CakeGame>());
        var (bowl, piece) = (game.bowls[0].Object.MiddleOnStage, game.cake.Pieces.First().Object.MiddleOnStage);
        stage.Press(bowl).MoveTo(piece).MoveTo(new Vector2(0, 500)).Release().Tap(piece);
        Assert.False(game.HasTopping);
        Assert.True(stage.Seconds(0.2f).Find<ShowingHand>().IsInSight, "Who only taps the cake sees what to do.");
        stage.Press(bowl).MoveTo(piece).MoveTo(piece with { Y = 300 }).Release();
        Assert.Equal(1, game.cake.Count(game.bowls[0].buttonToppyingType));
        stage.Tap(game.resetButtonObject);
        Assert.False(game.HasTopping);
    }

    [Theory]
    [InlineData("P207")]
    [InlineData("P207_AL")]
    public async Task A_fruit_can_be_drawn_back_to_the_bowls_but_not_up_to_its_child(string scene)
    {
        await using var open = await OpenGame.Open(scene, $"[{HalfAndQuarter}]");
        var (stage, game) = (open.Stage, open.Ask<CakeGame>());
        Top(stage, game, 0, 0, 1);
        var piece = game.cake.cakeSlicesScriptList[0].Object;
        stage.Drag(piece, game.childrenScriptArray[0].board);
        Assert.Equal(2, game.cake.Count(game.bowls[0].buttonToppyingType));
        stage.Drag(piece, game.bowls[0].Object);
        Assert.Equal(1, game.cake.Count(game.bowls[0].buttonToppyingType));
    }

    [Theory]
    [InlineData("P207", true)]
    [InlineData("P207_AL", false)]
    public async Task Only_the_plain_build_lets_fruit_be_taken_before_the_boards_are_up(string scene, bool lands)
    {
        await using var open = await OpenGame.Open(scene, $"[{HalfAndQuarter},{HalfAndQuarter}]");
        var (stage, game) = (open.Stage, open.Ask<CakeGame>());
        Top(stage, game, 0, 0, 1);
        Top(stage, game, 1, 2);
        stage.Tap(game.submitButton.Object);
        Top(stage, game, 1, 3);
        Assert.False(game.cake.cakeSlicesScriptList[3].isOccupied, "A cake that is being served takes no more.");
        stage.Until(() => !game.HasTopping);
        Top(stage, game, 1, 0);
        Assert.Equal((false, lands), (game.IsOpen, game.HasTopping));
    }

    [Fact]
    public async Task Only_the_child_whose_share_is_wrong_gets_a_cross_and_the_panel_shows_the_order()
    {
        await using var open = await OpenGame.Open("P207_AL", $"[{HalfAndQuarter}]");
        var (stage, game) = (open.Stage, open.Ask<P31_GameManager_207_AL>());
        Top(stage, game, 0, 0, 1);
        Top(stage, game, 1, 2, 3);
        stage.Tap(game.submitButton.Object).Until(() => stage.Shows("Tap to go on"));
        Assert.Equal([false, true], game.Children.Select(child => child.wrongIcon.Active));
        Assert.Equal([2, 1], game.Children.Select(child => game.answerCake.Count(child.Topping)));
    }

    [Theory]
    [InlineData("P207", true)]
    [InlineData("P207_First", false)]
    public async Task After_a_mistake_the_tutorial_says_so_and_asks_again(string scene, bool toppingsStay)
    {
        await using var open = await OpenGame.Open(scene);
        var (stage, game) = (open.Stage, open.Ask<CakeGame>(withTutorial: true));
        Top(stage, game, 0, 0);
        stage.Tap(game.submitButton.Object).Seconds(1.5f);
        Assert.True(stage.Shows(TutoredCakeGame.tutorialWrongFeedbackString) && game.IsOpen);
        Assert.Equal(toppingsStay, game.HasTopping);
        Assert.True(stage.Seconds(1).Shows(TutoredCakeGame.tutorialText1));
        stage.Until(() => Finder.All<ShowingHand>().Any(hand => hand.IsInSight), "the hand that shows what to do now");
        if (!toppingsStay)
            return;
        var (hand, bare) = (Finder.All<ShowingHand>().Single(hand => hand.IsInSight), game.cake.Pieces.First(piece => !piece.isOccupied));
        stage.Until(() => hand.IsPressing, "the fruit").Until(() => !hand.IsPressing, "its place");
        Assert.Equal(0, Vector2.Distance(hand.fingertip.MiddleOnStage, stage.PlaceOf(bare.Object)), 1f);
    }
}
