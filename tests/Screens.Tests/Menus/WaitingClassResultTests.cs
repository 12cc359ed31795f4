using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Menus;

/// <summary>Results of playlists, quizzes and tests that could not be sent.</summary>
public class WaitingClassResultTests
{
    private const string QuizResult = """{"quiz_id":"1","score":"900"}""";

    [Fact]
    public async Task All_three_kinds_wait_for_the_service_and_count_once_for_the_child_who_earned_them()
    {
        await using var open = await OpenMenu.Start();
        open.WriteClass([TestClass.Playlist(1, [220])], [TestClass.Quiz(1)],
            [TestClass.Test(1, [TestClass.Question("1 + 1?", "2", ["1", "3", "4"])])]);
        var mia = await open.NewPupil("Mia");
        var stage = open.Enter(mia).Seconds(3);
        await open.WithoutService(() =>
        {
            stage.Game.Enter();
            (DataManager.isPlayingAssignedGameFromPlaylist, DataManager.selectedPlaylistId) = (true, 1);
            AdaptiveLearningManager.POST_AdaptiveLearningResultForEnterpriseApp("220",
                new() { result_progress = new() { is_passed = 1, number_of_stars_obtained = 2 }, answers = [] }, null);
            ClassResults.Post(ClassResults.Quiz, QuizResult);
            ClassResults.Post(ClassResults.Test, """{"game_type":"pretest-1","answers":[{"correct":"1"}]}""");
            stage.Seconds(3);
        });
        Assert.Equal(3, PendingResults.All.Count);

        // The second time is as if the answers had been lost.
        var (waiting, coins) = (GameSetting.ReadPendingPost(), new List<string>());
        for (var time = 0; time < 2; time++)
        {
            stage.Game.Enter();
            GameSetting.WritePendingPost(waiting);
            open.Enter().Until(() => PendingResults.All is [], "the results to go");
            var map = (await open.Ask("game/user-map", mia))["data"]!;
            var board = (await open.Ask("multi-player-quiz/leaderboard/1", mia))["data"]!["leader_board"]!.AsArray();
            var game = map["playlist"]!["playlists"]![0]!["games"]![0]!;
            Assert.Equal(("2", "900", ""), ($"{game["stars"]}", $"{Assert.Single(board)!["score"]}", $"{map["pre_post_test"]}"));
            coins.Add($"{map["profile"]!["coin"]}");
        }
        Assert.Equal(coins[0], coins[1]);
    }

    [Theory]
    [InlineData("""{"status":"failed"}""", 0), InlineData("""{"status":"fail-unauthorised"}""", 1)]
    [InlineData("""{"status":"exception"}""", 1), InlineData("<html>", 1)]
    public async Task A_result_is_given_up_only_when_the_service_says_that_it_never_will_count(string reply, int waiting)
    {
        await using var open = await OpenMenu.Start();
        open.OtherFault = path => path.EndsWith("/result", StringComparison.Ordinal) ? new(reply) : null;
        var stage = open.Enter().Seconds(3);
        ClassResults.Post(ClassResults.Quiz, QuizResult);
        stage.Seconds(3);
        Assert.Equal(waiting, PendingResults.All.Count);
    }

    [Fact]
    public async Task A_late_answer_shows_the_way_to_the_spaceship_to_the_child_who_earned_it()
    {
        await using var open = await OpenMenu.Start();
        var stage = open.Enter().Seconds(3);
        stage.Game.Enter();
        var mia = UserProfileManager.GetCurrentLoggedInGameCode();
        AdaptiveLearningManager.playerPass = true;
        AdaptiveLearningManager.POST_AdaptiveLearningResultForEnterpriseApp("220",
            new() { result_progress = new() { is_passed = 1, number_of_stars_obtained = 2 }, answers = [] }, null);
        UserProfileManager.SetCurrentLoggedInGameCode("Ben");
        stage.Until(() => PendingResults.All is [], "the answer").Seconds(1);
        Assert.Equal((1, 0), (StoredSettings.GetInt(mia + "_IsSpaceshipTutorial"), StoredSettings.GetInt("Ben_IsSpaceshipTutorial")));
    }
}
