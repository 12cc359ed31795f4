using Tolvik.Games.Grade5.CakeEaters;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class CakeShareTests
{
    private static CakeShare Read(string left, string eaters, string answer) =>
        CakeShare.Read(new() { question_param_1 = left, question_param_2 = eaters, answer = answer });

    [Theory]
    [InlineData("1/3", "2", 6, 2, "1/2")] // right
    [InlineData("1/3", "2", 12, 2, "1/4")] // half of the slice is left over
    [InlineData("1/2", "4", 6, 3, "1/3")] // one goes without
    [InlineData("1/2", "4", 7, 3, "2/7")] // what is left is no share
    [InlineData("1/3", "5", 1, 1, "1")] // nobody can have more than there is
    [InlineData("1/8", "1", 8, 1, "1")]
    public void Everybody_gets_the_part_that_was_entered_while_there_is_cake(string left, string eaters, int parts, int fed, string piece)
    {
        var share = new CakeShare(left[2] - '0', int.Parse(eaters));
        Assert.Equal(share, Read(left, eaters, $"{share.Parts}"));
        Assert.Equal((fed, Fraction.Parse(piece)), share.Serve(parts));
    }

    [Theory]
    [InlineData("2/5", "2", "10")] // there is always one slice left
    [InlineData("1/12", "2", "24")]
    [InlineData("1/3", "9", "27")]
    [InlineData("1/3", "2", "5")]
    [InlineData("1", "1/4", "2/4")]
    [InlineData("1/0", "0", "0")]
    public void What_the_table_cannot_show_is_refused(string left, string eaters, string answer) =>
        Assert.Throws<FormatException>(() => Read(left, eaters, answer));

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new EatersQuestions(), (share, _) => share.Parts);
        MakerCheck.AllCanBeRead<ResponseQuestion_P312>("313", (record, _) => CakeShare.Read(record));
    }
}
