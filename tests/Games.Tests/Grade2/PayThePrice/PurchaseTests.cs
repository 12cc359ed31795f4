using Tolvik.Games.Grade2.PayThePrice;

namespace Tolvik.Games.Tests.PayThePrice;

public class PurchaseTests
{
    private static Purchase Read(string price, string coin, string bill) =>
        Purchase.Read(new() { question = price, option_coin = coin, option_bill = bill });

    [Theory]
    [InlineData("$0.90", "1", "0", 4, "1x50¢ 4x10¢")]
    [InlineData("$1.72", "1", "0", 4, "3x50¢ 2x10¢ 2x1¢")]
    [InlineData("$3.00", "0", "1", 2, "3x$1")]
    [InlineData("$63.92", "1", "1", 6, "12x$5 3x$1 1x50¢ 4x10¢ 2x1¢")]
    public void A_price_is_paid_with_the_money_that_is_offered(string price, string coin, string bill, int kinds, string solution)
    {
        var purchase = Read(price, coin, bill);
        Assert.Equal((kinds, solution), (purchase.Offered.Count, string.Join(' ', purchase.Solution.Select(part => $"{part.Count}x{part.Kind.Name}"))));
    }

    [Theory]
    [InlineData("$1.72", "0", "1")]
    [InlineData("$20.00", "1", "0")]
    [InlineData("$0.90", "0", "0")]
    public void Where_the_offered_money_cannot_pay_all_of_it_is_there(string price, string coin, string bill) =>
        Assert.Equal(6, Read(price, coin, bill).Offered.Count);

    [Theory]
    [InlineData("$0.00")]
    [InlineData("$200.00")]
    [InlineData("free")]
    public void A_price_that_no_wallet_pays_is_refused(string price) => Assert.Throws<FormatException>(() => Read(price, "1", "1"));

    [Fact]
    public void Each_level_takes_more_pieces() =>
        MakerCheck.GrowsHarder(new PriceQuestions(), (purchase, _) => purchase.Solution.Sum(part => part.Count));

    [Fact]
    public void All_packed_questions_can_be_paid_as_they_say() => MakerCheck.AllCanBeRead<ResponseQuestion_P125>("125", (record, _) =>
    {
        var purchase = Purchase.Read(record);
        Assert.Equal((record.option_coin, record.option_bill), (purchase.ToRecord().option_coin, purchase.ToRecord().option_bill));
        return purchase;
    });
}
