using Tolvik.Games.Grade6.BurgerRatios;

namespace Tolvik.Games.Tests.Grade6;

public class BurgerOrderTests
{
    /// <param name="record">Patty, greens and cheese, then what is begun of each.</param>
    /// <param name="pieces">On the three buttons.</param>
    [Theory]
    [InlineData("2 3 0 0 0 0", 1, "4 0 6", true)]
    [InlineData("2 3 0 0 0 0", 1, "4 5 6", true)]
    [InlineData("2 3 0 0 0 0", 1, "3 0 2", false)]
    [InlineData("2 3 0 0 0 0", 1, "0 0 0", false)]
    [InlineData("4 6 0 0 0 0", 1, "2 0 3", true)]
    [InlineData("2 3 1 0 0 0", 3, "4 6 2", true)]
    [InlineData("2 3 1 0 0 0", 3, "2 3 0", false)]
    [InlineData("2 3 1 0 0 0", 3, "4 6 3", false)]
    public void Any_multiple_of_the_ratio_is_right(string record, int level, string pieces, bool isRight) =>
        Assert.Equal(isRight, BurgerOrder.Read(Record(record), level).IsRight(Numbers(pieces)));

    [Theory]
    [InlineData("2 3 0 4 2 5", 2, "4 0 2")]
    [InlineData("2 3 0 4 2 5", 1, "4 2 5")]
    [InlineData("2 3 1 4 2 5", 3, "4 2 5")]
    public void At_level_2_the_second_amount_belongs_to_the_last_button(string record, int level, string begun) =>
        Assert.Equal(Numbers(begun), BurgerOrder.Read(Record(record), level).Begun);

    [Theory]
    [InlineData("2 3 0 0 0 0", "3 2 0")]
    [InlineData("2 3 0 0 7 0", "9 6 0")]
    [InlineData("4 6 0 5 0 0", "9 6 0")]
    [InlineData("4 6 0 5 10 0", "12 8 0")]
    public void The_smallest_burger_holds_what_was_begun(string record, string pieces) =>
        Assert.Equal(Numbers(pieces), BurgerOrder.ReadEarly(Record(record), hasThree: false).Smallest);

    [Theory]
    [InlineData("2 12 2 0 0 0", "18 4 3", "1")]
    [InlineData("2 3 0 0 0 0", "5 4 0", "0")]
    [InlineData("2 3 0 0 0 0", "6 0 0", "1")]
    [InlineData("2 3 0 0 0 0", "6 4 0", "")]
    [InlineData("2 1 0 0 6 0", "6 1 0", "1")]
    public void After_a_mistake_what_is_too_many_or_too_few_is_marked(string record, string pieces, string mistaken) =>
        Assert.Equal(mistaken, string.Join(' ', BurgerOrder.ReadEarly(Record(record), hasThree: record.Split(' ')[2] != "0").Mistaken(Numbers(pieces))));

    [Theory]
    [InlineData("2 0 0 0 0 0")]
    [InlineData("2 -3 0 0 0 0")]
    [InlineData("2 3 0 -1 0 0")]
    public void An_order_that_nobody_can_fill_is_refused(string record) =>
        Assert.Throws<FormatException>(() => BurgerOrder.Read(Record(record), 1));

    /// <summary>Two mistakes are never right: filling the burger up to the numbers on the card, and adding those numbers once more.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void The_numbers_on_the_card_are_never_the_answer(int level)
    {
        foreach (var maker in (BurgerQuestions[])[new GrowingBurgers(), new SmallBurgers(), new TripleBurgers()])
            for (var seed = 0; seed < 500; seed++)
            {
                var task = maker.Make(level, seed);
                Assert.True(task.Begun > task.Terms[0] || task.BegunSecond > task.Terms[1], $"{task}");
                Assert.NotEqual((task.Begun + task.Terms[0]) * task.Terms[1], (task.BegunSecond + task.Terms[1]) * task.Terms[0]);
            }
    }

    /// <summary>Taking the card four times, or three times at level 5, fits some burgers only: others hold more than that already.</summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(2, 4)]
    [InlineData(3, 4)]
    [InlineData(4, 4)]
    [InlineData(5, 3)]
    public void No_multiple_of_the_card_fits_every_burger(int level, int times)
    {
        var maker = new SmallBurgers();
        var tooSmall = Enumerable.Range(0, 500).Select(seed => maker.Make(level, seed))
            .Count(task => task.Begun > times * task.Terms[0] || task.BegunSecond > times * task.Terms[1]);
        Assert.InRange(tooSmall, 125, 375);
    }

    [Theory]
    [InlineData("153")]
    [InlineData("154")]
    [InlineData("173")]
    public void All_packed_orders_can_be_read(string planet) => MakerCheck.AllCanBeRead<ResponseQuestion_Burger>(planet,
        (record, level) => (BurgerOrder.Read(record, level), BurgerOrder.ReadEarly(record, hasThree: planet == "154")));

    private static int[] Numbers(string text) => [.. text.Split(' ').Select(int.Parse)];

    private static ResponseQuestion_Burger Record(string numbers) => numbers.Split(' ') is var parts
        ? new()
        {
            patty = parts[0], greens = parts[1], cheese = parts[2],
            preset_patty = parts[3], preset_greens = parts[4], preset_cheese = parts[5],
        }
        : new();
}
