using Tolvik.Games.Grade4.PowerCore;

namespace Tolvik.Games.Tests.PowerCore;

public class CoreOrderTests
{
    [Theory]
    [InlineData("3 x 1/4", "3/4", "0,0,3,0,0", true)]
    [InlineData("3 x 1/4", "3/4", "1,0,1,0,0", true)]
    [InlineData("3 x 1/4", "3/4", "0,3,0,0,0", false)]
    [InlineData("2 x 5/6", "10/6 - 3,0,0,0,1", "0,0,0,0,10", true)]
    [InlineData("2 x 5/6", "10/6 - 3,0,0,0,1", "3,0,0,0,1", true)]
    [InlineData("3 x 2/3", "2 - 0,6,0,0,0", "4,0,0,0,0", true)]
    [InlineData("3/4", "3/4", "0,0,0,0,0", false)]
    public void Any_mix_that_makes_the_power_is_right(string product, string answer, string counts, bool isRight)
    {
        var order = CoreOrder.Read(CoreOrder.Of(product, answer, "1"));
        Assert.Equal(isRight, order.PowerOf(counts.Split(',').Select(int.Parse)) == order.Power);
    }

    [Theory]
    [InlineData("3 x 1/4", "3/4", "3 x 1/4=3/4")]
    [InlineData("2 x 5/6", "10/6 - 3,0,0,0,1", "2 x 5/6=3 x 1/2+1/6")]
    [InlineData("3 x 2/3", "2", "3 x 2/3=4 x 1/2")]
    public void It_tells_how_it_is_made(string product, string answer, string solution)
    {
        var order = CoreOrder.Read(CoreOrder.Of(product, answer, "1"));
        Assert.Equal(solution, order.JudgedBy(order.Counts));
        Assert.Equal($"{product}≠5 x 1/6", order.JudgedBy([0, 0, 0, 0, 5]));
        Assert.Equal(product, order.JudgedBy([0, 0, 0, 0, 0]));
    }

    [Theory]
    [InlineData("3,0,0,0,1", "10/6 - 3,0,0,0,1", "1.666667")]
    [InlineData("0,5,0,0,0", "10/6 - 0,5,0,0,0", "1.666667")]
    [InlineData("1,0,1,0,0", "3/4 - 1,0,1,0,0", "0.75")]
    public void An_answer_tells_what_was_taken(string counts, string answer, string digits)
    {
        var order = CoreOrder.Read(CoreOrder.Of("2 x 5/6", "10/6 - 3,0,0,0,1", "1"));
        int[] taken = [.. counts.Split(',').Select(int.Parse)];
        Assert.Equal((answer, digits), (order.Answer(taken), order.Digits(taken)));
    }

    [Theory]
    [InlineData("3 x 1/4", "1/2")]
    [InlineData("3 x 1/4", "3/4 - 0,0,3")]
    [InlineData("3 x 1/4", "3/4 - 0,0,three,0,0")]
    [InlineData("", "")]
    public void An_order_that_does_not_add_up_is_refused(string product, string answer) =>
        Assert.ThrowsAny<FormatException>(() => CoreOrder.Read(CoreOrder.Of(product, answer, "1")));

    [Fact]
    public void The_counts_make_the_power_and_from_level_3_on_in_other_parts()
    {
        for (var seed = 0; seed < 1000; seed++)
        {
            var (level, order) = (seed % 5 + 1, new CoreQuestions().Make(seed % 5 + 1, seed));
            Assert.Equal(order.Power, order.PowerOf(order.Counts));
            Assert.Equal(CoreOrder.Kinds, order.Pieces.Distinct().Count());
            Assert.Equal(level < 3, order.Pieces.Any(piece => piece.Denominator == order.Power.Denominator));
        }
    }

    [Fact]
    public void From_level_3_on_pressing_a_piece_as_often_as_the_product_says_does_not_win()
    {
        for (var level = 3; level <= 5; level++)
        {
            var orders = Enumerable.Range(0, 400).Select(seed => new CoreQuestions().Make(level, seed)).ToArray();
            for (var place = 0; place < CoreOrder.Kinds; place++)
                Assert.InRange(orders.Count(order => order.Pieces[place] * TimesOf(order) == order.Power), 0, orders.Length / 6);
        }
    }

    private static int TimesOf(CoreOrder order) => order.Product.Contains('x') ? int.Parse(order.Product[..1]) : 2;

    [Fact]
    public void Each_level_is_harder() => MakerCheck.GrowsHarder(new CoreQuestions(), (order, _) =>
    {
        var inOtherParts = order.Pieces.All(piece => piece.Denominator != order.Power.Denominator);
        var ofSeveralParts = order.Pieces.Count(piece => piece.Numerator > 1);
        var parts = order.Pieces.Zip(order.Counts).Sum(taken => taken.First.Numerator * taken.Second);
        return parts + (inOtherParts ? 20 + 4 * ofSeveralParts : 0);
    });

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P273>("273", (record, _) => CoreOrder.Read(record));
}
