using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.TapNumbers;
using static Tolvik.Games.Grade1.TapNumbers.CellType;

namespace Tolvik.Games.Tests.TapNumbers;

public class CellRulesTests
{
    [Theory]
    [InlineData("2345", "2 Thousand 345")]
    [InlineData("305-25", "305 Minus 25")]
    [InlineData("12+5=?", "12 Plus 5 EqualsTo What")]
    [InlineData("34000 / 100", "34 Thousand Divide 100")]
    public void A_question_is_read_out_number_by_number(string question, string clips) =>
        Assert.Equal(clips.Split(' '),
            new CellOrder(question, 0, One, 1).Spoken().SelectMany(part => part).Select(clip => clip.Split('_')[1]));

    [Theory]
    [InlineData(105, 104, 1)]
    [InlineData(105, 15, 2)]
    [InlineData(105, 5, 2)]
    [InlineData(105, 205, 3)]
    public void The_hint_points_at_the_lowest_wrong_place(int answer, int total, int hint) =>
        Assert.Equal(hint, new CellOrder("", answer, Hundred, 10).HintNumber(total));

    [Theory]
    [InlineData("31", "ten", "3")]
    [InlineData("2.5", "one", "10")]
    [InlineData("5", "one", "many")]
    [InlineData("5", "one", "5000")]
    public void A_question_that_its_cells_cannot_answer_is_refused(string answer, string kind, string count) =>
        Assert.Throws<FormatException>(() => CellOrder.Read(new() { answer = answer, option_type = kind, option_generate = count }));

    [Theory]
    [InlineData(new[] { Hundred, Ten, One, One }, "1 1 2")]
    [InlineData(new[] { Thousand }, "10 0 0")]
    [InlineData(new[] { Thousand, Hundred, Ten }, "10 0 0")]
    public void The_chart_ends_at_ten_hundreds(CellType[] cells, string digits) =>
        Assert.Equal(digits, string.Join(' ', new[] { 2, 1, 0 }.Select(Filled(new(), cells).DigitIn)));

    [Theory]
    [InlineData(false, Hundred_Unbreakable, Hundred)]
    [InlineData(true, Hundred, Hundred_Unbreakable)]
    public void Hundreds_go_back_as_what_they_were(bool staysWhole, CellType first, CellType second)
    {
        var collected = Filled(staysWhole ? new CollectedWhole() : new Collected(), Hundred, Hundred_Unbreakable);
        Assert.Equal((first, second, 0), (collected.GiveBack(Hundred), collected.GiveBack(Hundred), collected.Total));
    }

    [Fact]
    public void Nothing_comes_off_an_unbreakable_hundred_but_it_does_off_ten_tens()
    {
        var collected = Filled(new CollectedWhole(), Hundred_Unbreakable);
        Assert.Equal([false, false, true], new[] { One, Ten, Hundred }.Select(collected.MayGiveBack));

        Filled(collected, [.. Enumerable.Repeat(Ten, 10)]).GiveBack(One);
        Assert.Equal((Hundred_Unbreakable, 99), (collected.GiveBack(Hundred), collected.Total));
    }

    [Theory]
    [InlineData(2, 1f, 200, 14000)]
    [InlineData(0, 0.4f, 301, 0)]
    public void The_older_build_scores_lives_level_and_time(int lives, float progress, int seconds, int total) =>
        Assert.Equal(total, CourseResult.ScoreOf(new AdaptiveStanding { Level = 3, Lives = lives, Progress = progress }, seconds).Total);

    [Theory]
    [InlineData(CellType.One, 10, 7, 7)]
    [InlineData(CellType.Ten, 10, 23, 6)]
    [InlineData(CellType.Hundred, 10, 305, 10)]
    [InlineData(CellType.Thousand, 1, 420, 8)]
    [InlineData(CellType.Thousand, 1, 1000, 1)]
    public void Each_cell_and_each_split_takes_a_touch(CellType kind, int count, int answer, int touches) =>
        Assert.Equal(touches, new CellOrder($"{answer}", answer, kind, count).Touches);

    [Theory]
    [InlineData("501", 20)]
    [InlineData("105", 99)]
    [InlineData("123", 120)]
    [InlineData("131", 999)]
    [InlineData("117", 999)]
    [InlineData("192", 999)]
    public void Every_question_can_be_collected_and_keeps_to_its_grade(string planet, int largest)
    {
        MakerCheck.AllCanBeRead<ResponseQuestion_P10_New>(planet, (record, _) => CellOrder.Read(record));
        var maker = (CellQuestions)QuestionBank.MakerOf(planet)!;
        Assert.All(Enumerable.Range(0, 5000).Select(seed => maker.Make(seed % 5 + 1, seed)),
            order => Assert.InRange(order.Answer, 1, Math.Min(largest, order.Count * order.Kind.Worth())));
    }

    [Theory]
    [InlineData("501")]
    [InlineData("105")]
    [InlineData("123")]
    [InlineData("131")]
    [InlineData("117")]
    [InlineData("192")]
    public void The_example_is_a_sum_where_the_questions_are(string planet)
    {
        var maker = (CellQuestions)QuestionBank.MakerOf(planet)!;
        Assert.All(Enumerable.Range(1, 5), level => Assert.Equal(IsSum(maker.Make(level, level)), IsSum(CellOrder.Sample(planet, level))));

        static bool IsSum(CellOrder order) => !order.Question.All(char.IsAsciiDigit);
    }

    private static Collected Filled(Collected collected, params CellType[] cells)
    {
        Array.ForEach(cells, collected.Add);
        return collected;
    }
}
