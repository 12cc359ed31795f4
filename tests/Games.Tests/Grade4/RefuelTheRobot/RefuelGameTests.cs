using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Grade4.RefuelTheRobot;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade4;

public class RefuelGameTests
{
    private static readonly string Questions =
        OpenGame.Records(7, new { question = "13x18", question_param_1 = 10, question_param_2 = 10, difficulty = 1 });

    private static IHand Drag(IHand hand, TwoPanelGame game, int number, int cell) => hand.Drag(
        game.optionButtonObjectArray.First(button => button.Value == number).Object, game.slotScriptArray[cell].Object);

    [Fact]
    public async Task A_cell_takes_its_two_factors_in_any_order_and_no_other()
    {
        await using var open = await OpenGame.Open("P259_AL", Questions);
        var (game, stage) = (open.Ask<TwoPanelGame>(), (IHand)open.Stage);
        var cell = game.slotScriptArray[1];
        Drag(stage, game, 3, 1).Seconds(0.5f);
        Assert.Equal([10, 8], cell.Wanted);
        // The buttons come back only when the refused chip has gone.
        Assert.Equal(0, game.optionButtonObjectArray[0].face.Object.LocalScale.X);
        Drag(stage, game, 8, 1).Seconds(1);
        Assert.Equal([10, 8], cell.Wanted);

        Drag(stage, game, 8, 1).Seconds(0.3f);
        Assert.Equal([10], cell.Wanted);
        Drag(stage, game, 10, 1).Seconds(2.5f);
        Assert.Equal((true, "80", 1f), (cell.IsComplete, cell.combinedLabelClass.Text, cell.combinedLabelClass.Object.LocalScale.X));
        Drag(stage, game, 8, 1).Seconds(1.5f);
        Assert.All(game.chips, chip => Assert.False(chip.Object.Active && chip.Object.LocalScale.X > 0));
    }

    [Fact]
    public async Task A_chip_that_a_pause_takes_out_of_the_hand_is_gone_and_another_can_be_pulled_at_once()
    {
        await using var open = await OpenGame.Open("P259_AL", Questions);
        var (game, stage) = (open.Ask<TwoPanelGame>(), (IHand)open.Stage);
        stage.Press(game.optionButtonObjectArray[0].Object).MoveTo(game.slotScriptArray[0].Object);
        GameClock.Scale = 0;
        stage.Seconds(0.2f);
        GameClock.Scale = 1;
        stage.Release();
        Assert.Equal([10, 10], game.slotScriptArray[0].Wanted);
        Drag(stage, game, 10, 0).Seconds(0.3f);
        Assert.Equal([10], game.slotScriptArray[0].Wanted);
    }

    [Fact]
    public async Task A_second_finger_neither_moves_nor_drops_what_the_first_one_holds()
    {
        await using var open = await OpenGame.Open("P259_AL", Questions);
        var (game, stage) = (open.Ask<TwoPanelGame>(), open.Stage);
        var (hand, first, second) = (new InputState(), game.optionButtonObjectArray[0].Object.MiddleOnStage, game.optionButtonObjectArray[1].Object.MiddleOnStage);
        var cell = game.slotScriptArray[0];
        Touch(1, first);
        Touch(1, cell.Object.MiddleOnStage);
        Touch(2, second);
        Touch(2, second + new Vector2(0, 90));
        Touch(2, null);
        Assert.Equal([10, 10], cell.Wanted);
        Touch(1, null);
        Assert.Equal([10], cell.Wanted);

        void Touch(int finger, Vector2? place)
        {
            if (place is null)
                hand.Fingers.Remove(finger);
            else
                hand.Fingers[finger] = place.Value;
            stage.Game.Frame(hand);
        }
    }

    [Fact]
    public async Task After_nine_comes_nought()
    {
        await using var open = await OpenGame.Open("P259_AL", Questions);
        var dial = open.Ask<TwoPanelGame>().dials[0];
        dial.IsLocked = false;
        dial.OnClickMinusNumberButton();
        Assert.Equal(9, dial.Digit);
        dial.OnClickIncreaseNumberButton();
        Assert.Equal(0, dial.Digit);
    }

    [Fact]
    public async Task In_the_plain_build_a_second_piece_sends_the_first_home_and_the_fourth_cell_submits()
    {
        await using var open = await OpenGame.Open("P259", Questions);
        var (game, stage) = (open.Ask<P53_GameManager_259>(), (IHand)open.Stage);
        Assert.Equal(["100", "30", "80", "24"], game.optionObjectArray[..4].Select(piece => piece.Value));
        stage.Put(game.optionObjectArray[3], game.slots[0]).Put(game.optionObjectArray[0], game.slots[0]);
        Assert.Equal([game.optionObjectArray[0]], game.slots[0].Pieces);
        Assert.Null(game.optionObjectArray[3].Slot);

        for (var cell = 1; cell < 4; cell++)
        {
            Assert.True(game.IsOpen);
            stage.Put(game.optionObjectArray[cell], game.slots[cell]);
        }
        Assert.Equal(("100, 30, 80, 24", "1"), open.OnlyAnswer());
    }

    /// <summary>Else the last free cell would hand it in.</summary>
    [Fact]
    public async Task The_tutorials_hand_first_exchanges_what_lies_wrongly()
    {
        await using var open = await OpenGame.Open("P259");
        var game = open.Ask<P53_GameManager_259>(withTutorial: true);
        // Of the two pieces with 40, either is right.
        ((IHand)open.Stage).Put(game.optionObjectArray[2], game.slots[1]).Put(game.optionObjectArray[^1], game.slots[^1]);
        open.CopyHand();
        Assert.Equal([null, game.optionObjectArray[2], null, game.optionObjectArray[3]], game.slots.Select(slot => slot.Piece));
    }
}
