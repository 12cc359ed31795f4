using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.TemplateGames.GearExample;

namespace Tolvik.Games.Tests;

public class TemplateTests
{
    public static MatrixTheoryData<string, bool> Connections => new(
        ["Template", "Template2", "Template_AL", "Template_First", "NewGame", "NewGameAlt", "Example", "Example2"], [false, true]);

    /// <summary>A child who is signed in is held until the connection is back; any other plays on, and the result waits.</summary>
    [Theory]
    [MemberData(nameof(Connections))]
    public async Task No_result_is_lost_with_the_connection(string scene, bool lostInTheMiddle)
    {
        await using var open = await OpenGame.Open(scene, before: () =>
        {
            Network.Pretend(lostInTheMiddle);
            StoredSettings.SetText("X-game-code", GameSetting.DEV_GAMECODE);
            UserProfileManager.currentPlayerLoginMode = lostInTheMiddle ? UserProfileManager.PlayerLoginMode.NORMAL_MODE : UserProfileManager.PlayerLoginMode.NONE;
        });
        var (stage, wasTold) = (open.Stage, false);
        var played = new Playthrough(stage)
        {
            OnMoment = moment =>
            {
                if (!lostInTheMiddle || moment != "answer 2")
                    return;
                Network.Pretend(false);
                stage.Seconds(8);
                wasTold = Finder.First<InGameOfflineMessageBox>() is not null;
                Network.Pretend(true);
                stage.Seconds(3);
            },
        }.Play();
        Assert.True(played.IsPassed);
        Assert.Equal(scene != "Template_First", played.Posted.Contains("\"difficulty\""));
        Assert.Equal(lostInTheMiddle, played.IsStored);
        Assert.Equal(!lostInTheMiddle, GameSetting.ReadPendingPost().Contains("game_result"));
        Assert.Equal(lostInTheMiddle && scene is not ("Template_First" or "NewGame"), wasTold);

        Network.Pretend(true);
        stage.Open(GameSetting.SCENE_OF_PLANET_SELECTION_MENU).Seconds(3);
        Assert.DoesNotContain("game_result", GameSetting.ReadPendingPost());
    }

    [Theory]
    [InlineData(4, 240, "1", 19000, 3, true, true)]
    [InlineData(3, 240, "2", 21000, 2, true, true)]
    [InlineData(5, 0, "5", 8000, 4, true, false)]
    [InlineData(2, 240, "7", 2000, 1, false, true)]
    [InlineData(1, -30, "1", 1000, 0, false, false)]
    [InlineData(0, 240, "1", 0, 0, false, true)]
    public void The_oldest_build_scores_by_itself(int correct, float timeBonus, string level, int score, int rank, bool isPassed, bool isFast)
    {
        var result = GameUtilTolv.EarlyResult(correct, 5, timeBonus, level);
        Assert.Equal((score, rank, isPassed, isFast), (result.userScore, result.rank, result.isPassed, result.isAcquiredSpeedBadge));
    }

    [Fact]
    public async Task A_gear_beside_the_slot_goes_back_and_a_question_that_timed_out_comes_again()
    {
        await using var open = await OpenGame.Open("Example2_ReSkin");
        var (stage, game) = (open.Stage, open.Ask<GameManager_Example2>());
        var (gear, asked) = (game.walk.rack.gears[0].Object, game.Question);
        var home = stage.PlaceOf(gear);
        stage.Drag(home, new Vector2(300, -100)).Seconds(2);
        Assert.True(game.IsOpen);
        Assert.True(Vector2.Distance(home, stage.PlaceOf(gear)) < 2);

        stage.Until(() => game.userAnswerList.Count > 0).Until(() => game.IsOpen);
        Assert.Equal((asked.id, "0"), (game.userAnswerList[0].question_id, game.userAnswerList[0].correct));
        Assert.Same(asked, game.Question);
    }

    [Theory]
    [InlineData(true, 7)]
    [InlineData(false, 6.5f)]
    public async Task The_gear_example_shows_an_answer_and_the_score_before_its_hero_walks_on(bool rightly, float seconds)
    {
        await using var open = await OpenGame.Open("Example2");
        var (stage, game) = (open.Stage, open.Ask<GameManager_Example2>());
        stage.Fit(game.walk.rack, game.Question.answers!.answer, rightly);
        var asked = game.TimesAsked;
        stage.Seconds(seconds - 0.4f);
        Assert.Equal(asked, game.TimesAsked);
        Assert.Contains(game.walk.posArr[..3], chest => Vector3.Distance(chest, game.walk.objPlayer.LocalPosition) < 1);
        stage.Seconds(0.7f);
        Assert.Equal(asked + 1, game.TimesAsked);
    }

    [Fact]
    public void Made_comparisons_are_true()
    {
        var questions = Enumerable.Range(1, 5).SelectMany(level => new GearQuestions().MakeMany(level, 1, 20));
        Assert.All(questions, question =>
        {
            var sides = question.questions!;
            var left = string.Concat(sides.left);
            var right = string.Concat(sides.right);
            Assert.True(Arithmetic.IsTrue(left + question.answers!.answer + right));
        });
    }
}
