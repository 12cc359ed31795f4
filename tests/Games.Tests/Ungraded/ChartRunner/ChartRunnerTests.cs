using Tolvik.Engine;
using Tolvik.Games.Ungraded.ChartRunner;
using static Tolvik.Games.Ungraded.ChartRunner.Map_ZuvuDudozu;

namespace Tolvik.Games.Tests.Ungraded;

public class ChartRunnerTests
{
    private static Task<OpenGame> Open(int level, string secondWrong = "4") => OpenGame.Open("P510_AL", OpenGame.Records(7, new
    {
        question = "1+2", question_1 = "3,5,2", answer = "8", answer_option_1 = "2", answer_option_2 = secondWrong,
    }), level: level);

    [Theory]
    [InlineData("2", "3,5,2", null, 5, "5")]
    [InlineData("2+4", "3,5,2,9", null, 14, "5+9=14")]
    [InlineData("4-1", "3,5,2,9", "", 6, "9-3=6")]
    [InlineData("B1-A3", "3,5,2", "7,1,4", 5, "7-2=5")]
    public void The_answer_is_read_from_the_bars_that_are_asked_for(string text, string first, string? second, int result, string working)
    {
        var asked = BarSum.Read(new() { question = text, question_1 = first, question_2 = second });
        Assert.Equal((result, working), (asked.Result, asked.Working));
        Assert.Equal(text, asked.ToRecord([1]).question);
    }

    [Theory]
    [InlineData("2", "3,five,2", null)]
    [InlineData("2", "3,5,2,4,6", null)]
    [InlineData("A4", "3,5,2", "1,2,3")]
    [InlineData("B1", "3,5,2", null)]
    [InlineData("", "3,5,2", null)]
    public void What_no_chart_shows_is_refused(string text, string first, string? second) =>
        Assert.Throws<FormatException>(() => BarSum.Read(new() { question = text, question_1 = first, question_2 = second }));

    [Fact]
    public void Every_packed_question_has_one_right_answer_and_as_many_wrong_ones_as_its_level_has_roads() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P51_New>("510", (record, level) =>
        {
            var asked = BarSum.Read(record);
            var answers = new[] { record.answer, record.answer_option_1, record.answer_option_2 }.Where(text => !string.IsNullOrEmpty(text));
            Assert.Equal($"{asked.Result}", record.answer);
            Assert.Equal(level > 3 ? 3 : 2, answers.Distinct().Count());
            return asked;
        });

    [Theory]
    [InlineData(2, "4", 2)]
    [InlineData(4, "4", 3)]
    [InlineData(4, "", 2)]
    public async Task The_right_answer_has_always_a_road_and_a_missing_road_answers_nothing(int level, string secondWrong, int roads)
    {
        await using var open = await Open(level, secondWrong);
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_ZuvuDudozu>());
        var shown = game.map.ActiveObjectTypes;
        Assert.Equal(roads, shown.Count);
        var missing = Enum.GetValues<ObjectDirection>().Except(shown).First();
        foreach (var way in new[] { Way(missing) * 200, new(150, 150), new(-150, 150) })
            hand.Swipe(game.inputCollider.Object, way).Seconds(1);
        Assert.True(game.IsOpen);
        var right = Assert.Single(shown, road => game.map.Labels[(int)road].Text == "8");
        hand.Swipe(game.inputCollider.Object, Way(right) * 200);
        Assert.Equal(("8", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task A_tap_on_a_number_sends_the_monkey_there()
    {
        await using var open = await Open(level: 1);
        var map = open.Ask<GameManager_ZuvuDudozu>().map;
        open.Stage.Tap(map.labelObjs[(int)map.ActiveObjectTypes.First(road => map.Labels[(int)road].Text == "8")]);
        Assert.Equal(("8", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task The_chart_comes_back_with_the_treasure_and_shows_what_was_counted()
    {
        await using var open = await Open(level: 1);
        var (stage, game) = (open.Stage, open.Ask<GameManager_ZuvuDudozu>());
        var right = game.map.ActiveObjectTypes.First(road => game.map.Labels[(int)road].Text == "8");
        ((IHand)stage).Swipe(game.inputCollider.Object, Way(right) * 200);
        stage.Until(() => !game.board.two.ActiveInHierarchy && !game.board.one.ActiveInHierarchy, "the free way");
        stage.Until(() => game.board.one.ActiveInHierarchy, "the chart");
        Assert.Equal([true, true, false, false], game.board.singleChart.Bars.Select(bar => bar.Alpha == 1));
    }
}
