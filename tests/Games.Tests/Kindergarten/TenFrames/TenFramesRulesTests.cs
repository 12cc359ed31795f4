using Tolvik.Games.Kindergarten.TenFrames;

namespace Tolvik.Games.Tests.TenFrames;

public class TenFramesRulesTests
{
    [Theory]
    [InlineData("14", 10, 4, true)]
    [InlineData("14", 7, 7, true)]
    [InlineData("14", 10, 5, false)]
    [InlineData("Eleven", 10, 1, true)]
    [InlineData("Fifteen", 10, 4, false)]
    [InlineData("Nineteen", 9, 10, true)]
    [InlineData("Twenty", 10, 10, true)]
    [InlineData("Twenty", 0, 0, false)]
    [InlineData("7", 3, 4, true)]
    public void Both_frames_together_are_judged_by_the_question(string question, int left, int right, bool isRight) =>
        Assert.Equal(isRight, CellOrder.Read(new() { question = question, answer = "1" }).IsMetBy(left, right));

    [Theory]
    [InlineData("21")]
    [InlineData("-1")]
    [InlineData("Many")]
    [InlineData(null)]
    public void A_question_that_the_frames_cannot_show_is_refused(string? question) =>
        Assert.Throws<FormatException>(() => CellOrder.Read(new() { question = question }));

    [Theory]
    [InlineData("1", 14, new[] { 10 })]
    [InlineData("2", 14, new[] { 1, 2, 3, 4, 5 })]
    [InlineData("3", 11, new[] { 10 })]
    [InlineData("4", 19, new[] { 1, 2, 3, 4, 5 })]
    [InlineData("5", 14, new[] { 0 })]
    [InlineData("hard", 14, new[] { 0 })]
    [InlineData("1", 7, new[] { 7 })]
    public void The_level_says_how_many_cells_are_given_but_never_more_than_are_asked(string level, int cells, int[] grey) =>
        Assert.Equal(grey, Enumerable.Range(0, 200).Select(seed => new CellOrder(cells).DrawGreyCells(level, new(seed))).Distinct().Order());

    [Fact]
    public void Words_come_at_level_3_and_share_level_5_with_digits()
    {
        var forms = Enumerable.Range(1, 5).Select(level =>
            new TenFramesQuestions().MakeMany(level, seed: 1, count: 18).Select(order => order.IsWord).Distinct().Order().ToArray());
        Assert.Equal([[false], [false], [true], [true], [false, true]], forms);
    }

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P280>("280", (record, _) => CellOrder.Read(record));
}
