using Tolvik.Games.Grade3.GemScanner;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade3;

public class GemRowTests
{
    [Theory]
    [InlineData(FlatShape.Triangle, 1, 3, 1, 2)]
    [InlineData(FlatShape.Square, 12, 24, 2, 2)]
    [InlineData(FlatShape.Hexagon, 20, 30, 4, 2)]
    [InlineData(FlatShape.Square, 3, 7, 1, 3)] // 1.71 pieces
    [InlineData(FlatShape.Hexagon, 3, 5, 3, 3)] // a whole of fewer parts than pieces
    [InlineData(FlatShape.Hexagon, 9, 6, 6, 0)]
    public void A_gem_pictures_its_share_and_at_the_highest_level_the_rest(FlatShape shape, int part, int whole, int glowing, int dark)
    {
        var gem = new Gem(shape, part, whole);
        Assert.Equal((glowing, dark), (gem.Glowing(countsDark: false), gem.Glowing(countsDark: true)));
    }

    [Theory]
    [InlineData("13", "?", 13)]
    [InlineData(null, "?", 3)]
    [InlineData("100", "?", null)]
    [InlineData("x", "?", null)]
    [InlineData("3", "3", null)]
    public void The_answer_is_the_records_own_or_the_value_behind_the_question_mark(string? answer, string lower, int? read)
    {
        var record = GemRow.FirstParts.ToRecord();
        (record.answer, record.gems[^3]) = (answer, lower);
        if (read is null)
            Assert.Throws<FormatException>(() => GemRow.Read(record));
        else
            Assert.Equal(read, GemRow.Read(record).Answer);
    }

    /// <summary>24 stands for all, and each glowing piece takes 4 from 25.</summary>
    [Fact]
    public void Numbers_may_have_a_meaning_of_their_own()
    {
        Gem Told(int part, string number) => new(FlatShape.Hexagon, part, 6) { Upper = "24", Lower = number };
        Assert.False(new GemRow(13, Told(5, "5"), Told(3, Gem.Unknown), Told(1, "21"), Told(6, "1")).TellsParts);
    }

    [Fact]
    public void A_gem_of_no_known_shape_is_refused()
    {
        var record = GemRow.FirstParts.ToRecord();
        record.gems[5] = "4";
        Assert.Throws<FormatException>(() => GemRow.Read(record));
    }

    [Fact]
    public void The_way_to_the_answer_is_told_only_where_it_is_true()
    {
        Gem[] gems =
            [new(FlatShape.Square, 6, 24), new(FlatShape.Hexagon, 20, 30), new(FlatShape.Triangle, 1, 3), new(FlatShape.Pentagon, 2, 5)];
        Assert.Equal("30 / 6 x 4=20", GemRow.Asking(1, gems).Explained(""));
        Assert.Equal("6 x 4=24", GemRow.AskingWhole(0, gems).Explained(""));
        Assert.Equal("21", (GemRow.Asking(1, gems) with { Answer = 21 }).Explained(""));
        Assert.Equal("1+1+2=4", GemRow.FirstSum.Explained("++="));
        Assert.Equal("5/6-1/3-1/6=2/6", GemRow.FirstDifference.Explained("--="));
        Gem third = new(FlatShape.Triangle, 1, 3);
        Assert.Equal("1+1+1=3", GemRow.AskingWhole(2, third, third, third, new(FlatShape.Triangle, 3, 3)).Explained("++="));
        Assert.Equal("30 / 6 x 4!=25", GemRow.Asking(1, gems).Refuted(25));
        Assert.Equal("3!=4", GemRow.FirstParts.Refuted(4));
    }

    [Fact]
    public void Each_made_row_is_true_and_its_pictures_are_exact()
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var level = seed % 5 + 1;
            Check(new GemQuestions().Make(level, seed), level, "");
            Check(new GemSumQuestions().Make(level, seed), level, "++=");
            Check(new GemDifferenceQuestions().Make(level, seed), level, "--=");
        }

        static void Check(GemRow row, int level, string signs)
        {
            Assert.NotEqual($"{row.Answer}", row.Explained(signs));
            Assert.InRange(row.Answer, 1, GemRow.HighestAnswer);
            Assert.Single(row.Gems, gem => gem.IsAsked);
            Assert.True(signs != "" || row.TellsParts);
            Assert.Equal(signs switch { "++=" => level / 2, "--=" when level > 1 => 1, _ => 0 }, row.Gems.Count(gem => gem.IsUncounted));
            // The gems of a sum have one shape, cut into as many parts as each number says. Elsewhere a gem glows in whole pieces alone.
            if (signs != "")
                Assert.Single(row.Gems.DistinctBy(gem => gem.Shape));
            else
                Assert.All(row.Gems, gem => Assert.Equal(new Fraction(gem.Counted, gem.Pieces), gem.Fraction));
        }
    }

    [Fact]
    public void Pieces_are_worth_more_and_sums_need_larger_parts()
    {
        MakerCheck.GrowsHarder(new GemQuestions(), (row, level) => row.Gems.Average(gem => gem.Whole) + level);
        MakerCheck.GrowsHarder(new GemSumQuestions(), (row, level) => row.Gems.Max(gem => gem.Whole) + level);
        MakerCheck.GrowsHarder(new GemDifferenceQuestions(), (row, level) => row.Gems.Max(gem => gem.Whole) + level);
    }

    [Theory]
    [InlineData("128")]
    [InlineData("137")]
    [InlineData("143")]
    public void Every_packed_question_can_be_read(string planet) =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P128>(planet, (record, _) => GemRow.Read(record));
}
