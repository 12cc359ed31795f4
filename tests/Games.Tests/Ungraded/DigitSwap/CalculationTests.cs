using Tolvik.Games.Ungraded.DigitSwap;

namespace Tolvik.Games.Tests.DigitSwap;

public class CalculationTests
{
    /// <summary>Each row with the place of its last digit, 0 being the ones; for decimals the point.</summary>
    [Theory]
    [InlineData("345+128", "473", "", "345@0 128@0 473@0")]
    [InlineData("23x14", "322", "92/230", "23@0 14@0 92@0 230@0 322@0")]
    [InlineData("144/12", "12", "12/24/24/0/", "12@0 12_144@0 12@1 24@0 24@0 0@0")]
    [InlineData("738/3", "246", "6/13/12/18/18", "246@0 3_738@0 6@2 13@1 12@1 18@0 18@0")]
    [InlineData("4.5/0.5", "9", "45/0///", "9.@0 0.5_4.5@0 45@1 0@1")]
    [InlineData("73.8/0.6", "123", "6/13/12/18/18", "123.@0 0.6_73.8@0 6@3 13@2 12@2 18@1 18@1")]
    public void It_is_written_as_on_paper(string question, string answer, string working, string rows)
    {
        var record = Calculation.Of(question).ToRecord();
        Assert.Equal((answer, working), (record.answer, record.questionparameter));
        Assert.Equal(rows, string.Join(' ', Calculation.Read(record).Rows.Select(row => $"{row.Digits.Replace(' ', '_')}@{row.Place}")));
    }

    [Fact]
    public void Both_points_move_away_by_one_place() =>
        Assert.Equal("6. 738.", Calculation.Of("73.8/0.6").SolvedRows[1].Digits);

    [Theory]
    [InlineData("345+128", "474", "")]
    [InlineData("345", "345", "")]
    [InlineData("+128", "128", "")]
    [InlineData("23x14", "322", "92")]
    [InlineData("23x14", "322", "92/23")]
    [InlineData("145/12", "12", "12/25/24/1/")]
    [InlineData("144/12", "12", "")]
    [InlineData("1.44/0.12", "12", "12/24/24/0/")]
    [InlineData("4.5/5", "0.9", "45/0")]
    [InlineData(null, null, null)]
    public void What_is_untrue_or_has_no_room_is_refused(string? question, string? answer, string? working) =>
        Assert.Throws<FormatException>(() => Calculation.Read(new() { question = question, answer = answer, questionparameter = working }));

    /// <summary>Below 75 x 15, 750 + 375 is as right as 375 + 750, and so is 75 + 1050, which belongs to 15 x 75.</summary>
    [Fact]
    public void The_tiles_of_a_product_fit_in_one_way_only() => Assert.All(Enumerable.Range(0, 300), seed =>
    {
        var asked = new DigitSwapQuestions().Make(3, seed);
        var turned = Calculation.Of($"{asked.Second}x{asked.First}").Working;
        IEnumerable<string>[] ways = [asked.Working, asked.Working.Reverse(), turned, turned.Reverse()];
        Assert.Single(ways, way => way.Select(row => row.Length).SequenceEqual(asked.Working.Select(row => row.Length))
            && string.Concat(way).Order().SequenceEqual(string.Concat(asked.Working).Order()));
    });

    [Fact]
    public void Each_level_has_more_to_put_in_order()
    {
        MakerCheck.GrowsHarder(new DigitSwapQuestions(), (calculation, _) => calculation.Tiles.Length);
        MakerCheck.AllCanBeRead<ResponseQuestion_P74_New>("341", (record, _) => Calculation.Read(record));
    }
}
