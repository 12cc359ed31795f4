using Tolvik.Engine;
using Tolvik.Games.Grade4.LightTheCity;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.LightTheCity;

public class CircuitGameTests
{
    private static readonly string Segments = OpenGame.Records(7, new { question = "Line Segment", question_param_1 = "3", question_param_2 = "?" });

    [Theory]
    [InlineData("P303", "True", "1")]
    [InlineData("P303_AL", "True", "1")]
    [InlineData("P303_AL", "False", "0")]
    public async Task Reset_clears_the_board_and_what_is_drawn_after_it_counts(string scene, string answer, string correct)
    {
        await using var open = await OpenGame.Open(scene, Segments);
        var game = open.Ask<CircuitGame>();
        IHand hand = open.Stage;
        hand.Join(game.Circuit.lines, 0, 1, 0, 3, 8);
        Assert.Equal([(0, 1), (0, 3)], game.Circuit.lines.Lines);
        Assert.Equal([0, 1, 3], Lit(game));
        open.Stage.Tap("reset").Seconds(0.1f);
        Assert.Empty(Lit(game));

        hand.Join(game.Circuit.lines, correct == "1" ? [0, 4, 8] : [0, 4, 5]).Tap(OpenGame.Go);
        Assert.Equal((answer, correct), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_tutorial_clears_a_wrong_drawing_and_counts_nothing()
    {
        await using var open = await OpenGame.Open("P303");
        var game = open.Ask<CircuitGame>(withTutorial: true);
        IHand hand = open.Stage;
        Assert.Equal(Figure.RightAngle, game.Task.Figure);
        hand.Join(game.Circuit.lines, 0, 1, 2).Tap(OpenGame.Go);
        hand.Until(() => game is { IsOpen: true, TimesAsked: 2 }, "the second try");
        Assert.Empty(game.Circuit.lines.Lines);

        hand.Join(game.Circuit.lines, 0, 1, 4).Tap(OpenGame.Go);
        hand.Until(() => game.closingCards[0].Object.Active, "the end of the tutorial");
        Assert.Empty(game.userAnswerList);
    }

    /// <summary>A side of any right angle is a good beginning, but on a whole diagonal none can end.</summary>
    [Theory]
    [InlineData(false, 3, 4, 5)]
    [InlineData(true, 0, 4, 8)]
    public async Task In_the_tutorial_reset_comes_once_no_line_can_help(bool comes, params int[] dots)
    {
        await using var open = await OpenGame.Open("P303");
        var game = open.Ask<P53_GameManager_303>(withTutorial: true);
        ((IHand)open.Stage).Join(game.Circuit.lines, dots).Seconds(0.1f);
        Assert.Equal(comes, game.resetButtonObject.Object.Active);
    }

    /// <summary>Both have right angles, so their names aren't set against each other.</summary>
    [Theory]
    [InlineData(Figure.Perpendicular, Figure.RightAngle, "These lines meet at a corner. They don't cross.")]
    [InlineData(Figure.RightAngle, Figure.Perpendicular, "These lines go on past the corner.")]
    [InlineData(Figure.AcuteAngle, Figure.RightAngle, "Right Angle\n≠ Acute Angle")]
    public async Task A_mistake_is_told_truly(Figure asked, Figure drawn, string said)
    {
        await using var open = await OpenGame.Open("P303_AL", OpenGame.Records(1, new { question = asked.Name(), question_param_1 = "3", question_param_2 = "?" }));
        var game = open.Ask<P53_GameManager_303_AL>();
        ((IHand)open.Stage).Draw(game.Circuit, new FigureTask(drawn, FigureTask.Small, "").Solution).Tap(OpenGame.Go)
            .Until(() => game.drawnLabel.Text != "", "the worker's word");
        Assert.Equal(said, game.drawnLabel.Text);
    }

    /// <summary>Two lines that meet at 45°, and one goes on past the corner.</summary>
    [Fact]
    public async Task What_is_no_figure_is_set_against_nothing()
    {
        var question = new { question = "Acute Angle", question_param_1 = "3", question_param_2 = "?" };
        await using var open = await OpenGame.Open("P303_AL", OpenGame.Records(1, question));
        var game = open.Ask<P53_GameManager_303_AL>();
        ((IHand)open.Stage).Join(game.Circuit.lines, 3, 4, 5).Join(game.Circuit.lines, 4, 0).Tap(OpenGame.Go)
            .Until(() => game.hintObjectParent.LocalScale.X < 0.1f, "the definition to go").Seconds(1);
        Assert.Equal(("", ""), (game.drawnLabel.Text, game.Circuit.degrees.Text));
    }

    private static IEnumerable<int> Lit(CircuitGame game) => game.Circuit.pins.Index().Where(pin => pin.Item.lit.Active).Select(pin => pin.Index);
}
