using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade4.AirshipParking;

namespace Tolvik.Games.Tests.AirshipParking;

public class ParkingGameTests
{
    private const string Adaptive = "P195_AL", Plain = "P195", First = "P195_First";
    private static readonly string Questions = OpenGame.Records(7, new { question = "3962+3433=7395", difficulty = 3 });

    [Fact]
    public async Task A_group_parks_only_where_all_its_berths_are_free_and_stays_there_until_the_reset()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions, level: 3);
        var game = open.Ask<ParkingGame>();
        IHand hand = open.Stage;
        var (first, second) = (Line(game, "3962"), Line(game, "3433"));
        var home = first.Object.LocalPosition;

        hand.Park(first, new(0, 1)).Seconds(0.5f);
        Assert.Equal(".... 3962 ....", Berths(game));
        hand.Park(second, new(0, 1)).Seconds(0.5f);
        Assert.Equal((true, ".... 3962 ...."), (second.Object.Active, Berths(game)));
        hand.Drag(second.Object.MiddleOnStage, game.harbour.Object.OnStage(new Vector2(Raft.Width, Raft.Height))).Seconds(0.5f);
        Assert.Equal(".... 3962 ....", Berths(game));

        hand.Tap(game.resetButtonObject.Object).Seconds(0.5f);
        Assert.Equal((".... .... ....", true, home), (Berths(game), first.Object.Active, first.Object.LocalPosition));
    }

    [Fact]
    public async Task A_long_group_that_is_taken_at_its_end_parks_where_that_end_is_drawn()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions, level: 3);
        var game = open.Ask<ParkingGame>();
        open.Stage.Drag(Line(game, "3962").raft.ships[0].Object, game.harbour[new(0, 1)].Object);
        Assert.Equal(".... 3962 ....", Berths(game));
    }

    [Theory]
    [InlineData(Adaptive, "3962 3433 7395", "3962+3433 = 7395", "1")]
    [InlineData(Adaptive, "3433 3962 7395", "3433+3962 = 7395", "1")]
    [InlineData(Adaptive, "7395 3433 3962", "7395+3433 = 10828", "0")]
    [InlineData(Plain, "3962 3433 7395", "3962+3433=7395", "1")]
    [InlineData(Plain, "3962 7395 3433", "3962+7395=3433", "0")]
    [InlineData(First, "3433 3962 7395", "3433+3962=7395", "1")]
    public async Task Each_build_records_what_was_parked_in_its_own_way(string scene, string rows, string answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, Questions, level: 3);
        var game = open.Ask<ParkingGame>();
        IHand hand = open.Stage;
        foreach (var (row, number) in rows.Split(' ').Index())
            hand.Park(Line(game, number), new(0, row));
        hand.Tap(OpenGame.Go);
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task Who_pulls_at_a_parked_airship_is_shown_the_reset_button()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions, level: 3);
        var game = open.Ask<ParkingGame>();
        ((IHand)open.Stage).Park(Line(game, "3962"), new(0, 1)).Seconds(0.5f);
        open.Stage.Drag(game.harbour[new(0, 1)].Object, game.apron.Object).Until(
            () => Finder.All<ShowingHand>().Any(hand => hand.IsInSight && Pointer.At(hand.fingertip.MiddleOnStage)?.Object == game.resetButtonObject.Object),
            "the hand on the reset button");
    }

    [Fact]
    public async Task The_hand_hands_no_full_field_in_for_a_child()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions, level: 3);
        var game = open.Ask<ParkingGame>();
        foreach (var (row, number) in new[] { "7395", "3433", "3962" }.Index())
            ((IHand)open.Stage).Park(Line(game, number), new(0, row)).Seconds(0.5f);
        Assert.False(open.HandPressesGo());
    }

    [Fact]
    public async Task A_pause_takes_a_group_out_of_the_hand_and_sends_it_home()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions, level: 3);
        var game = open.Ask<ParkingGame>();
        IHand hand = open.Stage;
        var line = Line(game, "3962");
        var home = line.Object.LocalPosition;
        hand.Press(line.Object).MoveTo(game.harbour[new(1, 1)].Object);
        GameClock.Scale = 0;
        hand.Seconds(0.1f);
        GameClock.Scale = 1;
        hand.Release().Seconds(1);
        Assert.Equal((".... .... ....", home), (Berths(game), line.Object.LocalPosition));
        Assert.All(game.harbour.gridScriptArray, berth => Assert.False(berth.ring.Active));
    }

    [Theory]
    [InlineData(Plain, "7395", true)]
    [InlineData(First, "6666", false)]
    public async Task The_tutorial_gives_the_result_and_comes_again_after_a_mistake(string scene, string result, bool keepsGroups)
    {
        await using var open = await OpenGame.Open(scene, Questions, level: 5);
        var game = open.Ask<ParkingGame>(withTutorial: true);
        IHand hand = open.Stage;
        Assert.Equal($".... .... {result}", Berths(game));
        var groups = game.apron.InPlay.Select(piece => piece.Group).ToArray();
        hand.Tap(OpenGame.Go);
        Assert.True(game.tutorialSteps!.retryStep!.Active);
        hand.Until(() => game.IsOpen, "the second try");
        Assert.Equal((true, $".... .... {result}"), (game.IsTutorial, Berths(game)));
        Assert.Equal(keepsGroups, groups.SequenceEqual(game.apron.InPlay.Select(piece => piece.Group)));
    }

    private static TetraPuzzlePiecesScript Line(ParkingGame game, string number) =>
        game.apron.InPlay.First(piece => string.Concat(piece.Group!.Digits) == number);

    private static string Berths(ParkingGame game) => string.Join(' ', game.harbour.gridScriptArray.Chunk(4)
        .Select(row => string.Concat(row.Select(berth => berth.Value is { } digit ? $"{digit}" : "."))));
}
