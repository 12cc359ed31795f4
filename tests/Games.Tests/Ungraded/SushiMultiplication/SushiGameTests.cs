/*
 * Plays the multiplication scene through a simulated hand and reads the outcome from the game
 * manager's sheet, customer and list of answers. The tests share one question, 1357 × 35, opened
 * at level 4. Missing digits are put on their plates by Serve, which finds the pieces through
 * Piece. After a full row the tests wait until the game is open again before they serve the next
 * one.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.SushiMultiplication;

namespace Tolvik.Games.Tests.SushiMultiplication;

public class SushiGameTests
{
    private const string Scene = "P345_First";

    /// <summary>1357 × 35: the thousands and hundreds of 6785 are missing first.</summary>
    private static readonly string Questions = OpenGame.Records(7, new
    {
        question = 1357, question_multiplier_1 = 30, question_multiplier_2 = 5, question_row_1 = 6785, question_row_2 = 40710,
        answer = 47495, difficulty = 4,
    });

    [Fact]
    public async Task A_digit_stays_on_the_tray_and_a_press_takes_it_back_from_its_plate()
    {
        await using var open = await OpenGame.Open(Scene, Questions, level: 4);
        var game = open.Ask<ZizovidodeManager>();
        // Places count from the ones: in row 2, which holds 6785, place 3 lacks its 6 and place 0
        // shows the given 5.
        var (piece, plate, given) = (Piece(game, "6"), game.sheet[2, 3], game.sheet[2, 0]);
        IHand hand = open.Stage;
        hand.Put(piece, plate.slot!).Seconds(0.5f);
        Assert.Equal(("6", null), (plate.Digit, piece.Slot));
        Assert.DoesNotContain(Finder.All<ShowingHand>(), shown => shown.IsInSight); // It helps who has done nothing.
        // The 7 is let go 30 units beside the middle of the occupied plate, and then a given digit
        // is tapped; neither changes what the sheet holds.
        var besideIt = plate.Object.MiddleOnStage + new Vector2(30, 0);
        hand.Press(Piece(game, "7").Object).MoveTo(besideIt).Release().Seconds(0.5f).Tap(given.Object);
        Assert.True(open.HandPressesGo(plate.Object)); // So the "6" makes room.
        Assert.Equal(("6", "5"), (plate.Digit, given.Digit));
        hand.Drag(plate.Object, piece.Object);
        Assert.Equal("??85", game.sheet.Read(2));
    }

    [Fact]
    public async Task A_wrong_row_costs_patience_and_the_third_one_the_question()
    {
        await using var open = await OpenGame.Open(Scene, Questions, level: 4);
        var game = open.Ask<ZizovidodeManager>();
        foreach (var patience in new[] { 2, 1 })
        {
            // 7 and 6 change places here, so the row reads 7685 instead of 6785; once the game
            // opens again both plates are empty.
            Serve(open.Stage, game, "76");
            Assert.Equal((patience, 0), (game.customer.Patience, game.userAnswerList.Count));
            open.Stage.Until(() => game.IsOpen);
            Assert.Equal("??85", game.sheet.Read(2));
        }
        // A right row in between doesn't give patience back: the next slip, 04710 for 40710, is
        // still the third one and ends the question with "0".
        Serve(open.Stage, game, "67");
        open.Stage.Until(() => game.IsOpen);
        Assert.Equal(("6785", "??710"), (game.sheet.Read(2), game.sheet.Read(3)));
        Serve(open.Stage, game, "04");
        Assert.Equal(("004710", "0"), open.OnlyAnswer());
        Assert.Equal(Customer.MostPatience, game.customer.Patience);
    }

    /// <summary>It has a sum of its own, which is written as those of its level: here in three rows.</summary>
    [Fact]
    public async Task The_tutorial_costs_no_question()
    {
        await using var open = await OpenGame.Open(Scene, Questions, level: 4);
        var game = open.Ask<ZizovidodeManager>(withTutorial: true);
        Assert.True(game.IsTutorial);
        foreach (var digits in new[] { "67", "40" })
        {
            Serve(open.Stage, game, digits);
            open.Stage.Until(() => game.IsOpen);
        }
        Serve(open.Stage, game, string.Concat(game.Missing.OrderByDescending(plate => plate.Place).Select(plate => plate.RightDigit)));
        open.Ask<ZizovidodeManager>();
        Assert.Equal((false, 0, 0), (game.IsTutorial, game.currentQuestionIndex, game.userAnswerList.Count));
    }

    /// <summary>From the highest place down.</summary>
    private static void Serve(IHand hand, ZizovidodeManager game, string digits)
    {
        // Zip pairs plates and digits in order, so "76" puts 7 on place 3 and 6 on place 2. The
        // plates are gathered beforehand, as Missing changes while they are filled.
        foreach (var (plate, digit) in game.Missing.OrderByDescending(cell => cell.Place).ToArray().Zip(digits))
            hand.Put(Piece(game, $"{digit}"), plate.slot!);
    }

    private static SnapPiece Piece(ZizovidodeManager game, string digit) => game.pieces.First(piece => piece.Value == digit);
}
