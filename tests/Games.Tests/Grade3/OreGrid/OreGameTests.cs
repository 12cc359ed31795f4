using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade3.OreGrid;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.OreGrid;

public class OreGameTests
{
    [Theory]
    [InlineData("P234", 2, 3)]
    [InlineData("P234", 0, 1)]
    [InlineData("P234_First", 2, 1)]
    public async Task A_first_load_is_put_right_and_only_the_second_is_judged(string scene, int lastColumn, int lastRow)
    {
        await using var open = await OpenGame.Open(scene, OpenGame.Records(5, new { question = "2x3=?,3x2=?", answer = 6 }));
        var game = open.Ask<OreGame>();
        IHand hand = open.Stage;
        // One ore is no frame.
        open.Stage.Tap(game.field[new(0, 0)].Object);
        hand.Seconds(0.1f);
        Assert.Equal((true, 0), (game.IsOpen, game.selector.list_Selected.Count));
        hand.Frame(game.selector, new(0, 0), new(lastColumn, lastRow)).Until(() => game.train.Count == 6, "the corrected load")
            .Seconds(0.4f);
        Assert.Equal(6, game.field.ores.Count(ore => ore.IsLoaded));
        hand.Until(() => game.IsOpen, "the second train");
        Assert.Equal((true, 0, 0), (game.IsLastStep, game.train.Count, game.field.ores.Count(ore => ore.IsLoaded)));

        // In two frames, with a reset between them.
        hand.Frame(game.selector, new(4, 4), new(4, 7)).Until(() => game.IsOpen, "the loading");
        game.Game_QuestionReset();
        hand.Seconds(0.5f);
        Assert.Equal((0, false), (game.train.Count, game.HasAnswer));
        hand.Frame(game.selector, new(4, 4), new(6, 4)).Until(() => game.IsOpen, "the loading")
            .Frame(game.selector, new(6, 5), new(4, 5)).Until(() => game.IsOpen, "the loading");
        Assert.Equal(6, game.train.Count);
        AssertRecord(open, game, "6", "1");
    }

    [Fact]
    public async Task A_wrong_first_block_is_taken_anew_and_a_right_one_stays()
    {
        await using var open = await OpenGame.Open("P234", OpenGame.Records(5, new { question = "2x3x4", answer = 24 }));
        var game = open.Ask<OreGame>();
        IHand hand = open.Stage;
        hand.Frame(game.selector, new(0, 0), new(4, 0)).Until(() => game.IsOpen, "the check");
        Assert.Equal((false, 0), (game.IsLastStep, game.field.ores.Count(ore => ore.IsMarked)));

        hand.Frame(game.selector, new(0, 0), new(1, 2)).Until(() => game.IsOpen, "the check");
        Assert.True(game.IsLastStep);
        // The frame passes over the fixed block, and neither it nor a reset takes that back.
        hand.Frame(game.selector, new(0, 0), new(7, 2)).Seconds(0.1f);
        Assert.Equal(18, game.selector.list_Selected.Count);
        game.Game_QuestionReset();
        Assert.Equal(6, game.field.ores.Count(ore => ore.IsMarked));
        hand.Frame(game.selector, new(2, 0), new(7, 2)).Seconds(0.1f);
        AssertRecord(open, game, "24", "1");
    }

    [Fact]
    public async Task A_tap_gives_a_taken_ore_back_but_no_second_half_of_a_double_one_does()
    {
        await using var open = await OpenGame.Open("P234", OpenGame.Records(5, new { question = "(2x2)+?=2x3", answer = 2 }));
        var game = open.Ask<OreGame>();
        open.Stage.TapQuickly(open.Stage.PlaceOf(game.field[new(0, 2)].Object));
        ((IHand)open.Stage).Frame(game.selector, new(1, 2), new(2, 2)).Seconds(0.1f);
        Assert.Equal(3, game.selector.list_Selected.Count);
        open.Stage.Tap(game.field[new(2, 2)].Object);
        Assert.Equal((2, false), (game.selector.list_Selected.Count, game.field[new(2, 2)].IsMarked));
        // The first block stays.
        open.Stage.Tap(game.field[new(0, 0)].Object);
        Assert.Equal((2, true), (game.selector.list_Selected.Count, game.field[new(0, 0)].IsMarked));
    }

    [Theory]
    [InlineData("3x4=?,4x3=?", 12)]
    [InlineData("3x4x2", 24)]
    [InlineData("3x8x2", 48)]
    public async Task Who_copies_the_hand_solves_the_first_sum(string question, int answer)
    {
        await using var open = await OpenGame.Open("P234", OpenGame.Records(5, new { question, answer }));
        var game = open.Ask<OreGame>();
        IHand hand = open.Stage;
        List<Vector2> pressed = [];
        RandomTScaleScript.ShowHandNow();
        hand.Until(() =>
        {
            if (Finder.First<ShowingHand>() is { IsInSight: true, IsPressing: true } showing)
                pressed.Add(showing.fingertip.MiddleOnStage);
            return pressed.Count > 0 && Finder.First<ShowingHand>() is not { IsInSight: true };
        }, "the hand's frame");
        hand.Drag(pressed[0], pressed[^1]).Seconds(0.1f);
        Assert.Equal(game.Wanted, game.selector.list_Selected.Count);
    }

    [Fact]
    public async Task The_hand_also_comes_to_who_has_taken_all_ores()
    {
        await using var open = await OpenGame.Open("P234", OpenGame.Records(5, new { question = "2x3=?,3x2=?", answer = 6 }));
        var game = open.Ask<OreGame>();
        IHand hand = open.Stage;
        hand.Frame(game.selector, new(0, 0), new(1, 2)).Until(() => game is { IsLastStep: true, IsOpen: true }, "the second train");
        hand.Frame(game.selector, new(0, 0), new(10, 7)).Until(() => game.IsOpen, "the loading");
        Assert.False(open.HandPressesGo());
    }

    [Theory]
    [InlineData(1, "1", "(2x2)+?=2x3")]
    [InlineData(2, "0", "(2x2)+?!=2x3")]
    public async Task Only_the_missing_ores_are_judged_and_the_record_keeps_what_was_asked(int lastColumn, string correct, string sign)
    {
        await using var open = await OpenGame.Open("P234", OpenGame.Records(5, new { question = "(2x2)+?=2x3", answer = 2 }));
        var game = open.Ask<OreGame>();
        IHand hand = open.Stage;
        hand.Frame(game.selector, new(0, 2), new(lastColumn, 2)).Seconds(0.1f);
        game.Game_QuestionSubmit();
        hand.Until(() => game.question_Object.Text == Sums.Write(sign, $"{lastColumn + 1}"), "what was taken, on the sign");
        hand.Until(() => game.question_Object.Text == Sums.Write("(2x2)+?=2x3", "2"), "the right answer");
        Assert.Equal(("2", correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_frame_gives_back_what_it_leaves_but_not_what_an_earlier_one_took()
    {
        await using var open = await OpenGame.Open("P234", OpenGame.Records(5, new { question = "(2x2)+?=2x3", answer = 2 }));
        var game = open.Ask<OreGame>();
        IHand hand = open.Stage;
        hand.Frame(game.selector, new(5, 5), new(6, 5)).Seconds(0.1f);
        hand.Press(At(game, 5, 7)).MoveTo(At(game, 8, 7));
        hand.MoveTo(At(game, 5, 7)).Release().Seconds(0.1f);
        Assert.Equal(3, game.selector.list_Selected.Count);

        // Passing over the earlier ones and leaving them takes them back.
        hand.Press(At(game, 4, 5)).MoveTo(At(game, 6, 5)).MoveTo(At(game, 4, 5)).Release().Seconds(0.1f);
        Assert.Equal([game.field[new(5, 7)], game.field[new(4, 5)]], game.selector.list_Selected);
    }

    [Fact]
    public async Task What_a_pause_kept_from_the_train_is_loaded_with_GO()
    {
        await using var open = await OpenGame.Open("P234", OpenGame.Records(5, new { question = "2x3=?,3x2=?", answer = 6 }));
        var game = open.Ask<OreGame>();
        IHand hand = open.Stage;
        hand.Frame(game.selector, new(0, 0), new(1, 2)).Until(() => game is { IsLastStep: true, IsOpen: true }, "the second train");
        hand.Press(At(game, 0, 0)).MoveTo(At(game, 2, 1));
        GameClock.Scale = 0;
        hand.Seconds(0.1f);
        GameClock.Scale = 1;
        hand.Release().Seconds(0.1f);
        Assert.Equal((true, 0), (game.IsOpen, game.train.Count));
        game.Game_QuestionSubmit();
        hand.Until(() => game.train.Count == 6, "the loading");
    }

    private static Vector2 At(OreGame game, int column, int row) =>
        game.selector.Object.OnStage(game.field.layout.PlaceOf(new Cell(column, row)));

    private static void AssertRecord(OpenGame open, OreGame game, string answer, string correct)
    {
        game.Game_QuestionSubmit();
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }
}
