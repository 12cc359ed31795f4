using Tolvik.Engine;
using Tolvik.Games.Grade5.RobotRecharge;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class RobotRechargeTests
{
    private static Rounding Read(RoundingRecord record, int level) =>
        Rounding.Read(record.question, record.answer, DecimalPlaces.At(level));

    [Theory]
    [InlineData("215.3201", 1, "220.0000", "210", "220")]
    [InlineData("187.654", 2, "200.0000", "100", "200")]
    [InlineData("215.3201", 3, "215.3000", "215.3", "215.4")]
    [InlineData("215.3201", 4, "215.3200", "215.32", "215.33")]
    [InlineData("199.9995", 5, "200.0000", "199.999", "200")]
    [InlineData("898.9996", 5, "899.0000", "898.999", "899")]
    [InlineData("220", 1, "220.0000", "210", "220")]
    public void A_number_lies_between_two_exact_neighbours(string number, int level, string answer, string lower, string upper)
    {
        var record = DecimalPlaces.Record(Fraction.Parse(number), level);
        var asked = Read(record, level);
        Assert.Equal((answer, lower, upper), (record.answer, asked.Lower.ToDecimal(), asked.Upper.ToDecimal()));
    }

    /// <summary>More decimals that count, and nearer to halfway.</summary>
    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new DecimalQuestions(), (question, level) =>
        {
            var (number, place) = (question.Number, DecimalPlaces.At(level));
            var fromHalfway = Math.Abs((float)(number - number.RoundedTo(place)) / (float)place);
            return fromHalfway + (place < 1 ? place.Denominator.ToString().Length : 0);
        });
        MakerCheck.AllCanBeRead<RoundingRecord>("222", (record, level) => Read(record, level));
    }

    private static Task<OpenGame> Open(string scene, int level, string number, string answer) =>
        OpenGame.Open(scene, OpenGame.Records(5, new { question = number, answer }), level: level);

    [Theory]
    [InlineData(true, "215.4", "0")]
    [InlineData(false, "215.3", "1")]
    public async Task The_handle_chooses_a_neighbour(bool isUp, string recorded, string correct)
    {
        await using var open = await Open("P222_AL", 3, "215.3201", "215.3000");
        var game = open.Ask<SparkRailGame>();
        Assert.Equal(("215.3", "215.4"), (game.rail.lower.Text, game.rail.upper.Text));
        ((IHand)open.Stage).Choose(game.rail.handle, isUp);
        Assert.Equal((recorded, correct), open.OnlyAnswer(isLast: correct == "0"));
    }

    [Theory]
    [InlineData("P222", "220.0000", "220", "220", "1")]
    [InlineData("P222", "220.0000", "20.5", "20.5", "0")]
    [InlineData("P222_First", "220", "220", "220.0000", "1")]
    [InlineData("P222_First", "220.0000", "20.5", "020.5000", "0")]
    public async Task The_wheels_are_read_by_value_and_end_at_the_answer(
        string scene, string answer, string dialled, string recorded, string correct)
    {
        await using var open = await Open(scene, 1, "215.3201", answer);
        var (stage, game) = ((IHand)open.Stage, open.Ask<SparkDialGame>());
        Assert.Equal(Fraction.Parse("215.3201"), game.wheels.Number);
        stage.Turn(game.wheels, Fraction.Parse(dialled)).Pull(game.lever!).Seconds(3);
        Assert.Equal(220, game.wheels.Number);
        Assert.Equal((recorded, correct), open.OnlyAnswer());
    }
}
