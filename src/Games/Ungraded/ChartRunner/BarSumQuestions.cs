using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.ChartRunner;

/// <summary>
/// Level 1 reads one bar, level 2 adds two, level 3 says how many more one is than another. Levels 4 and 5 do these two with a bar from
/// each of two charts, whose bars reach to 10 and then to 15.
/// <para>
/// Wrong answers are right ones to the same question about other bars. So no answer is likelier than the others by itself: one has
/// to look which bars are asked for.
/// </para>
/// </summary>
[QuestionsFor("510", "Crab Lagoon", "Reading bar charts", Emblem = "crab")]
public sealed class BarSumQuestions : QuestionMaker<BarSumQuestions.Choice>
{
    /// <summary>Between the answers offered, so that none can be told without reading the scale.</summary>
    private const int FurthestApart = 5;

    public override bool IsToldByMiss => true;

    public sealed record Choice(BarSum Asked, IReadOnlyList<int> Wrong);

    protected override Choice Make(int level, Random random)
    {
        var roads = level > 3 ? 3 : 2;
        var offered = random.Until(dice => dice.Shuffled(AllOf(level, dice))[..roads], sums =>
        {
            int[] results = [.. sums.Select(sum => sum.Result)];
            return results.Min() > 0 && results.Max() - results.Min() <= FurthestApart && results.Distinct().Count() == roads;
        });
        return new(offered[0], [.. offered[1..].Select(sum => sum.Result)]);
    }

    protected override IEnumerable<ResponseQuestion> Write(Choice question) => [question.Asked.ToRecord(question.Wrong)];

    /// <summary>The same bars with other wrong answers are no new question.</summary>
    protected override string Identity(Choice question)
    {
        var record = question.Asked.ToRecord(question.Wrong);
        return $"{record.question} {record.question_1} {record.question_2}";
    }

    protected override IReadOnlyList<string> Choices(Choice question, int level, Random random) =>
        random.Shuffled(question.Wrong.Append(question.Asked.Result).Select(number => $"{number}"));

    /// <summary>New charts, and all that the level can ask about them.</summary>
    private static IEnumerable<BarSum> AllOf(int level, Random dice)
    {
        if (level > 3)
        {
            // Two charts are compared by the same thing.
            var two = new[] { Bars(BarSum.BarsOfTwo), Bars(BarSum.BarsOfTwo) };
            return Enumerable.Range(0, BarSum.BarsOfTwo).Select(place => Join(two, new(0, place), new(1, place), isDifference: level == 5));
        }
        var one = new[] { Bars(BarSum.BarsOfOne) };
        Bar[] bars = [.. Enumerable.Range(0, BarSum.BarsOfOne).Select(place => new Bar(0, place))];
        return level == 1
            ? bars.Select(bar => new BarSum(one, bar))
            : bars.SelectMany(first => bars[(first.Place + 1)..].Select(second => Join(one, first, second, isDifference: level == 3)));

        int[] Bars(int count) => dice.Shuffled(Enumerable.Range(1, level == 5 ? 15 : 10))[..count];
    }

    /// <summary>How many more is asked of the higher bar.</summary>
    private static BarSum Join(int[][] charts, Bar first, Bar second, bool isDifference)
    {
        var sum = new BarSum(charts, first, second, isDifference);
        return sum.Result < 0 ? new(charts, second, first, isDifference) : sum;
    }
}
