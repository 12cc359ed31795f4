using Tolvik.Games.Grade4.ControlPanel;

namespace Tolvik.Games.Tests.ControlPanel;

public class SequenceTests
{
    private static NumberSequence Read(string terms) => NumberSequence.Read(new() { question = terms }, 1);

    [Theory]
    [InlineData("2,4,6,8,10", "+2 +2 +2 +2")]
    [InlineData("90,77,64,51,38", "-13 -13 -13 -13")]
    [InlineData("3,5,9,15,23", "+2 +4 +6 +8")]
    [InlineData("6,18,54,162,486", "x3 x3 x3 x3")]
    [InlineData("0,5,10", "+5 +5")]
    [InlineData("7", "")]
    public void The_jumps_tell_the_rule(string terms, string jumps) =>
        Assert.Equal(jumps, string.Join(' ', Read(terms).Jumps));

    [Theory]
    [InlineData("20,29,38,47,56", "20,29,38,48,56", "+9 +9 (+10) (+8)")]
    [InlineData("6,18,54,162,486", "6,18,54,162,485", "x3 x3 x3 (+323)")]
    [InlineData("6,18,54,162,486", "5,18,54,162,486", "(+13) x3 x3 x3")]
    public void A_jump_that_breaks_the_rule_is_found(string asked, string answer, string jumps) =>
        Assert.Equal(jumps, string.Join(' ', Read(asked).Check(Read(answer)).Select(jump => jump.IsRight ? jump.Jump : $"({jump.Jump})")));

    [Theory]
    [InlineData("2,4,6,8,10,12", 1)]
    [InlineData("2,4,6,8", 5)]
    [InlineData("2,4,x,8,10", 1)]
    [InlineData("-4,0,4", 1)]
    [InlineData(null, 1)]
    public void What_the_panel_cannot_ask_is_refused(string? terms, int level) =>
        Assert.ThrowsAny<FormatException>(() => NumberSequence.Read(new() { question = terms }, level));

    [Theory]
    [InlineData(0, 1, 5)]
    [InlineData(2, 0, 7)]
    [InlineData(-3, 0, 2)]
    [InlineData(486, 481, 491)]
    public void The_right_value_is_offered_once_among_three_near_ones(int right, int lowest, int highest)
    {
        var wrong = new HashSet<int>();
        for (var seed = 0; seed < 500; seed++)
        {
            var offered = NumberSequence.Offer(right, new(seed));
            Assert.Equal(4, offered.Distinct().Count());
            Assert.Contains(right, offered);
            wrong.UnionWith(offered.Where(value => value != right));
        }
        Assert.Equal((lowest, highest), (wrong.Min(), wrong.Max()));
    }

    [Fact]
    public void Two_terms_are_hidden_at_level_5_and_three_neighbours_left()
    {
        var sequence = new NumberSequence(2, 4, 6, 8, 10);
        var hidden = Enumerable.Range(0, 200).Select(seed => string.Concat(sequence.Hide(5, new(seed)))).Distinct().Order();
        Assert.Equal(["01", "04", "34"], hidden);
        Assert.All(Enumerable.Range(0, 200), seed => Assert.Single(sequence.Hide(4, new(seed))));
    }

    /// <summary>Two steps that take turns are a rule as well, and so are steps that are the sum of the two before them.</summary>
    [Fact]
    public void Growing_steps_are_the_only_rule_that_leads_to_a_near_value() => Assert.All(Enumerable.Range(0, 500), seed =>
    {
        var terms = new SequenceQuestions().Make(3, seed).Terms;
        var others = from hidden in Enumerable.Range(0, terms.Length)
                     from off in Enumerable.Range(-NumberSequence.Reach, 2 * NumberSequence.Reach + 1)
                     where off != 0
                     select terms.Select((term, i) => i == hidden ? term + off : term).ToArray();
        Assert.DoesNotContain(others, other =>
        {
            var steps = other.Zip(other.Skip(1), (term, next) => next - term).ToArray();
            return steps[0] == steps[2] && steps[1] == steps[3] || steps[0] + steps[1] == steps[2] && steps[1] + steps[2] == steps[3];
        });
    });

    [Fact]
    public void Each_level_has_a_harder_rule_or_larger_numbers() => MakerCheck.GrowsHarder(new SequenceQuestions(), (sequence, level) =>
        sequence.Terms.Max() + (sequence.Jumps.Distinct().Count() > 1 || sequence.Jumps[0][0] == 'x' ? 1000 : 0) + (level == 5 ? 2000 : 0));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P268>("268", NumberSequence.Read);
}
