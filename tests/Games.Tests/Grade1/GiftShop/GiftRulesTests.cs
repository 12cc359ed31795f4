using Tolvik.Games.Grade1.GiftShop;
using Tolvik.Games.Shared;
using static Tolvik.Games.Grade1.GiftShop.ShapeType;

namespace Tolvik.Games.Tests.GiftShop;

public class GiftRulesTests
{
    private static GiftOrder[] Deals(FlatShape wanted, int level, Misfit[] misfits) =>
        [.. Enumerable.Range(0, 2000).Select(seed => GiftRules.Deal(wanted, level, misfits, new Random(seed)))];

    [Theory]
    [InlineData(true, 0, 1)]
    [InlineData(false, 0)]
    [InlineData(false)]
    [InlineData(false, 0, 2)]
    [InlineData(false, 3, 1)]
    [InlineData(false, 0, 4)]
    public void Only_all_the_whole_gifts_of_the_shape_meet_the_order(bool isMet, params int[] chosen)
    {
        Gift[] gifts =
        [
            new(SQUARE, FlatShape.Square), new(SQUARE, FlatShape.Square), new(BROKEN_LINE, FlatShape.Square),
            new(ROUNDED_EDGES, FlatShape.Square), new(RECTANGLE, FlatShape.Rectangle),
        ];
        Assert.Equal(isMet, new GiftOrder(FlatShape.Square, false, gifts).IsMetBy([.. chosen.Select(i => gifts[i])]));
    }

    [Theory]
    [InlineData(false, 1, false, 0, 0, 0)]
    [InlineData(false, 2, false, 0.5, 0, 0)]
    [InlineData(false, 3, false, 0.33, 0.33, 0)]
    [InlineData(false, 4, true, 0.33, 0.33, 0)]
    [InlineData(false, 5, true, 0.25, 0.25, 0.25)]
    [InlineData(true, 3, false, 0.67, 0, 0)]
    [InlineData(true, 5, true, 0.5, 0, 0.25)]
    public void The_level_tells_the_wish_and_the_wrong_gifts(
        bool adaptive, int level, bool byName, double broken, double rounded, double swirls)
    {
        var orders = Deals(FlatShape.Triangle, level, adaptive ? GiftRules.AdaptiveMisfits : GiftRules.PlainMisfits);
        var wrong = orders.SelectMany(order => order.Gifts.Where(gift => !order.Fits(gift))).ToArray();
        Assert.All(orders, order => Assert.Equal(byName, order.IsByName));
        foreach (var (kind, share) in new[] { (BROKEN_LINE, broken), (ROUNDED_EDGES, rounded), (SWIRL, swirls) })
            Assert.Equal(share, wrong.Average(gift => gift.Kind == kind ? 1.0 : 0), share == 0 ? 0 : 0.03);
    }

    [Fact]
    public void One_or_two_right_gifts_stand_anywhere_and_no_square_is_a_wrong_rectangle()
    {
        var orders = Deals(FlatShape.Rectangle, 1, GiftRules.PlainMisfits);
        Assert.Equal([1, 2], orders.Select(order => order.Boxes).Distinct().Order());
        Assert.DoesNotContain(orders.SelectMany(order => order.Gifts), gift => gift.Kind == SQUARE);
        for (var place = 0; place < 6; place++)
            Assert.Equal(0.25, orders.Average(order => order.Fits(order.Gifts[place]) ? 1.0 : 0), 0.04);
    }

    [Theory]
    [InlineData("c")]
    [InlineData("Circle")]
    [InlineData(null)]
    public void An_unknown_shape_is_refused(string? code) => Assert.Throws<FormatException>(() => GiftRules.Read(code));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P194>("194", (record, _) => GiftRules.Read(record.question));
}
