using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade3.AddThemUp;

namespace Tolvik.Games.Tests.AddThemUp;

public class TrayGameTests
{
    private const string Scene = "P113_First";

    private static readonly string FiveFoods = OpenGame.Records(7, new { param_1 = "a12", param_2 = "F13", answer = 5, difficulty = 1 });

    [Fact]
    public async Task The_tutorial_follows_the_story_shows_both_lines_and_leads_into_the_game()
    {
        await using var open = await OpenGame.Open(Scene, FiveFoods);
        var (stage, game) = (open.Stage, open.Stage.Find<P09_ScriptManager>());
        stage.Until(() => game.story.storyPanel.Active, "the story");
        stage.Seconds(0.5f);
        Assert.Single(stage.Game.Heard, clip => clip.EndsWith("ForThisTray", StringComparison.Ordinal));
        stage.Tap("turn").Until(
            () => stage.Game.Heard.Any(clip => clip.EndsWith("TapTheRightNumber", StringComparison.Ordinal)), "the back's voice");
        stage.Seconds(0.5f).Tap("play").Until(() => game.tutorial.Object.Active, "the tutorial");
        stage.Seconds(1);
        Assert.Contains("all the food", game.tutorial.tutorialLabelObject.Text);
        stage.Seconds(3);
        Assert.Equal("Tap the correct customer", game.tutorial.tutorialLabelObject.Text);
        stage.Until(() => game.IsOpen, "the first question");
        Assert.False(game.tutorial.Object.Active);
        Assert.Empty(game.userAnswerList);
    }

    [Fact]
    public async Task Skipping_the_tutorial_asks_the_second_record_at_once()
    {
        await using var open = await OpenGame.Open(Scene, FiveFoods);
        var (stage, game) = (open.Stage, open.Stage.Find<P09_ScriptManager>());
        stage.Until(() => game.story.storyPanel.Active, "the story");
        stage.Seconds(0.5f).Tap("play").Until(() => game.tutorial.Object.Active, "the tutorial");
        stage.Seconds(0.5f).Tap("skip").Seconds(0.2f);
        Assert.Equal((false, GameManager_Tolvik.GameStatus.GAME_STARTED), (game.tutorial.Object.Active, game.currentGameStatus));
        Assert.Equal("2", game.Question.id);

        // Nobody can be tapped on the way in.
        ((IHand)stage).Seconds(1).Tap(game.customers[0].pad);
        Assert.Empty(game.userAnswerList);
        stage.Until(() => game.IsOpen, "the customers");
        Assert.Equal(240, game.timeBonus, 0.2f);
    }

    [Fact]
    public async Task After_a_mistake_the_tray_is_counted_and_the_result_holds_numbers()
    {
        await using var open = await OpenGame.Open(Scene, FiveFoods);
        var game = open.Ask<P09_ScriptManager>();
        game.totalQuestions = 1;
        Assert.Equal(game.customers.Length, game.guests.Count(guest => guest.Object.ActiveInHierarchy));
        var wrong = game.customers.First(customer => customer.Number != 5);
        open.Stage.Tap(wrong.pad).Until(() => game.tapToContinueCorrectAnswer!.Active, "the solved tray");
        Assert.Equal([2, 3], game.solved.strips.Take(2).Select(strip => strip.badge!.Number));

        open.Stage.Seconds(0.5f).Tap(game.tapToContinueCorrectAnswer!).Until(() => PendingResults.Latest is not null, "the result");
        var result = JsonNode.Parse(PendingResults.Latest!.game_result!)!;
        Assert.Equal($$"""[{"question_id":2,"answer":"{{wrong.Number}}","correct":0}]""", result["answers"]!.ToJsonString());
        Assert.Equal(("False", null), ((string?)result["status"], result["badges"]!["score_mul_base"]));
    }
}
