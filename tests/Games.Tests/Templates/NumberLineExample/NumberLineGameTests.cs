using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.TemplateGames.NumberLineExample;

namespace Tolvik.Games.Tests.NumberLineExample;

/// <summary>Only what is particular to this game: the house plays every build rightly, wrongly and clumsily by itself.</summary>
public class NumberLineGameTests
{
    private const string Seven = """{"id":"1","question":"7","answer":"7","option_from":"0","option_until_total":10,"ruler_type":"2"}""";
    private const string Sevens = $"[{Seven},{Seven},{Seven}]";

    [Theory]
    [InlineData(7, "1")]
    [InlineData(6, "0")]
    public async Task The_saucer_stays_where_GO_was_tapped_and_finds_a_pet_only_at_the_number(int mark, string correct)
    {
        await using var open = await OpenGame.Open("Example", Sevens);
        var (stage, game) = (open.Stage, open.Ask<GameManager_Example>());
        stage.Slide(game.ufo.marker, mark).Tap(game.btnSubmit.Object).Slide(game.ufo.marker, 2);
        Assert.Equal(mark, game.ufo.marker.Mark);

        stage.Until(() => game.userAnswerList.Count > 0);
        Assert.Equal(($"{mark}", correct), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        Assert.Contains(game.ufo.find.Picture, (correct == "1" ? NumberLineArt.Pets : Saucer.Trash).Select(Resources.Picture));
    }

    [Fact]
    public async Task After_a_mistake_the_panel_counts_up_to_the_number_before_it_ticks_it()
    {
        await using var open = await OpenGame.Open("Example_AL", Sevens);
        var (stage, game) = (open.Stage, open.Ask<GameManager_Example>());
        stage.Slide(game.ufo.marker, 3).Tap(game.btnSubmit.Object);
        stage.Until(() => game.solved.count.Text == "6");
        Assert.False(game.solved.tick.Active);

        stage.Until(() => game.solved.tick.Active);
        Assert.Equal(game.solved.ruler.PlaceOf(7).X, game.solved.saucer.Position.X, 0.001f);
    }

    [Fact]
    public async Task When_time_is_up_in_mid_flight_the_nearest_mark_counts_and_the_game_plays_itself_out()
    {
        await using var open = await OpenGame.Open("Example", Sevens);
        var (stage, game) = (open.Stage, open.Ask<GameManager_Example>());
        IHand hand = stage;
        hand.Press(game.ufo.Object).MoveTo(game.ufo.marker.line.TickAt(7).Object.MiddleOnStage + new Vector2(20, 0));
        game.timer!.remainingTime = 0.1f;
        stage.Until(() => game.currentGameStatus == GameManager_Tolvik.GameStatus.GAME_ENDED);
        Assert.Equal(["7", "0", "0"], game.userAnswerList.Select(answer => answer.answer));
    }
}
