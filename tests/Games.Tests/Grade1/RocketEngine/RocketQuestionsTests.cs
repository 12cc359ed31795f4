using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.RocketEngine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade1;

public class RocketQuestionsTests
{
    [Fact]
    public void The_sums_grow_larger_and_longer() => MakerCheck.GrowsHarder(new RocketEngineQuestions(), (question, _) =>
        question.Pairs.Select(pair => $"{pair.Port}={pair.Thruster}")
            .Average(both => MakerCheck.Largest(both) + 10 * both.Count("+-".Contains)));

    [Fact]
    public void The_factors_grow() => MakerCheck.GrowsHarder(new RocketFactorQuestions(), (question, _) =>
        int.Parse(question.Pairs[0].Port) + int.Parse(question.Pairs[0].Thruster) + (question.Product > 100 ? 10 : 0));

    [Theory, MemberData(nameof(Levels))]
    public void Equal_sides_are_not_found_by_the_size_of_their_numbers(int level) =>
        Assert.InRange(Wins("220", level, texts =>
            texts.Ports.OrderBy(MakerCheck.Largest).Zip(texts.Thrusters.OrderBy(MakerCheck.Largest))), 0, 0.36);

    [Theory, MemberData(nameof(Levels))]
    public void Factors_are_not_found_by_their_size(int level)
    {
        for (var rank = 0; rank < 3; rank++)
            Assert.InRange(Wins("221", level, texts =>
                texts.Ports.OrderByDescending(int.Parse).Zip(texts.Thrusters.OrderBy(int.Parse).Skip(rank))), 0, 0.48);
    }

    /// <summary>The digits tell which two thrusters belong on the rocket, but not where: that is left to a toss.</summary>
    [Theory, MemberData(nameof(Levels))]
    public void Statements_are_not_matched_by_their_digits(int level)
    {
        static string Digits(string text) => string.Concat(text.Where(char.IsDigit));
        foreach (var likeness in new Func<string, string, int>[]
        {
            (port, thruster) => Digits(port).Intersect(Digits(thruster)).Count(),
            (port, thruster) => Digits(port).Intersect(Digits(thruster)).Count() + (Digits(port) == Digits(thruster) ? 1 : 0),
        })
            Assert.InRange(Wins("233", level, texts =>
            {
                var first = texts.Thrusters.MaxBy(thruster => likeness(texts.Ports[0], thruster))!;
                var second = texts.Thrusters.Except([first]).MaxBy(thruster => likeness(texts.Ports[1], thruster))!;
                return texts.Ports.Zip([first, second]);
            }), 0, 0.54);
    }

    [Theory, MemberData(nameof(Levels))]
    public void Each_statement_says_what_its_expression_does(int level)
    {
        foreach (var pair in new RocketRepairQuestions().MakeMany(level, seed: 1, count: 40).SelectMany(question => question.Pairs))
        {
            var words = pair.Port.Split(' ');
            var (one, other) = (int.Parse(words[1]), int.Parse(words[3]));
            var first = words[0] switch { "Add" => one + other, "Remove" => other - one, _ => one * other };
            Assert.True(first > 0);
            Assert.True(Arithmetic.TryEvaluate(pair.Thruster, out var value));
            Assert.Equal(first * (words.Length > 4 ? int.Parse(words[^1]) : 1), value);
        }
    }

    public static TheoryData<int> Levels => [1, 2, 3, 4, 5];

    /// <summary>The part of the questions that a way of putting thrusters on ports gets right.</summary>
    private static double Wins(string planetId, int level, Func<RocketTexts, IEnumerable<(string Port, string Thruster)>> lazyWay)
    {
        var (rules, dice) = (RocketRules.For(planetId)!, new Random(level));
        var maker = (QuestionMaker<RocketQuestion>)QuestionBank.MakerOf(planetId)!;
        return Enumerable.Range(0, 2000).Select(seed => maker.Make(level, seed)).Average(question =>
            lazyWay(rules.Deal(question, level, dice))
                .Count(pair => rules.Fits(question, pair.Port, pair.Thruster)) == question.Pairs.Count ? 1 : 0);
    }

    [Theory]
    [InlineData("220")]
    [InlineData("221")]
    [InlineData("233")]
    public void Every_packed_question_can_be_read(string planetId)
    {
        var rules = RocketRules.For(planetId)!;
        MakerCheck.AllCanBeRead<ResponseQuestion_P220>(planetId, (record, _) => rules.Read(record), rules.RecordsPerQuestion, rules.Read);
    }

    /// <summary>A thruster that fits two ports could leave a child with a rest that fits none.</summary>
    [Theory]
    [InlineData("220")]
    [InlineData("221")]
    [InlineData("233")]
    public void Each_port_of_a_rocket_has_one_thruster(string planetId)
    {
        var rules = RocketRules.For(planetId)!;
        var maker = (QuestionMaker<RocketQuestion>)QuestionBank.MakerOf(planetId)!;
        for (var seed = 0; seed < 1000; seed++)
        {
            var level = seed % 5 + 1;
            var question = maker.Make(level, seed);
            var texts = rules.Deal(question, level, new Random(seed));
            var fitting = texts.Ports.Select(port => Assert.Single(texts.Thrusters, thruster => rules.Fits(question, port, thruster)));
            Assert.Equal(texts.Ports.Count, fitting.Distinct().Count());
            Assert.InRange(texts.Thrusters.Count, 3, RocketRules.Most);
        }
    }
}
