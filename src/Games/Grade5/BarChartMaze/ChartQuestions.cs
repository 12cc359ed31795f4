using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.BarChartMaze;

/// <summary>
/// Level 1 compares two bars, level 2 finds the range, level 3 the median, level 4 the mean, and level 5 what percent of all one bar is.
/// The wrong answers are what a child gets who mixes these up or reads a bar wrongly; they lie below and above the right one alike.
/// </summary>
[QuestionsFor("511", "Hedge Maze", "Reading bar charts", Emblem = "honey")]
public sealed class ChartQuestions : QuestionMaker<ChartQuestions.Choice>
{
    /// <summary>Of these each bar is a whole percent.</summary>
    private static readonly int[] Totals = [20, 25];

    public sealed record Choice(ChartQuestion Question, IReadOnlyList<int> Wrong);

    protected override Choice Make(int level, Random random)
    {
        var finding = level == 1 ? random.Pick([Finding.More, Finding.Together]) : (Finding)level;
        var (wrongBelow, total, result) = (random.Next(3), random.Pick(Totals), Result(finding, random));
        return random.Until(dice => Offer(Draw(finding, dice), wrongBelow, dice), choice =>
            choice.Wrong.Count == 2
            && (finding != Finding.Percent || choice.Question.Total == total)
            && (result is null || choice.Question.Result == result));
    }

    protected override IEnumerable<ResponseQuestion> Write(Choice question) => [question.Question.ToRecord(question.Wrong)];

    /// <summary>The same chart with other wrong answers is no new question.</summary>
    protected override string Identity(Choice question)
    {
        var record = question.Question.ToRecord(question.Wrong);
        return $"{record.question} {record.question_1} {record.question_2}";
    }

    protected override IReadOnlyList<string> Choices(Choice question, int level, Random random)
    {
        var record = question.Question.ToRecord(question.Wrong);
        return random.Shuffled([record.answer!, record.answer_option_1!, .. level > 3 ? [record.answer_option_2!] : Array.Empty<string>()]);
    }

    /// <summary>Left to chance, half of all means would be 5.</summary>
    private static int? Result(Finding finding, Random random) => finding switch
    {
        Finding.Range => random.Between(4, 8),
        Finding.Median => random.Between(3, 7),
        Finding.Mean => random.Between(3, 6),
        _ => null,
    };

    private static ChartQuestion Draw(Finding finding, Random dice)
    {
        var named = dice.Shuffled(Enumerable.Range(0, ChartQuestion.Count));
        // No two bars are alike, so that none can stand for another.
        var bars = dice.Shuffled(Enumerable.Range(finding < Finding.Mean ? 1 : 0, ChartQuestion.Highest))[..ChartQuestion.Count];
        var (first, second) = (named[0], named[1]);
        return finding == Finding.Together
            ? new(finding, bars, Math.Min(first, second), Math.Max(first, second))
            : new(finding, bars, first, second);
    }

    /// <summary>Without wrong answers where the question has no whole result or too few numbers beside it.</summary>
    private static Choice Offer(ChartQuestion question, int below, Random dice)
    {
        if (question.Result is not (> 0 and var right))
            return new(question, []);
        var mistakes = Mistakes(question, right).Where(mistake => mistake > 0 && mistake != right).Distinct().ToArray();
        var lower = dice.Shuffled(mistakes.Where(mistake => mistake < right)).Take(below);
        var higher = dice.Shuffled(mistakes.Where(mistake => mistake > right)).Take(2 - below);
        return new(question, dice.Shuffled([.. lower, .. higher]));
    }

    private static IEnumerable<int> Mistakes(ChartQuestion question, int right) => question.Finding switch
    {
        Finding.More or Finding.Together =>
            [question.Bars[question.First], question.Bars[question.Second], right - 1, right + 1, right - 2, right + 2],
        Finding.Range => [question.Bars.Max(), question.Bars.Min(), question.Bars[^1], right - 1, right + 1, right - 2, right + 2],
        Finding.Median => question.Bars,
        Finding.Mean => [.. question.Bars.Order().Skip(1).Take(3), right - 1, right + 1, right - 2, right + 2],
        _ => question.Bars.Select(bar => bar * 100 / question.Total),
    };
}
