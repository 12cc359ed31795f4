using Tolvik.Games.Grade4.DivisionMachine;

namespace Tolvik.Games.Tests.DivisionMachine;

public class DivisionTests
{
    private const int Times = 9;

    private static Division Read(string text) => Division.Read(new() { question = text }, Times);

    [Theory]
    [InlineData("1234/3 = 411 R 1", "0 400 10 1", "1000 400 10 1", "0 + 1200 + 30 + 3 + 1", "1200 + ? + ? + 1")]
    [InlineData("1234/2=617", "0 600 10 7", "1000 600 10 7", "0 + 1200 + 20 + 14", "1200 + ? + ?")]
    [InlineData("9018 / 9 = 1002 R 0", "1000 0 0 2", "1000 100 10 2", "9000 + 0 + 0 + 18", "9000 + ? + ?")]
    public void A_quotient_is_taken_apart_and_its_products_make_the_dividend(
        string text, string parts, string steps, string sum, string begun)
    {
        var division = Read(text);
        int[] places = [0, 1, 2, 3], products = [.. places.Select(division.Product)];
        Assert.Equal((parts, steps), (string.Join(' ', places.Select(division.Part)), string.Join(' ', places.Select(division.Step))));
        Assert.Equal((sum, begun), (division.Sum(products), division.ShortSum(2)));
        Assert.True(division.IsMadeBy(products.Sum()) && !division.IsMadeBy(products.Sum() + 1));
    }

    [Theory]
    [InlineData("1234/3 = 411")]
    [InlineData("99/1 = 99")]
    [InlineData("1230/10 = 123")]
    [InlineData("1234/3 = 411 R 1 R 0")]
    [InlineData("1234/0 = 411")]
    [InlineData("4 R 1")]
    [InlineData("")]
    public void What_the_machine_cannot_set_is_refused(string text) => Assert.ThrowsAny<FormatException>(() => Read(text));

    [Fact]
    public void Each_level_has_larger_products_or_a_remainder() =>
        MakerCheck.GrowsHarder(new DivisionQuestions(), (division, level) =>
            division.Divisor + Math.Min(division.Remainder, 1) + (level > 1 ? 1 : 0));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P306>("306", (record, _) => Division.Read(record, Times));
}
