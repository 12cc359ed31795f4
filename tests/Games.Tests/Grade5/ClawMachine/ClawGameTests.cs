using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade5.ClawMachine;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade5;

public class ClawGameTests
{
    private const string Task = "Which shapes are of this kind?", Kites = Task + "\nKite: 2 equal sides meet; so do the other 2";

    private static readonly string Rectangles = OpenGame.Records(7, new
    {
        question = "Rectangle", answer = "Rectangle, Square", optionList = "Rectangle, Square",
        answer_option_1 = "Rectangle", answer_option_2 = "Square", answer_option_3 = "Kite",
        answer_option_4 = "Rhombus", answer_option_5 = "Hexagon",
        answerOption_1 = "Rectangle", answerOption_2 = "Square", answerOption_3 = "Kite",
        answerOption_4 = "Rhombus", answerOption_5 = "Hexagon",
    });

    [Theory]
    [InlineData("P297_AL")]
    [InlineData("P297_Proto")]
    public async Task The_claw_fetches_one_shape_after_the_other_and_brings_it_back_at_a_later_tap(string scene)
    {
        await using var open = await OpenGame.Open(scene, Rectangles);
        var (stage, game) = (open.Stage, open.Ask<ClawGame>());
        var (square, kite) = (Option(game, "Square"), Option(game, "Kite"));
        stage.TapQuickly(kite.Object.Name).Tap(square.Object).Until(() => game.IsOpen);
        Assert.Equal((true, true), (kite.isLocatedSlot, square.isLocatedSlot));
        Assert.Equal(kite.SlotPosition.Y, kite.Object.Y, 1f);
        Fetch(stage, game, "Kite");
        Assert.Equal(kite.QuestionPosition.Y, kite.Object.Y, 1f);
        Fetch(stage, game, "Rectangle");
        stage.Pull(game.lever);
        stage.Until(() => !game.IsOpen);
        Assert.Equal(("Square, Rectangle, ", "1"), open.OnlyAnswer());
        Assert.DoesNotContain(game.optionScriptArray, option => option.isLocatedSlot);
    }

    [Fact]
    public async Task Who_pulls_the_dark_lever_is_shown_what_to_touch_first()
    {
        await using var open = await OpenGame.Open("P297_AL", Rectangles);
        open.Stage.Tap(open.Ask<ClawGame>().lever.Object).Seconds(0.5f);
        Assert.True(open.Stage.Find<ShowingHand>().IsInSight);
    }

    [Theory]
    [InlineData("P297_AL")]
    [InlineData("P297_Proto")]
    public async Task The_lever_rests_while_no_shape_is_picked(string scene)
    {
        await using var open = await OpenGame.Open(scene, Rectangles);
        var (stage, game) = (open.Stage, open.Ask<ClawGame>());
        Rests();
        Fetch(stage, game, "Kite");
        Assert.True(game.lever.IsReady);
        Fetch(stage, game, "Kite");
        Rests();

        void Rests()
        {
            stage.Tap(game.lever.ball).Seconds(1);
            Assert.Equal((true, false), (game.IsOpen, game.lever.IsReady));
        }
    }

    [Fact]
    public async Task A_lever_that_is_pulled_while_the_claw_is_under_way_waits_for_it()
    {
        await using var open = await OpenGame.Open("P297_AL", Rectangles);
        var (stage, game) = (open.Stage, open.Ask<ClawGame>());
        stage.Tap(Option(game, "Square").Object).Seconds(0.5f).Tap(Option(game, "Rectangle").Object).Seconds(0.5f);
        stage.Pull(game.lever);
        stage.Until(() => !game.IsOpen && !game.IsBetweenMoves);
        Assert.Equal(("Square, Rectangle, ", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task After_a_broken_robot_the_right_shapes_ride_in_again_and_a_pause_ends_its_smoke()
    {
        await using var open = await OpenGame.Open("P297_Proto", Rectangles);
        var (stage, game) = (open.Stage, open.Ask<ClawGame>());
        Fetch(stage, game, "Kite");
        stage.Pull(game.lever);
        stage.Until(() => game.explosionParticle.Active).Tap("pause").Seconds(1).Tap("resume").Seconds(0.2f);
        Assert.False(game.explosionParticle.Active);
        stage.Seconds(5);
        var shown = game.optionScriptArray.Where(option => option.Object.Active).Select(option => option.Card.Key);
        Assert.Equal(["Rectangle", "Square"], shown.Order());
        Assert.Equal(("Kite, ", "0"), open.OnlyAnswer());
        Assert.All(game.optionScriptArray, option => Assert.True(option.Object.Active && !option.glowSpriteObject.Active));
    }

    [Fact]
    public async Task The_tutorial_leaves_the_shapes_in_their_slots_until_the_robot_is_right()
    {
        await using var open = await OpenGame.Open("P297_Proto", Rectangles);
        var (stage, game) = (open.Stage, open.Ask<ClawGame>(withTutorial: true));
        Fetch(stage, game, "Kite");
        Fetch(stage, game, "Square");
        stage.Pull(game.lever);
        stage.Until(() => stage.Shows("That's not right. Try again.")).Until(() => game.IsOpen);
        Assert.True(game.IsTutorial && Option(game, "Kite").isLocatedSlot);
        stage.Until(() => stage.Shows("Tap the lever to submit"));
        Fetch(stage, game, "Rhombus");
        stage.Pull(game.lever);
        stage.Until(() => stage.Shows("PLAY"));
        open.Ask<ClawGame>();
        Assert.Equal((false, 0, "Rectangle"), (game.IsTutorial, game.userAnswerList.Count, game.Order.Family));
    }

    [Fact]
    public async Task The_older_machine_fills_its_slots_without_gaps_and_empties_them_after_a_mistake_in_the_tutorial()
    {
        await using var open = await OpenGame.Open("P297", Rectangles);
        var (stage, game) = (open.Stage, open.Ask<P61_GameManager_297>(withTutorial: true));
        Put("Pentagon");
        stage.Tap(stage.Find<GoButton>().Object).Until(() => !game.IsOpen).Until(() => game.IsOpen);
        Assert.True(game.IsTutorial && !game.HasAnswer && game.optionObjectArray.All(piece => piece.Slot is null));
        Put("Square");
        Put("Kite");
        Put("Rhombus");
        stage.Tap(stage.Find<GoButton>().Object).Until(() => stage.Shows("PLAY"));
        open.Ask<P61_GameManager_297>();
        foreach (var shape in new[] { "Hexagon", "Square", "Rectangle" })
            Put(shape);
        stage.TakeOut(Piece("Hexagon")).Seconds(0.5f);
        Assert.Equal(game.slots.places[0].X, Piece("Square").Object.X, 1f);
        stage.Tap(stage.Find<GoButton>().Object).Until(() => !game.IsOpen);
        Assert.Equal(("Square, Rectangle, ", "1"), open.OnlyAnswer());

        void Put(string shape) => stage.Put(Piece(shape), game.slots);

        SnapPiece Piece(string shape) => game.optionObjectArray.First(piece => piece.Value == shape);
    }

    [Theory]
    [InlineData("P297_AL", "Kite", Kites)]
    [InlineData("P297_Proto", "Kite", Kites)]
    [InlineData("P297", "Kite", Kites)]
    [InlineData("P297_AL", "Isocelestriangle", Task + "\nIsosceles Triangle: At least 2 equal sides")]
    public async Task Who_looks_for_a_family_that_schools_disagree_on_can_read_what_makes_one(string scene, string family, string task)
    {
        await using var open = await OpenGame.Open(scene, AskingFor(family, times: 7));
        open.Ask<ShapeOrderGame>();
        Assert.True(open.Stage.Shows(task));
    }

    [Fact]
    public async Task The_question_after_one_about_kites_has_the_usual_task()
    {
        await using var open = await OpenGame.Open("P297_Proto", AskingFor("Kite", times: 1));
        var (stage, game) = (open.Stage, open.Ask<ClawGame>());
        Fetch(stage, game, "Kite");
        stage.Pull(game.lever);
        Assert.True(stage.Shows(Kites));
        open.Ask<ClawGame>();
        Assert.Equal((false, true), (stage.Shows(Kites), stage.Shows(Task)));
    }

    /// <summary>The first questions ask for this family, the others for rectangles.</summary>
    private static string AskingFor(string family, int times) => new Regex("""(?<="question":")Rectangle""").Replace(Rectangles, family, times);

    /// <summary>The claw takes a shape to its slot, or back.</summary>
    private static void Fetch(PlayStage stage, ClawGame game, string shape) =>
        stage.Tap(Option(game, shape).Object).Until(() => !game.IsOpen).Until(() => game.IsOpen);

    private static P61_OptionScript_297 Option(ClawGame game, string shape) =>
        game.optionScriptArray.First(option => option.Card.Key == shape);
}
