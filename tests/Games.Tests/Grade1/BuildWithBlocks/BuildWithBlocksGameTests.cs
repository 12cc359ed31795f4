using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Grade1.BuildWithBlocks;
using Tolvik.Stage;
using static Tolvik.Games.Grade1.BuildWithBlocks.ShapeType;

namespace Tolvik.Games.Tests.Grade1;

public class BuildWithBlocksGameTests
{
    private const string House = """[{"id":"7","difficulty":"2","question":"Cube, Cone"},{"id":"8","difficulty":"1","question":"Cube"}]""";

    private static Vector2 PlaceOf(PlayStage stage, BuildWithBlocksGame game, int slot) => stage.PlaceOf(game.Layout.positionObjectList[slot]);

    private static void Put(PlayStage stage, BuildWithBlocksGame game, ShapeType solid, int slot) =>
        stage.Drag(stage.PlaceOf(game.ButtonOf(solid)), PlaceOf(stage, game, slot), 0.02f);

    private static ShapeType[] Placed(BuildWithBlocksGame game) => [.. game.Layout.colliderScriptList.Select(slot => slot.userShapeType)];

    private static string Seen(P22_QuestionScript_315 layout) => string.Join(' ', layout.displayObjectScriptList
        .SelectMany(display => display.mainParent.AllInChildren<SolidView>()).Where(solid => solid.Object.LocalScale.X > 0).Select(solid => solid.Name));

    /// <param name="moves">A solid and its slot, or the reset.</param>
    [Theory]
    [InlineData("P315", "Cube 0,Cone 1", "CUBE, CONE, ", "1")]
    [InlineData("P315", "Cone 0,Cube 1", "CONE, CUBE, ", "0")]
    [InlineData("P315", "Cube 0", "CUBE, NONE, ", "0")]
    [InlineData("P315", "Cube 0,Cube 1,Cone 1", "CUBE, CONE, ", "1")]
    [InlineData("P315", "Cube 0,Cone 1,reset", "NONE, NONE, ", "0")]
    [InlineData("P315_AL", "Cube 0", "Cube, ", "1")]
    [InlineData("P315_AL", "Cube 0,reset", "None, ", "0")]
    public async Task What_stands_in_the_slots_is_judged_and_recorded(string scene, string moves, string answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>());
        foreach (var move in moves.Split(','))
            if (move.Split(' ') is [var solid, var slot])
                Put(stage, game, BuildWithBlocksRules.Parse(solid), int.Parse(slot));
            else
                stage.Tap(game.resetButtonObject);
        stage.Tap(game.submitButtonObject);
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task In_every_layout_a_solid_lands_where_it_is_seen_however_the_composite_has_turned()
    {
        var questions = SolidLayout.All.SelectMany(layout => new BuildWithBlocksQuestions().MakeMany(layout.Slots.Length, 1, 60)
            .Where(question => BuildWithBlocksRules.Layouts(question.Solids).Contains(layout)).Take(5).Select(question => (layout, question.Solids)));
        await using var open = await OpenGame.Open("P315", House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>());
        foreach (var (layout, solids) in questions)
        {
            game.Layout.Object.Hide();
            game.currentQuestionParent = game.questionLayouts.Single(each => each.layout == layout);
            game.Layout.Object.Show();
            game.Layout.SetUpQuestion(solids);
            game.Layout.PutQuestionInScreen();
            stage.Seconds(1.3f);
            // A child aims roughly.
            foreach (var miss in (Vector2[])[new(-30, -35), new(30, 25)])
            {
                stage.Tap(game.resetButtonObject);
                foreach (var (slot, solid) in solids.Index())
                    stage.Drag(stage.PlaceOf(game.ButtonOf(solid)), PlaceOf(stage, game, slot) + miss, 0.02f);
                Assert.True(game.Layout.CheckIsCorrect(), $"{layout.Name}: {string.Join(' ', solids)} became {string.Join(' ', Placed(game))}");
            }
        }
    }

    [Fact]
    public async Task Who_tries_to_take_a_solid_out_is_not_sent_to_GO()
    {
        await using var open = await OpenGame.Open("P315_AL", House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>());
        Put(stage, game, CONE, 0);
        Assert.True(open.HandPressesGo());
        stage.Drag(PlaceOf(stage, game, 0), new(0, -350));
        Assert.False(open.HandPressesGo());
        Put(stage, game, CUBE, 0);
        Assert.True(open.HandPressesGo());
    }

    [Fact]
    public async Task A_solid_that_is_let_go_elsewhere_or_taken_into_a_pause_fills_nothing()
    {
        await using var open = await OpenGame.Open("P315", House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>());
        stage.Press(game.coneButtonObject).MoveTo(PlaceOf(stage, game, 1)).MoveTo(new(-2000, 0)).Release().Tap(game.cubeButtonObject);

        stage.Press(game.coneButtonObject).MoveTo(PlaceOf(stage, game, 1)).Key(Key.Escape).Seconds(1);
        Assert.False(game.Layout.Object.Active);
        stage.Release().Tap("resume").Seconds(1);
        Assert.Equal("questionCube questionCone", Seen(game.Layout));
        Assert.Equal([NONE, NONE], Placed(game));
        Put(stage, game, CONE, 1);
        Assert.Equal([NONE, CONE], Placed(game));
    }

    [Fact]
    public async Task A_pause_just_as_the_buttons_come_in_does_not_keep_them_away()
    {
        await using var open = await OpenGame.Open("P315", House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>());
        stage.Tap(game.submitButtonObject).Seconds(1).Until(() => game.cubeButtonObject.LocalScale.X > 0).Tap("pause").Seconds(1);
        Assert.False(game.IsOpen);
        open.Ask<BuildWithBlocksGame>();
        Put(stage, game, CUBE, 0);
        Assert.Equal([CUBE], Placed(game));
    }

    [Fact]
    public async Task A_second_finger_neither_takes_nor_drops_the_solid_of_the_first()
    {
        await using var open = await OpenGame.Open("P315", House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>());
        var hand = new InputState();
        (int Finger, Vector2? Place)[] moves =
        [
            (1, stage.PlaceOf(game.coneButtonObject)), (2, stage.PlaceOf(game.cubeButtonObject)),
            (1, PlaceOf(stage, game, 1)), (2, PlaceOf(stage, game, 0)), (2, null), (1, null),
        ];
        foreach (var (finger, place) in moves)
        {
            if (place is null)
                hand.Fingers.Remove(finger);
            else
                hand.Fingers[finger] = place.Value;
            stage.Game.Frame(hand);
        }
        Assert.Equal([NONE, CONE], Placed(game));
    }

    [Theory]
    [InlineData("P315")]
    [InlineData("P315_AL")]
    public async Task After_any_fumbling_the_game_can_be_played_to_its_end(string scene)
    {
        await using var open = await OpenGame.Open(scene);
        var (stage, dice) = (open.Stage, new Random(3));
        open.Ask<BuildWithBlocksGame>(withTutorial: true);
        for (var i = 0; i < 60; i++)
            stage.Drag(new Vector2(dice.Next(-540, 540), dice.Next(-940, -480)), new(dice.Next(-400, 400), dice.Next(-940, 500)), 0.1f)
                .Tap(new Vector2(dice.Next(-540, 540), dice.Next(-940, 300)));
        Assert.True(new Playthrough(stage) { WithTutorial = true }.Play().IsStored);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task The_plain_build_turns_a_wrong_composite_into_the_right_one()
    {
        await using var open = await OpenGame.Open("P315", House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>());
        Put(stage, game, CYLINDER, 0);
        stage.Seconds(0.2f);
        Assert.Equal("questionCube answerCylinder questionCone", Seen(game.Layout));
        stage.Tap(game.submitButtonObject).Seconds(1).Tap(game.resetButtonObject);
        Assert.Equal("answerCube answerCone", Seen(game.Layout));
    }

    [Theory]
    [InlineData(CONE, true)]
    [InlineData(CYLINDER, false)]
    public async Task The_childs_own_solids_stand_or_tumble_and_the_builder_shows_which(ShapeType roof, bool stands)
    {
        await using var open = await OpenGame.Open("P315", House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>());
        Put(stage, game, CUBE, 0);
        Put(stage, game, roof, 1);
        stage.Tap(game.submitButtonObject).Until(() => game.toy.Object.Active).Seconds(2.5f);
        Assert.True(game.hero.figure.IsIn(stands ? Hero.Glad : Hero.Startled));
        var shown = game.toy.solids.Where(solid => solid.Object.Active).ToArray();
        Assert.Equal(2, shown.Length);
        Assert.Equal(stands, shown[1].Object.X == shown[0].Object.X);
        Assert.False(open.Ask<BuildWithBlocksGame>().toy.Object.Active);
    }

    [Fact]
    public async Task The_adaptive_build_shows_the_right_solid_on_its_panel_until_it_is_tapped()
    {
        await using var open = await OpenGame.Open("P315_AL", """[{"id":"7","difficulty":"3","question":"Cylinder, Cube, Cone"}]""");
        var (stage, game) = (open.Stage, open.Ask<P22_GameManager_315_AL>());
        stage.Tap(game.submitButtonObject).Seconds(20);
        Assert.True(game.answerQuestionParent!.Object.ActiveInHierarchy);
        Assert.Equal("answerCylinder", Seen(game.answerQuestionParent));
        Assert.Empty(game.userAnswerList);
    }

    [Fact]
    public async Task The_tutorial_waits_for_the_cone_and_counts_nothing()
    {
        await using var open = await OpenGame.Open("P315", House);
        var (stage, game) = (open.Stage, open.Ask<BuildWithBlocksGame>(withTutorial: true));
        Put(stage, game, CUBE, 0);
        stage.Tap(game.submitButtonObject).Seconds(1.5f);
        Assert.True(stage.Shows("That's not right. Try again."));
        Assert.Equal("questionCone", Seen(game.Layout));
        stage.Seconds(1);
        Assert.True(stage.Shows("Drag the correct shape into the slot"));

        Put(stage, game, CONE, 0);
        stage.Tap(game.submitButtonObject).Seconds(5);
        Assert.True(game.IsTutorial);
        stage.Tap("next").Until(() => game.IsOpen);
        Assert.Equal(("7", 0, 0), (game.Question.id, game.userAnswerList.Count, game.userCorrectCount));
    }

    [Fact]
    public async Task A_random_question_keeps_to_what_each_slot_allows()
    {
        await using var open = await OpenGame.Open("P315", House);
        var layout = open.Ask<BuildWithBlocksGame>().Layout;
        layout.isOnlyCuboid[1] = true;
        layout.isAllowCuboid[0] = false;
        Assert.Equal(
            ["0 Cone, 0 Cube, 1 Cuboid, 1 Cylinder", "0 Cone, 1 Cube, 1 Cuboid, 0 Cylinder"],
            Enumerable.Range(0, 30).Select(_ => layout.SetUpRandomQuestion()).Distinct().Order());
    }

    [Fact]
    public async Task Solids_that_fit_no_layout_lead_back_kindly()
    {
        await using var open = await OpenGame.Open("P315", """[{"id":"7","difficulty":"4","question":"Cuboid, Cuboid, Cuboid, Cube"}]""");
        var stage = open.Stage;
        stage.Until(() => stage.Shows("I KNOW IT")).Seconds(0.5f).Tap("no").Seconds(1);
        Assert.True(stage.Shows("Oops!"));
    }
}
