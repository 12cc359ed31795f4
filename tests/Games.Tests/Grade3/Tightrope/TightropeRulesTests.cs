using Tolvik.Games.Grade3.Tightrope;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade3;

public class TightropeRulesTests
{
    [Theory]
    [InlineData("1/2", "2/4", "4/8", true)]
    [InlineData("1/2", "2/4", "2/3", false)]
    [InlineData("3/4", "6/8", "6/4", false)]
    [InlineData("6/3", "2", "4/2", true)]
    [InlineData("2", "6/3", "2/6", false)]
    public void A_weight_of_the_same_value_balances_in_any_terms(string question, string answer, string weight, bool balances)
    {
        var set = new WeightSet(Fraction.Parse(question), Fraction.Parse(answer), []);
        Assert.Equal(balances, set.IsBalancedBy(Fraction.Parse(weight)));
    }

    [Fact]
    public void Exactly_one_weight_balances_and_it_never_has_the_terms_of_the_question()
    {
        for (var seed = 0; seed < 1000; seed++)
        {
            var set = new TightropeQuestions().Make(seed % 5 + 1, seed);
            Assert.Equal(set.Question, set.Answer);
            Assert.False(set.Question.HasTermsOf(set.Answer));
            Assert.Equal(WeightSet.Count, set.Weights.Distinct().Count());
            Assert.Equal(seed % 5 == 4, set.Question >= 1);
        }
    }

    /// <summary>Ways to answer without comparing. Guessing is right once in four times.</summary>
    [Fact]
    public void No_look_at_the_digits_alone_wins()
    {
        var ways = new Dictionary<string, Func<Fraction, Fraction, bool>>
        {
            ["shares no digit"] = (asked, weight) => weight.Numerator != asked.Numerator && weight.Denominator != asked.Denominator,
            ["shares a digit"] = (asked, weight) => weight.Numerator == asked.Numerator || weight.Denominator == asked.Denominator,
            ["can be reduced"] = (_, weight) => !weight.IsReduced,
            ["is reduced"] = (_, weight) => weight.IsReduced,
            ["the other of the two"] = (asked, weight) => weight.IsReduced != asked.IsReduced,
            ["one half"] = (_, weight) => weight == new Fraction(1, 2),
            ["twice or half the parts"] = (asked, weight) =>
                asked.Denominator == 2 * weight.Denominator || weight.Denominator == 2 * asked.Denominator,
            ["a multiple of the parts"] = (asked, weight) => asked.Denominator != weight.Denominator
                && (asked.Denominator % weight.Denominator == 0 || weight.Denominator % asked.Denominator == 0),
            ["a whole"] = (_, weight) => weight.Numerator % weight.Denominator == 0,
        };
        foreach (var (way, picks) in ways)
            for (var level = 1; level <= 5; level++)
            {
                var wins = Enumerable.Range(0, 1000).Average(seed =>
                {
                    var set = new TightropeQuestions().Make(level, seed);
                    var picked = set.Weights.Where(weight => picks(set.Question, weight)).ToArray();
                    return picked.Length == 0 ? 0.25 : picks(set.Question, set.Answer) ? 1.0 / picked.Length : 0;
                });
                Assert.True(wins < 0.42, $"At level {level} \"{way}\" is right in {wins:P0}");
            }
    }

    [Fact]
    public void Every_packed_question_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P209>("209", (record, _) => WeightSet.Read(record));
}
