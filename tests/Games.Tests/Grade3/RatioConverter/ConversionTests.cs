using System.Globalization;
using Tolvik.Games.Grade3.RatioConverter;

namespace Tolvik.Games.Tests.Grade3;

public class ConversionTests
{
    [Theory]
    [InlineData("2kg", "kg")]
    [InlineData("2000g", "g")]
    [InlineData("5gal", "gal")]
    [InlineData("300mℓ", "mℓ")]
    [InlineData("3ℓ", "ℓ")]
    [InlineData("4km", "km")]
    [InlineData("36in", "in")]
    [InlineData("cm", "cm")]
    [InlineData("1km 5m", "km")]
    [InlineData("2KG", null)]
    public void A_side_is_known_by_its_unit(string side, string? unit) => Assert.Equal(unit, Conversion.UnitIn(side));

    [Theory]
    [InlineData("2000g:2kg", "1000/1", "2000 g", "2 kg", "1000:1", "1000 g = 1 kg")]
    [InlineData("q:pt", "4:8", "q", "pt", "4:8", "4 q = 8 pt")]
    [InlineData("36in:3ft:1yd", "12:1", "36 in", "3 ft", "12:1", "12 in = 1 ft")]
    public void A_question_names_two_sides_and_a_ratio(
        string question, string answer, string left, string right, string ratio, string statement)
    {
        var asked = Conversion.Read(ResponseQuestion_P239.Of(question, answer, "1:2", "3/4", "5:6"));
        Assert.Equal((left, right, ratio, statement), (asked.Left, asked.Right, asked.Ratio, asked.Claim(ratio)));
        Assert.Equal(("3:4", $"3 {asked.LeftUnit} ≠ 4 {asked.RightUnit}"), (asked.Options[2], asked.Claim("3:4")));
    }

    [Theory]
    [InlineData("2000g", "1000:1")]
    [InlineData("2000g:2", "1000:1")]
    [InlineData("2000g:2kg", "")]
    public void What_the_machine_cannot_show_is_refused(string question, string answer) =>
        Assert.Throws<FormatException>(() => Conversion.Read(ResponseQuestion_P239.Of(question, answer, "1:2", "3:4", "5:6")));

    /// <summary>The right ratio is true, and no other one is.</summary>
    [Fact]
    public void Only_one_ratio_is_true()
    {
        for (var level = 1; level <= 5; level++)
            for (var seed = 0; seed < 500; seed++)
            {
                var asked = Conversion.Read(new RatioQuestions().Make(level, seed));
                Assert.Equal([asked.Ratio], asked.Options.Where(ratio => asked.Compare(ratio) == 1));
            }
    }

    /// <summary>The size of the numbers tells a child nothing who knows no units: the larger factor is right half the time.</summary>
    [Fact]
    public void No_number_gives_the_answer_away()
    {
        const int draws = 2000;
        static int Sum(string ratio) => ratio.Split(':').Sum(int.Parse);
        for (var level = 1; level <= 5; level++)
        {
            var larger = Enumerable.Range(0, draws).Select(seed => Conversion.Read(new RatioQuestions().Make(level, seed)))
                .Count(asked => Sum(asked.Ratio) == asked.Options.Max(Sum));
            Assert.InRange(larger, draws * 0.44, draws * 0.56);
        }
    }

    /// <summary>Taking the larger factor for a large amount is right half the time.</summary>
    [Theory]
    [InlineData(1, 1000)]
    [InlineData(2, 36)]
    [InlineData(2, 100)]
    public void A_large_amount_alone_does_not_tell_the_ratio(int level, int large)
    {
        const int draws = 2000;
        static decimal Amount(string side) => decimal.Parse(side.Split(' ')[0], CultureInfo.InvariantCulture);
        static int Factor(string ratio) => ratio.Split(':').Max(int.Parse);
        var told = Enumerable.Range(0, draws).Select(seed => Conversion.Read(new RatioQuestions().Make(level, seed)))
            .Count(asked => Math.Max(Amount(asked.Left), Amount(asked.Right)) >= large
                == (Factor(asked.Ratio) == asked.Options.Max(Factor)));
        Assert.InRange(told, draws * 0.44, draws * 0.56);
    }

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        // Given amounts help; metric factors are alike; far units are harder than neighbours.
        MakerCheck.GrowsHarder(new RatioQuestions(), (record, _) =>
        {
            var asked = Conversion.Read(record);
            var isMetric = asked.LeftUnit is "g" or "kg" or "m" or "km" or "cm" or "mℓ" or "ℓ";
            var isFar = (asked.LeftUnit, asked.RightUnit) is ("in", _) or (_, "in") or ("pt", "gal") or ("gal", "pt");
            return (asked.Left == asked.LeftUnit ? 3 : 0) + (isMetric ? 0 : 1) + (isFar ? 1 : 0);
        });
        MakerCheck.AllCanBeRead<ResponseQuestion_P239>("239", (record, _) => Conversion.Read(record));
    }
}
