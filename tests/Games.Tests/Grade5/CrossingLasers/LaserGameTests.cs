using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade5.CrossingLasers;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.CrossingLasers;

public class LaserGameTests
{
    private static readonly string Steps = OpenGame.Records(7, new
    {
        question = "(14, 20)", answer_x = 7, answer_y = 4, diff_x = 2, diff_y = 5, difficulty = 5, initial_x = 7, initial_y = 4,
    });

    [Theory]
    [InlineData("P225_AL", 7, 4, "(7, 4)", "1")]
    [InlineData("P225", 4, 7, "(4, 7)", "0")]
    [InlineData("P225_First", 7, 4, "(14, 20)", "1")]
    public async Task The_point_where_the_lasers_cross_is_recorded(string scene, int x, int y, string answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, Steps, level: 5);
        var game = open.Ask<LaserGame>();
        IHand hand = open.Stage;
        hand.Cross(game, new(x, y)).Tap(OpenGame.Go);
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task An_answer_is_what_is_seen_also_where_no_laser_was_touched()
    {
        await using var open = await OpenGame.Open("P225", Steps, level: 5);
        open.Ask<LaserGame>();
        open.Stage.Tap(OpenGame.Go);
        Assert.Equal(("(0, 0)", "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_fixed_laser_stays_and_a_free_one_stops_at_the_end_of_its_axis()
    {
        var fixedAt3 = new { question = "(3, 9)", answer_x = 3, answer_y = 9, initial_x = 3, difficulty = 1 };
        await using var open = await OpenGame.Open("P225", OpenGame.Records(7, fixedAt3));
        var game = open.Ask<LaserGame>();
        IHand hand = open.Stage;
        var (x, y) = (game.chart.draggableXObject.Object, game.chart.draggableYObject.Object);
        hand.Drag(x.MiddleOnStage, x.MiddleOnStage + new Vector2(300, 0));
        hand.Drag(y.MiddleOnStage, y.MiddleOnStage + new Vector2(0, 1400)).Seconds(0.5f);
        Assert.Equal(new Cell(3, 10), game.chart.Crossing);
    }

    [Fact]
    public async Task A_laser_is_also_held_by_its_light()
    {
        await using var open = await OpenGame.Open("P225_AL", Steps, level: 5);
        var chart = open.Ask<LaserGame>().chart;
        IHand hand = open.Stage;
        hand.Drag(Mark(5, 0), Mark(5, 6)).Seconds(0.5f);
        hand.Drag(Mark(0, 3), Mark(4, 3)).Seconds(0.5f);
        Assert.Equal(new Cell(4, 6), chart.Crossing);

        Vector2 Mark(int x, int y) => chart.grid.Object.OnStage(chart.grid.Layout.PlaceOf(new Cell(x, y)));
    }

    [Fact]
    public async Task Who_taps_the_point_itself_is_shown_what_to_drag()
    {
        await using var open = await OpenGame.Open("P225_AL", Steps, level: 5);
        var grid = open.Ask<LaserGame>().chart.grid;
        var point = grid.Object.OnStage(grid.Layout.PlaceOf(new Cell(7, 4)));
        open.Stage.Tap(point).Seconds(1).Tap(point).Seconds(0.5f);
        Assert.True(open.Stage.Find<ShowingHand>().IsInSight);
    }

    [Fact]
    public async Task The_first_build_posts_each_coordinate_by_itself()
    {
        await using var open = await OpenGame.Open("P225_First", Steps, level: 5);
        var posted = new Playthrough(open.Stage).Play().Posted;
        Assert.Contains("\"answer_x\":\"14\",\"answer_y\":\"20\",\"correct\":1", posted);
    }

    [Fact]
    public async Task The_bonus_of_the_first_build_waits_until_the_clouds_have_gone()
    {
        await using var open = await OpenGame.Open("P225_First", Steps);
        var game = open.Ask<P32_ScriptManager>();
        Assert.Equal(240, game.timeBonus, 0.2f);
        Assert.All(game.cloudsObjectArray, cloud => Assert.False(cloud.Active));
        open.Stage.Seconds(2);
        Assert.Equal(238, game.timeBonus, 0.2f);
    }

    [Fact]
    public async Task The_clouds_of_the_first_build_wait_until_the_tutorial_is_over()
    {
        await using var open = await OpenGame.Open("P225_First", Steps);
        var game = open.Ask<P32_ScriptManager>(withTutorial: true);
        Assert.DoesNotContain(game.cloudsObjectArray, cloud => cloud.Active);
        IHand hand = open.Stage;
        hand.Cross(game, new(3, 5)).Tap(OpenGame.Go).Until(() => game.closingCards[0].Object.Active, "the praise").Seconds(0.5f);
        hand.Tap(game.closingCards[0].button.Object).Seconds(1);
        Assert.DoesNotContain(game.cloudsObjectArray, cloud => !cloud.Active);
        Assert.Equal((false, false), (game.IsTutorial, game.IsOpen));
        var bonus = game.timeBonus;
        hand.Seconds(1);
        Assert.Equal(bonus - 1, game.timeBonus, 0.1f);
    }
}
