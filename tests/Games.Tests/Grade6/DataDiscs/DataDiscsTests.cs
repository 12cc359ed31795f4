using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Games.Grade6.DataDiscs;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade6;

public class DataDiscsTests
{
    [Theory]
    [InlineData("y=x+5", "y=x+5 y=5+x", 3, 8)]
    [InlineData(@"y=x\*3", "y=x*3 y=3*x", -4, -12)]
    [InlineData("y=x-5", "y=x-5", 3, -2)]
    [InlineData("y=5-x", "y=5-x", 3, 2)]
    [InlineData("y=12/x", "y=12/x", 4, 3)]
    [InlineData("y=12/x", "y=12/x", 5, null)]
    [InlineData("y=12/x", "y=12/x", 0, null)]
    [InlineData("y=x/4", "y=x/4", 12, 3)]
    [InlineData("y=3*4", "y=3*4 y=4*3", 7, 12)]
    public void Only_sums_and_products_may_be_turned_round(string rule, string answers, int x, int? y)
    {
        var read = FunctionRule.Read(new() { question = rule });
        Assert.Equal((answers, y), (string.Join(' ', read.PossibleAnswers), read.At(x)));
    }

    [Theory]
    [InlineData("y=x+1", -21, -3, "−21 + 1 = −20 ≠ −3")]
    [InlineData("y=5-x", -2, 3, "5 − (−2) = 7 ≠ 3")]
    [InlineData("y=x/5", 12, 3, "12 ÷ 5 ≠ 3")]
    public void A_wrong_rule_is_tried_on_a_row_that_it_misses(string rule, int x, int y, string refuted) =>
        Assert.Equal(refuted, Regex.Replace(RuleTexts.Refuted(FunctionRule.TryRead(rule)!, x, y), @"\[[^]]*\]", "").Replace('\u00A0', ' '));

    [Theory]
    [InlineData(null)]
    [InlineData("y=x-x")]
    [InlineData("y = x + 5")]
    [InlineData("y=x/0")]
    public void What_is_no_rule_or_has_no_table_is_refused(string? rule) =>
        Assert.Throws<FormatException>(() => FunctionRule.Read(new() { question = rule }).Deal(new(1)));

    [Theory]
    [InlineData("y=x+0", "")]
    [InlineData("y=95-x", "")]
    [InlineData("y=12/x", "")]
    [InlineData("y=x/7", "")]
    [InlineData("y=12/x", "[0,5,2,3]")]
    [InlineData("y=x*2", "[3,3,3,3]")]
    public void A_table_has_four_rows_with_whole_values_and_the_discs_hold_the_rule(string question, string range)
    {
        var rule = FunctionRule.Read(new() { question = question, answer = range });
        for (var seed = 0; seed < 100; seed++)
        {
            var random = new Random(seed);
            var table = rule.Deal(random);
            Assert.Equal(FunctionRule.Rows, table.Distinct().Count());
            Assert.All(table, x => Assert.True(rule.At(x) >= 0));
            var discs = rule.DealDiscs(random);
            Assert.Equal(8, discs.Distinct().Count());
            Assert.Superset(rule.Tokens.ToHashSet(), discs.ToHashSet());
        }
    }

    [Fact]
    public void Made_rules_grow_harder_and_only_one_can_be_built_that_fits_the_table()
    {
        MakerCheck.GrowsHarder(new DiscQuestions(), (rule, _) =>
            rule.Range.Max(Math.Abs) / 20.0 + (rule.Sign is '*' or '/' ? 2 : 0) + (rule.Sign is '-' or '/' && rule.Right == "x" ? 4 : 0)
            + (rule.Range.Any(x => x < 0) ? 4 : 0));
        var random = new Random(328);
        MakerCheck.AllCanBeRead<ResponseQuestion_P328>("328", (record, _) =>
        {
            var rule = FunctionRule.Read(record);
            Assert.Equal(rule.Range.Order(), rule.Deal(random).Order());
            var numbers = rule.DealDiscs(random).Where(token => char.IsAsciiDigit(token[0])).ToArray();
            var fitting = from number in numbers
                          from sign in FunctionRule.Signs
                          from other in new FunctionRule[] { new("x", sign, number), new(number, sign, "x") }
                          where rule.Range.All(x => other.At(x) == rule.At(x))
                          select other.PossibleAnswers[0];
            Assert.Equal(rule.PossibleAnswers.Order(), fitting.Order());
            return rule;
        });
    }

    [Fact]
    public async Task A_disc_takes_the_place_of_another_and_the_last_slot_gives_the_answer()
    {
        await using var open = await OpenGame.Open("P328_AL", OpenGame.Records(7, new { question = "y=x+5", answer = "[1,2,3,4]" }));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P328_AL>());
        IHand hand = stage;
        var (ui, slots) = (game.gameUI, game.gameUI.dropSlots);
        SnapPiece Disc(string token) => ui.dataDiscs.First(disc => disc.variable == token).piece!;
        string Equation() => string.Concat(slots.Select(slot => slot.Piece?.Object.Get<P328_DataDiscDragDrop>().variable ?? "_"));

        hand.Put(Disc("+"), slots[0]).Put(Disc("x"), slots[2]);
        Assert.Equal("+_x", Equation());
        hand.Put(Disc("+"), slots[2]);
        Assert.Equal("x_+", Equation());
        hand.Put(Disc("5"), slots[2]);
        Assert.Equal(("x_5", null), (Equation(), Disc("+").Slot));
        hand.Tap(Disc("x").Object).Seconds(0.5f);
        Assert.Equal(("x_5", true), (Equation(), game.IsOpen));

        hand.Put(Disc("+"), slots[1]);
        Assert.False(game.IsOpen);
        Assert.Equal(("y=x+5", "1"), open.OnlyAnswer());
    }
}
