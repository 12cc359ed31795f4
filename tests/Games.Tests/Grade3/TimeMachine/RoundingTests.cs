using Tolvik.Games.Grade3.TimeMachine;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.Grade3;

public class RoundingTests
{
    [Theory]
    [InlineData(16, 20, 10, 20, true)]
    [InlineData(14, 10, 10, 20, false)]
    [InlineData(15, 20, 10, 20, true)]
    [InlineData(7, 10, 0, 10, true)]
    [InlineData(304, 300, 300, 310, false)]
    [InlineData(196, 200, 190, 200, true)]
    [InlineData(30, 30, 20, 30, true)]
    public void A_number_lies_between_two_tens(int number, int answer, int lower, int upper, bool isUp)
    {
        var asked = Tens.Read(Tens.Record(number));
        Assert.Equal((answer, lower, upper, isUp), (asked.Answer, asked.Lower, asked.Upper, asked.IsUp));
    }

    [Fact]
    public void The_oldest_build_puts_a_whole_ten_at_the_lower_end()
    {
        var asked = Tens.Read(Tens.Record(20), tensLieBelow: true);
        Assert.Equal((20, 30, false), (asked.Lower, asked.Upper, asked.IsUp));
    }

    [Theory]
    [InlineData("1/2", "20/4")]
    [InlineData("16", "17")]
    [InlineData("16", "40")]
    [InlineData("", "")]
    public void What_the_machine_cannot_show_is_refused(string question, string answer) =>
        Assert.Throws<FormatException>(() => Tens.Read(new ResponseQuestion { question = question, answer = answer }));

    /// <summary>Nearer to the middle, longer numbers, and more digits that change.</summary>
    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new RoundingQuestions(), (number, _) =>
            Math.Min(number % 10, 10 - number % 10) + (number > 100 ? 3 : 0) + (number >= 200 ? 2 : 0) + (number / 10 % 10 is 0 or 9 ? 4 : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion>("198", (record, _) => Tens.Read(record));
    }
}
