using Tolvik.Games.Grade3.PizzaSlingshot;

namespace Tolvik.Games.Tests.PizzaSlingshot;

public class PizzaOrderTests
{
    private static ResponseQuestion_P263 Record(string? slices, string? first, string? second, string? third) =>
        new() { question = slices, answer_options = [first, second, third] };

    [Theory]
    [InlineData(1, "3", "2", null, null, null, 2, null)]
    [InlineData(1, "8", "2", "3", "3", null, 2, null)]
    [InlineData(2, "4", "1", "2", null, 1, 2, null)]
    [InlineData(3, "6", "6", "0", "", 6, 0, null)]
    [InlineData(4, "8", "1", "2", "3", 1, 2, 3)]
    [InlineData(5, "3", "1", "1", "1", 1, 1, 1)]
    public void The_level_tells_which_topping_a_number_is_for(
        int level, string slices, string first, string? second, string? third, int? pepperoni, int? pickle, int? mushroom) =>
        Assert.Equal(new(int.Parse(slices), pepperoni, pickle, mushroom), PizzaOrder.Read(Record(slices, first, second, third), level));

    [Theory]
    [InlineData(1, "5", "2", null, null)]
    [InlineData(1, "1/3x2/6", null, null, null)]
    [InlineData(1, "4", "5", null, null)]
    [InlineData(2, "4", "3", "2", null)]
    [InlineData(2, "4", "3", null, null)]
    [InlineData(4, "8", "1", "2", "-3")]
    public void An_order_that_no_pizza_fills_is_refused(int level, string slices, string? first, string? second, string? third) =>
        Assert.Throws<FormatException>(() => PizzaOrder.Read(Record(slices, first, second, third), level));

    [Fact]
    public void A_pizza_that_fills_the_order_begins_with_the_pickles() => Assert.Equal(
        [Topping.Pickle, Topping.Pickle, Topping.Pepperoni, Topping.Mushroom, Topping.Mushroom, Topping.Mushroom],
        new PizzaOrder(8, 1, 2, 3).Laid());

    [Fact]
    public void Each_level_has_finer_pizzas_or_more_toppings() => MakerCheck.GrowsHarder(
        new PizzaQuestions(), (order, _) => order.Toppings.Count() * 10 + order.Slices);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P263>("263", PizzaOrder.Read);
}
