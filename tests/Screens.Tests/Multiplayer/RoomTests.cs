/*
 * Brings games together in rooms over one real service and watches both sides. Some tests play the
 * RoomTest scene through its texts and buttons; others open Test.Room, where ProbeScene places a
 * Probe that connects, joins a room and notes in Heard what reaches it. The games of Playmates
 * share their frames, so waiting on one moves the other along too. Finder and Rooms are static, so
 * the helpers enter the right game before using them.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Multiplayer;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Multiplayer;

public class RoomTests
{
    [Fact]
    public async Task Two_games_meet_and_run_the_same_way_each_time()
    {
        // Each run has a service and games of its own, and its text carries frame numbers. A step
        // that comes even one frame later in one run makes the texts differ.
        var runs = new List<string>();
        for (var run = 0; run < 3; run++)
            runs.Add(await Meet());
        Assert.Single(runs.Distinct());
    }

    /// <summary>What either game showed, and in which frame.</summary>
    private static async Task<string> Meet()
    {
        var seen = new List<string>();
        await using var mates = await Playmates.Come("Mia", "Leo");
        var (mia, leo) = (mates[0], mates[1]);
        mia.Open("RoomTest").Until(() => mia.Shows("Mia K"));
        leo.Open("RoomTest").Until(() => mia.Shows("Mia K + Leo K") && leo.Shows("Mia K + Leo K"));
        Note("met");

        // Mia was alone and has both figures; in the arena each gets one more.
        leo.Tap("arena").Seconds(0.5f);
        // Leo's tap alone must leave Mia where she is; after her own tap both games change scene.
        Assert.Equal("RoomTest", mia.SceneName);
        mia.Tap("arena").Until(() => mia.SceneName == RoomRules.ArenaScene && leo.SceneName == RoomRules.ArenaScene);
        Note("in the arena");
        mia.Until(() => Figures(mia).Length == 5 && Figures(leo).Length == 5);
        Note("all have come");

        // Equal sums aren't enough, since 0 on both sides would end the wait before any number had
        // arrived.
        leo.Key(Key.F).Until(() => Steps(mia) == Steps(leo) && Steps(mia) > 0, "the number to arrive");
        Note($"{Steps(mia)} steps");
        leo.Tap("leave").Until(() => mia.Texts.Contains("Mia K"));
        // The figures left on each side aren't held to a fixed number here; they only have to be
        // the same in each run.
        Note($"{Figures(mia).Length} figures are left, {Figures(leo).Length} at the other");
        return string.Join('\n', seen);

        void Note(string what) => seen.Add($"{GameClock.FrameCount}: {what}");
    }

    [Fact]
    public async Task A_game_hears_of_a_lost_connection_and_can_connect_again()
    {
        await using var mates = await Playmates.Come("Mia");
        var mia = mates[0].Open("RoomTest");
        mia.Until(() => mia.Shows("Mia K"));
        // False feigns a lost connection while the service keeps running, and null lifts the
        // pretence. Further down the service really stops.
        Network.Pretend(false);
        mia.Until(() => mia.Shows("No connection"));
        mia.Open("RoomTest").Until(() => mia.Shows("No connection"));
        Network.Pretend(null);
        mia.Open("RoomTest").Until(() => mia.Shows("Mia K"));
        await mates.StopService();
        mia.Until(() => mia.Shows("No connection"));
        // The service returns at the same port with the same data, so Mia's game needs neither new
        // settings nor a new sign-up.
        await mates.StartService();
        mia.Open("RoomTest").Until(() => mia.Shows("Mia K"));
        Assert.Empty(mia.Errors);
    }

    [Fact]
    public async Task Calls_reach_marked_methods_alone_and_in_one_order()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var (mia, leo) = Probes(mates);
        // Mia came first and hears Leo enter. Her own arrival left no entry, because a room of one
        // is not noted.
        Assert.Equal(["Leo K entered"], mia.Heard);
        Assert.Equal(["2 players"], leo.Heard);

        // Both games send before another frame is asked for, so the two calls cross; each side,
        // senders included, must still hear them in one order.
        leo.Send(toAll: true, nameof(Probe.ForceEndGame), 200.5f, "Leo K");
        mia.Send(toAll: true, nameof(Probe.ForceEndGame), 190f, "Mia K");
        mia.Send(toAll: false, nameof(Probe.Dress), "M", new[] { "H_1", "E_2" });
        // A number stands where Dress takes an array of strings, and Secret below carries no
        // RoomCall mark. Neither call may leave an entry at Leo's.
        mia.Send(toAll: false, nameof(Probe.Dress), "M", 7);
        mia.Send(toAll: false, nameof(Probe.Secret));
        // Long enough for the calls to travel and for the 0.1 that Dress waits before it notes
        // anything.
        mates[0].Seconds(0.5f);
        string[] ends = ["200.5 Leo K", "190 Mia K"];
        Assert.Equal(ends, mia.Heard.Skip(1));
        Assert.Equal([.. ends, "M H_1 E_2"], leo.Heard.Skip(1));
    }

    [Fact]
    public async Task What_is_taken_over_stays_when_its_owner_leaves()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var (mia, leo) = Probes(mates);
        leo.Make("TestPlayer1");
        leo.Make("TestPlayer2");
        mates[0].Until(() => Figures(mates[0]).Length == 2);
        // Has to be set before Leo's game closes, because the probe takes the figure over while it
        // hears of his leaving. Of his two figures the other one must vanish.
        mia.Keeps = Figures(mates[0])[0].RoomObject;
        mates.Close(1);
        mates[0].Until(() => mia.Heard.Contains("Leo K left")).Seconds(0.1f);
        Assert.True(Assert.Single(Figures(mates[0])).IsMine);
    }

    /// <summary>Both in one room.</summary>
    private static (Probe Mia, Probe Leo) Probes(Playmates mates)
    {
        var (mia, leo) = (mates[0].Open("Test.Room").Find<Probe>(), mates[1].Open("Test.Room").Find<Probe>());
        // One entry each means they have met: Mia has heard Leo enter, and Leo has counted two
        // players.
        mates[0].Until(() => mia.Heard.Count == 1 && leo.Heard.Count == 1);
        return (mia, leo);
    }

    private static PlayerAnimatorManager[] Figures(PlayStage stage)
    {
        stage.Game.Enter();
        return [.. Finder.All<PlayerAnimatorManager>()];
    }

    private static int Steps(PlayStage stage) => Figures(stage).Sum(figure => figure.Num);
}

[Scene("Test.Room")]
sealed class ProbeScene : SceneDesign
{
    /// <summary>
    /// Keeps the game that is current while the scene is built, so that a test can later call the
    /// probe from outside and land in the right game.
    /// </summary>
    protected override void Build() => Part<Probe>("probe").Game = RunningGame.Current;
}

/// <summary>Meets whoever is there, and notes what it hears.</summary>
sealed class Probe : RoomBehaviour
{
    public RunningGame Game { get; set; }

    public List<string> Heard { get; } = [];

    /// <summary>When its owner leaves.</summary>
    public RoomObject? Keeps { get; set; }

    public void Make(string template)
    {
        Game.Enter();
        Rooms.Make(template);
    }

    public void Send(bool toAll, string method, params object[] arguments)
    {
        Game.Enter();
        if (toAll)
            CallAll(method, arguments);
        else
            CallOthers(method, arguments);
    }

    [RoomCall]
    public void ForceEndGame(float seconds, string winner) => Heard.Add($"{seconds} {winner}");

    /// <summary>
    /// An iterator runs only as far as it is driven, so an entry appears only if the room call is
    /// carried on past the wait.
    /// </summary>
    [RoomCall]
    public IEnumerator<Wait> Dress(string gender, string[] parts)
    {
        yield return 0.1f;
        Heard.Add($"{gender} {string.Join(' ', parts)}");
    }

    /// <summary>
    /// Public, but without the RoomCall mark; "secret" in Heard would mean that unmarked methods
    /// can be called from another game.
    /// </summary>
    public void Secret() => Heard.Add("secret");

    /// <summary>
    /// The first link of a chain: connecting leads to OnReadyToMatch, which asks for a match, and
    /// that leads to OnRoomJoined.
    /// </summary>
    protected override void Start() => Rooms.Connect();

    protected override void OnReadyToMatch() => Rooms.Match();

    protected override void OnRoomJoined()
    {
        if (Rooms.Players.Count > 1)
            Heard.Add($"{Rooms.Players.Count} players");
    }

    protected override void OnPlayerEntered(RoomPlayer player) => Heard.Add($"{player.Name} entered");

    protected override void OnPlayerLeft(RoomPlayer player)
    {
        Heard.Add($"{player.Name} left");
        Keeps?.TakeOver();
    }
}
