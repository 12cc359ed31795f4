using Tolvik.Games.Grade4.AirshipParking;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.AirshipParking;

public class ParkingRulesTests
{
    [Theory]
    [InlineData("3962+3433=7395", "3962 +3433 7395")]
    [InlineData("0305-0005=0300", "0305 -0005 0300")]
    public void An_equation_has_three_rows(string text, string rows)
    {
        var equation = Equation.Read(text);
        Assert.Equal(rows, string.Join(' ', equation.Written.Select(row => row.Sign + row.Digits)));
        Assert.Equal(text, equation.ToRecord().question);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("396+3433=3829")]
    [InlineData("3962*3433=7395")]
    [InlineData("3962+3433=7395 ")]
    public void Anything_else_is_refused(string? text) => Assert.Throws<FormatException>(() => Equation.Read(text));

    /// <summary>A dot is an empty berth.</summary>
    [Theory]
    [InlineData("396234337395", '+', true, "3962+3433", 7395, "3962+3433=7395")]
    [InlineData("343339627395", '+', true, "3433+3962", 7395, "3433+3962=7395")]
    [InlineData("396234437395", '+', false, "3962+3443", 7405, "3962+3443=7395")]
    [InlineData("030500050300", '-', true, "305-5", 300, "0305-0005=0300")]
    [InlineData("3962....3962", '+', true, "3962+0", 3962, "3962+-1-1-1-1=3962")]
    [InlineData("...5...3...8", '+', false, "5+3", 8, "-1-1-15+-1-1-13=-1-1-18")]
    public void Any_digits_that_make_the_rows_true_are_right(string berths, char sign, bool isTrue, string terms, int value, string text)
    {
        var sum = new ParkedSum([.. berths.Select(digit => digit == '.' ? (int?)null : digit - '0')], sign);
        Assert.Equal((isTrue, terms, value, text), (sum.IsTrue, sum.Terms, sum.Value, $"{sum}"));
    }

    [Theory]
    [InlineData(1, 8, 2)]
    [InlineData(2, 8, 2)]
    [InlineData(3, 12, 1)]
    [InlineData(4, 12, 2)]
    [InlineData(5, 12, 2)]
    public void The_groups_of_a_question_fill_the_field_with_it_and_some_are_too_many(int level, int berths, int mostGuests)
    {
        var equation = Equation.Read("3962+3433=7395");
        var formations = new HashSet<string>();
        for (var seed = 0; seed < 100; seed++)
        {
            var groups = Formation.Draw(equation, level, new(seed));
            var belonging = groups.Where(group => group.Berth is not null).ToArray();
            var parked = belonging.SelectMany(group => group.At(group.Berth!.Value).Zip(group.Digits))
                .OrderBy(ship => (ship.First.Row, ship.First.Column)).ToArray();
            Assert.Equal(new Cell(0, 0).Block(4, berths / 4), parked.Select(ship => ship.First));
            Assert.Equal(equation.Digits[..berths], string.Concat(parked.Select(ship => ship.Second)));
            Assert.InRange(groups.Length - belonging.Length, 1, mostGuests);
            Assert.All(groups, group => Assert.Equal((0, 0), (group.Cells.Min(cell => cell.Column), group.Cells.Min(cell => cell.Row))));
            formations.Add(string.Join(' ', belonging.Select(group => $"{group.Berth}{group.Cells.Count}").Order()));
        }
        Assert.Equal(level == 3 ? 1 : 5, formations.Count);
    }

    [Theory]
    [InlineData(4303, 5173, 0)]
    [InlineData(2669, 1009, 1)]
    [InlineData(2989, 2717, 3)]
    public void A_ten_is_carried_so_often(int one, int other, int times) => Assert.Equal(times, ParkingQuestions.Carried(one, other));

    [Fact]
    public void Each_level_carries_more() => MakerCheck.GrowsHarder(new ParkingQuestions(), (equation, _) =>
    {
        var numbers = equation.Written.Select(row => int.Parse(row.Digits)).ToArray();
        return equation.Sign == '+' ? ParkingQuestions.Carried(numbers[0], numbers[1]) : ParkingQuestions.Carried(numbers[1], numbers[2]);
    });

    [Fact]
    public void All_packed_questions_are_true_and_can_be_read() => MakerCheck.AllCanBeRead<ResponseQuestion_P195>("195", (record, _) =>
    {
        var equation = Equation.Read(record.question);
        return new ParkedSum([.. equation.Digits.Select(digit => (int?)(digit - '0'))], equation.Sign).IsTrue ? equation : null;
    });
}
