using Tolvik.Games.Grade2.CloningMachine;

namespace Tolvik.Games.Tests.CloningMachine;

public class CloneOrderTests
{
    [Theory]
    [InlineData(4, 3, 3, "4", true)]
    [InlineData(4, 3, 4, "3", true)]
    [InlineData(1, 5, 5, "1", true)]
    [InlineData(4, 3, 3, "3", false)]
    [InlineData(6, 2, 2, "6", false)]
    [InlineData(4, 1, 1, "4", false)]
    [InlineData(0, 3, 3, "0", false)]
    [InlineData(4, 3, 3, "four", false)]
    public void Only_nests_that_a_card_fills_exactly_are_asked_for(int rows, int columns, int boxes, string answer, bool isPlayable)
    {
        var record = new ResponseQuestion_P120 { option_rows = rows, option_columns = columns, option_boxes = boxes, answer = answer };
        var error = Record.Exception(() => CloneOrder.Read(record));
        Assert.Equal(isPlayable, error is null);
        Assert.True(error is null or FormatException);
    }

    [Theory]
    [InlineData(3, 4, "4+4+4=12")]
    [InlineData(4, 3, "3+3+3+3=12")]
    [InlineData(2, 5, "5+5=10")]
    public void An_answer_is_recorded_as_what_the_machine_adds_up(int boxes, int card, string sum) =>
        Assert.Equal(sum, new CloneOrder(Rows: 4, Columns: 3, boxes, PerBox: 4).Sum(card));

    [Fact]
    public void Each_level_has_more_nests_or_more_rows_to_a_box() => MakerCheck.GrowsHarder(
        new CloneQuestions(), (order, _) => order.Nests + (order.BoxesFillColumns ? 0 : 5));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P120>("120", (record, _) => CloneOrder.Read(record));
}
