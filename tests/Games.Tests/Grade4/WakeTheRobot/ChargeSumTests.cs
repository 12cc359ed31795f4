using Tolvik.Games.Grade4.WakeTheRobot;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.Grade4;

public class ChargeSumTests
{
    private static ChargeSum Read(string question, string answer) =>
        ChargeSum.Read(new ResponseQuestion { question = question, answer = answer });

    [Theory]
    [InlineData("0+3/4+0+2/4", "5/4", "3/4+2/4", "1 1/4", new[] { 4, 1 }, new[] { 3, 2 })]
    [InlineData("0+1/6+0+3/6", "4/6", "1/6+3/6", "4/6", new[] { 0, 4 }, new[] { 1, 3 })]
    [InlineData("0+10/4+0+3/4", "13/4", "10/4+3/4", "3 1/4", new[] { 4, 4, 4, 1 }, new[] { 4, 4, 2, 3 })]
    [InlineData("2+2/3+1+2/3", "13/3", "2 2/3+1 2/3", "4 1/3", new[] { 4, 3, 3, 3, 3, 1 }, new[] { 3, 3, 3, 2, 2 })]
    public void The_sum_lies_in_full_batteries_and_one_with_the_rest(
        string question, string answer, string written, string total, int[] laidOut, int[] atFirst)
    {
        var sum = Read(question, answer);
        Assert.Equal((written, total), (sum.Question, sum.Total.ToMixed()));
        Assert.Equal((true, false), (sum.IsLaidOutIn(laidOut), sum.IsLaidOutIn(atFirst)));
        Assert.Equal(question, sum.ToRecord().question);
    }

    [Theory]
    [InlineData("0+3/4+0+1/4", "4/4")] // A whole number can't be entered.
    [InlineData("3+1/4+2+1/4", "22/4")] // There are batteries for four wholes.
    [InlineData("0+3/4+0+2/5", "23/20")]
    [InlineData("0+3/4+0+2/4", "6/4")]
    [InlineData("0+3/0+0+2/0", "5/0")]
    [InlineData("3/4+2/4", "5/4")]
    [InlineData("", "weight")]
    public void What_cannot_be_charged_or_entered_is_refused(string question, string answer) =>
        Assert.Throws<FormatException>(() => Read(question, answer));

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new ChargeQuestions(), (sum, _) =>
            sum.Total.Whole + 2 * (new[] { sum.First, sum.Second }.Count(addend => addend.Numerator > addend.Parts || addend.Whole > 0)));
        MakerCheck.AllCanBeRead<ResponseQuestion>("298", (record, _) => ChargeSum.Read(record));
    }
}
