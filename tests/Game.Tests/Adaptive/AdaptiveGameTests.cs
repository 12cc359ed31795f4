using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Adaptive;

public class AdaptiveGameTests
{
    /// <summary>The formula that the games of <see cref="MovementTests"/> were traced with.</summary>
    private static string WithFormula(string questions, int bestStars = 0)
    {
        var reply = JsonNode.Parse(questions)!;
        reply["data"]!["planet"]!["formula_settings"] = System.Text.Json.JsonSerializer.SerializeToNode(MovementTests.Formula, GameJson.Options);
        reply["data"]!["result_progress"]!["best_stars"] = bestStars;
        return reply.ToJsonString();
    }

    /// <summary>The display, the clock and the service see the same game as the plain rules.</summary>
    [Theory]
    [InlineData(0, "rrrwrrrrrr", 0)]
    [InlineData(2, "wwwwrw", 2)]
    [InlineData(4, "rrrwwrr", 4)]
    public void A_game_is_shown_scored_and_sent(int bestStars, string attempts, int starsBefore)
    {
        using var frame = new AdaptiveFrame(questions => WithFormula(questions, bestStars));
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
        var captions = new List<string>();
        frame.Open();
        frame.Engine.guiController.onQuestionFeedbackShownCallback += captions.Add;
        var standing = AdaptiveStanding.Start(bestStars, MovementTests.Formula);
        var expected = new List<string>();
        // When the level falls, its caption is shown in place of the next "NEXT QUESTION".
        var hasFallen = false;
        foreach (var attempt in attempts)
        {
            var level = standing.Level;
            (standing, var step, var next) = MovementTests.Answer(standing, attempt == 'r', MovementTests.Formula);
            frame.Answer(attempt.ToString());
            frame.UntilAsked();
            if (step.AnnouncesLevel)
                expected.Add($"LEVEL {level} COMPLETE!");
            if (next == AdaptiveNext.SameQuestion)
                expected.Add("TRY AGAIN");
            else if (next == AdaptiveNext.NextQuestion)
            {
                if (standing.Level != level || !hasFallen)
                    expected.Add(standing.Level == level ? "NEXT QUESTION" : $"LEVEL {standing.Level}");
                hasFallen = standing.Level < level;
            }
            if (next is AdaptiveNext.NextQuestion or AdaptiveNext.SameQuestion)
                Assert.Equal((standing.Level, standing.Stars, standing.Lives, standing.Chances),
                    (frame.Engine.currentDifficultyLevel, frame.Engine.currentNumberOfStars, frame.Engine.numberOfLives, frame.Engine.numberOfChances));
        }
        Assert.True(frame.HasResult);
        Assert.Equal(expected, captions);

        var completed = standing.Progress == 1;
        var stars = completed ? standing.Stars : 0;
        var sent = Assert.Single(frame.Web.Calls, call => call.Path.EndsWith("game/play/9902/result", StringComparison.Ordinal));
        Assert.Equal("mia", sent.Headers["X-username"]);
        Assert.Equal(toSha1.Sha1Sum(sent.Form["game_result"] + sent.Form["random"] + GameSetting.SECRET_KEY), sent.Form["hash"]);
        var result = JsonNode.Parse(sent.Form["game_result"]!)!;
        var progress = result["result_progress"]!;
        Assert.Equal((stars, stars >= 3 ? 1 : 0, Math.Max(stars, starsBefore) * 20),
            ((int)progress["number_of_stars_obtained"]!, (int)progress["is_passed"]!, (int)progress["skill_percentage"]!));
        Assert.Equal(attempts, string.Concat(result["answers"]!.AsArray().Select(answer => (string?)answer!["correct"] == "1" ? 'r' : 'w')));
        // The graph holds the time of all answers up to its last point.
        Assert.Equal((long)progress["total_time"]!, progress["graph_result"]!.AsArray().Sum(point => (long)point!["time_used"]!), 20.0);
        Assert.Equal(standing.Progress, (float)progress["graph_result"]!.AsArray()[^1]!["progress_rate"]!, 0.001f);
    }

    [Theory, InlineData("r"), InlineData("w")]
    public void The_next_question_comes_in_while_its_caption_is_read_and_opens_when_that_is_over(string answer)
    {
        using var frame = new AdaptiveFrame();
        var (game, engine, stage) = (frame.Open().Game, frame.Engine, frame.Stage);
        var wait = 0;
        frame.Answer(answer);
        stage.BeforeFrame = () => wait += game.TimesAsked == 2 && !game.IsOpen ? 1 : 0;
        frame.UntilAsked();
        Assert.InRange(wait, 95, 97);
        Assert.Equal(2, engine.questionCount);
    }

    /// <summary>Nobody waits for its end, but scores stay comparable with those of earlier games.</summary>
    [Fact]
    public void The_time_of_an_answer_holds_the_whole_card_that_follows_it()
    {
        using var frame = new AdaptiveFrame();
        frame.Open().Answer("r").Stage.Until(() => frame.Engine.userAnswerDataList.Count > 0, "the record");
        Assert.InRange(frame.Engine.userAnswerDataList[0].time_spent, 1500, 1650);
    }

    /// <summary>The older login leaves no mode behind; a stored game code counts.</summary>
    [Theory]
    [InlineData(UserProfileManager.PlayerLoginMode.NORMAL_MODE)]
    [InlineData(UserProfileManager.PlayerLoginMode.NONE)]
    public void A_result_that_cant_be_sent_waits_and_arrives_later(UserProfileManager.PlayerLoginMode mode)
    {
        var isDown = true;
        var arrived = new List<string>();
        using var frame = new AdaptiveFrame(onResult: call =>
        {
            if (isDown)
                return new("", 502);
            arrived.Add(call.Form["result"]!);
            return new("""{"status":"success"}""");
        });
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
        UserProfileManager.currentPlayerLoginMode = mode;
        Assert.True(frame.Open().Engine.guiController.starForLevelZero.ActiveInHierarchy);
        frame.Answer("wwwww").UntilAsked().Stage.Seconds(3);
        // An answer after the end makes no second result.
        frame.Engine.UpdateProgress(false, "", "");
        frame.Stage.Seconds(1);
        isDown = false;
        for (var i = 0; i < 2; i++)
        {
            frame.Engine.StartRoutine(new ServerRequest().PostStackedPendingResult());
            frame.Stage.Seconds(1);
        }
        var result = Assert.Single(JsonNode.Parse(Assert.Single(arrived))!.AsArray())!;
        Assert.Equal("9902", (string?)result["planet_id"]);
        Assert.Contains("result_progress", (string?)result["game_result"]);
    }

    [Fact]
    public async Task In_practice_mode_the_result_waits_in_the_encrypted_store_and_arrives_once()
    {
        var folder = Directory.CreateTempSubdirectory("tolvik-practice-").FullName;
        try
        {
            string results;
            Secrets secrets;
            using (var frame = new AdaptiveFrame(folder: folder))
            {
                UserProfileManager.SetCurrentLoggedInGameCode("DEVCODE1");
                EncryptedStore.Open(Installation.Secrets.StorePassword, Installation.Secrets.StoreSalt);
                secrets = Installation.Secrets;
                UserProfileManager.currentPlayerLoginMode = UserProfileManager.PlayerLoginMode.PRACTISE_MODE;
                frame.Open().AnswerAll().Stage.Seconds(2);
                Assert.DoesNotContain(frame.Web.Calls, call => call.Path.Contains("result", StringComparison.Ordinal));
                Assert.Equal(50, UserProfileManager.GetCoinsInPractiseModeForCurrentPlayer());
            }
            Assert.All(Directory.GetFiles(folder), file => Assert.DoesNotContain("result_progress", File.ReadAllText(file)));
            using (var later = new AdaptiveFrame(folder: folder))
            {
                later.Stage.Game.Enter();
                EncryptedStore.Open(secrets.StorePassword, secrets.StoreSalt);
                results = GameJson.Write(UserProfileManager.GetPracticeModeAllGameResultsForCurrentPlayer().game_results["9902"]);
            }
            await using var service = await LocalService.Start(new() { DataFolder = Path.Combine(folder, "service"), Secrets = secrets });
            using var http = new HttpClient { DefaultRequestHeaders = { { "X-username", secrets.DevelopmentGameCode } } };
            var coins = new List<int>();
            for (var i = 0; i < 2; i++)
            {
                var reply = await http.PostAsync(new Uri(service.MainRoot, "3.0/game/play/9902/result-offline"),
                    new FormUrlEncodedContent([new("game_result", $$"""{"all_game_results":{{results}}}""")]));
                coins.Add((int)JsonNode.Parse(await reply.Content.ReadAsStringAsync())!["data"]!["profile"]!["coins"]!);
            }
            Assert.Equal([550, 550], coins);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Best stars, and what the game was opened as.</summary>
    [Theory]
    [InlineData(0, "", 1)]
    [InlineData(3, "", 4)]
    [InlineData(5, "", 5)]
    [InlineData(3, "playlist", 1)]
    [InlineData(3, "mission", 1)]
    public void A_child_begins_behind_its_best_stars(int bestStars, string openedAs, int level)
    {
        using var frame = new AdaptiveFrame(questions =>
        {
            var reply = JsonNode.Parse(WithFormula(questions, bestStars))!;
            reply["data"]!["planet"]!["daily_mission"] = new JsonObject { ["planet_id"] = 9902 };
            return reply.ToJsonString();
        });
        DataManager.isPlayingAssignedGameFromPlaylist = openedAs == "playlist";
        DataManager.fromSceneInDailyMission = openedAs == "mission" ? "Hub" : "";
        frame.Open();
        Assert.Equal((level, level == 1 ? 0 : bestStars), (frame.Engine.currentDifficultyLevel, frame.Engine.currentNumberOfStars));
    }

    [Fact]
    public void No_question_comes_again_before_all_others_had_their_turn()
    {
        using var stage = new PlayStage();
        var engine = new AdaptiveLearningManager { isQuestionRandomized = true };
        engine.SetTotalQuestionsForDifficulties(Enumerable.Range(1, 5).ToDictionary(level => level, _ => 4));
        var drawn = new List<int>();
        for (var i = 0; i < 400; i++)
        {
            drawn.Add(engine.GetCurrentQuestionIndex());
            engine.RandomizeQuestionNumber(1);
        }
        Assert.All(drawn.Chunk(4), round => Assert.Equal([0, 1, 2, 3], round.Order()));
        Assert.All(drawn.Zip(drawn.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void A_game_that_lacks_a_level_says_so()
    {
        using var frame = new AdaptiveFrame(questions =>
        {
            var reply = JsonNode.Parse(questions)!;
            reply["data"]!["all_questions"]![3]!["questions"] = new JsonArray();
            return reply.ToJsonString();
        });
        frame.Stage.Open("P9902_AL").Until(() => frame.Stage.Texts.Any(text => text.Contains("no questions", StringComparison.Ordinal)), "a message");
    }

    /// <summary>What a right answer has written is read before the next caption comes, and no score suffers from it.</summary>
    [Theory]
    [InlineData("8", false, 0.6f)]
    [InlineData("5 + 3 = ?", false, 0.6f)]
    [InlineData("5 + 3 = 8", false, 1.5f)]
    [InlineData("It is a square", false, 2.5f)]
    [InlineData("这是正方形", false, 2.5f)]
    [InlineData("8", true, 1.5f)]
    public void What_proves_an_answer_stays_until_it_was_read_and_takes_no_answering_time(string solved, bool hasPicture, float seconds)
    {
        using var frame = new AdaptiveFrame().Open();
        (frame.Game.solved, frame.Game.hasPicture) = (solved, hasPicture);
        frame.Answer("r");
        var answered = GameClock.Time;
        frame.Stage.Until(() => frame.Stage.Shows("NEXT QUESTION"), "the caption");
        Assert.InRange(GameClock.Time - answered, seconds - 0.05f, seconds + 0.25f);
        Assert.InRange(frame.Engine.userAnswerDataList[0].time_spent, 1500, 1650);
    }
}
