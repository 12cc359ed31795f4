using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Menus;

/// <summary>What the menu shows of a child's class: quizzes, their rewards and the class code.</summary>
public class ClassTests
{
    [Fact]
    public async Task Rewards_come_one_by_one_each_with_its_own_coins_and_the_unplayed_add_up()
    {
        await using var open = await OpenMenu.Start();
        var claimed = new List<string>();
        open.OtherFault = path => path.Split("multi-player-quiz/").ElementAtOrDefault(1)?.Split('/') switch
        {
            ["player"] => Quizzes(["none", "2", "none"], 1, 2, 3, 4),
            ["guest", "history"] => Quizzes(["none"], 5),
            [_, "1", "reward"] => Reward("[b]Tens", "300", "First"),
            [_, "2", "reward"] => Reward("Old", "200", "Second", "Claimed"),
            [_, "3", "reward"] => new("""{"status":"success","data":{"reward":[]}}"""),
            [_, "4", "reward"] => Reward(new('W', 200), "many", "Ninth"),
            [_, "5", "reward"] => Reward("Halves", "100", "Third"),
            [_, var id, "claim"] => Claim(id),
            _ => null,
        };
        var stage = open.Enter();
        foreach (var texts in (string[][])[["\"[b]Tens\" is over.", "You came first!", "Perfect!", "300"], ["Good try!", "No coins"], ["Halves", "Nice!"]])
        {
            stage.Until(() => open.Menu.panelQuizNotification.Active, "a reward").Seconds(0.6f);
            Assert.All(texts, text => Assert.True(stage.Shows(text), text));
            Assert.DoesNotContain(stage.LayoutFaults(), fault => fault.StartsWith("quiz", StringComparison.Ordinal));
            stage.Tap("take reward");
        }
        stage.Seconds(4);
        Assert.Equal(["1", "4", "5"], claimed);
        Assert.Equal(("900", 3, false), (open.Menu.labelUserInfo4.Text, open.Menu.unplayedQuizzes, open.Menu.panelQuizNotification.Active));
        Assert.Empty(stage.Errors);

        Fault Claim(string id)
        {
            claimed.Add(id);
            return new("""{"status":"success"}""");
        }
    }

    [Theory]
    [InlineData("", "The game gets no answer"), InlineData("<html>", "A technical error")]
    public async Task A_claim_that_fails_is_told_once_and_brings_no_coins(string reply, string told)
    {
        await using var open = await OpenMenu.Start();
        open.OtherFault = path => path.Split('/')[^1] switch
        {
            "player" => new("""{"status":"fail"}"""),
            "history" => Quizzes([], 1),
            "reward" => Reward("Tens", "300", "First"),
            "claim" => new(reply),
            _ => null,
        };
        var stage = open.Enter().Until(() => open.Menu.panelQuizNotification.Active, "a reward").Key(Key.Escape).Seconds(3);
        Assert.Single(GameMessageBox.gameMessageBoxList);
        Assert.Equal((true, false, "500"), (stage.Shows(told), stage.Shows("<html>"), open.Menu.labelUserInfo4.Text));
    }

    [Theory]
    [InlineData("ABC12", """{"status":"success"}""", "type your class code"), InlineData("ABC1234", """{"status":"success"}""", "type your class code")]
    [InlineData("ABC123", null, "Please enter a valid class code to continue..."), InlineData("ABC 12", """{"status":"success"}""", "successfully joined")]
    [InlineData("ABC123", """{"status":"Fail","message":"Invalid class code"}""", "isn't right")]
    [InlineData("ABC123", """{"status":"full","message":"No seat is left"}""", "No seat is left")]
    [InlineData("ABC123", "<html>", "A technical error"), InlineData("ABC123", "", "The game gets no answer")]
    public async Task A_class_code_is_answered_and_only_joining_closes_its_window(string code, string? reply, string told)
    {
        await using var open = await OpenMenu.Start();
        open.OtherFault = path => path.EndsWith("link-my-profile", StringComparison.Ordinal) && reply is not null ? new(reply) : null;
        var stage = open.Enter();
        stage.WaitForPlay();
        stage.Tap("more").Seconds(0.5f).Tap("Class code").Seconds(0.5f).Type(code).Key(Key.Enter).Until(GameMessageBox.HasMessageBox).Seconds(1);
        Assert.True(stage.Shows(told), string.Join('|', stage.Texts));
        Assert.Equal((told != "successfully joined", false), (open.Menu.panelClassCode.IsWindowOpened(), open.Menu.loadingPage.Active));
    }

    [Fact]
    public async Task A_wrong_class_code_can_be_put_right_with_the_keys_alone_and_is_sent_once()
    {
        await using var open = await OpenMenu.Start();
        var calls = 0;
        open.OtherFault = path => path.EndsWith("link-my-profile", StringComparison.Ordinal) && ++calls > 1 ? new("""{"status":"success"}""") : null;
        var stage = open.Enter();
        stage.WaitForPlay();
        stage.Tap("more").Seconds(0.5f).Tap("Class code").Seconds(10);
        Assert.False(open.Menu.Finger.Active);
        stage.Type("ABC123").Key(Key.Enter).Key(Key.Enter).Until(GameMessageBox.HasMessageBox).Seconds(1).Key(Key.Escape).Seconds(1);
        Assert.Equal((1, false, true), (calls, GameMessageBox.HasMessageBox(), open.Menu.panelClassCode.IsWindowOpened()));
        stage.Key(Key.Backspace).Type("4").Key(Key.Enter).Until(() => stage.Shows("successfully joined"), "the welcome");
        Assert.Equal("ABC124", open.Menu.inputClassCode.Value);
    }

    [Fact]
    public async Task A_right_code_that_was_refused_unseen_since_others_guessed_is_sent_again_by_itself()
    {
        await using var open = await OpenMenu.Start();
        var calls = 0;
        open.OtherFault = path => !path.EndsWith("link-my-profile", StringComparison.Ordinal) ? null
            : new(++calls < 4 ? $$"""{"status":"failed","message":"{{AccountRules.TooManyTries}}"}""" : """{"status":"success"}""");
        var stage = open.Enter();
        stage.WaitForPlay();
        stage.Tap("more").Seconds(0.5f).Tap("Class code").Seconds(0.5f).Type("ABC123").Key(Key.Enter).Until(() => stage.Shows("Your turn comes soon"));
        stage.TapText("CANCEL").Seconds(10);
        Assert.Equal((1, false, true), (calls, GameMessageBox.HasMessageBox(), open.Menu.panelClassCode.IsWindowOpened()));
        stage.Key(Key.Enter).Until(() => stage.Shows("successfully joined"), "the welcome");
        Assert.Equal(4, calls);
    }

    [Fact]
    public async Task A_child_joins_the_teacher_s_class_wins_its_quiz_and_takes_the_prize()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([TestClass.Playlist(1, [220])], [TestClass.Quiz(1)], [TestClass.Test(1, [TestClass.Question("1 + 1?", "2", ["1", "3", "4"])])]);
        var mia = await open.NewChild("Mia", "1");
        var stage = open.Enter(mia);
        stage.WaitForPlay();
        stage.Tap("more").Seconds(0.5f).Tap("Class code").Seconds(0.5f).Type("sun123").Key(Key.Enter);
        stage.Until(() => stage.Shows("successfully joined"), "the welcome").Seconds(1).Key(Key.Escape).Seconds(1);

        await open.Ask("multi-player-quiz/player/result", mia, ("quiz_result", """{"quiz_id":"1","score":"900"}"""));
        open.Calendar.Days = 2;
        open.Enter(mia).Until(() => open.Menu.panelQuizNotification.Active, "the prize").Seconds(0.6f);
        var map = UserMap.currentUserMapResponse!.data!;
        var game = map.playlist!.playlists![0].games![0];
        Assert.Equal(("220", "pretest"), (UserMap.GetGameData(game.system_id, game.subsystem_id, game.id).planet_id, map.pre_post_test?.type));
        Assert.True(stage.Shows("\"Friday quiz\" is over.") && stage.Shows("You came first!"));
        stage.Tap("take reward").Seconds(4);
        Assert.Equal("300", $"{(await open.Ask("game/user-map", mia))["data"]!["profile"]!["coin"]}");
    }

    private static Fault Quizzes(string[] activeRanks, params int[] expired) => Success(new
    {
        active_quiz = activeRanks.Select(rank => new { quiz_id = 99, rank }), expired_quiz = expired.Select(quiz_id => new { quiz_id }),
    });

    private static Fault Reward(string quiz_title, string coins, string position, string status = "Can claim reward") =>
        Success(new { reward = new[] { new { quiz_title, coins, position, status } } });

    private static Fault Success(object data) => new(JsonSerializer.Serialize(new { status = "success", data }));
}
