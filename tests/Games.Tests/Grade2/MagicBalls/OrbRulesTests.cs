using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade2.MagicBalls;

namespace Tolvik.Games.Tests.MagicBalls;

public class OrbRulesTests
{
    /// <param name="row">"Y7 Y3 R2 R75 O3 O48".</param>
    internal static Orb[] Orbs(string row) => [.. row.Split(' ').Select(orb => new Orb(orb[..1], orb[1..]))];

    [Theory]
    [InlineData("110", 1, "Y7 Y3 R2 R75 O3 O48", "73+275=348", true)]
    [InlineData("110", 5, "O3 O48 R2 R75 Y7 Y3", "348-275=73", true)]
    [InlineData("132", 3, "B12 B50 Y3 Y20 G15 G70", "1250+320=1570", true)]
    [InlineData("110", 1, "Y7 R3 R2 R75 O3 O48", "73+275=348", false)]
    [InlineData("110", 1, "Y7 Y3 R2 R75 P3 P48", "73+275=348", false)]
    [InlineData("110", 1, "Y7 Y3 R2 R75 O3 O49", "73+275=349", false)]
    [InlineData("121", 2, "B2 R1 P3", "2+1=3", true)]
    [InlineData("121", 2, "P3 B2 R1", "3-2=1", true)]
    [InlineData("121", 3, "P3 B2 R1", "3=2+1", true)]
    [InlineData("121", 3, "R1 P3 B2", "1=3-2", true)]
    [InlineData("121", 4, "B2 R1 P3 B2 R1", "2+1=3 3-2=1", true)]
    [InlineData("121", 5, "P3 B2 R1 Y4 O5", "3-2=1 1+4=5", true)]
    [InlineData("121", 5, "P3 B2 R1 Y4 G5", "3-2=1 1+4=5", false)]
    [InlineData("121", 1, "B2 B1 B3", "2+1=3", true)]
    public void A_row_is_true_if_its_numbers_and_its_colors_add_up(string planet, int level, string orbs, string sums, bool isTrue)
    {
        var row = OrbRules.Read(ResponseQuestion_P110.Of(Orbs(orbs)), planet, level);
        Assert.Equal((sums, isTrue), (string.Join(' ', row.Sums), row.IsTrue));
    }

    [Theory]
    [InlineData("110", 1, "Y7 Y3 R2 R75 O3 O49", "73+275=348")]
    [InlineData("110", 1, "Y7 Y3 R2 R75 O3 O48", "")]
    [InlineData("121", 3, "P4 B2 R1", "2+1=3")]
    [InlineData("121", 4, "B2 R2 P3 B2 R1", "2+2=4")]
    public void A_false_sum_is_worked_out(string planet, int level, string orbs, string told) =>
        Assert.Equal(told, string.Join(' ', OrbRules.Read(ResponseQuestion_P110.Of(Orbs(orbs)), planet, level).WorkedOut));

    /// <summary>In the order of the stage: sums, the first false one, and how the shared orb is mixed.</summary>
    [Theory]
    [InlineData("2 4", "9-6=3 3+5=8", "9-7=3", "P")]
    [InlineData("1 2", "3+5=8 9-6=3", "3+6=8", "O")]
    public void Two_sentences_are_told_as_they_are_read(string gaps, string sums, string falseSum, string mixed)
    {
        var row = OrbRules.Read(ResponseQuestion_P110.Of(Orbs("P9 B6 R3 Y5 O8")), "121", 5).AskedAt([.. gaps.Split(' ').Select(int.Parse)]);
        Assert.Equal((sums, mixed), (string.Join(' ', row.Sums), row.MixedAt(2).Color));
        Assert.Equal(falseSum, $"{row.With([1, 3], Orbs("B7 Y6")).FalseSentence}");
    }

    /// <param name="columns">The numbers one below the other, with "?" for each digit that is looked for.</param>
    [Theory]
    [InlineData("R2 R30 Y1 Y59 O3 O89", "2 3", "230 ??? 389")]
    [InlineData("P9 P41 B2 B13 R7 R28", "0 3", "?41 2?? 728")]
    [InlineData("Y8 Y65 B3 B1 G8 G96", "2 5", "865 ?1 8??")]
    public void The_digits_of_missing_orbs_are_looked_for(string orbs, string gaps, string columns)
    {
        var row = OrbRules.Read(ResponseQuestion_P110.Of(Orbs(orbs)), "110", 5);
        var deal = new OrbDeal(row, [.. gaps.Split(' ').Select(int.Parse)], []);
        var written = row.Sums.Single().Split('+', '-', '=').Select((number, line) =>
            string.Concat(number.Select((digit, i) => deal.IsWanted(line, number.Length - 1 - i) ? '?' : digit)));
        Assert.Equal(columns, string.Join(' ', written));
    }

    [Theory]
    [InlineData(3, "P3 B2 R1", "P")]
    [InlineData(3, "R1 P3 B2", "P")]
    [InlineData(5, "P3 B2 R1 Y4 O5", "O")]
    [InlineData(1, "B2 B1 B3", "B")]
    public void A_potion_has_the_color_that_was_mixed_last(int level, string orbs, string color) =>
        Assert.Equal(color, OrbRules.Read(ResponseQuestion_P110.Of(Orbs(orbs)), "121", level).MixedColor);

    [Theory]
    [InlineData(1, "G2 G4 G2", true)]
    [InlineData(1, "G3 G4 G5", true)]
    [InlineData(1, "G3 R4 G5", true)]
    [InlineData(1, "G3 R4 R5", false)]
    [InlineData(1, "G3 G4 G6", false)]
    [InlineData(5, "G1 R3 G1 R3 G1", true)]
    [InlineData(5, "G1 R3 G4 R1 G3", true)]
    [InlineData(5, "G6 R5 G4 R3 G2", true)]
    [InlineData(5, "G6 R5 G4 R3 G3", false)]
    public void Shapes_repeat_or_have_as_many_corners_more_each_time(int level, string orbs, bool isTrue) =>
        Assert.Equal(isTrue, OrbRules.Read(ResponseQuestion_P110.Of(Orbs(orbs)), "116", level).IsTrue);

    /// <summary>Only then does the task say so: two shapes that take turns, and steps, are seen without it.</summary>
    [Theory]
    [InlineData("G3 G4 G4 G3 G4", true)]
    [InlineData("G1 G2 G3 G1 G2", true)]
    [InlineData("G3 G4 G3 G4 G3", false)]
    [InlineData("G6 G5 G4 G3 G2", false)]
    public void A_pattern_of_three_shapes_starts_over(string orbs, bool startsOver) =>
        Assert.Equal(startsOver, OrbRules.Read(ResponseQuestion_P110.Of(Orbs(orbs)), "116", 5).StartsOver);

    [Theory]
    [InlineData("110", "Y7 Y3 R2 R75 O3 O")]
    [InlineData("110", "Y7 Yx R2 R75 O3 O48")]
    [InlineData("121", "B2 R1 P")]
    public void An_orb_without_a_number_is_refused(string planet, string orbs) =>
        Assert.Throws<FormatException>(() => { OrbRules.Read(ResponseQuestion_P110.Of(Orbs(orbs)), planet, 1); });

    /// <summary>Some planets send their numbers as numbers.</summary>
    [Fact]
    public void A_record_holds_numbers_or_texts()
    {
        var record = GameJson.Read<ResponseQuestion_P110>(
            """{"id":7,"color_1":"B","number_1":2,"color_2":"R","number_2":"1","color_3":"P","number_3":3,"fake_number_1":0}""")!;
        Assert.Equal("B2 R1 P3", $"{OrbRules.Read(record, "121", 1)}");
    }

    [Fact]
    public void The_newer_builds_leave_the_last_orb_and_the_oldest_ones_take_it_first()
    {
        var random = new Random(1);
        string[] Drawn(Func<int[]> draw) => [.. Enumerable.Range(0, 500).Select(_ => string.Join(',', draw())).Distinct().Order()];
        Assert.Equal(["0", "1"], Drawn(() => OrbRules.DrawGaps("121", 3, random)));
        Assert.Equal(["0,2", "0,3", "0,4", "1,2", "1,3", "1,4", "2,3", "2,4"], Drawn(() => OrbRules.DrawGaps("110", 1, random)));
        Assert.Equal(["2"], Drawn(() => OrbRules.DrawOldGaps("116", 3, random)));
        Assert.Equal(["0,2", "0,3", "0,4", "1,3", "1,4", "2,4"], Drawn(() => OrbRules.DrawOldGaps("121", 4, random)));
        Assert.Equal(["4,5"], Drawn(() => OrbRules.DrawOldGaps("132", 3, random)));
        Assert.Equal(15, Drawn(() => OrbRules.DrawOldGaps("132", 4, random)).Length);
    }

    /// <summary>Two and seven hundred would do as well as one and six hundred, so they are never offered together.</summary>
    [Fact]
    public void Only_one_choice_of_orbs_makes_the_row_true()
    {
        var row = OrbRules.Read(ResponseQuestion_P110.Of(Orbs("Y1 Y23 R4 R51 O5 O74")), "110", 4);
        foreach (var seed in Enumerable.Range(0, 300))
        {
            var deal = OrbDeal.Draw(row, _ => [0, 4], 6, new Random(seed));
            var right = from first in deal.Choices from second in deal.Choices select row.With([0, 4], [first, second]);
            Assert.Equal([$"{row}"], right.Where(filled => filled.IsTrue).Select(filled => $"{filled}").Distinct());
        }
    }

    /// <summary>No orb of that number is left to show its colour.</summary>
    [Theory]
    [InlineData("Y7 Y3 R2 R75 O3 O48")]
    [InlineData("Y5 Y1 R3 R3 O8 O4")]
    public void A_number_that_is_missing_whole_has_its_digits_in_one_color(string orbs)
    {
        var row = OrbRules.Read(ResponseQuestion_P110.Of(Orbs(orbs)), "110", 1);
        foreach (var seed in Enumerable.Range(0, 100))
        {
            var deal = OrbDeal.Draw(row, _ => [2, 3], 6, new Random(seed));
            Assert.All(deal.Choices, orb => Assert.True(orb.Color == "R" || deal.Missing.All(missing => missing.Number != orb.Number), $"{orb}"));
        }
    }

    [Fact]
    public void Where_one_orb_is_missing_twice_it_isnt_the_only_pair()
    {
        var row = OrbRules.Read(ResponseQuestion_P110.Of(Orbs("Y1 Y1 R2 R3 O3 O4")), "110", 1);
        var deal = OrbDeal.Draw(row, _ => [0, 1], 6, new Random(1));
        Assert.Equal([2, 2, 2], deal.Choices.CountBy(orb => orb).Select(pair => pair.Value));
    }

    /// <summary>In "A B ? A B" any shape would do, and beside a single colour any other.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void The_row_tells_color_and_shape_of_what_is_missing(int level) => Assert.All(ShapeDeals(level), deal =>
    {
        var seen = deal.Row.Orbs.Where((_, place) => !deal.Gaps.Contains(place)).ToArray();
        Assert.Empty(deal.Missing.Select(orb => orb.Color).Except(seen.Select(orb => orb.Color)));
        if (!deal.Row.HasSteps)
            Assert.Empty(deal.Missing.Select(orb => orb.Number).Except(seen.Select(orb => orb.Number)));
    });

    /// <summary>The tasks don't speak of colors, which not every child can tell apart.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Each_shape_lies_there_in_one_color_only(int level) => Assert.All(ShapeDeals(level), deal =>
        Assert.Distinct(deal.Choices.Distinct().Select(orb => orb.Number)));

    /// <summary>"Finish the pattern" doesn't say which.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void No_other_shapes_lead_there_and_back(int level) => Assert.All(ShapeDeals(level), deal =>
    {
        var filled = from first in deal.Choices from second in deal.Choices select deal.Row.With(deal.Gaps, [first, second]);
        Assert.All(filled.Where(row => row.Orbs.SequenceEqual(row.Orbs.Reverse())), row => Assert.Equal($"{deal.Row}", $"{row}"));
    });

    /// <summary>Each row as the oldest build deals it, and as the newer ones do.</summary>
    private static IEnumerable<OrbDeal> ShapeDeals(int level) => Enumerable.Range(0, 200).SelectMany(seed =>
    {
        var deal = new ShapeQuestions().Make(level, seed);
        return new[] { deal, OrbDeal.Draw(deal.Row, random => OrbRules.DrawGaps("116", level, random), choices: 6, new Random(seed)) };
    });

    /// <summary>111 is made of 1 and 11 in either order.</summary>
    [Fact]
    public void No_number_has_two_orders_for_its_orbs() => Assert.All(Enumerable.Range(0, 1000), seed =>
        Assert.DoesNotMatch(@"\b(\d)\1\1\b", new SumQuestions().Make(3, seed).Row.Sums.Single()));

    [Theory]
    [InlineData("110")]
    [InlineData("116")]
    [InlineData("121")]
    [InlineData("132")]
    public void Neither_the_commonest_color_nor_the_commonest_number_gives_the_orb_away(string planet)
    {
        var maker = (OrbQuestions)QuestionBank.MakerOf(planet)!;
        var deals = Enumerable.Range(0, 1000).Select(seed => maker.Make(1 + seed % 5, seed)).ToArray();
        Assert.All(deals, deal => Assert.True(deal.Row.IsTrue && deal.Missing.All(deal.Choices.Contains)));
        Assert.All(deals.Index(), deal => Assert.Equal(planet == "132" && deal.Index % 5 > 2 ? 5 : 6, deal.Item.Choices.Count));
        Assert.InRange(deals.Average(Wins), 0, 0.35);

        // Picks among the orbs that share most with the others.
        static double Wins(OrbDeal deal)
        {
            int Likeness(Orb orb) =>
                deal.Choices.Count(other => other.Color == orb.Color) + deal.Choices.Count(other => other.Number == orb.Number);
            var likeliest = deal.Choices.Where(orb => Likeness(orb) == deal.Choices.Max(Likeness)).ToArray();
            return (double)likeliest.Count(orb => orb == deal.Missing[0]) / likeliest.Length;
        }
    }

    [Fact]
    public void The_levels_grow_harder()
    {
        // The digits to work with; a carry is worth two more, minus a little.
        static double Work(OrbDeal deal, int _) => deal.Row.Sums.Sum(sum =>
        {
            int[] numbers = [.. sum.Split('+', '-', '=').Select(int.Parse).Order()];
            var carries = new[] { 10, 100, 1000 }.Count(place => numbers[0] % place + numbers[1] % place >= place);
            return numbers.Sum(number => $"{number}".Length) + 2 * carries + (sum.Contains('-') ? 0.5 : 0);
        });
        MakerCheck.GrowsHarder(new SmallSumQuestions(), Work);
        MakerCheck.GrowsHarder(new SumQuestions(), Work);
        MakerCheck.GrowsHarder(new ThousandQuestions(), Work);
        // Backwards is harder than forwards.
        MakerCheck.GrowsHarder(new ShapeQuestions(), (deal, _) => deal.Row.Orbs.DistinctBy(orb => orb.Number).Count()
            + deal.Row.Orbs.DistinctBy(orb => orb.Color).Count() + deal.Row.Count + (deal.Row.CornersAdded < 0 ? 0.5 : 0));
    }

    /// <summary>Three orbs can't tell whether shapes take turns or gain a corner, so each level keeps to one rule.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    [InlineData(3, -1)]
    public void Rows_of_three_shapes_follow_the_rule_of_their_level(int level, int cornersAdded) =>
        Assert.All(Enumerable.Range(0, 100), seed => Assert.Equal(cornersAdded, new ShapeQuestions().Make(level, seed).Row.CornersAdded));

    [Theory]
    [InlineData("110")]
    [InlineData("116")]
    [InlineData("121")]
    [InlineData("132")]
    public void All_packed_questions_can_be_read(string planet) =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P110>(planet, (record, level) => OrbRules.Read(record, planet, level));
}
