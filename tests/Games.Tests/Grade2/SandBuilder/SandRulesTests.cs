using Tolvik.Games.Grade2.SandBuilder;

namespace Tolvik.Games.Tests.SandBuilder;

public class SandRulesTests
{
    [Theory]
    [InlineData("350", 350)]
    [InlineData("1,000+5", 1005)]
    [InlineData("550-220", 330)]
    [InlineData("(2+3)*4", 20)]
    [InlineData("-7%4", -3)]
    [InlineData("15/2", 7)]
    public void The_amount_is_worked_out_and_a_fraction_cut_off(string text, int amount) =>
        Assert.Equal(amount, SandOrder.Of(text, 1, 2, 3).Amount);

    [Theory]
    [InlineData("350", new[] { 90, 260 })]
    [InlineData("420", new[] { 10, 120, 290 })]
    [InlineData("600", new[] { 130, 210, 260 })]
    [InlineData("550-220", new[] { 70, 110, 150 })]
    [InlineData("790+60", new[] { 20, 170, 660 })]
    public void The_shown_solution_begins_with_the_smallest_cards(string text, int[] shown) =>
        Assert.Equal(shown, SandOrder.BuiltIn.Single(order => order.Text == text).Solution());

    [Fact]
    public void One_card_or_four_are_right_but_no_solution_to_show()
    {
        var order = SandOrder.Of("100", 10, 20, 30, 40, 100, 900);
        Assert.Equal((true, true, false), (order.IsRight([100]), order.IsRight([40, 10, 30, 20]), order.IsRight([900, 10])));
        Assert.Empty(order.Solution());
    }

    [Theory]
    [InlineData("5+", "1", "2")]
    [InlineData("sand", "1", "2")]
    [InlineData("1/0", "1", "2")]
    [InlineData("5", "one", "2")]
    [InlineData("5", "1", "")]
    public void A_question_that_makes_no_sense_is_refused(string amount, string first, string second) =>
        Assert.Throws<FormatException>(() =>
            SandOrder.Read(new() { question = amount, answer_options = [first, second, "3"] }));

    [Fact]
    public void Equal_cards_look_alike() =>
        Assert.Equal([0, 0, 2], new[] { 100, 100, 200 }.Select(SandOrder.Of("300", 100, 100, 200).Rank));

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void No_sum_is_found_without_adding(int level)
    {
        const int draws = 600;
        SandQuestions[] makers = [new HundredsOfSand(), new HurriedHundreds(), new ThousandsOfSand(), new HurriedThousands()];
        foreach (var maker in makers)
        {
            var orders = Enumerable.Range(0, draws).Select(seed => maker.Make(level, seed)).ToArray();
            Assert.All(orders, order => Assert.Single(order.Ways()));
            Assert.All(orders, order => Assert.InRange(order.Amount, 1, maker is HundredsOfSand or HurriedHundreds ? 1000 : 10_000));
            var placesBySize = orders.CountBy(order => string.Concat(order.Solution().Select(order.Rank)));
            Assert.InRange(placesBySize.Max(way => way.Value) / (double)draws, 0, 0.3);
            Assert.InRange(orders.Average(order => ShareFound(order, cards => cards.Sum() / Unit(order) % 10)), 0, 0.42);
            Assert.InRange(orders.Average(order => ShareFound(order, cards => cards.Sum(card => Beginning(order, card)))), 0, 0.42);
        }
    }

    [Fact]
    public void Each_level_takes_more_steps()
    {
        static int DigitSum(int number) => $"{number}".Sum(digit => digit - '0');
        static double Load(SandOrder order, int level) =>
            order.Cards.Count + 2 * order.Solution().Count + (order.IsSum ? 2 : 0)
            + (order.Solution().Sum(DigitSum) > DigitSum(order.Amount) ? 1 : 0); // It carries.
        MakerCheck.GrowsHarder(new HundredsOfSand(), Load);
        MakerCheck.GrowsHarder(new ThousandsOfSand(), Load);
    }

    [Fact]
    public void All_packed_questions_can_be_read_and_answered()
    {
        foreach (var planet in new[] { "107", "108", "130", "156" })
            MakerCheck.AllCanBeRead<ResponseQuestion_P107>(planet, (record, _) =>
                SandOrder.Read(record).Solution() is { Count: > 0 } way ? way : null);
    }

    /// <summary>What a single last digit is worth: 1, 10 or 100.</summary>
    private static int Unit(SandOrder order) => new[] { 100, 10, 1 }.First(unit => order.Cards.All(card => card % unit == 0));

    private static int Beginning(SandOrder order, int card) => card / (order.Amount < 1000 ? 100 : 1000);

    /// <summary>
    /// How often a child is right who adds only one digit of each card, and picks any choice that then looks right.
    /// </summary>
    private static double ShareFound(SandOrder order, Func<int[], int> addLazily)
    {
        var (size, right) = (order.Solution().Count, addLazily([.. order.Solution()]));
        var fitting = Enumerable.Range(1, (1 << order.Cards.Count) - 1)
            .Select(choice => order.Cards.Where((_, i) => (choice >> i & 1) == 1).ToArray())
            .Count(cards => cards.Length == size && addLazily(cards) == right);
        return 1.0 / fitting;
    }
}
