using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.Gears;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Gears;

public class GearsRulesTests
{
    public static TheoryData<string> Planets => ["114", "118", "134", "140", "168"];

    [Theory]
    [InlineData("12", "+", "5", P7_GameMode.NORMAL, "12+5", "17")]
    [InlineData("-3", "", "NULL", P7_GameMode.NORMAL, "-3", "-3")]
    [InlineData("-", "0.5", null, P7_GameMode.NORMAL, "-0.5", "-1/2")]
    [InlineData("1/2", "-", "1/3", P7_GameMode.FRACTION, "1/2-1/3", "1/6")]
    [InlineData("1/2", "", "1/4", P7_GameMode.FRACTION, "1/2", "1/2")]
    [InlineData("3", "x", "4", P7_GameMode.NORMAL, "3x4", null)]
    public void A_side_is_read_from_its_pieces(string first, string sign, string? second, P7_GameMode mode, string text, string? value)
    {
        var side = Side.Read([first, sign, second], mode);
        Assert.Equal((text, value is null ? (Fraction?)null : Fraction.Parse(value)), (side.Text, side.Value));
    }

    [Theory]
    [InlineData(">", Relation.More, true)]
    [InlineData(">", Relation.Less, false)]
    [InlineData("> ", Relation.More, false)]
    [InlineData("", null, false)]
    public void The_record_says_which_gear_is_right(string answer, Relation? gear, bool isRight) =>
        Assert.Equal(isRight, new Comparison(Side.Of(1), Side.Of(2), answer).IsAnsweredBy(gear));

    [Theory]
    [InlineData("13", "12", "11", "15", 4)]
    [InlineData("0", "0", "0", "4", 4)]
    [InlineData("19", "91", "0", "100", 5)]
    [InlineData("-10", "10", "-15", "15", 6)]
    [InlineData("-0.75", "-0.6", "-0.8", "-0.4", 4)]
    public void The_number_line_holds_both_sides(string one, string other, string from, string to, int steps) =>
        Assert.Equal(new(Fraction.Parse(from), Fraction.Parse(to), steps), Comparison.ScaleAround(Fraction.Parse(one), Fraction.Parse(other)));

    [Theory]
    [MemberData(nameof(Planets))]
    public void Both_shapes_of_a_record_say_the_same_and_it_is_true(string planet) =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P7_New>(planet, (record, _) =>
        {
            var mode = planet is "114" or "118" ? P7_GameMode.NORMAL : P7_GameMode.FRACTION;
            var read = Comparison.Read(record.ReadFlat(), mode);
            Assert.Equal(read, Comparison.Read(record.ReadNested(), mode));
            Assert.Equal(Comparison.Of(read.Left, read.Right).Answer, read.Answer);
            return read;
        });

    [Theory]
    [InlineData("114", 4)]
    [InlineData("118", 2)]
    [InlineData("134", 1)]
    [InlineData("140", 1)]
    [InlineData("168", 3)]
    public void Neither_the_first_digits_nor_the_longer_side_win(string planet, int fromLevel)
    {
        for (var level = fromLevel; level <= 5; level++)
        {
            var made = Enumerable.Range(0, 600).Select(seed => Maker(planet).Make(level, seed)).ToArray();
            double Share(Func<Comparison, Relation> way) => made.Average(comparison => comparison.IsAnsweredBy(way(comparison)) ? 1.0 : 0);
            var digits = Share(GearsQuestions.Glance);
            var length = Share(comparison => Relations.Between(comparison.Left.Operator.Length, comparison.Right.Operator.Length));
            Assert.True(digits < 0.42 && length < 0.42, $"Level {level}: first digits win {digits:P0}, the side with a sum {length:P0}");
        }
    }

    [Fact]
    public void Each_level_of_first_grade_has_more_to_work_out() => MakerCheck.GrowsHarder(new NumberQuestions(),
        (comparison, _) => new[] { comparison.Left, comparison.Right }.Sum(side => side.Text.Length + 2 * side.Operator.Length));

    private static GearsQuestions Maker(string planet) => (GearsQuestions)QuestionBank.MakerOf(planet)!;
}
