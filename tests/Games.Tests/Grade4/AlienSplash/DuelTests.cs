using Tolvik.Games.Grade4.AlienSplash;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade4;

public class DuelTests
{
    private static TwoSidesQuestion Record(string left1, string left2, string left3, string right1, string right2 = "", string right3 = "") =>
        TwoSidesQuestion.Of([left1, left2, left3], [right1, right2, right3], Relation.More);

    [Theory]
    [InlineData(2, "", "", "0.45", "0.5", "", "", "0.45 | 0.5")]
    [InlineData(3, "", "", "2/3/4", "5/2", "", "", "2 3/4 | 5/2")]
    [InlineData(3, "", "", "1x5x12", "10/12", "", "", "1 5/12 | 10/12")]
    [InlineData(4, "2 ones", "14 tenths", "3 hundredths", "3.5", "", "", "343/100 | 3.5")]
    [InlineData(5, "", "", "3.5", "3 ones", "", "12 hundredths", "3.5 | 312/100")]
    [InlineData(5, "4/ones", "", "", "1xone", "1 tenth", "", "400/100 | 110/100")]
    public void A_side_stands_in_the_pieces_of_its_level(
        int level, string left1, string left2, string left3, string right1, string right2, string right3, string sides)
    {
        var record = Record(left1, left2, left3, right1, right2, right3);
        foreach (var pieces in new[] { record.ReadFlat(), record.ReadNested() })
        {
            var duel = Duel.ReadNumbers(pieces, level);
            Assert.Equal(sides, $"{Shown(duel.Left)} | {Shown(duel.Right)}");
        }

        static string Shown(Side side) => side.Counts is { } counts ? $"{counts.Value}" : side.Text;
    }

    [Theory]
    [InlineData("", "4")]
    [InlineData("3x2/5", "NULL")]
    public void A_side_with_nothing_to_show_is_refused(string left, string right) =>
        Assert.Throws<FormatException>(() => Duel.ReadProducts(Record(left, "", "", right).ReadFlat()));

    [Theory]
    [InlineData("3x2/5", "4/3", "6/5=18/15", "20/15")]
    [InlineData("2/3x4/5", "1/2x1/2", "8/15=32/60", "1/4=15/60")]
    [InlineData("3/4x1/3", "3/6x4/6", "3/12", "12/36=4/12")]
    [InlineData("6x2/3", "5", "12/3=4", "5")]
    [InlineData("21x4/6", "20x7/8", "84/6=14", "140/8=17 1/2")]
    [InlineData("0.45", "0.5", "0.45", "0.50")]
    [InlineData("5 3/6", "5 6/12", "5 1/2", "5 1/2")]
    [InlineData("1 2/4", "7/4", "1 2/4", "1 3/4")]
    public void Both_sides_are_worked_out_so_that_they_can_be_compared(string left, string right, string one, string other) =>
        Assert.Equal((one, other), Duel.Of(new(left), new(right)).SolveInSteps());

    [Theory]
    [InlineData("3/4x1/3", "3/6x4/6", "1/12")]
    [InlineData("3x2/5", "4/3", "1")]
    [InlineData("18x1/2", "10", "1")]
    [InlineData("21x4/6", "20x7/8", "35/2")]
    public void Both_values_are_cut_into_few_parts_or_not_at_all(string left, string right, string part) =>
        Assert.Equal(part, $"{Duel.Of(new(left), new(right)).Measure()?.Part}");

    [Theory]
    [InlineData("2.56", "2.62", "2.5", "2.7", 20)]
    [InlineData("28.0", "29", "28", "29", 10)]
    [InlineData("13", "13.0", "12", "14", 20)]
    [InlineData("2.28", "1.88", "1", "3", 20)]
    [InlineData("1 2/4", "7/4", "1", "2", 4)]
    [InlineData("18/3", "6 1/3", "6", "7", 3)]
    [InlineData("3", "47.5", "0", "100", 10)]
    public void The_number_line_is_near_enough_to_tell_both_sides_apart(string left, string right, string from, string to, int steps) =>
        Assert.Equal(new LineScale(Fraction.Parse(from), Fraction.Parse(to), steps), Duel.Of(new(left), new(right)).Zoom()?.Scale);

    [Fact]
    public void Every_build_reads_the_same_true_duel()
    {
        MakerCheck.AllCanBeRead<TwoSidesQuestion>("256", (record, _) =>
            True(Duel.ReadProducts(record.ReadFlat()), Duel.ReadProducts(record.ReadNested())));
        MakerCheck.AllCanBeRead<TwoSidesQuestion>("265", (record, level) =>
            True(Duel.ReadNumbers(record.ReadFlat(), level), Duel.ReadNumbers(record.ReadNested(), level)));

        static Duel True(Duel flat, Duel nested)
        {
            Assert.Equal(flat, nested);
            Assert.Equal(flat, Duel.Of(flat.Left, flat.Right));
            return flat;
        }
    }

    /// <summary>The load is the larger numerator when both sides are written with one denominator.</summary>
    [Fact]
    public void The_products_take_ever_larger_numbers() => MakerCheck.GrowsHarder(new ProductQuestions(), (duel, _) =>
    {
        var (left, right) = (duel.Left.Value, duel.Right.Value);
        return Math.Max(left.Numerator * right.Denominator, right.Numerator * left.Denominator);
    });

    /// <summary>Each way to guess looks at one thing only.</summary>
    [Fact]
    public void A_glance_is_a_poor_guess()
    {
        var glances = new Dictionary<string, Func<Side, double>>
        {
            ["the first number"] = side => First(side, 0),
            ["the last number"] = side => First(side, ^1),
            ["all numbers added"] = side => side.Text.Split('x', '/').Sum(double.Parse),
            ["the fraction"] = side => (double)(float)(Arithmetic.TryEvaluate(side.Text.Split('x')[^1], out var part) ? part : 0),
        };
        for (var level = 1; level <= 5; level++)
        {
            var duels = Enumerable.Range(0, 1500).Select(seed => new ProductQuestions().Make(level, seed)).ToArray();
            foreach (var (name, glance) in glances)
                AssertPoor($"256 {level}: {name}", duels, duel => Relations.Between(glance(duel.Left), glance(duel.Right)));
            duels = [.. Enumerable.Range(0, 1500).Select(seed => new NumberQuestions().Make(level, seed))];
            AssertPoor($"265 {level}: the digits", duels, NumberQuestions.Glance);
        }

        static double First(Side side, Index at) => double.Parse(side.Text.Split('x', '/')[at]);

        static void AssertPoor(string what, Duel[] duels, Func<Duel, Relation> guess)
        {
            // A trick that is mostly wrong is a good trick too: the child then takes the other answer.
            var best = duels.GroupBy(guess).Sum(same => same.GroupBy(duel => duel.Answer).Max(answers => answers.Count()));
            Assert.True(best < 0.5 * duels.Length, $"{what}: {100 * best / duels.Length}%");
        }
    }
}
