using Tolvik.Games.Grade2.JunkYard;

namespace Tolvik.Games.Tests.Grade2;

public class JunkRulesTests
{
    // A unit is drawn as long in all short pieces, if they fit; long pieces are all as long.
    [Theory]
    [InlineData("4", "in", 1, 10, 284)]
    [InlineData("10", "ft", 1, 10, 570)]
    [InlineData("30", "cm", 10, 90, 540)]
    [InlineData("90", "in", 10, 90, 540)]
    public void A_length_is_set_in_ones_or_in_tens(string answer, string unit, int step, int highest, float drawn)
    {
        var length = JunkLength.Read(new() { answer = answer, question_unit = unit });
        Assert.Equal((step, highest), (length.Step, length.Highest));
        Assert.Equal(drawn, length.Length * length.PerUnit, 0.1f);
        Assert.Equal(["cm", "in", "ft"], length.Units);
    }

    [Theory]
    [InlineData("0", "cm")]
    [InlineData("45", "cm")]
    [InlineData("100", "cm")]
    [InlineData("4", "yd")]
    [InlineData("4.5", "in")]
    [InlineData(null, null)]
    public void A_length_that_no_dial_can_give_is_refused(string? answer, string? unit) =>
        Assert.Throws<FormatException>(() => JunkLength.Read(new() { answer = answer, question_unit = unit }));

    [Fact]
    public void Metres_are_on_the_dial_only_when_they_are_asked_for() =>
        Assert.Equal(["cm", "in", "ft", "m"], JunkLength.Read(new() { answer = "3", question_unit = "m" }).Units);

    [Theory]
    [InlineData("5", "5", "0")]
    [InlineData("21", "5", "16")]
    [InlineData("5", "3", "3")]
    [InlineData("5", null, "5")]
    public void Two_lengths_without_a_difference_to_be_set_are_refused(string first, string? second, string answer) =>
        Assert.Throws<FormatException>(() =>
            JunkPair.Read(new() { question_object_1 = first, question_object_2 = second, answer = answer }));

    [Theory]
    [InlineData("2", "phone", "4", "transistor", 2, 4)]
    [InlineData("2", "in", "5.08", "cm", 2, 5)]
    [InlineData("2.5", "ft", "30", "in", 2, 30)]
    public void Two_lengths_are_read_as_whole_numbers(string first, string firstUnit, string second, string secondUnit, int one, int other)
    {
        var lengths = JunkLengths.Read(
            new() { answer_1 = first, answer_1_unit = firstUnit, answer_2 = second, answer_2_unit = secondUnit });
        Assert.Equal((one, other), (lengths.First, lengths.Second));
    }

    [Theory]
    [InlineData("0", "phone")]
    [InlineData("103", "cm")]
    [InlineData("3", "spoon")]
    [InlineData("many", "cm")]
    public void A_length_beyond_the_dials_or_in_an_unknown_unit_is_refused(string first, string unit) =>
        Assert.Throws<FormatException>(() =>
            JunkLengths.Read(new() { answer_1 = first, answer_1_unit = unit, answer_2 = "4", answer_2_unit = "in" }));

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void No_rulers_last_number_is_the_answer(int level)
    {
        var measured = Enumerable.Range(0, 200).Select(seed => new DifferenceQuestions().Make(level, seed))
            .Where(lengths => lengths.FirstUnit.Thing is null).Distinct();
        Assert.All(measured, lengths => Assert.All(
            new[] { (lengths.First, lengths.FirstUnit), (lengths.Second, lengths.SecondUnit) },
            length =>
            {
                var scale = RulerScale.OfLength(JunkLengths.RulerLength, length.Item2.Size * lengths.Scale, length.Item2.Name)
                    with { MeetsFeet = lengths.HasFeet };
                Assert.Contains(Enumerable.Range(1, scale.Units), unit => unit > length.Item1 && scale.HasNumber(unit));
            }));
    }

    // Which points there are follows from the level's parts, not from the last number of the range.
    [Theory]
    [InlineData("1-9", 1, "1, 2, 3, 4, 5")]
    [InlineData("1-3", 2, "1, 1 1/2, 2, 2 1/2, 3")]
    [InlineData("1 1/4-2 1/4", 4, "1 1/4, 1 2/4, 1 3/4, 2, 2 1/4")]
    [InlineData("1 1/2-2 1/2", 4, "1 2/4, 1 3/4, 2, 2 1/4, 2 2/4")]
    [InlineData(" 1 6/8 - 2 2/8", 8, "1 6/8, 1 7/8, 2, 2 1/8, 2 2/8")]
    public void The_points_of_a_plot_keep_the_parts_of_their_level(string range, int parts, string points)
    {
        var first = points.Split(", ")[0];
        var plot = JunkPlot.Read(new() { plot_point = range, question_object = first, Marks = [1, 0, 0, 0, 0] }, parts);
        Assert.Equal(points, string.Join(", ", Enumerable.Range(0, 5).Select(point => plot.PointAt(point).ToMixed())));
    }

    // 1 1/2 is one and a half at every level, however many parts its inches have.
    [Theory]
    [InlineData("1 1/2, 1.5,2", 2, "02100", true)]
    [InlineData("1 1/2, 1.5,2", 4, "00201", true)]
    [InlineData("1 1/2, 1.5,2", 4, "02001", false)]
    [InlineData("1 1/3", 2, "10000", false)]
    [InlineData("1,1,1,1", 2, "40000", false)]
    [InlineData("", 2, "00000", false)]
    public void Lengths_are_read_as_they_are_written(string lengths, int parts, string marks, bool isTrue)
    {
        JunkPlot Read() => JunkPlot.Read(
            new() { plot_point = "1-3", question_object = lengths, Marks = marks.Select(mark => mark - '0') }, parts);
        if (isTrue)
            Assert.Equal(marks, string.Concat(Read().Marks));
        else
            Assert.Throws<FormatException>(Read);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void No_other_piece_comes_near_the_wanted_length(int level)
    {
        var dice = new Random(227);
        var (shortest, longest) = WantedLength.RangeAt(level);
        for (var i = 0; i < 500; i++)
        {
            var wanted = new WantedLength(dice.Next(shortest, longest + 1), level == 1 ? 3 : 4);
            var lengths = wanted.Deal(level, dice);
            Assert.Equal(wanted.Pieces, lengths.Distinct().Count());
            Assert.Single(lengths, length => Math.Abs(length - wanted.Length) < 2);
            Assert.NotEqual(wanted.Length, wanted.DealReference(level, dice));
        }
    }

    [Theory]
    [InlineData(1, "cm", false)]
    [InlineData(2, "in", false)]
    [InlineData(3, "cm", true)]
    [InlineData(4, "cm ft in", true)]
    [InlineData(5, "cm ft in", true)]
    public void Later_levels_measure_in_tens_and_in_more_units(int level, string units, bool hasTens)
    {
        var lengths = Enumerable.Range(0, 200).Select(seed => new RecyclerQuestions().Make(level, seed)).ToArray();
        Assert.Equal(units, string.Join(" ", lengths.Select(length => length.Unit).Distinct().Order()));
        Assert.Equal(hasTens, lengths.Any(length => length.IsLong));
        Assert.DoesNotContain(lengths, length => length is { Unit: "ft", Length: > 10 });
    }

    [Fact]
    public void Every_level_asks_more_than_the_one_before()
    {
        MakerCheck.GrowsHarder(new ComparatorQuestions(), (pair, level) => pair.Longest + (level is 2 or 4 ? 1 : 0));
        MakerCheck.GrowsHarder(new EstimatorQuestions(), (wanted, level) => wanted.Pieces * (level == 1 ? 1 : 2) + wanted.Length * 0.1);
        MakerCheck.GrowsHarder(new DifferenceQuestions(), (lengths, _) => Math.Max(lengths.First, lengths.Second));
        MakerCheck.GrowsHarder(new WholePlotQuestions(), (plot, _) => plot.Lengths.Count * 2 + (float)plot.Last);
        MakerCheck.GrowsHarder(new QuarterPlotQuestions(), (plot, _) => plot.Lengths.Count * 4 + plot.First.Numerator);
        MakerCheck.GrowsHarder(new EighthPlotQuestions(), (plot, _) => plot.Lengths.Count * 4 + plot.First.Numerator);
    }

    [Fact]
    public void All_packed_questions_can_be_read()
    {
        MakerCheck.AllCanBeRead<ResponseQuestion_P219>("219", (record, _) => JunkLength.Read(record));
        MakerCheck.AllCanBeRead<ResponseQuestion_P227>("227", (record, _) => WantedLength.Read(record));
        MakerCheck.AllCanBeRead<ResponseQuestion_P228>("228", (record, _) => JunkPair.Read(record));
        MakerCheck.AllCanBeRead<ResponseQuestion_P240>("240", (record, _) => JunkLengths.Read(record));
        foreach (var planet in new[] { "267", "295", "308" })
            MakerCheck.AllCanBeRead<ResponseQuestion_JunkPlot>(
                planet, (record, level) => JunkPlot.Read(record, JunkPlot.PartsAt(planet, level)));
    }
}
