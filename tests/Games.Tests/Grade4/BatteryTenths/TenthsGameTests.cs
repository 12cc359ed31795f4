using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Games.Grade4.BatteryTenths;
using Tolvik.Games.Shared;
using static Tolvik.Games.Grade4.BatteryTenths.DecimalFactor_Lever;

namespace Tolvik.Games.Tests.Grade4;

public class TenthsGameTests
{
    private static async Task<(OpenGame Open, IHand Stage, TenthsGame Game)> Ask(string scene, object question, int level)
    {
        var open = await OpenGame.Open(scene, OpenGame.Records(5, question), level: level);
        return (open, open.Stage, open.Ask<TenthsGame>());
    }

    private static IHand Put(IHand stage, TenthsGame game, bool rightly) => stage
        .Put(game.batteries.First(battery => battery.battery.Fraction == game.Asked.First == rightly).piece, game.machine1.bay)
        .Until(() => !game.IsBetweenMoves, "the machine");

    [Theory]
    [InlineData("P301_AL", 1)]
    [InlineData("P301", 3)] // Each question has its own level there
    public async Task At_the_first_level_the_battery_is_the_answer(string scene, int level)
    {
        var (open, stage, game) = await Ask(scene, new { question_param_1 = "3/10", question_param_2 = "", difficulty = 1 }, level);
        await using var _ = open;
        Assert.Equal("30/100", game.second.Wish(game.Asked, hasTwoPlaces: false));
        var wrong = game.batteries.First(battery => battery.battery.Fraction != game.Asked.First).battery.Fraction;
        Put(stage, game, rightly: false);
        Assert.Equal(($"{wrong}", "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task Later_a_wrong_battery_comes_back_and_only_the_sum_counts()
    {
        var (open, stage, game) = await Ask("P301_AL", new { question_param_1 = "3/10", question_param_2 = "4/100" }, level: 3);
        await using var _ = open;
        Put(stage, game, rightly: false);
        Assert.Equal((true, false, 3), (game.IsOpen, game.isPart2, game.board.Pieces.Count(piece => piece.Slot is null)));
        Put(stage, game, rightly: true);
        var lamp = (SumMachine)game.second;
        Assert.Equal((true, "1/100"), (game.isPart2, lamp.Answer));
        stage.Wind(lamp.knob, -200);
        Assert.Equal("1/100", lamp.Answer);
        stage.Wind(lamp.knob, 1500);
        Assert.Equal("99/100", lamp.Answer);
        stage.Wind(lamp.knob, lamp.DegreesTo(34)).Tap(lamp.button_Submit.Object);
        Assert.Equal(("34/100", "1"), open.OnlyAnswer());
    }

    [Theory]
    [InlineData(1, "10/10", 10)]
    [InlineData(3, "35/100", 100)]
    public async Task The_vehicle_drives_by_steps_and_never_past_an_end(int level, string question, int steps)
    {
        var (open, stage, game) = await Ask("P305_AL", new { question }, level);
        await using var _ = open;
        Put(stage, game, rightly: true);
        var track = (TestTrack)game.second;
        Assert.Equal(steps, track.ruler.maxTracks);

        void Drive(Gear gear, float seconds) => stage
            .Tap(track.leverScript.Object.OnStage(new(XOf(gear), 0))).Seconds(seconds)
            .Tap(track.leverScript.Object.OnStage(default)).Seconds(0.6f);

        Drive(Gear.back1, 1);
        Assert.Equal(0, track.Place);
        Drive(Gear.front1, 0.2f);
        Assert.Equal(1, track.Place);
        Drive(Gear.front2, 0.2f);
        Assert.Equal(Math.Min(11, steps), track.Place);
        Drive(Gear.front2, 7);
        Assert.Equal(steps, track.Place);
        stage.Tap(track.button_Submit.Object);
        Assert.Equal(("1", level == 1 ? "1" : "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_vehicle_waits_for_who_asks_for_help()
    {
        var (open, stage, game) = await Ask("P305_AL", new { question = "35/100" }, level: 3);
        await using var _ = open;
        Put(stage, game, rightly: true);
        var track = (TestTrack)game.second;
        stage.Tap(track.leverScript.Object.OnStage(new(XOf(Gear.front1), 0))).Seconds(1).Tap(Finder.First<AdaptiveLearningGUI>()!.hintButton);
        var place = track.Place;
        stage.Seconds(3);
        Assert.Equal(place, track.Place);
    }

    [Fact]
    public async Task After_a_wrong_stop_the_crane_sets_the_vehicle_down_at_the_right_place()
    {
        var (open, stage, game) = await Ask("P305", new { question = "3/10" }, level: 1);
        await using var _ = open;
        Put(stage, game, rightly: true);
        var track = (TestTrack)game.second;
        stage.Tap(track.leverScript.Object.OnStage(new(XOf(Gear.front1), 0))).Until(() => track.Place == 1, "the first step")
            .Tap(track.button_Submit.Object).Until(() => track.Place == 3, "the crane");
        Assert.Equal(("0.1", "0"), open.OnlyAnswer());
        Assert.Equal((Gear.none, 0), (track.leverScript.vehicleDir, track.Place));
    }
}
