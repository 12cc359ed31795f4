using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade5.VirusGrid;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class VirusGameTests
{
    private static Task<OpenGame> Open(string scene, string first, string second, int level = 1) =>
        OpenGame.Open(scene, OpenGame.Records(5, new { question_param_1 = first, question_param_2 = second, answer = "" }), level: level);

    [Fact]
    public async Task The_numerator_runs_round_between_two_tens()
    {
        await using var open = await Open("P316", "0.5", "0.5");
        var (game, hand) = (open.Ask<ProductGame>(), (IHand)open.Stage);
        Assert.Equal(20, game.UserNumerator);
        hand.Tap(game.numeratorLeftButton.Object);
        Assert.Equal(30, game.UserNumerator);
        hand.Tap(game.numeratorRightButton.Object).Tap(game.numeratorRightButton.Object);
        Assert.Equal(21, game.UserNumerator);
    }

    [Theory]
    [InlineData(0, 0, "0.25", "1")]
    [InlineData(0, 1, "2.5", "0")]
    [InlineData(1, 0, "0.26", "0")]
    public async Task Numerator_and_point_must_both_be_right(int tooMany, int tooFar, string answer, string correct)
    {
        await using var open = await Open("P316", "0.5", "0.5");
        var (game, hand) = (open.Ask<ProductGame>(), (IHand)open.Stage);
        while (game.UserNumerator < 25 + tooMany)
            hand.Tap(game.numeratorRightButton.Object);
        hand.PutPoint(game.draggedObjectScript, game.RowOf(25).RightPoint + tooFar);
        game.TrySubmit();
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task GO_waits_for_the_number_and_the_point()
    {
        await using var open = await Open("P316", "0.5", "0.5");
        var (game, hand) = (open.Ask<ProductGame>(), (IHand)open.Stage);
        hand.PutPoint(game.draggedObjectScript, 1);
        Assert.False(game.HasAnswer);
        hand.Tap(game.numeratorRightButton.Object);
        Assert.True(game.HasAnswer);
    }

    /// <summary>One hand holds it, the other taps GO.</summary>
    [Fact]
    public async Task The_point_counts_while_it_is_held()
    {
        await using var open = await Open("P316", "0.5", "0.2");
        var (game, dial) = (open.Ask<ProductGame>(), open.Stage.Find<P33_DraggedDialScript_316>());
        var place = new Vector2(P33_DraggedDialScript_316.XOf(game.RowOf(10).RightPoint), 0);
        open.Stage.Press(dial.point).MoveTo(dial.Object.OnStage(place));
        game.TrySubmit();
        open.Stage.Release();
        Assert.Equal(("0.1", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task Each_virus_swells_as_it_is_counted()
    {
        await using var open = await Open("P316", "0.5", "0.5");
        var (game, hand) = (open.Ask<ProductGame>(), (IHand)open.Stage);
        while (game.UserNumerator < 25)
            hand.Tap(game.numeratorRightButton.Object);
        hand.PutPoint(game.draggedObjectScript, game.RowOf(25).RightPoint);
        game.TrySubmit();
        var swollen = new HashSet<SceneObject>();
        open.Stage.BeforeFrame = () => swollen.UnionWith(game.finalScreenScript.cells.Select(cell => cell.icon.Object).Where(icon => icon.LocalScale.X > 1.4f));
        hand.Until(() => game.finalScreenScript.fraction.Text.Contains("25"), "the count").Seconds(0.1f);
        Assert.Equal(25, swollen.Count);
    }

    [Fact]
    public async Task Noughts_follow_a_new_numerator_while_the_point_stays()
    {
        await using var open = await Open("P316", "0.3", "0.3");
        var (game, hand) = (open.Ask<ProductGame>(), (IHand)open.Stage);
        var dial = game.draggedObjectScript;
        hand.PutPoint(dial, 4);
        for (var i = 0; i < 10; i++)
            hand.Tap(game.numeratorRightButton.Object);
        hand.Seconds(0.3f);
        var shown = dial.figures.Where(figure => figure.Alpha > 0.5f).Select(figure => figure.Text);
        Assert.Equal(dial.Number.ToDecimal(), string.Concat(shown));
    }

    [Fact]
    public async Task The_tutorial_lets_the_child_correct_what_it_has_set()
    {
        await using var open = await Open("P316", "0.3", "0.3");
        var (game, hand) = (open.Ask<ProductGame>(withTutorial: true), (IHand)open.Stage);
        Assert.Equal(25, game.Asked.Viruses);
        while (game.UserNumerator < 25)
            hand.Tap(game.numeratorRightButton.Object);
        hand.PutPoint(game.draggedObjectScript, 4);
        game.TrySubmit();
        hand.Until(() => game.IsOpen, "the second try").Seconds(2.5f);
        Assert.Equal((25, 4, true), (game.UserNumerator, game.draggedObjectScript.KeyPoint, game.IsTutorial));
        hand.PutPoint(game.draggedObjectScript, game.RowOf(25).RightPoint);
        game.TrySubmit();
        new Playthrough(open.Stage).ReachQuestion();
        Assert.Equal((false, 9, 0), (game.IsTutorial, game.Asked.Viruses, game.userAnswerList.Count));
    }

    [Fact]
    public async Task A_reset_rolls_both_wheels_to_nought_and_the_number_is_recorded_plainly()
    {
        await using var open = await Open("P317_AL", "0.75", "0.25", level: 3);
        var (game, hand) = (open.Ask<GameManager_Decimalware2>(), (IHand)open.Stage);
        Assert.Equal(1, game.panelAnswerUnit.Value);
        hand.Turn(game.panelAnswerUnit.wheels[0], 7);
        game.TapButtonReset();
        Assert.Equal(0, game.panelAnswerUnit.Value);
        hand.Turn(game.panelAnswerUnit.wheels[1], 3);
        game.TrySubmit();
        Assert.Equal(("3", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_screen_shows_at_once_what_the_charges_cover()
    {
        await using var open = await Open("P317_AL", "0.56", "0.08", level: 2);
        var (game, hand) = (open.Ask<GameManager_Decimalware2>(), (IHand)open.Stage);
        Color Cell(int index) => game.screen.cells[index].Color;
        var (free, infected) = (Cell(99), Cell(55));
        hand.Turn(game.panelAnswerUnit.wheels[1], 7);
        Assert.Equal((false, true), (Cell(55) == infected, Cell(56) == free));
        hand.Turn(game.panelAnswerUnit.wheels[1], 8);
        Assert.NotEqual(free, Cell(56));
    }

    [Fact]
    public async Task Once_is_an_answer_too()
    {
        await using var open = await Open("P317_AL", "0.4", "0.4");
        var (game, hand) = (open.Ask<GameManager_Decimalware2>(), (IHand)open.Stage);
        Assert.False(game.HasAnswer);
        hand.Turn(game.panelAnswerUnit.wheels[1], 2).Turn(game.panelAnswerUnit.wheels[1], 1).Tap(OpenGame.Go);
        Assert.Equal(("1", "1"), open.OnlyAnswer());
    }
}
