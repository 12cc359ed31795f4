using Tolvik.Games.Grade5.PizzaCustomers;

namespace Tolvik.Games.Tests.Grade5;

public class PizzaServingTests
{
    [Theory]
    [InlineData(6, 2, 0, 0)] // right
    [InlineData(4, 1, 1, 0)] // one gets a slice of the second pizza
    [InlineData(3, 1, 0, 0)]
    [InlineData(2, 0, 2, 0)]
    [InlineData(8, 2, 0, 2)] // two get nothing
    [InlineData(20, 2, 0, 3)]
    public void Customers_come_for_one_pizza_after_the_other(int called, int turns, int others, int tooMany) =>
        Assert.Equal((turns, others, tooMany), new PizzaServing(2, 3).Serve(called));

    [Theory]
    [InlineData("4", "1/5", "20", 5)]
    [InlineData("1", "1/10", "10", 10)]
    [InlineData("6", "1/2 of a pizza", "12", 2)]
    [InlineData("4", "2/5", "10", null)]
    [InlineData("7", "1/5", "35", null)]
    [InlineData("2", "1/11", "22", null)]
    [InlineData("2", "1/3", "5", null)]
    [InlineData("2", null, null, null)]
    public void A_question_is_read_or_refused(string pizzas, string? share, string? answer, int? slices)
    {
        var record = new ResponseQuestion_P312 { question_param_1 = pizzas, question_param_2 = share, answer = answer };
        if (slices is { } count)
            Assert.Equal(new(int.Parse(pizzas), count), PizzaServing.Read(record));
        else
            Assert.Throws<FormatException>(() => PizzaServing.Read(record));
    }

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new CustomersQuestions(), (serving, _) => serving.Customers);
        MakerCheck.AllCanBeRead<ResponseQuestion_P312>("312", (record, _) => PizzaServing.Read(record));
    }
}
