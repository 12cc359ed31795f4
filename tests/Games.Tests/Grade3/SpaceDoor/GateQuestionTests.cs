using Tolvik.Games.Grade3.SpaceDoor;

namespace Tolvik.Games.Tests.SpaceDoor;

public class GateQuestionTests
{
    [Theory]
    [InlineData("2x?=4", "2", 2, 2)]
    [InlineData("?x9=36", "4", 4, 9)]
    [InlineData("9x?=36", "4", 9, 4)]
    [InlineData("12÷3=?,?x3=12", "4", 3, 4)]
    [InlineData("7÷7=?,?x7=7", "1", 7, 1)]
    public void A_fact_is_laid_out_in_equal_rows(string text, string answer, int rows, int each) =>
        Assert.Equal((rows, each), GateQuestion.Read(new() { question = text, answer = answer }).EqualRows());

    [Theory]
    [InlineData("2x?=4", "two")]
    [InlineData("2x?=4", "-2")]
    [InlineData("2x2=4", "2")]
    [InlineData(null, "2")]
    public void What_no_tablet_answers_is_refused(string? text, string answer) =>
        Assert.Throws<FormatException>(() => GateQuestion.Read(new() { question = text, answer = answer }));

    [Fact]
    public void Both_rows_of_tiles_come_from_the_division()
    {
        var (division, multiplication) = new GateQuestion("12÷3=?,?x5=99", 4).Tiles();
        Assert.Equal("12 ÷ 3 = ?", string.Join(' ', division));
        Assert.Equal("? × 3 = 12", string.Join(' ', multiplication));
        Assert.Throws<FormatException>(() => new GateQuestion("4x3=?", 12).Tiles());
    }

    [Theory]
    [InlineData(0, 0, 10)]
    [InlineData(2, 1, 10)]
    [InlineData(10, 1, 10)]
    [InlineData(15, 11, 20)]
    public void Tablets_bear_the_answer_and_others_near_it(int answer, int lowest, int highest)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var choices = new GateQuestion("?", answer).Choices(6, new(seed)).Select(int.Parse).ToArray();
            Assert.Equal(6, choices.Distinct().Count());
            Assert.Contains(answer, choices);
            Assert.All(choices, choice => Assert.InRange(choice, lowest, highest));
        }
    }

    [Fact]
    public void Levels_grow_harder_and_all_packed_questions_fit_their_door()
    {
        MakerCheck.GrowsHarder(new SpaceDoorQuestions(), (question, _) => MakerCheck.Largest(question.Text));
        MakerCheck.GrowsHarder(new UnderwaterDoorQuestions(), (question, _) => MakerCheck.Largest(question.Text));
        MakerCheck.AllCanBeRead<ResponseQuestion_P226>("226", (record, _) => GateQuestion.Read(record).EqualRows());
        MakerCheck.AllCanBeRead<ResponseQuestion_P226>("223", (record, _) => GateQuestion.Read(record).Tiles());
    }
}
