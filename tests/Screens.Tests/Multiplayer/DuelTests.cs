using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Multiplayer;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Multiplayer;

public class DuelTests
{
    private const string Scene = RoomRules.DuelScene;

    /// <summary>Both in the duel's scene, as the lobby brings them there.</summary>
    private static (WhackAMoleGameManager Mia, WhackAMoleGameManager Leo) Meet(Playmates mates)
    {
        mates[0].Open("RoomTest").Until(() => mates[0].Shows("Mia K"));
        mates[1].Open("RoomTest").Until(() => mates[0].Shows("Mia K + Leo K"));
        Rooms.LoadScene(Scene);
        mates[0].Until(() => mates[0].SceneName == Scene && mates[1].SceneName == Scene).Seconds(1);
        return (mates[0].Find<WhackAMoleGameManager>(), mates[1].Find<WhackAMoleGameManager>());
    }

    private static (WhackAMoleGameManager Mia, WhackAMoleGameManager Leo) Begin(Playmates mates)
    {
        var duel = Meet(mates);
        mates[0].Tap("ready");
        mates[1].Tap("ready").Until(() => duel.Mia.IsOpen && duel.Leo.IsOpen, "the first sums").Seconds(0.6f);
        return duel;
    }

    /// <summary>In a room of one.</summary>
    private static WhackAMoleGameManager BeginAlone(PlayStage stage)
    {
        stage.Open(Scene).Until(() => stage.Find<WhackAMoleGameManager>().readyPanel.ActiveInHierarchy, "the ready panel").Seconds(0.6f);
        var duel = stage.Find<WhackAMoleGameManager>();
        stage.Tap("ready").Until(() => duel.IsOpen, "the first sum").Seconds(0.6f);
        return duel;
    }

    private static void Answer(PlayStage stage, WhackAMoleGameManager duel, bool rightly = true)
    {
        stage.Until(() => duel.IsOpen).Seconds(0.6f);
        var right = $"{duel.question!.answerValue}";
        stage.Tap(duel.optionScriptArray.First(mole => mole.optionValue == right == rightly).mainOptionParent);
    }

    [Fact]
    public async Task A_kindergarten_child_gets_the_smallest_sums_first()
    {
        await using var open = await OpenMenu.Start();
        var stage = open.Enter(await open.NewChild("Mia", "K")).Seconds(2);
        var duel = BeginAlone(stage);
        List<int> sums = [];
        for (var i = 0; i < 5; i++)
        {
            stage.Until(() => duel.IsOpen, "a sum");
            sums.Add(duel.question!.answerValue);
            Answer(stage, duel);
            stage.Until(() => !duel.IsOpen, "the answer to be taken");
        }
        Assert.Equal(sums.Order(), sums);
        Assert.InRange(sums[0], 11, 12);
    }

    private static void Win(PlayStage stage, WhackAMoleGameManager duel)
    {
        while (duel.flagPlayerScript!.numofcorrect < DuelRules.Steps)
        {
            Answer(stage, duel);
            stage.Until(() => duel.IsOpen || duel.flagPlayerScript.numofcorrect == DuelRules.Steps);
        }
    }

    /// <summary>Names, scores and coins that stand on the screen, the child's own first. Numbers are plain, as the service knows them.</summary>
    private static string[] Result(PlayStage stage, WhackAMoleGameManager duel)
    {
        stage.Until(() => duel.resultPanel.ActiveInHierarchy, "the result").Seconds(1);
        return
        [
            $"{duel.resultPlayerNameLabel.Text} {duel.resultPlayerStatusLabel.Text} {duel.resultPlayerScoreLabel.Text} {duel.resultPlayerCoinLabel.Text}".Replace(",", ""),
            $"{duel.resultOpponentNameLabel.Text} {duel.resultOpponentStatusLabel.Text} {duel.resultOpponentScoreLabel.Text} {duel.resultOpponentCoinLabel.Text}".Replace(",", ""),
        ];
    }

    /// <summary>Coins, what was scored in all duels, and the board.</summary>
    private static (string Coins, string Total, string Board) Known(PlayStage stage)
    {
        stage.Game.Enter();
        var request = WebRequest.Get(GameSetting.DOMAIN_NAME + "multi-player-game/player/1",
            WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(WWWProcessor.RequestMethodType.GET));
        stage.Until(() => request.IsDone);
        var data = System.Text.Json.Nodes.JsonNode.Parse(request.Text)!["data"]!;
        return ($"{data["player_status"]!["coins"]}", $"{data["player_status"]!["total_score"]}",
            string.Join(", ", data["leaderboard"]!.AsArray().Select(line => $"{line!["position"]} {line["name"]} {line["score"]}{(line["own"] is null ? "" : " own")}")));
    }

    [Fact]
    public async Task Two_children_race_to_the_end_and_see_and_get_the_same()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Begin(mates);
        Answer(mates[1], duel.Leo);
        Answer(mates[1], duel.Leo);
        Answer(mates[0], duel.Mia, rightly: false);
        // Both flags stand alike on both bars.
        mates[0].Seconds(4);
        Assert.EndsWith($"{duel.Mia.question!.answerValue}[-]", duel.Mia.question1LineLabelClass.Text);
        Assert.Equal((0, 2), (duel.Mia.flagPlayerScript!.numofcorrect, duel.Mia.flag3Script!.numofcorrect));
        Assert.Equal(duel.Leo.flagPlayerScript!.flagObject.LocalPosition, duel.Mia.flag3Script.flagObject.LocalPosition);
        Win(mates[0], duel.Mia);

        var (mia, leo) = (Result(mates[0], duel.Mia), Result(mates[1], duel.Leo));
        Assert.StartsWith("Mia K WON", mia[0]);
        Assert.StartsWith("Leo K LOST", mia[1]);
        Assert.Equal(mia, leo.Reverse());
        Assert.False(duel.Leo.IsOpen);

        var (won, lost) = (mia[0].Split(' '), mia[1].Split(' '));
        Assert.Equal((won[4], won[3], $"1 Mia K {won[3]} own, 2 Leo K {lost[3]}"), Known(mates[0]));
        Assert.Equal((lost[4], lost[3], $"1 Mia K {won[3]}, 2 Leo K {lost[3]} own"), Known(mates[1]));
        mates[0].Tap("result/back").Until(() => mates[0].SceneName == GameSetting.SCENE_OF_MULTIPLAYER_MENU);
        Assert.Equal(RoomLobby.CameFromDuel, StoredSettings.GetInt(RoomLobby.PlayedKey));
        Assert.Empty(mates[0].Errors.Concat(mates[1].Errors));
    }

    [Fact]
    public async Task Of_two_ends_at_once_the_services_first_counts_in_both_games()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Begin(mates);
        mates[0].Seconds(40);
        foreach (var (stage, game) in new[] { (mates[1], duel.Leo), (mates[0], duel.Mia) })
        {
            stage.Game.Enter();
            game.flagPlayerScript!.numofcorrect = DuelRules.Steps;
            game.EndGameFromAIBot(game.flagPlayerScript.playerusername);
        }
        var (mia, leo) = (Result(mates[0], duel.Mia), Result(mates[1], duel.Leo));
        Assert.StartsWith("Leo K WON", leo[0]);
        Assert.Equal(mia, leo.Reverse());
        Assert.Equal(DuelRules.Steps - 1, duel.Mia.flagPlayerScript!.numofcorrect);
    }

    [Fact]
    public async Task Who_has_lost_gets_the_coins_though_the_winners_device_never_reports()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Begin(mates);
        Answer(mates[1], duel.Leo);
        mates[1].Seconds(40);
        mates[0].Game.Enter();
        WebRequest.AnswerWith(static request => request.Address.EndsWith(DuelRules.ResultPath) ? new(0, "") { Error = "cut off" } : null);
        duel.Mia.flagPlayerScript!.numofcorrect = DuelRules.Steps;
        duel.Mia.EndGameFromAIBot(duel.Mia.flagPlayerScript.playerusername);
        var lost = Result(mates[1], duel.Leo)[0].Split(' ');
        Assert.Equal(("LOST", lost[4], $"1 Leo K {lost[3]} own"), (lost[2], Known(mates[1]).Coins, Known(mates[1]).Board));
    }

    [Fact]
    public async Task When_the_other_program_dies_a_robot_races_on_from_there()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Begin(mates);
        Answer(mates[1], duel.Leo);
        mates[1].Seconds(4);
        mates.Close(1);
        var mia = mates[0];
        mia.Until(() => duel.Mia.isSinglePlayerMode, "the robot").Seconds(1);
        Assert.True(mia.Shows("A robot takes over!"));
        Assert.Equal(1, duel.Mia.flag3Script!.numofcorrect);
        mia.Until(() => duel.Mia.flag3Script.numofcorrect == 2, "the robot's first answer");

        Win(mia, duel.Mia);
        var result = Result(mia, duel.Mia);
        Assert.Contains(result[1].Split(' ')[0], DuelRobot.randomnames);
        var score = result[0].Split(' ')[3];
        Assert.Equal((result[0].Split(' ')[4], score, $"1 Mia K {score} own"), Known(mia));
        Assert.Empty(mia.Errors);
    }

    [Fact]
    public async Task Who_loses_the_connection_is_told_and_led_to_the_menu()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Begin(mates);
        var leo = mates[1];
        leo.Game.Enter();
        Network.Pretend(false);
        leo.Until(() => leo.Shows("The connection is gone."));
        Assert.False(duel.Leo.IsOpen);
        leo.Tap("Button_OK").Until(() => leo.SceneName == GameSetting.SCENE_OF_MULTIPLAYER_MENU);
        Assert.True(duel.Mia.isSinglePlayerMode);
        Assert.Empty(leo.Errors);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public async Task Nobody_waits_for_ever_for_somebody_who_isnt_ready(bool leaves)
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Meet(mates);
        var leo = mates[1];
        if (leaves)
            mates.Close(0);
        else
        {
            mates[0].Tap("ready").Seconds(29);
            Assert.False(duel.Mia.isSinglePlayerMode);
            mates[0].Until(() => duel.Mia.IsOpen, "a race against the robot");
            Win(mates[0], duel.Mia);
            Assert.StartsWith("Mia K WON", Result(mates[0], duel.Mia)[0]);
        }
        // The other child isn't left alone either.
        leo.Tap("ready").Until(() => duel.Leo.IsOpen, "a race against the robot");
        Assert.True(duel.Leo.isSinglePlayerMode);
        Win(leo, duel.Leo);
        var own = Result(leo, duel.Leo)[0];
        Assert.StartsWith("Leo K WON", own);
        Assert.Equal(own.Split(' ')[4], Known(leo).Coins);
        Assert.Empty(leo.Errors);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public async Task A_child_races_on_though_the_other_game_has_no_flag(bool isTakenAway)
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Meet(mates);
        if (isTakenAway)
            mates[0].Tap("ready").Seconds(1);
        mates[1].Game.Enter();
        Finder.All<OptionAndFlagScript>().Single(static flag => flag.IsMine).Object.Destroy();
        mates[0].Seconds(1);
        if (!isTakenAway)
            mates[0].Tap("ready");
        mates[0].Until(() => duel.Mia.IsOpen, "a race against the robot");
        Win(mates[0], duel.Mia);
        Assert.StartsWith("Mia K", Result(mates[0], duel.Mia)[0]);
        Assert.Empty(mates[0].Errors);
    }

    [Fact]
    public async Task An_end_that_comes_too_early_to_be_true_leaves_the_child_racing()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Begin(mates);
        mates[1].Game.Enter();
        duel.Leo.EndGameFromAIBot("Leo K");
        duel.Leo.EndGameFromAIBot("Mia K");
        mates[0].Seconds(3);
        Win(mates[0], duel.Mia);
        Assert.StartsWith("Mia K WON", Result(mates[0], duel.Mia)[0]);
        Assert.Empty(mates[0].Errors);
    }

    [Fact]
    public async Task More_flags_of_the_other_game_hide_no_sum()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        Begin(mates);
        mates[1].Seconds(0.1f);
        Rooms.Make(WhackAMoleGameManager.MasterFlag);
        mates[1].Seconds(0.5f);
        mates[0].Seconds(0.5f);
        var flags = Finder.All<OptionAndFlagScript>().ToArray();
        Assert.Equal((3, 2), (flags.Length, flags.Count(flag => flag.face.CanBeSeen)));
    }

    [Fact]
    public async Task A_countdown_that_the_other_game_calls_too_early_harms_nobody()
    {
        await using var mates = await Playmates.Come("Mia", "Leo");
        var duel = Meet(mates);
        mates[0].Tap("ready").Seconds(0.5f);
        duel.Mia.flagPlayerScript!.CallRundown();
        mates[0].Seconds(2);
        Assert.True(mates[1].Shows("Ready?"));
        mates[1].Tap("ready").Until(() => duel.Leo.IsOpen, "the first sum");
        Assert.Empty(mates[1].Errors);
    }

    [Fact]
    public async Task A_child_alone_beats_the_robot_loses_to_it_and_gets_the_coins_of_both()
    {
        await using var mates = await Playmates.Come("Mia");
        var mia = mates[0];
        var duel = BeginAlone(mia);
        Win(mia, duel);
        var won = Result(mia, duel)[0].Split(' ');
        mia.Tap("result/back").Until(() => mia.SceneName == GameSetting.SCENE_OF_MULTIPLAYER_MENU);

        duel = BeginAlone(mia);
        Answer(mia, duel);
        var lost = Result(mia, duel)[0].Split(' ');
        Assert.Equal(("WON", "LOST"), (won[2], lost[2]));
        Assert.False(duel.IsOpen);
        Assert.Equal($"{int.Parse(won[4]) + int.Parse(lost[4])}", Known(mia).Coins);
        Assert.Empty(mia.Errors);
    }

    [Fact]
    public async Task A_race_against_the_robot_goes_on_without_the_service_and_counts_once_when_it_is_back()
    {
        await using var mates = await Playmates.Come("Mia");
        var mia = mates[0];
        var duel = BeginAlone(mia);
        Answer(mia, duel);
        await mates.StopService();
        Win(mia, duel);
        var own = Result(mia, duel)[0].Split(' ');
        Assert.Single(PendingResults.All);
        var waiting = PendingResults.All[0];
        mia.Seconds(12);
        Assert.True(duel.resultPanel.ActiveInHierarchy);

        await mates.StartService();
        // The answer of a first sending may have been lost on the way.
        PendingResults.Add(waiting);
        mia.Open("Gallery").Find<Label>().Object.Add<Sender>().StartRoutine(ClassResults.SendWaiting());
        mia.Until(() => PendingResults.All.Count == 0, "the result to be sent");
        Assert.Equal((own[4], own[3]), (Known(mia).Coins, Known(mia).Total));
    }

    private sealed class Sender : Behaviour;
}
