using Tolvik.Games.Grade6.BalloonValley;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.Grade6;

public class FuelQuestionTests
{
    [Theory]
    [InlineData(23, FlightResult.FallsShort)]
    [InlineData(24, FlightResult.Arrives)]
    [InlineData(25, FlightResult.ShootsOff)]
    public void Only_the_exact_amount_crosses_the_valley(int fuel, FlightResult result) =>
        Assert.Equal(result, FuelQuestion.Read(new() { question = "6/25", answer = "24" }).Burn(fuel));

    [Theory]
    [InlineData("6/25", "24.5")]
    [InlineData("5/4", "125")]
    [InlineData("0/4", "0")]
    [InlineData("a half", "50")]
    public void What_the_knob_can_not_answer_is_refused(string question, string answer) =>
        Assert.Throws<FormatException>(() => FuelQuestion.Read(new() { question = question, answer = answer }));

    [Fact]
    public void Each_fraction_is_a_whole_percent_and_never_shows_it()
    {
        for (var level = 1; level <= 5; level++)
            for (var seed = 0; seed < 500; seed++)
            {
                var (amount, percent) = new FuelQuestions().Make(level, seed);
                Assert.Equal(new Fraction(percent, 100), amount);
                Assert.NotEqual(percent, amount.Numerator);
            }
    }

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion>("212", (record, _) => FuelQuestion.Read(record));
}
