using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests;

/// <summary>A real game in its adaptive build and the real service, from the opening to the game after it.</summary>
public class AdaptiveRoadTests
{
    [Fact]
    public async Task A_child_rises_pauses_falls_loses_the_last_heart_and_tries_again()
    {
        await using var open = await OpenGame.Open("P221_AL", before: SignInANewcomer);
        var stage = open.Stage;
        var engine = stage.Find<AdaptiveLearningManager>();
        var (captions, standings, hints) = (new List<string>(), new List<string>(), 0);
        engine.guiController.onQuestionFeedbackShownCallback += captions.Add;
        stage.BeforeFrame = () => hints += engine.guiController.isShowingHintButton ? 1 : 0;
        var played = new Playthrough(stage)
        {
            Rightly = attempt => attempt < 2,
            OnMoment = moment =>
            {
                if (moment.StartsWith("question", StringComparison.Ordinal))
                    standings.Add($"L{engine.currentDifficultyLevel} S{engine.currentNumberOfStars} H{engine.numberOfLives}");
                if (moment == "question 3")
                    stage.Tap("pause").Seconds(100).Tap("go on").Seconds(0.5f);
            },
        }.Play();
        stage.BeforeFrame = null;

        Assert.Equal(["L1 S0 H5", "L1 S0 H5", "L2 S1 H5", "L2 S1 H4", "L2 S1 H3", "L2 S1 H2", "L1 S0 H1"], standings);
        Assert.Equal(["LEVEL 1", "NEXT QUESTION", "LEVEL 1 COMPLETE!", "LEVEL 2", "TRY AGAIN", "NEXT QUESTION", "TRY AGAIN", "LEVEL 1"], captions);
        Assert.True(hints > 0);
        Assert.All((string[])["Level1Complete", "UhOhTryAgain"], line => Assert.Contains(stage.Game.Heard, heard => heard.EndsWith(line, StringComparison.Ordinal)));
        Assert.Equal(("rrwwwww", false, true), (played.Answers, played.IsPassed, played.IsStored));
        // The pause isn't answering time.
        Assert.InRange(engine.resultProgressList.Sum(point => point.timeUsed), 1, 99);

        Assert.True(stage.Shows("GAME OVER"));
        stage.Tap(Vector2.Zero).Until(() => stage.Shows("Retry"), "the next page").Seconds(0.5f).Tap("play");
        stage.Until(() => !engine.Exists() && stage.SceneName == "P221_AL", "the game anew");
        Assert.True(new Playthrough(stage).Play().IsPassed);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData("P315_AL"), InlineData("P30_CountingSnake_300_AL")]
    public async Task Who_speaks_on_the_panel_lets_the_card_finish(string scene)
    {
        await using var open = await OpenGame.Open(scene);
        var (stage, cards) = (open.Stage, open.Stage.Find<AdaptiveLearningManager>().feedbackController);
        // "Not this time!" takes 1.1 s.
        cards.wrongFeedbacks = [cards.wrongFeedbacks[0]];
        void Listen(string moment)
        {
            if (moment == "answer 1")
            {
                stage.Until(() => cards.IsSpeaking, "the card").Seconds(1);
                Assert.True(cards.IsSpeaking);
            }
        }
        new Playthrough(stage) { Rightly = _ => false, OnMoment = Listen }.PlayRounds(1);
    }

    [Fact]
    public async Task A_passed_game_pays_what_it_shows_leads_to_another_and_is_remembered()
    {
        await using var open = await OpenGame.Open("P220_AL", before: SignInANewcomer);
        var stage = open.Stage;
        var coins = FetchMapAndCoins(stage);
        var played = new Playthrough(stage) { Rightly = attempt => attempt is not (0 or 4 or 6) }.Play();
        Assert.True(played is { IsPassed: true, Stars: > 0 and < 5 });

        var page = stage.Find<AdaptiveLearningResultPageForEnterprise>();
        stage.Tap("tap to continue").Until(() => stage.Shows("DONE"), "the coins");
        // A day's mission pays on top; the menus show that.
        coins += page.currentGameResponseData!.planet!.daily_mission?.coins ?? 0;
        Assert.Equal($"{FetchMapAndCoins(stage) - coins}", page.lblTotalCoinEarned.Text);
        stage.Tap("done").Until(() => stage.Shows("Next Up"), "the next page").Seconds(0.5f);
        var offered = page.currentRecommendedPlanetInfo!.planetSceneName;
        Assert.NotEqual("P220_AL", offered);
        stage.Tap("play").Until(() => stage.SceneName == offered, "the game on offer").Seconds(3);

        var engine = stage.Open("P220_AL").Seconds(1).Find<AdaptiveLearningManager>();
        Assert.Equal((played.Stars + 1, played.Stars), (engine.currentDifficultyLevel, engine.currentNumberOfStars));
        Assert.Equal(played.Score, engine.currentGetQuestionResponseData!.result_progress!.best_score);
        Assert.Empty(stage.Errors);
    }

    /// <summary>The call was lost on its way there, or its answer on the way back.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_result_whose_post_was_lost_counts_once(bool hasArrived)
    {
        await using var open = await OpenGame.Open("P221_AL", before: SignInANewcomer,
            faults: path => path.EndsWith("221/result", StringComparison.Ordinal) ? new("", 502, AfterWork: hasArrived) : null);
        var stage = open.Stage;
        var played = new Playthrough(stage).Play();
        Assert.False(played.IsStored);
        for (var i = 0; i < 2; i++)
        {
            stage.Find<AdaptiveLearningManager>().StartRoutine(new ServerRequest().PostStackedPendingResult());
            stage.Seconds(1);
        }
        Assert.Equal([played.Score], stage.Open("P221_AL").Seconds(1).Find<AdaptiveLearningManager>().currentGetQuestionResponseData!.score_history!);
    }

    /// <summary>The demo player of grade 6 has no stars in grade 1.</summary>
    private static void SignInANewcomer() => UserProfileManager.SetCurrentLoggedInGameCode(Installation.Secrets.Grade6GameCode);

    /// <summary>As the menus do before a game.</summary>
    private static int FetchMapAndCoins(PlayStage stage)
    {
        string? map = null;
        stage.Game.Enter();
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "game/user-map",
            WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(WWWProcessor.RequestMethodType.GET), (_, text) => map = text, null, 60);
        stage.Until(() => map is not null, "the map");
        UserMap.currentUserMapResponse = GameJson.Read<UserMap.JsonResponsePSM>(map!)!;
        return int.Parse(UserMap.currentUserMapResponse.data!.profile!.coin!, System.Globalization.CultureInfo.InvariantCulture);
    }
}
