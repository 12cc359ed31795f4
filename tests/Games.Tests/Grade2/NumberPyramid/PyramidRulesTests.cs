using Tolvik.Games.Grade2.NumberPyramid;

namespace Tolvik.Games.Tests.Grade2;

public class PyramidRulesTests
{
    [Theory]
    [InlineData(1, "5 10 15 20 25", null)]
    [InlineData(1, "5 10 25 20 15", 4)]
    [InlineData(3, "5 10 14 20 25", 2)]
    [InlineData(2, "5 20 15 10 25", 3)]
    [InlineData(4, "5 11 15 20 25", 1)]
    [InlineData(5, "5 10 20 15 25", 3)]
    public void The_climber_falls_at_the_lowest_wrong_step(int level, string laid, int? step) =>
        Assert.Equal(step, Pyramid.Read(ResponseQuestion_P197.Counted(5, 5), level).FirstWrongStep(laid.Split(' ')));

    [Theory]
    [InlineData(1, "? , 20 , ? , 10 , 5", "5 , 10 , ? , 20 , ?")]
    [InlineData(4, "25 , ? , 15 , ? , 5", "5 , ? , 15 , ? , 25")]
    [InlineData(5, "? , ? , ? , 10 , 5", "5 , 10 , ? , ? , ?")]
    public void A_pyramid_is_read_as_it_is_climbed(int level, string statement, string turnedOver)
    {
        var pyramid = Pyramid.Read(ResponseQuestion_P197.Counted(5, 5), level);
        Assert.Equal((statement, turnedOver), (pyramid.Statement, pyramid.TurnedOver.Statement));
    }

    [Theory]
    [InlineData("5 10 15 20 25", new[] { 5, 5, 5, 5 })]
    [InlineData("5 10 14 20 25", new[] { 5, 4, 6, 5 })]
    [InlineData("5 10 25 20 15", new[] { 5, 15, -5, -5 })]
    public void A_wrong_number_spoils_the_strides_beside_it(string laid, int[] strides)
    {
        var pyramid = Pyramid.Read(ResponseQuestion_P197.Counted(5, 5), level: 1);
        Assert.Equal(strides, pyramid.Strides(laid.Split(' ')));
        Assert.Equal(strides.Reverse(), pyramid.TurnedOver.Strides([.. laid.Split(' ').Reverse()]));
    }

    [Theory]
    [InlineData(1, 5, 5, 5, 24)]
    [InlineData(5, 2, 2, 2, 9)]
    [InlineData(2, 7, 1, 7, 10)]
    [InlineData(1, 40, 0, 40, 43)]
    [InlineData(3, 50, -10, 10, 14)]
    public void Four_different_tiles_hold_the_missing_numbers(int level, int first, int stride, int lowest, int highest)
    {
        var pyramid = Pyramid.Read(ResponseQuestion_P197.Counted(first, stride), level);
        for (var seed = 0; seed < 200; seed++)
        {
            var tiles = pyramid.Deal(new(seed));
            Assert.Empty(pyramid.Missing.Except(tiles));
            Assert.All(tiles.Except(pyramid.Missing), number => Assert.InRange(int.Parse(number), lowest, highest));
            Assert.Equal(stride == 0 ? 3 : 4, tiles.Distinct().Count());
        }
    }

    [Fact]
    public void The_oldest_build_has_wrong_numbers_a_little_above()
    {
        var pyramid = Pyramid.Read(ResponseQuestion_P197.Counted(3, 3), level: 2).TurnedOver;
        for (var seed = 0; seed < 200; seed++)
            Assert.All(pyramid.DealAbove(new(seed)).Except(["6", "12"]), number => Assert.InRange(int.Parse(number), 11, 16));
    }

    /// <summary>Three more, one more, three more, one more is a rule too.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void No_tiles_but_the_missing_ones_make_a_regular_row(int level)
    {
        for (var seed = 0; seed < 1000; seed++)
        {
            var pyramid = Pyramid.Read(new PyramidQuestions().Make(level, seed), level);
            foreach (var tiles in new[] { pyramid.Deal(new(seed)), pyramid.DealAbove(new(seed)) })
            {
                var regular =
                    from second in tiles
                    from fourth in tiles
                    let strides = pyramid.Strides([pyramid.Steps[0], second, pyramid.Steps[2], fourth, pyramid.Steps[4]])
                    where strides[0] == strides[2] && strides[1] == strides[3]
                    select (string[])[second, fourth];
                Assert.Equal([pyramid.Missing], regular);
            }
        }
    }

    /// <summary>Two ways to guess the missing numbers: by their size among the tiles, and by the last digits in the row.</summary>
    [Fact]
    public void Neither_size_nor_last_digits_fill_the_pyramid()
    {
        const int draws = 3000;
        for (var level = 1; level <= 5; level++)
        {
            var (bySize, byDigits) = (new Dictionary<string, int>(), 0);
            for (var seed = 0; seed < draws; seed++)
            {
                var pyramid = Pyramid.Read(new PyramidQuestions().Make(level, seed), level);
                var tiles = pyramid.Deal(new(seed)).OrderBy(int.Parse).ToList();
                var places = string.Concat(pyramid.Missing.Select(number => tiles.IndexOf(number)));
                bySize[places] = bySize.GetValueOrDefault(places) + 1;
                var digits = pyramid.Steps.Except(pyramid.Missing).Select(step => step[^1]).ToHashSet();
                if (tiles.Where(tile => digits.Contains(tile[^1])).SequenceEqual(pyramid.Missing))
                    byDigits++;
            }
            var mostBySize = bySize.Values.Max();
            Assert.True(mostBySize < draws * 0.4 && byDigits < draws * 0.3, $"Level {level}: size wins {mostBySize}, digits {byDigits}");
        }
    }

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new PyramidQuestions(),
            (record, level) => 150 * Pyramid.Read(record, level).Blanks.Count + MakerCheck.Largest(record.answer!));
        MakerCheck.AllCanBeRead<ResponseQuestion_P197>("197", Pyramid.Read);
    }
}
