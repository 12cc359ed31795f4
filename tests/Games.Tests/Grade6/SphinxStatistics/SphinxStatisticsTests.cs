using Tolvik.Games.Grade6.SphinxStatistics;

namespace Tolvik.Games.Tests.Grade6;

public class SphinxStatisticsTests
{
    private static readonly string Set = OpenGame.Records(7, new { qVar = """["3","10","4","3","5"]""", mean = 5, median = 4, mode = 3 });

    private static DataSet Read(string numbers) => DataSet.Read(new() { qVar = numbers });

    [Theory]
    [InlineData("""["3","10","4","3","5"]""", "5 4 3", "[ 3, 10, 4, 3, 5 ]", true)]
    [InlineData("""["4","1","3","2"]""", "2.5 2.5 1,2,3,4", "[ 4, 1, 3, 2 ]", false)]
    [InlineData("""["6","2","2","5","5"]""", "4 5 2,5", "[ 6, 2, 2, 5, 5 ]", false)]
    [InlineData("""["1","1","2","3","13"]""", "4 2 1", "[ 1, 1, 2, 3, 13 ]", false)]
    [InlineData("""["7"]""", "7 7 7", "[ 7 ]", false)]
    public void Measures_of_a_set(string numbers, string measures, string shown, bool isFair)
    {
        var set = Read(numbers);
        var modes = string.Join(",", set.Modes.Order().Select(DataSet.Write));
        Assert.Equal((measures, shown, isFair),
            ($"{DataSet.Write(set.Mean)} {DataSet.Write(set.Median)} {modes}", $"{set}", set.IsFair));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("[]")]
    [InlineData("""["three"]""")]
    [InlineData("""["1","2","3","4","5","6","7","8","9","10"]""")]
    public void What_cannot_be_shown_is_refused(string? numbers) => Assert.Throws<FormatException>(() => Read(numbers!));

    [Fact]
    public void Made_sets_are_fair_and_grow_harder()
    {
        MakerCheck.GrowsHarder(new SphinxQuestions(), (set, _) => (double)set.Sum);
        MakerCheck.AllCanBeRead<ResponseQuestion_P325>("325", (record, _) =>
        {
            var set = DataSet.Read(record);
            Assert.True(set.IsFair);
            decimal[] measures = [set.Mean, set.Median, set.Modes[0]];
            Assert.Equal([record.mean, record.median, record.mode], measures.Select(DataSet.Write));
            return set;
        });
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void The_number_half_way_between_the_ends_is_no_sure_mean(int level)
    {
        const int made = 400;
        var maker = new SphinxQuestions();
        var means = Enumerable.Range(0, made).Count(seed =>
        {
            var set = maker.Make(level, seed);
            var middle = (set.Sorted[0] + set.Sorted[^1]) / 2;
            return Math.Abs(set.Mean - middle) < Math.Abs(set.Median - middle);
        });
        Assert.InRange(means, made / 4, made / 2);
    }

    [Fact]
    public async Task A_wrong_word_is_spat_back_and_the_right_one_stays()
    {
        await using var open = await OpenGame.Open("P325_AL", Set);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P325_AL>());
        var ui = stage.Find<P325_Ui>();
        var (asked, value) = (game.Asked, game.Question.question);
        var (right, wrong) = (ui.answerButtons[(int)asked], ui.answerButtons[((int)asked + 1) % 3]);
        var home = wrong.Object.LocalPosition;

        // Let go over the numbers, and only tapped: neither is an answer.
        stage.Drag(wrong.Object, ui.dataSlots[0].Object).Seconds(0.5f).Tap(wrong.Object).Seconds(0.5f);
        Assert.True(game.IsOpen);
        Assert.Equal(home, wrong.Object.LocalPosition);

        stage.Drag(wrong.Object, ui.questionLabel.Object).Seconds(1);
        Assert.False(wrong.Object.Active);
        stage.Seconds(1.5f);
        Assert.Equal((true, home), (wrong.Object.Active, wrong.Object.LocalPosition));
        stage.Seconds(2.3f);
        Assert.Equal((1, 0), (right.Object.LocalScale.X, wrong.Object.LocalScale.X));
        stage.Until(() => game.tapToContinueCorrectAnswer!.Active, "the panel");
        Assert.Equal($"The {asked.Word().ToLowerInvariant()} is {value}", game.solved.answerLabel.Text);
        stage.Tap(game.tapToContinueCorrectAnswer!).Until(() => game.userAnswerList.Count == 1, "the record");
        var answer = game.userAnswerList[0];
        Assert.EndsWith($"_{asked.Word()}", answer.question_id);
        Assert.Equal(($"{asked.Word().ToLowerInvariant()} : {value}", "0"), (answer.answer, answer.correct));
    }
}
