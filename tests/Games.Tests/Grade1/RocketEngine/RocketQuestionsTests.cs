using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.RocketEngine;

namespace Tolvik.Games.Tests.Grade1;

public class RocketQuestionsTests
{
    [Fact]
    public void The_sums_grow_larger_and_longer() => MakerCheck.GrowsHarder(new RocketEngineQuestions(), (question, _) =>
        question.Pairs.Select(pair => $"{pair.Port}={pair.Thruster}").Average(both => MakerCheck.Largest(both) + 10 * both.Count("+-".Contains)));

    [Fact]
    public void The_products_have_more_and_more_pairs() =>
        MakerCheck.GrowsHarder(new RocketFactorQuestions(), (question, _) => question.Pairs.Count);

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
            Assert.InRange(texts.Thrusters.Count, 3 - (planetId == "221" ? 1 : 0), RocketRules.Most);
        }
    }
}
