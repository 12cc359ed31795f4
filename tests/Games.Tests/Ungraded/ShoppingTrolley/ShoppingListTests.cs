using Tolvik.Games.Ungraded.ShoppingTrolley;

namespace Tolvik.Games.Tests.Ungraded;

public class ShoppingListTests
{
    private static readonly ResponseQuestion_P124 TwoMilkOneBread = new()
    {
        essential_item_1 = "milk", item_number_1 = "2", essential_item_2 = "bread", item_number_2 = "1",
        essential_item_3 = "", item_number_3 = "0", essential_item_4 = "", item_number_4 = "0", budget = "20",
    };

    [Theory]
    [InlineData("milk milk bread", true)]
    [InlineData("milk milk milk", true)]
    [InlineData("milk bread apple egg", false)]
    [InlineData("", false)]
    public void A_list_is_filled_by_as_many_of_its_goods_as_it_has(string bought, bool isFilled) =>
        Assert.Equal(isFilled, ShoppingList.Read(TwoMilkOneBread).IsFilledBy(bought.Split(' ')));

    [Fact]
    public void What_the_shop_does_not_have_is_refused() =>
        Assert.Throws<FormatException>(() => ShoppingList.Read(new() { essential_item_1 = "dragon", item_number_1 = "1", budget = "20" }));

    [Theory]
    [InlineData("3 12 7", 3, 12)]
    [InlineData("120 150", 100, 150)]
    [InlineData("", 1, 10)]
    public void The_price_list_gives_the_lowest_and_the_highest_price(string prices, int lowest, int highest) => Assert.Equal(
        new(lowest, highest), PriceRange.Of([.. prices.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)]));

    [Fact]
    public void The_lists_grow() => MakerCheck.GrowsHarder(new ShoppingQuestions(), (list, _) => list.Total + 0.1 * list.Budget);
}
