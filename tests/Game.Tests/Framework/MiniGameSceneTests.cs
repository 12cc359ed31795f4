using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Framework;

public class MiniGameSceneTests
{
    [Fact]
    public void A_game_plays_from_its_dialog_to_a_posted_result_and_again()
    {
        using var frame = new GameFrame().Open().Play();
        var stage = frame.Stage;
        foreach (var rightly in new[] { true, true, false, true, true })
            frame.Answer(rightly);

        stage.Until(() => stage.Shows("You got a star!"), "the star").Tap("take").Seconds(1);
        Assert.True(stage.Shows("Great job!") && stage.Shows("80%") && stage.Shows("Ranger") && stage.Shows("Little Sums"));
        Assert.False(stage.Shows("How much is it?"));
        var result = Assert.Single(frame.Web.Calls, call => call.Path.EndsWith("game/play/9901/result", StringComparison.Ordinal)).Form["game_result"];
        Assert.Equal("11011", string.Concat(GameJson.Read<JsonResult>(result!)!.answers!.Select(answer => answer.correct)));

        stage.Tap("again").Until(() => stage.Shows("SHOW ME!"), "the next game");
        Assert.Equal((0, GameStatus.READY), (frame.Game.userAnswerList.Count, frame.Game.GetCurrentGameStatus()));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_tutorial_leads_into_the_game()
    {
        using var frame = new GameFrame().Open();
        frame.Stage.Tap("yes").Seconds(0.5f);
        Assert.True(frame.Stage.Shows("Tap the number") && frame.Stage.Shows("1+1"));
        frame.Stage.Tap("choice 1").Until(() => frame.Stage.Shows("Tap to go on"), "the right answer").Tap("hand").Seconds(2);
        Assert.Equal(GameStatus.TUTORIAL, frame.Game.GetCurrentGameStatus());
        frame.Stage.Tap("choice 0").Seconds(3);
        Assert.Equal(GameStatus.GAME_STARTED, frame.Game.GetCurrentGameStatus());
        Assert.False(frame.Stage.Shows("Tap the number"));
    }

    [Fact]
    public void The_pause_menu_holds_the_game_and_leaves_nothing_behind_in_the_next_one()
    {
        using var frame = new GameFrame().Open().Play();
        var stage = frame.Stage;
        stage.Tap("pause").Seconds(0.3f);
        Assert.True(GameClock.Scale == 0 && stage.Shows("GO ON"));
        stage.Tap("resume").Seconds(0.3f);
        Assert.False(GameClock.Scale == 0 || stage.Shows("GO ON"));

        stage.Tap("pause").Seconds(0.3f).Tap("restart").Until(() => stage.Shows("SHOW ME!"), "the next game").Seconds(0.5f).Tap("no").Seconds(0.3f);
        stage.Key(Key.Escape).Seconds(0.3f);
        Assert.True(stage.Shows("GO ON"));
    }

    [Fact]
    public void A_lost_connection_pauses_the_game_until_it_is_back()
    {
        using var frame = new GameFrame().Open().Play();
        var stage = frame.Stage;
        Network.Pretend(false);
        stage.Until(() => stage.Shows("OFFLINE"), "the box");
        Assert.Equal(0, GameClock.Scale);

        Network.Pretend(null);
        stage.Seconds(2.5f);
        Assert.False(stage.Shows("OFFLINE"));
        stage.Tap("resume").Seconds(0.3f);
        frame.Answer(rightly: true);
    }

    [Fact]
    public void A_game_without_questions_says_so()
    {
        using var frame = new GameFrame();
        frame.Stage.Open("Test.Lost").Until(() => frame.Stage.Shows("This game has no questions right now"), "the message");
        Assert.True(frame.Stage.Find("Button_OK").Find<Button>()!.Enabled);
    }

    [Fact]
    public void A_planet_opens_its_best_build()
    {
        Assert.Equal(new PlanetEntry("9901", "1", "Adding up to 10", "P9901", "Little Sums"), PlanetCatalog.Find("9901"));
        Assert.True(Catalog.Scenes.ContainsKey("P9901_First"));
        Assert.Null(PlanetCatalog.Find("0"));
    }
}
