using Tolvik.Games.Kindergarten.SortTheToys;

namespace Tolvik.Games.Tests.SortTheToys;

public class ParkRulesTests
{
    [Theory]
    [InlineData(1, 3, 3, 3, 0.9f, CountQuestion.Circle)]
    [InlineData(1, 2, 4, 4, 0.1f, CountQuestion.Square)]
    [InlineData(2, 2, 4, 4, 0.1f, CountQuestion.Most)]
    [InlineData(2, 2, 4, 2, 0.1f, CountQuestion.Least)]
    [InlineData(2, 3, 3, 3, 0.1f, CountQuestion.Circle)]
    [InlineData(3, 4, 2, 4, 0.1f, CountQuestion.Red)]
    [InlineData(3, 2, 5, 7, 0.1f, CountQuestion.Total)]
    [InlineData(4, 2, 5, 5, 0.6f, CountQuestion.Blue)]
    [InlineData(5, 2, 5, 5, 0.5f, CountQuestion.Square)]
    public void The_plain_build_asks_for_what_the_answer_counts(int level, int left, int right, int answer, float lot, string text)
    {
        var question = CountQuestion.Read(CountQuestion.Record(left, right, answer, level), lot);
        var load = question.Load;
        Assert.Equal((text, left, right), (question.Text, load.Count(load.Left), load.Count(load.Right)));
    }

    [Theory]
    [InlineData(1, 2, 3, 4)]
    [InlineData(1, 12, 9, 21)]
    [InlineData(1, 0, 3, 0)]
    [InlineData(1, 29, 2, 2)]
    [InlineData(6, 2, 3, 5)]
    public void A_plain_question_that_cannot_be_answered_is_refused(int level, int left, int right, int answer) =>
        Assert.Throws<FormatException>(() => CountQuestion.Read(CountQuestion.Record(left, right, answer, level), 0));

    // Two blue squares, one red square, one blue circle, two red circles; the last number replaces the red circles.
    [Theory]
    [InlineData("Which one has red objects?", 3, 2, "Red")]
    [InlineData("Which one has blue circle objects?", 3, 2, "Blue")]
    [InlineData("Which one has square objects?", 3, 2, "Squares")]
    [InlineData("Which one has more objects?", 5, 4, "Circles")]
    [InlineData("Which one has less objects?", 3, 4, "Squares")]
    [InlineData("Which one has more objects?", 3, 2, "Circles Squares")]
    [InlineData("Which one has red objects?", 9, 2, null)]
    [InlineData("Which one?", 3, 2, null)]
    public void Words_choose_the_wagon_and_only_without_them_the_count(string text, int answer, int redCircles, string? right)
    {
        ChoiceQuestion Read() => ChoiceQuestion.Read(new()
        {
            question = text, answer = $"{answer}",
            question_param_1 = "2", question_param_2 = "1", question_param_3 = "1", question_param_4 = $"{redCircles}",
        });
        if (right is null)
            Assert.Throws<FormatException>(Read);
        else
            Assert.Equal(right, string.Join(' ', new[] { Read().Load.Left, Read().Load.Right }.Where(Read().IsRight)));
    }

    [Fact]
    public void Each_level_has_more_to_count()
    {
        MakerCheck.GrowsHarder(new ParkQuestions(), (question, _) => question.Newer.Answer);
        MakerCheck.GrowsHarder(new ParkQuestions(), (question, _) => int.Parse(question.Plain.answer!));
    }

    [Fact]
    public void All_packed_questions_can_be_read() => MakerCheck.AllCanBeRead<ResponseQuestion_RivudadiThemePark>(
        "278", (record, _) => ChoiceQuestion.Read(record), readPlain: (records, i) => CountQuestion.Read(records[i], lot: 0.6f));
}
