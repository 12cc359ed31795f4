using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class DigitSheetTests() : PieceTests("DigitSheet")
{
    private DigitSheet Product => The<DigitSheet>("product");

    [Theory]
    [InlineData("345+128", "345 +128 _473")]
    [InlineData("1002 - 915", "1002 -915 _87")]
    [InlineData("9+85+906", "9 +85 +906 _1000")]
    [InlineData("23x4", "23 ×4 _92")]
    [InlineData("23×40", "23 ×40 _0 +920 _920")]
    [InlineData("123*456", "123 ×456 _738 +6150 +49200 _56088")]
    public void A_sum_is_worked_out_as_on_paper(string sum, string rows) =>
        Assert.Equal(rows, string.Join(' ', WrittenSum.Rows(sum).Select(row => $"{(row.IsRuledOff ? "_" : "")}{row.Sign}{row.Digits}")));

    [Theory]
    [InlineData("748+213", "- 1 -")]
    [InlineData("95+7", "- 1")]
    [InlineData("941-213", "11 3 -")]
    [InlineData("803-456", "13 9 7")]
    [InlineData("900-1", "10 9 8")]
    [InlineData("512-307", "12 0 -")]
    public void Above_a_digit_stands_what_is_carried_to_it_or_what_becomes_of_it(string sum, string fromTheOnesOn) =>
        Assert.Equal(fromTheOnesOn, string.Join(' ', WrittenSum.Regrouped(sum).Select(mark => mark == "" ? "-" : mark)));

    [Theory]
    [InlineData("12")]
    [InlineData("1.5+2")]
    [InlineData("2x3+4")]
    public void What_has_no_columns_is_refused(string sum) => Assert.Throws<FormatException>(() => WrittenSum.Rows(sum));

    [Fact]
    public void Digits_are_exchanged_between_rows_until_the_working_is_right()
    {
        var (sheet, changes) = (Product, 0);
        sheet.Calls(() => changes++);
        Assert.Equal(("655", "5531", false), (sheet.Read(2), sheet.Read(4), sheet.IsRight));
        Hand.Tap(sheet[0, 0].Object).Tap(sheet[4, 3].Object).Seconds(0.6f).Tap(sheet[4, 3].Object);
        Assert.Equal((null, 0), (sheet.Held, changes));
        Hand.Solve(sheet);
        Assert.Equal(("615", "5535", true, null), (sheet.Read(2), sheet.Read(4), sheet.IsRight, sheet.Held));
    }

    [Fact]
    public void A_digit_that_is_drawn_onto_another_one_changes_places_with_it_whatever_was_tapped_before()
    {
        var sheet = Product;
        Hand.Tap(sheet[2, 1].Object).Drag(sheet[2, 2].Object, sheet[4, 3].Object).Seconds(0.6f);
        Assert.Equal(("555", "6531", null), (sheet.Read(2), sheet.Read(4), sheet.Held));
    }

    [Fact]
    public void A_lock_lets_the_held_digit_go()
    {
        var sheet = Product;
        Hand.Tap(sheet[2, 2].Object);
        sheet.IsLocked = true;
        Hand.Tap(sheet[2, 0].Object);
        Assert.Equal((null, "655"), (sheet.Held, sheet.Read(2)));
    }

    [Fact]
    public void Dragged_digits_count_where_one_was_missing_and_go_home_with_the_sum()
    {
        var (sheet, six, seven) = (The<DigitSheet>("sum"), The<SnapPiece>("tile 6"), The<SnapPiece>("tile 7"));
        Assert.Equal("12? 4?3", $"{sheet.Read(1)} {sheet.Read(2)}");
        Hand.Put(six, sheet[1, 0].slot!).Put(seven, sheet[2, 1].slot!);
        Assert.Equal(("126 473", true, false), ($"{sheet.Read(1)} {sheet.Read(2)}", sheet.IsFilled, sheet.IsRight));
        Hand.TakeOut(six).Put(The<SnapPiece>("tile 8"), sheet[1, 0].slot!);
        Assert.True(sheet.IsRight);
        var home = seven.Home;
        sheet.Show(WrittenSum.Rows("7x8"));
        Assert.Equal((null, home, 4), (seven.Slot, seven.Object.LocalPosition, sheet.Cells.Count));
        Stage.Seconds(0.5f);
        Assert.True(seven.Object.ActiveInHierarchy);
    }
}
