using Tolvik.Games.Grade4.RoundingLab;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade4;

public class WholeRoundingTests
{
    private static Rounding Read(RoundingRecord record) =>
        WholeRounding.Read(record) is var (number, place) ? Rounding.Read(number, record.answer, place, roundLiesBelow: true) : default;

    [Theory]
    [InlineData(35217, 10, 35220, 35210, 35220)]
    [InlineData(4380, 100, 4400, 4300, 4400)]
    [InlineData(2449, 100, 2400, 2400, 2500)]
    [InlineData(2450, 100, 2500, 2400, 2500)]
    [InlineData(3500, 100, 3500, 3500, 3600)]
    [InlineData(47, 1000, 0, 0, 1000)]
    [InlineData(39500, 1000, 40000, 39000, 40000)]
    public void A_number_lies_between_two_neighbours(int number, int place, int answer, int lower, int upper)
    {
        var asked = Read(WholeRounding.Record(number, place));
        Assert.Equal((answer, lower, upper), (asked.Answer, asked.Lower, asked.Upper));
    }

    [Theory]
    [InlineData("4380", "4390")]
    [InlineData("4380", "4600")]
    [InlineData("4380", "")]
    [InlineData("4 apples", "0")]
    public void What_is_no_neighbour_of_the_number_is_refused(string number, string answer) =>
        Assert.Throws<FormatException>(() => Read(new() { question_param_1 = number, question_param_2 = "100", answer = answer }));

    /// <summary>Longer numbers, nearer to halfway, and more digits that change.</summary>
    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new LabQuestions(), (question, _) =>
        {
            var (number, place) = question;
            var share = number % place / (double)place;
            return $"{number}".Length - 2 * Math.Abs(share - 0.5) + (number / place % 10 == 9 ? 1 : 0);
        });
        MakerCheck.AllCanBeRead<RoundingRecord>("205", (record, _) => Read(record));
    }
}
