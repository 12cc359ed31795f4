using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.RescueLine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.RescueLine;

public class RescueGameTests
{
    private static readonly string HalvesAmongEighths =
        OpenGame.Records(7, new { question = "1/2", answer = "4", option_from = "0", option_until_total = "8", ruler_type = "18" });

    [Fact]
    public async Task A_mistake_brings_up_trash_then_the_lost_one_and_the_panel_show_the_mark_while_the_childs_saucer_stays()
    {
        await using var open = await OpenGame.Open("P138_AL", HalvesAmongEighths);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P18_New_AL>());
        stage.Slide(game.ufo.marker, new Fraction(1, 8)).Tap(game.submitButton.Object);
        stage.Until(() => Saucer.Trash.Select(Resources.Picture).Contains(game.ufo.find.Picture));
        stage.Until(() => game.tapToContinueCorrectAnswer!.Active);
        Assert.Same(game.portrait.Picture, game.ufo.find.Picture);
        Assert.Equal(game.ufo.marker.line.PlaceOf(new Fraction(1, 2)).X, game.ufo.find.Object.Position.X, 0.001f);
        Assert.False(game.passenger.Object.Active);
        Assert.Equal(1, game.ufo.marker.Mark);
        Assert.Equal(game.solved.ruler.PlaceOf(new Fraction(1, 2)).X, game.solved.saucer.Position.X, 0.001f);
    }

    [Fact]
    public async Task The_creature_on_the_card_stays_lost_until_it_is_found_and_then_rides_along()
    {
        await using var open = await OpenGame.Open("P139", HalvesAmongEighths);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P18_New>());
        var lost = game.portrait.Picture;
        foreach (var place in new Fraction[] { new(1, 8), new(1, 2) })
        {
            Assert.Same(lost, game.portrait.Picture);
            stage.Slide(game.ufo.marker, place).Tap(game.submitButton.Object);
            stage.Until(() => game.IsOpen).Frames(2);
        }
        Assert.Same(lost, game.passenger.Picture);
        Assert.NotSame(lost, game.portrait.Picture);
    }

    [Fact]
    public async Task The_idle_hand_stays_until_the_saucer_is_taken()
    {
        await using var open = await OpenGame.Open("P138_AL", HalvesAmongEighths);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P18_New_AL>());
        var hand = game.idleHint!.preMotionHandObject!;
        stage.Until(() => hand.Active).Tap(game.questionCard.MiddleOnStage);
        Assert.True(hand.Active);
        stage.Slide(game.ufo.marker, new Fraction(1, 8));
        Assert.False(hand.Active);
    }

    /// <summary>The saucer's own area covers the marks beside it.</summary>
    [Fact]
    public async Task The_saucer_comes_to_each_place_of_the_line_that_is_tapped_even_to_the_next_one()
    {
        await using var open = await OpenGame.Open("P138_AL", HalvesAmongEighths);
        var marker = open.Ask<GameManager_P18_New_AL>().ufo.marker;
        foreach (var (mark, below) in new[] { (5, 100), (6, 0), (5, -50), (2, 100) })
        {
            open.Stage.Tap(marker.line.TickAt(mark).Object.MiddleOnStage - new Vector2(0, below)).Seconds(0.6f);
            Assert.Equal((mark, marker.line.TickAt(mark).Object.Position.X), (marker.Mark, marker.Object.Position.X));
        }
    }

    [Fact]
    public async Task When_time_is_up_in_mid_flight_the_nearest_mark_counts_and_the_next_question_has_a_full_clock()
    {
        await using var open = await OpenGame.Open("P139", HalvesAmongEighths);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P18_New>());
        IHand hand = stage;
        hand.Press(game.ufo.Object).MoveTo(game.ufo.marker.line.TickAt(4).Object.MiddleOnStage + new Vector2(30, 0));
        game.timer!.remainingTime = 0.1f;
        stage.Until(() => game.userAnswerList.Count > 0).Until(() => game.IsOpen);
        Assert.Equal(("4", "1"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        Assert.Equal(0, game.ufo.marker.Mark);
        Assert.Equal(game.timeLimitForAnsweringQuestion, game.timer.remainingTime, 0.2f);
    }

    [Fact]
    public async Task After_a_mistake_the_tutorial_explains_for_as_long_as_a_beginner_reads_then_shows_the_task()
    {
        const string explanation = "Drag the UFO along the line to the number, then tap GO!";
        await using var open = await OpenGame.Open("P129");
        var (stage, game) = (open.Stage, open.Ask<GameManager_P18_New>(withTutorial: true));
        stage.Slide(game.ufo.marker, new Fraction(1, 1)).Tap(game.submitButton.Object).Until(() => game.IsOpen);
        Assert.True(stage.Seconds(11.5f).Shows(explanation));
        Assert.False(stage.Seconds(1).Shows(explanation));
    }

    [Fact]
    public async Task The_oldest_build_asks_five_new_questions_after_its_tutorial()
    {
        await using var open = await OpenGame.Open("P138_First", HalvesAmongEighths);
        var (stage, game) = (open.Stage, open.Ask<GameManagerP18>(withTutorial: true));
        for (var round = 0; round < 6; round++)
        {
            stage.Until(() => game.IsOpen).Seconds(Feel.GlideTime);
            stage.Slide(game.ufo.marker, new Fraction(1, 2)).Tap(game.submitButton.Object);
        }
        stage.Until(() => game.currentGameStatus == GameManager_Tolvik.GameStatus.GAME_ENDED);
        Assert.Equal(["2", "3", "4", "5", "6"], game.userAnswerList.Select(answer => answer.question_id));
        Assert.Equal(5, game.userCorrectCount);
    }
}
