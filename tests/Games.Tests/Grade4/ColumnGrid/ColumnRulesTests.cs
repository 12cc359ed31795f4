using Tolvik.Games.Grade4.ColumnGrid;

namespace Tolvik.Games.Tests.ColumnGrid;

public class ColumnRulesTests
{
    [Theory]
    [InlineData("x1234+1234=2468", "1234 +1234 =2468")]
    [InlineData("x1234+1234=2468x", "1234 +1234 =2468")]
    [InlineData("x 907-  38= 869", "907 -38 =869")]
    [InlineData("xx 12×xxx3===36", "12 ×3 =36")]
    [InlineData("x1000+ 200+  30=1230", "1000 +200 +30 =1230")]
    public void Every_five_characters_are_a_row(string grid, string rows) =>
        Assert.Equal(rows, string.Join(' ', ColumnSum.Read(grid).Rows.Select(row => (row.IsRuledOff ? "=" : row.Sign) + row.Digits)));

    [Theory]
    [InlineData(null)]
    [InlineData("x1234")]
    [InlineData("x1234x1234=2468")]
    [InlineData("x12a4+1234=2468")]
    [InlineData("x1 34+1234=2468")]
    [InlineData("x1234+    =1234")]
    [InlineData("x1234+1234+2468")]
    public void What_is_no_sum_in_columns_is_refused(string? grid) => Assert.Throws<FormatException>(() => ColumnSum.Read(grid));

    [Theory]
    [InlineData("x1234+1234=2468", "1234 1234 2468", true, true)]
    [InlineData("x1234+1234=2468", "1324 1144 2468", true, true)]
    [InlineData("x1234+1234=2468", "1234 1234 2478", false, false)]
    [InlineData("x1234+1234=2468", "123? 1234 2468", false, false)]
    [InlineData("x1234+1234=2468", "1234 1234 ????", false, false)]
    [InlineData("x 234+ 234=0468", "234 234 0468", false, false)]
    [InlineData("x1234+1234=2468", "0234 1234 1468", true, true)]
    [InlineData("x 123×   4= 492", "123 4 492", true, true)]
    [InlineData("x  12-  34=  22", "12 34 22", false, false)]
    [InlineData("x   2+   3×   4=  14", "2 3 4 14", true, false)]
    [InlineData("x   2+   3×   4=  20", "2 3 4 20", false, true)]
    public void Any_digits_that_make_the_sum_true_are_right(string grid, string written, bool isTrue, bool isTrueRowByRow)
    {
        var sum = ColumnSum.Read(grid);
        Assert.Equal((isTrue, isTrueRowByRow), (sum.IsTrue(written.Split(' ')), sum.IsTrueRowByRow(written.Split(' '))));
    }

    [Theory]
    [InlineData("1234 1234 2468", "1234+1234", "2468", "1234+1234=2468")]
    [InlineData("1?3? ?234 24?8", "1", "", "1[]3[]+[]234=24[]8")]
    [InlineData("1234 1234 24?8", "1234+1234", "24", "1234+1234=24[]8")]
    public void A_record_reads_up_to_the_first_blank_and_a_layout_shows_them_all(string written, string terms, string result, string layout)
    {
        var sum = ColumnSum.Of("1234+1234");
        Assert.Equal((terms, result), sum.Collect(written.Split(' ')));
        Assert.Equal(layout, sum.Layout(written.Split(' ')));
    }

    [Theory]
    [InlineData("4589+2499+2637", "0221")]
    [InlineData("95+7", "01")]
    [InlineData("753x8", "024")]
    [InlineData("123x45", "000")]
    [InlineData("702-315", "0-1-1")]
    [InlineData("6143-4419", "0-10-1")]
    public void What_is_carried_or_borrowed_stands_above_its_place(string sum, string fromTheOnesOn) =>
        Assert.Equal(fromTheOnesOn, string.Concat(ColumnSum.Of(sum).Carries));

    [Fact]
    public void Four_different_digits_are_missing_but_never_the_first_of_the_result()
    {
        var sum = ColumnSum.Of("123x4");
        var draws = Enumerable.Range(0, 200).Select(seed => sum.DrawBlanks(new(seed))).ToArray();
        Assert.All(draws, blanks => Assert.Equal(4, blanks.Distinct().Count()));
        Assert.Equal([(0, 0), (0, 1), (0, 2), (1, 0), (2, 0), (2, 1)], draws.SelectMany(blanks => blanks).Distinct().Order());
    }

    [Fact]
    public void All_packed_questions_are_true_and_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P193>("193", (record, _) =>
        {
            var sum = ColumnSum.Read(record.question);
            return sum.IsTrue([.. sum.Rows.Select(row => row.Digits)]) ? sum : null;
        });
}
