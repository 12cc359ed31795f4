using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.ChartRunner;

/// <summary>
/// Level 1 reads one bar, level 2 adds two, level 3 says how many more one is than another. Levels 4 and 5 do these two with a bar from
/// each of two charts, whose bars reach to 10 and then to 15. The wrong answers lie below and above the right one alike.
/// </summary>
[QuestionsFor("510", "Crab Lagoon", "Reading bar charts", Emblem = "crab")]
public sealed class BarSumQuestions : QuestionMaker<BarSumQuestions.Choice>
{
    /// <summary>Two wrong answers have room below.</summary>
    private const int LeastResult = 3;

    public sealed record Choice(BarSum Asked, IReadOnlyList<int> Wrong);

    protected override Choice Make(int level, Random random)
    {
        var wrongBelow = random.Next(3);
        var asked = random.Until(dice => Draw(level, dice), sum => sum.Result >= LeastResult && (level > 1 || sum.Result < sum.Highest));
        var mistakes = Mistakes(asked).Where(mistake => mistake > 0 && mistake != asked.Result).Distinct().ToArray();
        var lower = random.Shuffled(mistakes.Where(mistake => mistake < asked.Result)).Take(wrongBelow);
        var higher = random.Shuffled(mistakes.Where(mistake => mistake > asked.Result)).Take(2 - wrongBelow);
        var wrong = random.Shuffled([.. lower, .. higher]);
        return new(asked, HasThreeRoads(level) ? wrong : wrong[..1]);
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

    private static bool HasThreeRoads(int level) => level > 3;

    private static BarSum Draw(int level, Random dice)
    {
        var highest = level == 5 ? 15 : 10;
        IReadOnlyList<int>[] charts = HasThreeRoads(level) ? [Bars(BarSum.BarsOfTwo), Bars(BarSum.BarsOfTwo)] : [Bars(BarSum.BarsOfOne)];
        var places = dice.Shuffled(Enumerable.Range(0, charts[0].Count));
        var first = new Bar(0, places[0]);
        if (level == 1)
            return new(charts, first);
        // Two charts are compared by the same thing.
        Bar second = charts.Length > 1 ? new(1, places[0]) : new(0, places[1]);
        if (level is not (3 or 5))
            return new(charts, first, second);
        var isFirstMore = charts[first.Chart][first.Place] > charts[second.Chart][second.Place];
        return isFirstMore ? new(charts, first, second, IsDifference: true) : new(charts, second, first, IsDifference: true);

        int[] Bars(int count) => dice.Shuffled(Enumerable.Range(1, highest))[..count];
    }

    /// <summary>One bar alone, the other sign, or a line too far.</summary>
    private static IEnumerable<int> Mistakes(BarSum asked)
    {
        var near = new[] { -2, -1, 1, 2 }.Select(off => asked.Result + off);
        return asked.Second is { } second
            ? [.. near, asked.Value(asked.First), asked.Value(second), Math.Abs(asked.Value(asked.First) - asked.Value(second))]
            : [.. near.Where(number => number <= asked.Highest), .. asked.Charts[0]];
    }
}
