using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade4.ColumnGrid;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.ColumnGrid;

public class ColumnGameTests
{
    private const string Adaptive = "P193_AL", Plain = "P193", First = "P193_First";
    private static readonly string Questions = OpenGame.Records(3, new { question = "x1234+1234=2468" });

    [Fact]
    public async Task A_rocket_fills_the_lowest_blank_above_it_and_leaves_the_others()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions);
        var game = open.Ask<ColumnGame>();
        game.grid.Show(game.Asked, [(0, 1), (1, 1), (2, 1), (1, 3)]);
        Assert.Equal([false, true, false, true], game.grid.lanes.Select(lane => lane.Active));
        foreach (var (i, row) in new[] { 2, 1, 0 }.Index())
        {
            Assert.True(game.grid.lanes[1].Active);
            Assert.Equal([row], game.grid.sheet.Cells.Where(cell => cell.Place == 1 && cell.Digit == "" && cell.face.Alpha == 1).Select(cell => cell.Row));
            var digit = Send(open.Stage, game, game.grid.sheet[row, 1]);
            open.Stage.Until(() => game.grid.sheet[row, 1].Digit == digit);
            Assert.Equal(3 - i, game.grid.sheet.Cells.Count(cell => cell.Digit == ""));
        }
        Assert.Equal([false, false, false, true], game.grid.lanes.Select(lane => lane.Active));
    }

    [Fact]
    public async Task A_rocket_below_a_full_column_flies_off_and_comes_again()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions);
        var game = open.Ask<ColumnGame>();
        game.grid.Show(game.Asked, [(0, 0)]);
        var digit = Send(open.Stage, game, game.grid.sheet[0, 3]);
        var ship = game.conveyor.ships.Single(ship => ship.Digit == digit);
        Assert.False(ship.IsRiding);
        open.Stage.Until(() => ship.IsRiding);
        Assert.Equal("123? 1234 2468", string.Join(' ', game.grid.Written));
    }

    [Fact]
    public async Task A_digit_that_is_still_missing_comes_again_before_the_others()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions);
        var game = open.Ask<ColumnGame>();
        game.grid.Show(game.Asked, [(0, 0)]);
        IHand hand = open.Stage;
        Node_P193? Four() => game.conveyor.Riding.FirstOrDefault(ship => ship.Digit == "4");
        hand.Seconds(10).Until(() => Four()?.Object.MiddleOnStage.X is > -400 and < 0, "the digit below a full column");
        hand.Tap(Four()!.Object).Until(() => Four() is null, "its start");
        var began = GameClock.Time;
        hand.Until(() => Four() is not null, "its return");
        Assert.InRange(GameClock.Time - began, 0, 2);
    }

    [Fact]
    public async Task A_digit_that_has_ridden_past_all_blanks_comes_again_at_once()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions);
        var game = open.Ask<ColumnGame>();
        game.grid.Show(game.Asked, [(0, 3)]);
        var blank = game.grid.sheet[0, 3].Object;
        IEnumerable<float> Ones() => game.conveyor.Riding.Where(ship => ship.Digit == "1").Select(ship => ship.Object.MiddleOnStage.X);
        IHand hand = open.Stage;
        hand.Seconds(10).Until(() => Ones().Any(x => x > blank.MiddleOnStage.X + 100), "the digit beyond its column");
        var began = GameClock.Time;
        hand.Until(() => Ones().Any(x => x < blank.MiddleOnStage.X), "its return");
        Assert.InRange(GameClock.Time - began, 0, 2);
    }

    [Theory]
    [InlineData(Adaptive, "123 = ")]
    [InlineData(Plain, "123 = ")]
    [InlineData(First, "123[]+1234=2468;123[]+1234=2468")]
    public async Task GO_takes_a_sum_with_a_blank_and_finds_it_wrong(string scene, string answer)
    {
        await using var open = await OpenGame.Open(scene, Questions);
        var game = open.Ask<ColumnGame>();
        game.grid.Show(game.Asked, [(0, 0)]);
        IHand hand = open.Stage;
        hand.Tap(OpenGame.Go);
        open.Ask<ColumnGame>();
        Assert.Equal("0", game.userAnswerList.Single().correct);
        if (scene != First)
            Assert.Equal(answer, game.userAnswerList[0].answer);
        else
            Assert.EndsWith(answer[answer.IndexOf(';')..], game.userAnswerList[0].answer);
    }

    [Fact]
    public async Task Whoever_knows_the_digits_never_waits_for_the_rockets_to_come_again()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions);
        var game = open.Ask<ColumnGame>();
        var began = GameClock.Time;
        foreach (var blank in game.grid.sheet.Cells.Where(cell => cell.Digit == "").ToArray())
            Assert.Contains(game.conveyor.ships[..Conveyor.First], ship => ship.Digit == blank.RightDigit);
        new Playthrough(open.Stage).PlayRounds(1);
        Assert.InRange(GameClock.Time - began, 0, 15);
    }

    [Fact]
    public async Task A_missed_tutorial_asks_for_the_same_digits_again()
    {
        await using var open = await OpenGame.Open(Plain, Questions);
        var game = open.Ask<ColumnGame>(withTutorial: true);
        var before = game.grid.Written;
        IHand hand = open.Stage;
        hand.Tap(OpenGame.Go).Until(() => game.IsOpen, "the second try");
        Assert.Equal((true, 0), (game.IsTutorial, game.userAnswerList.Count));
        Assert.Equal(before, game.grid.Written);
    }

    /// <summary>Taps whichever rocket is below the cell's column first.</summary>
    private static string Send(IHand hand, ColumnGame game, DigitCell cell)
    {
        Node_P193? Below() =>
            game.conveyor.Riding.FirstOrDefault(ship => MathF.Abs(ship.Object.MiddleOnStage.X - cell.Object.MiddleOnStage.X) < 30);
        hand.Until(() => Below() is not null, "a rocket below the column");
        var ship = Below()!;
        hand.Tap(ship.Object);
        return ship.Digit;
    }
}
