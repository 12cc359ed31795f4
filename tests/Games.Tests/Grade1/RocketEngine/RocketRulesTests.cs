using System.Numerics;
using Tolvik.Games.Grade1.RocketEngine;
using Tolvik.Games.Shared;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Grade1;

public class RocketRulesTests
{
    private static readonly RocketRules Engine = RocketRules.For("220")!, Factor = RocketRules.For("221")!, Repair = RocketRules.For("233")!;

    [Theory]
    [InlineData("2+2", "4", true)]
    [InlineData("2+2", "1+3", true)]
    [InlineData("7-3", "2x2", true)]
    [InlineData("2+2", "5", false)]
    [InlineData("what", "what", false)]
    [InlineData("2+", "3+", false)]
    public void Rocket_Engine_matches_equal_values(string port, string thruster, bool fits) =>
        Assert.Equal(fits, Engine.Fits(Engine.Tutorial(1), port, thruster));

    [Fact]
    public void Rocket_Engine_reads_three_records_or_one_list()
    {
        ResponseQuestion_P220[] records =
        [
            new() { question_option_1 = "1+1", question_option_2 = "2" },
            new() { question_option_1 = "1+2", question_option_2 = "3" },
            new() { question_option_1 = "1+3", question_option_2 = "4" },
            new() { question_option_1 = "3+4", question_option_2 = "7" },
            new() { question_option_1 = "5+1", question_option_2 = "6" },
            new() { question_option_1 = "2+2", question_option_2 = "4" },
        ];
        RocketPair[] pairs = [new("3+4", "7"), new("5+1", "6"), new("2+2", "4")];

        Assert.Equal(pairs, Engine.Read(records, 1)!.Pairs);
        Assert.Equal(pairs, Engine.Read(new() { question_option_1 = "3+4,5+1,2+2", question_option_2 = "7,6,4" })!.Pairs);
        Assert.Null(Engine.Read(records, 2));
        Assert.Null(Engine.Read(new() { question_option_1 = "3+4,5+1", question_option_2 = "7" }));
        Assert.Null(Engine.Read(new() { question_option_1 = "3+4", question_option_2 = "8" }));
    }

    [Fact]
    public void Rocket_Factor_judges_by_the_product_whatever_pairs_are_listed()
    {
        var twelve = Factor.Read(new() { question = "12", answer = "2x6,3x4" })!;

        Assert.Equal([new("2", "6"), new("3", "4")], twelve.Pairs);
        Assert.True(Factor.Fits(twelve, "1", "12"));
        Assert.False(Factor.Fits(twelve, "2", "4"));
        Assert.Null(Factor.Read(new() { question = "12", answer = "2x5" }));
        Assert.Null(Factor.Read(new() { question = "12", answer = "2+6" }));
        Assert.Null(Factor.Read(new() { question = "12", answer = "" }));
    }

    [Fact]
    public void A_single_pair_of_factors_gets_two_wrong_thrusters()
    {
        var twelve = Factor.Read(new() { question = "12", answer = "3x4" })!;
        for (var seed = 0; seed < 300; seed++)
        {
            var texts = Factor.Deal(twelve, level: 1, new Random(seed));
            Assert.Equal(["3"], texts.Ports);
            Assert.Equal(3, texts.Thrusters.Distinct().Count());
            Assert.Equal(["4"], texts.Thrusters.Where(thruster => Factor.Fits(twelve, "3", thruster)));
            Assert.All(texts.Thrusters, thruster => Assert.InRange(int.Parse(thruster), 0, 24));
        }
    }

    [Theory]
    [InlineData(1, "Add 3 and 4", "3+4")]
    [InlineData(2, "Remove 3 from 8", "8-3")]
    [InlineData(3, "Multiply 3 and 4", "3x4")]
    [InlineData(4, "Add 3 and 4 then multiply by 2", "(3+4)x2")]
    [InlineData(5, "Remove 3 from 8 then multiply by 2", "(8-3)x2")]
    public void Rocket_RePair_offers_one_right_expression_and_none_that_is_worth_the_same(int level, string statement, string expression)
    {
        var question = Repair.Read(new() { question = $"{statement},Add 1 and 1", answer = $"{expression},1+1" })!;
        for (var seed = 0; seed < 300; seed++)
        {
            var thrusters = Repair.Deal(question, level, new Random(seed)).Thrusters;
            Assert.Equal(4, thrusters.Select(Arithmetic.Evaluate).Distinct().Count());
            Assert.Equal([expression], thrusters.Where(thruster => Repair.Fits(question, statement, thruster)));
        }
    }

    [Theory]
    [InlineData("Remove 3 from 8 then multiply by 2", "Subtract 3 from 8, then multiply\u00A0by\u00A02")]
    [InlineData("Add 3 and 4", "Add 3 and\u00A04")]
    [InlineData("3+4", "3 + 4")]
    public void Statements_are_told_in_whole_sentences(string statement, string told)
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        Assert.Equal(told, RocketPort.Written(statement).Replace("\u00A0+\u00A0", " + "));
    }

    [Fact]
    public void Right_pairs_spread_over_the_panel()
    {
        Assert.Equal([new Vector2(0, -55), new(0, 55)], Enumerable.Range(0, 2).Select(pair => Repair.PanelPlace(pair, 2)));
        Assert.Equal([new Vector2(0, -115), new(0, 0), new(0, 115)], Enumerable.Range(0, 3).Select(pair => Engine.PanelPlace(pair, 3)));
        Assert.Equal([new Vector2(-175, 0), new(175, 0)], Enumerable.Range(0, 2).Select(pair => Factor.PanelPlace(pair, 2)));
        Assert.Equal([new Vector2(-175, 115), new(175, 115), new(-175, 0), new(175, 0), new(-175, -115)],
            Enumerable.Range(0, 5).Select(pair => Factor.PanelPlace(pair, 5)));
    }

    [Theory]
    [InlineData("220")]
    [InlineData("221")]
    [InlineData("233")]
    public void Every_tutorial_can_be_solved(string planetId)
    {
        var rules = RocketRules.For(planetId)!;
        for (var level = 1; level <= 5; level++)
        {
            var question = rules.Tutorial(level);
            var texts = rules.Deal(question, level, new Random(level));
            Assert.All(texts.Ports, port => Assert.Single(texts.Thrusters, thruster => rules.Fits(question, port, thruster)));
            Assert.Distinct(texts.Thrusters.Select(Arithmetic.Evaluate));
        }
    }
}
