using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Multiplayer;
using Tolvik.Stage;
using Multiplayer = Tolvik.Game.Multiplayer;

namespace Tolvik.Service.Tests.Rooms;

/// <summary>Two whole games on one stage, at the real service.</summary>
public class MeetingTests
{
    [Fact]
    public async Task Two_games_meet_and_run_the_same_way_each_time()
    {
        var runs = new List<string>();
        for (var run = 0; run < 3; run++)
        {
            await using var test = await TestService.Start();
            runs.Add(Meet(test, (await test.NewChild("Mia")).Id, (await test.NewChild("Leo")).Id));
        }
        Assert.Single(runs.Distinct());
    }

    /// <summary>What either game showed, and in which frame.</summary>
    private static string Meet(TestService test, string mia, string leo)
    {
        var seen = new List<string>();
        using var one = Stage(test, mia);
        using var two = Stage(test, leo);
        one.Open("RoomTest").Until(() => one.Shows("Mia K"));
        one.Beside(two);
        two.Open("RoomTest").Until(() => one.Shows("Mia K + Leo K") && two.Shows("Mia K + Leo K"));
        Note("met");

        // The first was alone and has both figures; in the arena each gets one more.
        two.Tap("arena").Seconds(0.5f);
        Assert.Equal("RoomTest", one.SceneName);
        one.Tap("arena").Until(() => one.SceneName == RoomRules.ArenaScene && two.SceneName == RoomRules.ArenaScene);
        Note("in the arena");
        one.Until(() => Figures(one).Length == 5 && Figures(two).Length == 5);
        Note("all have come");

        two.Key(Key.F).Until(() => Sum(one) == Sum(two) && Sum(one) > 0, "the number to arrive");
        Note($"{Sum(one)} steps");
        two.Tap("leave").Until(() => one.Texts.Contains("Mia K"));
        Note($"{Figures(one).Length} figures are left, {Figures(two).Length} at the other");
        return string.Join('\n', seen);

        void Note(string what) => seen.Add($"{Frame(one)} {Frame(two)}: {what}");
    }

    [Fact]
    public async Task A_game_hears_of_a_lost_connection_and_can_connect_again()
    {
        await using var test = await TestService.Start();
        using var stage = Stage(test, (await test.NewChild("Mia")).Id);
        stage.Open("RoomTest").Until(() => stage.Shows("Mia K"));
        Network.Pretend(false);
        stage.Until(() => stage.Shows("No connection"));
        stage.Open("RoomTest").Until(() => stage.Shows("No connection"));
        Network.Pretend(null);
        stage.Open("RoomTest").Until(() => stage.Shows("Mia K"));
        await test.Restart();
        stage.Until(() => stage.Shows("No connection"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task Calls_reach_marked_methods_alone_and_in_one_order()
    {
        await using var test = await TestService.Start();
        using var one = Stage(test, (await test.NewChild("Mia")).Id);
        using var two = Stage(test, (await test.NewChild("Leo")).Id);
        one.Open("Test.Room").Beside(two);
        two.Open("Test.Room");
        var (mia, leo) = (one.Find<Probe>(), two.Find<Probe>());
        one.Until(() => mia.Heard.Count == 1 && leo.Heard.Count == 1);
        Assert.Equal(["Leo K entered"], mia.Heard);
        Assert.Equal(["2 players"], leo.Heard);

        In(two, () => leo.Send(toAll: true, nameof(Probe.ForceEndGame), 200.5f, "Leo K"));
        In(one, () =>
        {
            mia.Send(toAll: true, nameof(Probe.ForceEndGame), 190f, "Mia K");
            mia.Send(toAll: false, nameof(Probe.Dress), "M", new[] { "H_1", "E_2" });
            mia.Send(toAll: false, nameof(Probe.Dress), "M", 7);
            mia.Send(toAll: false, nameof(Probe.Secret));
        });
        one.Seconds(0.5f);
        string[] ends = ["200.5 Leo K", "190 Mia K"];
        Assert.Equal(ends, mia.Heard.Skip(1));
        Assert.Equal([.. ends, "M H_1 E_2"], leo.Heard.Skip(1));
    }

    [Fact]
    public async Task What_is_taken_over_stays_when_its_owner_leaves()
    {
        await using var test = await TestService.Start();
        using var one = Stage(test, (await test.NewChild("Mia")).Id);
        var two = Stage(test, (await test.NewChild("Leo")).Id);
        one.Open("Test.Room").Beside(two);
        two.Open("Test.Room");
        one.Until(() => one.Find<Probe>().Heard.Count == 1);
        In(two, () =>
        {
            Multiplayer.Rooms.Make("TestPlayer1");
            Multiplayer.Rooms.Make("TestPlayer2");
        });
        one.Until(() => Figures(one).Length == 2 && Figures(two).Length == 2);
        In(one, () => one.Find<Probe>().Keeps = Figures(one)[0].RoomObject);
        two.Dispose();
        one.Until(() => one.Find<Probe>().Heard.Contains("Leo K left")).Seconds(0.1f);
        Assert.True(Assert.Single(Figures(one)).IsMine);
    }

    private static void In(PlayStage stage, Action act)
    {
        stage.Game.Enter();
        act();
    }

    private static PlayStage Stage(TestService test, string gameCode)
    {
        var stage = new PlayStage(settings: test.Service.GameSettings);
        UserProfileManager.SetCurrentLoggedInGameCode(gameCode);
        return stage;
    }

    private static int Frame(PlayStage stage)
    {
        stage.Game.Enter();
        return GameClock.FrameCount;
    }

    private static PlayerAnimatorManager[] Figures(PlayStage stage)
    {
        stage.Game.Enter();
        return [.. Finder.All<PlayerAnimatorManager>()];
    }

    private static int Sum(PlayStage stage) => Figures(stage).Sum(figure => figure.Num);
}

[Scene("Test.Room")]
sealed class ProbeScene : SceneDesign
{
    protected override void Build() => Part<Probe>("probe");
}

/// <summary>Meets whoever is there, and notes what it hears.</summary>
sealed class Probe : RoomBehaviour
{
    public List<string> Heard { get; } = [];

    /// <summary>When its owner leaves.</summary>
    public RoomObject? Keeps { get; set; }

    public void Send(bool toAll, string method, params object[] arguments)
    {
        if (toAll)
            CallAll(method, arguments);
        else
            CallOthers(method, arguments);
    }

    [RoomCall]
    public void ForceEndGame(float seconds, string winner) => Heard.Add($"{seconds} {winner}");

    [RoomCall]
    public IEnumerator<Wait> Dress(string gender, string[] parts)
    {
        yield return 0.1f;
        Heard.Add($"{gender} {string.Join(' ', parts)}");
    }

    public void Secret() => Heard.Add("secret");

    protected override void Start() => Multiplayer.Rooms.Connect();

    protected override void OnReadyToMatch() => Multiplayer.Rooms.Match();

    protected override void OnRoomJoined()
    {
        if (Multiplayer.Rooms.Players.Count > 1)
            Heard.Add($"{Multiplayer.Rooms.Players.Count} players");
    }

    protected override void OnPlayerEntered(RoomPlayer player) => Heard.Add($"{player.Name} entered");

    protected override void OnPlayerLeft(RoomPlayer player)
    {
        Heard.Add($"{player.Name} left");
        Keeps?.TakeOver();
    }
}
