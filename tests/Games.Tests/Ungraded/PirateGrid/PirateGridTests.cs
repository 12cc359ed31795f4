using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.PirateGrid;

namespace Tolvik.Games.Tests.Ungraded;

public class PirateGridTests
{
    private static readonly Voyage Fakes = new(new(2, 3), "3", new(5, 3), [new(2, 8), new(-2, 3), new(2, -1)]);

    private static Task<OpenGame> Open(int level, string answer = "-1,2") => OpenGame.Open("P342_AL", OpenGame.Records(7, new
    {
        questionparameter_1 = "-1,2", questionparameter_2 = level == 4 ? "x then y" : "3", answer,
        answeroption1 = "5,5", answeroption2 = "-5,5", answeroption3 = "0,-1",
    }), level: level);

    [Theory]
    [InlineData("x", 3, 2)]
    [InlineData("y", -3, -2)]
    [InlineData("x then y", -3, 2)]
    [InlineData("y then x", -3, 2)]
    public void A_point_is_reflected_over_the_axes(string how, int x, int y) =>
        Assert.Equal(new Cell(x, y), Voyage.Reflected(new(3, -2), how));

    [Theory]
    [InlineData(1, "3,-11", "", "1,1")]
    [InlineData(2, "", "", "1,1")]
    [InlineData(4, "3,1", "z", "1,1")]
    [InlineData(5, "3,1", "two", "1,1")]
    [InlineData(5, "3,1", "2", null)]
    public void What_leads_to_no_treasure_is_refused(int level, string given, string how, string? answer) =>
        Assert.Throws<FormatException>(() =>
            Voyage.Read(new() { questionparameter_1 = given, questionparameter_2 = how, answer = answer }, level));

    [Fact]
    public void Every_packed_question_tells_where_its_only_treasure_lies()
    {
        MakerCheck.GrowsHarder(new VoyageQuestions(), (voyage, level) =>
            Math.Abs(voyage.Answer.Column) + Math.Abs(voyage.Answer.Row) + 10 * Math.Max(0, level - 3));
        MakerCheck.AllCanBeRead<ResponseQuestion_P72_New>("342", (record, level) =>
        {
            var voyage = Voyage.Read(record, level);
            if (level == Voyage.Reflecting)
                Assert.Equal(Voyage.Reflected(voyage.Given, voyage.How), voyage.Answer);
            Assert.Equal(level == Voyage.Measuring ? 4 : 1, voyage.Bubbles.Distinct().Count());
            if (level == Voyage.Measuring)
                Assert.Equal(voyage.Answer, Assert.Single(SeaMap.Plane.Cells, point => (point.Column == voyage.Given.Column || point.Row == voyage.Given.Row)
                    && Math.Abs(point.Column - voyage.Given.Column) + Math.Abs(point.Row - voyage.Given.Row) == int.Parse(voyage.How)));
            return voyage;
        });
    }

    [Fact]
    public void Things_keep_off_the_axes_and_the_treasures_and_leave_a_way()
    {
        PointType[] things = [.. Enumerable.Repeat(PointType.Unwalkable, 60), .. Enumerable.Repeat(PointType.CrashLocation, 60)];
        for (var seed = 0; seed < 100; seed++)
        {
            var map = SeaMap.Draw(Fakes, things, new(seed));
            Assert.Equal(things.Length, map.Things.Distinct().Count());
            Assert.DoesNotContain(map.Things, point => point.Column == 0 && point.Row < 10 || point.Row == 0 && point.Column < 10);
            Assert.DoesNotContain(map.Things, point => Fakes.Bubbles.Any(bubble => SeaMap.AreNear(bubble, point)));
            Assert.Equal(Fakes.Answer, map.WayTo(default, Fakes.Answer)[^1]);
        }
    }

    [Fact]
    public async Task The_ship_goes_where_the_finger_is_and_only_as_far_as_the_sea()
    {
        await using var open = await Open(level: 1);
        var game = open.Ask<GameManager_RuzodededoZuzodi>();
        IHand hand = open.Stage;
        var ship = game.helm.Object.MiddleOnStage;
        Assert.Equal("(−1, 2)", game.questionText.Text);
        foreach (var nowhere in new Vector2[] { new(130, 20), new(300, 300) })
            hand.Press(ship + nowhere).Seconds(1).Release();
        Assert.Equal(default, game.ship.CurrentLocation);

        // On the axis nothing lies in the way, so a finger that stays down sails to its end.
        hand.Press(ship + new Vector2(-400, 90)).Seconds(7).Release();
        Assert.Equal(new Cell(-10, 0), game.ship.CurrentLocation);
        Assert.Equal(("(−10,0)", -1f), (game.ship.label.Text, game.ship.shipObject.LocalScale.X));
        Assert.False(game.ship.arrows.Find("left")!.Active);
        Assert.True(game.IsOpen);
    }

    [Fact]
    public async Task A_tap_during_a_step_comes_next_and_none_is_left_for_later()
    {
        await using var open = await Open(level: 1);
        var game = open.Ask<GameManager_RuzodededoZuzodi>();
        IHand hand = open.Stage;
        // The near side of what lies at the next point.
        var right = game.helm.Object.MiddleOnStage + new Vector2(150, 0);
        hand.Tap(right).Seconds(0.2f).Tap(right).Seconds(2);
        Assert.Equal(new Cell(2, 0), game.ship.CurrentLocation);
    }

    [Theory]
    [InlineData(1, "-1,2", "(-1,2)", "1")]
    [InlineData(4, "1,-2", "(1,-2)", "1")]
    [InlineData(5, "2,2", "(0,-1)", "0")] // A false treasure
    public async Task Where_the_ship_stops_is_the_answer(int level, string answer, string recorded, string correct)
    {
        await using var open = await Open(level, answer);
        var game = open.Ask<GameManager_RuzodededoZuzodi>();
        IHand hand = open.Stage;
        hand.Sail(game, game.Map.WayTo(default, Cell.Read(recorded)));
        Assert.Equal((recorded, correct), open.OnlyAnswer(isLast: correct == "0"));
        if (correct == "1")
            Assert.Equal((default, "(0,0)"), (game.ship.CurrentLocation, game.ship.label.Text));
    }

    [Fact]
    public async Task A_danger_ends_the_voyage_where_it_lies()
    {
        await using var open = await Open(level: 1);
        var game = open.Ask<GameManager_RuzodededoZuzodi>();
        var way = SeaMap.Plane.Cells.Where(point => game.Map[point] == PointType.CrashLocation)
            .Select(point => game.Map.WayTo(default, point)).Where(way => way.Count > 0).MinBy(way => way.Count)!;
        ((IHand)open.Stage).Sail(game, way);
        Assert.Equal(($"({way[^1].Write()})", "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task On_the_panel_a_near_number_takes_the_place_of_0()
    {
        var question = new { questionparameter_1 = "-2,9", questionparameter_2 = "y then x", answer = "2,-9" };
        await using var open = await OpenGame.Open("P342_AL", OpenGame.Records(7, question), level: 4);
        var (plane, numbers) = (open.Stage.Find<GameManager_RuzodededoZuzodi>().solvedPlane, Array.Empty<string>());
        new Playthrough(open.Stage) { Rightly = _ => false, OnMoment = Look }.PlayRounds(1);
        Assert.Equal(["−9", "−2"], numbers);

        void Look(string moment)
        {
            if (moment == "right answer")
                numbers = [.. plane.paper.numbers.AllInChildren<Label>().Select(label => label.Text)];
        }
    }

    [Fact]
    public async Task Neither_hand_nor_arrow_leads_a_ship_into_a_danger()
    {
        await using var open = await Open(level: 1);
        var game = open.Ask<GameManager_RuzodededoZuzodi>();
        Assert.True(HandComes());
        var way = SeaMap.Plane.Cells
            .Where(point => game.Map[point] == PointType.Walkable && game.Map[point with { Column = point.Column + 1 }] == PointType.CrashLocation)
            .Select(point => game.Map.WayTo(default, point)).Where(way => way.Count > 0).MinBy(way => way.Count)!;
        ((IHand)open.Stage).Sail(game, way);
        Assert.False(HandComes());
        Assert.False(game.ship.arrows.Find("right")!.Active);

        bool HandComes()
        {
            RandomTScaleScript.ShowHandNow();
            open.Stage.Seconds(1);
            return game.idleHint!.preMotionHandObject!.FindInChildren<ShowingHand>(hiddenToo: true)!.IsInSight;
        }
    }
}
