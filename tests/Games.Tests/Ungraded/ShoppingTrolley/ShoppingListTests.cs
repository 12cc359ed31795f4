using Tolvik.Games.Ungraded.ShoppingTrolley;

namespace Tolvik.Games.Tests.Ungraded;

public class ShoppingListTests
{
    private static readonly ResponseQuestionP124 TwoMilkOneBread =
        new() { items_and_numbers = ["milk", "2", "bread", "1", "", "0", "", "0"], budget = "20" };

    private static readonly PriceRange From4To9 = new(4, 9);

    [Theory]
    [InlineData("milk milk bread", true)]
    [InlineData("apple milk bread bread milk", true)]
    [InlineData("milk milk milk", false)]
    [InlineData("milk bread apple honey", false)]
    [InlineData("", false)]
    public void A_list_is_filled_by_enough_of_each_good(string bought, bool isFilled) =>
        Assert.Equal(isFilled, ShoppingList.Read(TwoMilkOneBread, From4To9).IsFilledBy(bought.Split(' ')));

    [Theory]
    [InlineData("milk", "6", "23")]
    [InlineData("dragon", "1", "20")]
    [InlineData("milk", "0", "20")]
    public void What_the_shop_can_not_sell_for_the_money_is_refused(string good, string count, string budget) =>
        Assert.Throws<FormatException>(() => ShoppingList.Read(new() { items_and_numbers = [good, count], budget = budget }, From4To9));

    [Theory]
    [InlineData("3 12 7", 3, 12)]
    [InlineData("120 150", 100, 150)]
    [InlineData("", 1, 10)]
    public void The_price_list_gives_the_lowest_and_the_highest_price(string prices, int lowest, int highest) => Assert.Equal(
        new(lowest, highest), PriceRange.Of([.. prices.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)]));

    [Fact]
    public void The_lists_grow() => MakerCheck.GrowsHarder(new ShoppingQuestions(), (list, _) => list.Total + 0.1 * list.Budget);
}
