using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class MoneyTests
{
    private static readonly Cash[] All = [.. Cash.Notes, .. Cash.Coins];

    [Theory]
    [InlineData("$0.90", 90, "$0.90", "90 Cents")]
    [InlineData("$23.37", 2337, "$23.37", "23 Dollars 37 Cents")]
    [InlineData("$3", 300, "$3.00", "3 Dollars")]
    [InlineData("1.01", 101, "$1.01", "1 Dollar 1 Cent")]
    [InlineData("0.05", 5, "$0.05", "5 Cents")]
    [InlineData("$0.00", 0, "$0.00", "0 Cents")]
    [InlineData("199.80", 19980, "$199.80", "199 Dollars 80 Cents")]
    public void An_amount_is_read_written_and_said_in_whole_cents(string text, int cents, string written, string spoken)
    {
        var money = Money.Parse(text);
        Assert.Equal((cents, written, spoken), (money.Cents, $"{money}", string.Join(' ', money.Spoken)));
    }

    [Theory]
    [InlineData("$1.5")]
    [InlineData("$1.505")]
    [InlineData("-$1.00")]
    [InlineData("$1,50")]
    [InlineData("$")]
    [InlineData("five")]
    [InlineData(null)]
    public void What_is_no_amount_is_refused(string? text) => Assert.Throws<FormatException>(() => Money.Parse(text));

    [Theory]
    [InlineData("$23.37", "4x$5 3x$1 3x10¢ 1x5¢ 2x1¢")]
    [InlineData("$63.92", "12x$5 3x$1 1x50¢ 4x10¢ 2x1¢")]
    [InlineData("$0.00", "")]
    public void The_fewest_pieces_make_an_amount(string amount, string pieces) =>
        Assert.Equal(pieces, string.Join(' ', Cash.Fewest(Money.Parse(amount), All).Select(part => $"{part.Count}x{part.Kind.Name}")));

    [Fact]
    public void Notes_alone_make_no_cents()
    {
        Assert.Empty(Cash.Fewest(Money.Parse("$1.72"), Cash.Notes));
        Assert.Equal(7, Cash.Fewest(Money.Parse("$1.72"), Cash.Coins).Sum(part => part.Count));
    }
}
