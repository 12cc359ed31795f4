using Tolvik.Engine;
using Tolvik.Games.Grade1.TreasureDigger;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.TreasureDigger;

public class DiggerTests
{
    private static readonly string SixLessTwo = OpenGame.Records(5, new { question = "6 - 2 = ?", answer = "4", difficulty = "2" });

    [Theory]
    [InlineData("2 - 1 = ?", "1", 2, 1)]
    [InlineData("12+8=?", "20", 12, 8)]
    [InlineData("0 + 0 = ?", "0", 0, 0)]
    public void The_trail_begins_at_the_first_number(string sentence, string answer, int start, int hops)
    {
        var trail = TreasureTrail.Read(new() { question = sentence, answer = answer });
        Assert.Equal((start, hops), (trail.Start, trail.Hops));
    }

    [Theory]
    [InlineData("? + 2 = 5", "3")]
    [InlineData("21 - 2 = ?", "19")]
    [InlineData("19 + 2 = ?", "21")]
    [InlineData("1 - 2 = ?", "-1")]
    public void A_trail_that_leaves_the_row_is_refused(string sentence, string answer) =>
        Assert.Throws<FormatException>(() => TreasureTrail.Read(new() { question = sentence, answer = answer }));

    [Fact]
    public void Each_level_goes_further_or_backwards() =>
        MakerCheck.GrowsHarder(new DiggerQuestions(), (trail, _) => trail.Start + trail.Hops * (trail.Result < trail.Start ? 2 : 1));

    [Fact]
    public void All_packed_questions_can_be_read_and_are_true() => MakerCheck.AllCanBeRead<ResponseQuestion_P196>("196", (record, _) =>
    {
        var trail = TreasureTrail.Read(record);
        Assert.Equal(Arithmetic.Evaluate(trail.Sentence.Split('=')[0]), trail.Result);
        return trail;
    });

    [Fact]
    public async Task Digging_waits_for_the_flag_and_for_a_move_away_from_it()
    {
        await using var open = await OpenGame.Open("P196", SixLessTwo);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P196>());
        Drive(stage, game, 5, -1).Tap(game.button_Submit.Object);
        Assert.Equal((true, "Go to 6"), (game.IsOpen, game.q_Label.Text));

        Drive(stage, game, 1, 1).Tap(game.button_Submit.Object);
        Assert.Equal((true, true), (game.IsOpen, game.IsRevealed));

        // The last jump isn't over when GO is tapped.
        Drive(stage, game, -1).Tap(game.arrows[-1]);
        Assert.Equal([4, 5], Enumerable.Range(0, TreasureTrail.LastSign).Where(sign => game.row.hops[sign].Active));
        Assert.False(game.IsOpen);
        stage.Tap(game.button_Submit.Object).Seconds(2);
        Assert.Equal(("4", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_leap_stops_at_the_end_of_the_row_and_a_tap_in_mid_air_is_followed()
    {
        await using var open = await OpenGame.Open("P196", SixLessTwo);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P196>());
        Assert.Equal([1, 5], Shown(game));
        stage.Tap(game.arrows[1]).Tap(game.arrows[1]);
        Drive(stage, game, 1);
        Assert.Equal(3, game.buttonPosInt);

        Drive(stage, game, 1, 5, 5, 5, 5);
        Assert.Equal((20, false), (game.buttonPosInt, game.IsRevealed));
        Assert.Equal([-5, -1], Shown(game));
    }

    [Fact]
    public async Task After_a_mistake_the_panel_counts_the_hops_from_the_flag()
    {
        await using var open = await OpenGame.Open("P196_AL", SixLessTwo);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P196_Proto>());
        Drive(stage, game, 5, 1, 1).Tap(game.button_Submit.Object).Until(() => game.tapToContinueCorrectAnswer!.Active, "the panel");
        var solved = game.solved;
        Assert.Equal("4", solved.sign_UiLabel.Text);
        Assert.Equal(solved.line.PlaceOf(6).X, solved.flag.Position.X, 0.001f);
        Assert.Equal(solved.line.PlaceOf(4).X, solved.gem.Position.X, 0.001f);
        var fromTheLeft = solved.counts.Where(count => count.Object.Active).OrderBy(count => count.Object.Position.X);
        Assert.Equal(["2", "1"], fromTheLeft.Select(count => count.Text));
    }

    [Fact]
    public async Task In_the_plain_build_the_solved_sentence_follows_a_mistake()
    {
        await using var open = await OpenGame.Open("P196", SixLessTwo);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P196>());
        Drive(stage, game, 5, 1, 1).Tap(game.button_Submit.Object).Until(() => game.q_Label.Text == Sums.Write("6-2=?", "4"), "the right answer");
    }

    [Fact]
    public async Task A_wrong_dig_in_the_tutorial_asks_again_and_is_not_recorded()
    {
        await using var open = await OpenGame.Open("P196", SixLessTwo);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P196>(withTutorial: true));
        Drive(stage, game, 1, 1).Tap(game.button_Submit.Object).Until(() => game.TimesAsked == 2 && game.IsOpen, "the second try");
        Assert.Equal(("Go to 1", true), (game.q_Label.Text, game.tutorialSteps!.retryStep!.Active));

        Drive(stage, game, 1, 1, 1).Tap(game.button_Submit.Object).Until(() => !game.IsTutorial && game.IsOpen, "the game");
        Assert.Equal(("Go to 6", 0), (game.q_Label.Text, game.userAnswerList.Count));
    }

    private static IEnumerable<int> Shown(DiggerGame game) => game.arrows.Where(arrow => arrow.Value.Active).Select(arrow => arrow.Key);

    private static IHand Drive(IHand hand, DiggerGame game, params int[] moves)
    {
        foreach (var signs in moves)
            hand.Tap(game.arrows[signs]).Until(() => game.IsOpen, "the digger to land").Seconds(0.1f);
        return hand;
    }
}
