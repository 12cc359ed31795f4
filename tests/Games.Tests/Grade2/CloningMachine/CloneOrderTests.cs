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

    /// <summary>Fly by fly, in the order in which the nests are filled: column by column.</summary>
    [Theory]
    [InlineData(3, 4, 4, "000011112222")]
    [InlineData(4, 3, 3, "012301230123")]
    [InlineData(3, 4, 2, "001122")]
    [InlineData(4, 3, 2, "01230123")]
    public void The_flies_of_a_box_fill_its_column_or_row(int boxes, int perBox, int card, string makers)
    {
        var order = new CloneOrder(Rows: 4, Columns: 3, boxes, perBox);
        Assert.Equal(makers, string.Concat(Enumerable.Range(0, boxes * card).Select(fly => order.BoxOf(fly, card))));
    }

    [Fact]
    public void Each_level_has_more_nests() => MakerCheck.GrowsHarder(new CloneQuestions(), (order, _) => order.Nests);

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void Who_looks_at_the_nests_alone_is_right_half_the_time(int level)
    {
        const int draws = 2000;
        var orders = Enumerable.Range(0, draws).Select(seed => new CloneQuestions().Make(level, seed)).ToArray();
        foreach (var side in new Func<CloneOrder, int>[] { order => order.Rows, order => order.Columns })
            Assert.InRange(orders.Count(order => side(order) == order.PerBox), 0.4 * draws, 0.6 * draws);
    }

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P120>("120", (record, _) => CloneOrder.Read(record));
}
