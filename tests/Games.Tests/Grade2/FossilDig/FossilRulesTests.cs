using Tolvik.Games.Grade2.FossilDig;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.FossilDig;

public class FossilRulesTests
{
    [Theory]
    [InlineData(2, false, 2, 1, "1+1=2")]
    [InlineData(2, true, 1, 2, "1+1=2")]
    [InlineData(6, false, 3, 2, "3+3=6")]
    [InlineData(8, true, 2, 4, "2+2+2+2=8")]
    [InlineData(24, false, 6, 4, "6+6+6+6=24")]
    [InlineData(24, true, 4, 6, "4+4+4+4+4+4=24")]
    public void A_fossil_takes_a_block_of_squares_that_lies_or_stands(int area, bool isUpright, int columns, int rows, string sum)
    {
        var fossil = new Fossil(area, isUpright);
        Assert.Equal(((columns, rows), sum), (fossil.Block, fossil.Rows));
        for (var seed = 0; seed < 30; seed++)
        {
            var place = Assert.Single(new Excavation([fossil]).Bury(new(seed)));
            Assert.Equal(place[0].Block(columns, rows), place);
            Assert.All(place, cell => Assert.True(cell.Column is >= 0 and < 7 && cell.Row is >= 0 and < 7));
        }
    }

    [Fact]
    public void Fossils_never_share_a_square_and_find_room_also_where_the_first_one_leaves_little()
    {
        Excavation[] crowded =
        [
            new([new(24, true), new(6, false)]),
            new([new(24, true), new(2, false), new(2, true)]),
            new([new(8, true), new(8, false), new(8, true)]),
        ];
        foreach (var excavation in crowded)
            for (var seed = 0; seed < 100; seed++)
                Assert.Equal(excavation.Total, excavation.Bury(new(seed)).SelectMany(place => place).Distinct().Count());
    }

    [Theory]
    [InlineData("8", "h", "2", "V", 10, "8+2=10")]
    [InlineData("6", "H", "0", "", 6, "6")]
    [InlineData("6", "v", null, null, 6, "6")]
    public void Every_fossil_with_an_area_counts(string area, string lies, string? area2, string? lies2, int total, string sum)
    {
        var excavation = Excavation.Read(new()
        {
            question_objects = [area, area2, "0"], question_params = [lies, lies2, null],
        });
        Assert.Equal((total, sum), (excavation.Total, excavation.Sum));
    }

    [Theory]
    [InlineData("0", "h", "0", "h")]
    [InlineData("7", "h", "0", "")]
    [InlineData("6", "x", "0", "")]
    [InlineData("24", "h", "8", "h")]
    [InlineData("six", "h", "0", "")]
    public void Fossils_that_cannot_be_dug_up_or_counted_are_refused(string area, string lies, string area2, string lies2) =>
        Assert.Throws<FormatException>(() => Excavation.Read(new()
        {
            question_objects = [area, area2], question_params = [lies, lies2],
        }));

    [Fact]
    public void Two_of_the_largest_never_fit_and_do_not_hang_the_game() =>
        Assert.Throws<FormatException>(() => new Excavation([new(24, false), new(24, true)]).Bury(new(1)));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 5)]
    [InlineData(8, 8)]
    [InlineData(11, 8)]
    public void The_saucer_lifts_as_many_squares_as_were_answered_and_fossils_first(int answer, int fossils)
    {
        Cell[] buried = [.. new Cell(1, 2).Block(4, 2)];
        var lifted = Excavation.Lift(buried, answer, new(3));
        Assert.Equal((answer, fossils), (lifted.Distinct().Count(), lifted.Intersect(buried).Count()));
    }

    [Fact]
    public void Fossils_become_larger_and_more() =>
        MakerCheck.GrowsHarder(new FossilQuestions(), (question, _) => question.Total + 4 * question.Fossils.Count);

    [Fact]
    public void All_that_is_packed_can_be_played() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P210>("210", (record, level) => Excavation.Read(record).Bury(new(level)));
}
