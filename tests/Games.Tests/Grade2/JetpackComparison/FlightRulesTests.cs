using System.Globalization;
using Tolvik.Games.Grade2.JetpackComparison;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.JetpackComparison;

public class FlightRulesTests
{
    private static readonly FlightQuestions[] Makers = [new DeepSeaQuestions(), new CanyonQuestions(), new MeteorQuestions()];

    [Theory]
    [InlineData(10, ">", ">")]
    [InlineData(0, "=", "=")]
    [InlineData(-349, "=", "=")]
    [InlineData(-350, "=", "<")]
    [InlineData(-409, "=", "<")]
    [InlineData(-410, "<", "<")]
    public void The_height_is_the_answer(float height, string inPlay, string inPractice) =>
        Assert.Equal((inPlay, inPractice), (Zones.InPlay.At(height).Sign(), Zones.InPractice.At(height).Sign()));

    [Theory]
    [InlineData(true, true, "12+5", "20-4")]
    [InlineData(true, false, "12+5", "20")]
    [InlineData(false, false, "12", "20")]
    public void A_side_is_shown_with_all_its_pieces_or_with_the_first(bool allOfLeft, bool allOfRight, string left, string right)
    {
        var record = new Comparison("12+5", "20-4", Relation.More).ToRecord(inPieces: true);
        var pieces = new SidePieces(allOfLeft, allOfRight);
        Assert.Equal(new(left, right, Relation.More), Comparison.ReadFlat(record, pieces));
        Assert.Equal(new(left, right, Relation.More), Comparison.ReadNested(record, pieces));
    }

    [Theory]
    [InlineData("", ">")]
    [InlineData("7", "more")]
    [InlineData("7", null)]
    public void What_cannot_be_shown_or_answered_is_refused(string left, string? sign) => Assert.Throws<FormatException>(() =>
        Comparison.ReadFlat(new() { left = [left], right = ["1"], answer = sign }, default));

    [Theory]
    [InlineData("0.45", "0.5", "0.45", "0.50", 2)]
    [InlineData("980", "1,020", " 980", "1020", 0)]
    [InlineData("250+130", "400-20", "380", "380", null)]
    [InlineData("2.1", "2.035", "2.100", "2.035", 2)]
    [InlineData("0.21", "0.210", "0.210", "0.210", null)]
    public void Equal_places_stand_below_each_other(string left, string right, string upper, string lower, int? deciding) =>
        Assert.Equal(new PlaceColumns(upper, lower, deciding), Comparison.Of(left, right).ToColumns());

    [Fact]
    public void Words_have_no_columns() => Assert.Null(new Comparison("half of ten", "5", Relation.Equal).ToColumns());

    [Theory]
    [InlineData("214")]
    [InlineData("229")]
    [InlineData("236")]
    public void Every_build_shows_the_same_true_comparison(string planet) =>
        MakerCheck.AllCanBeRead<TwoSidesQuestion>(planet, (record, level) =>
        {
            var adaptive = Comparison.ReadFlat(record, planet == "214" ? new(true, true) : new(planet == "229" && level is 2 or 3, false));
            Assert.Equal(adaptive, Comparison.ReadNested(record, new(level > 2, level > 2)));
            Assert.Equal(adaptive, Comparison.Of(adaptive.Left, adaptive.Right));
            return adaptive;
        });

    [Fact]
    public void There_are_more_digits_to_compare_and_then_more_to_work_out()
    {
        Assert.All(Makers, maker => MakerCheck.GrowsHarder(maker, (comparison, _) =>
            Load(comparison.Left) + Load(comparison.Right) + (comparison.HasSum ? 4 : Differing(comparison))));

        static int Load(string side) => side.TrimEnd('0').Count(char.IsDigit) + (HasToBeWorkedOut(side) ? 30 : 0);

        static int Differing(Comparison plain) => plain.Left.Zip(plain.Right).Count(pair => pair.First != pair.Second);
    }

    /// <summary>Parts that share no place only have to be put together: 300 + 45.</summary>
    private static bool HasToBeWorkedOut(string side) => side.Contains('-')
        || side.Split('+').Select(InPlaces).ToArray() is [var one, var other]
            && one.Zip(other).Any(pair => pair is { First: >= '1', Second: >= '1' });

    private static string InPlaces(string number) =>
        decimal.Parse(number, CultureInfo.InvariantCulture).ToString("000000.000", CultureInfo.InvariantCulture);

    [Fact]
    public void A_glance_at_last_digits_or_first_numbers_is_a_poor_guess() => Assert.All(Makers, maker =>
    {
        for (var level = 1; level <= 5; level++)
        {
            var comparisons = Enumerable.Range(0, 1000).Select(seed => maker.Make(level, seed)).ToArray();
            var right = comparisons.Count(comparison => maker.Glance(comparison) == comparison.Answer);
            Assert.True(right < 550, $"{maker.GetType().Name} {level}: {right}");
        }
    });
}
