using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.BarChartMaze;

/// <summary>
/// Level 1 compares two bars, level 2 finds the range, level 3 the median, level 4 the mean, and level 5 what percent of all one bar is.
/// No answer is likelier than the others by itself. Nor does an easier question help: the highest bar is the range, and the median the mean,
/// no more often than chance has it.
/// </summary>
[QuestionsFor("511", "Hedge Maze", "Reading bar charts", Emblem = "honey")]
public sealed class ChartQuestions : QuestionMaker<ChartQuestions.Choice>
{
    /// <summary>Each question is drawn with three answers. The third one is shown from level 4 on.</summary>
    private const int Answers = 3;

    /// <summary>All that can stand in a chart, from the lowest bar. No two are alike, so that none can stand for another.</summary>
    private static readonly int[][] Charts =
    [
        .. Enumerable.Range(0, 1 << (ChartQuestion.Highest + 1)).Where(set => int.PopCount(set) == ChartQuestion.Count)
            .Select(set => Enumerable.Range(0, ChartQuestion.Highest + 1).Where(bar => (set >> bar & 1) > 0).ToArray()),
    ];

    /// <summary>What all bars may add up to at level 5: each bar is a whole percent of it.</summary>
    private static readonly int[] Totals = [20, 25];

    public sealed record Choice(ChartQuestion Question, IReadOnlyList<int> Wrong);

    protected override Choice Make(int level, Random random) => level switch
    {
        1 => AboutTwo(random),
        2 => AboutRange(random),
        3 => AboutMedian(random),
        4 => AboutMean(random),
        _ => AboutPercent(random),
    };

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

    /// <summary>The highest bar is the larger answer, whether that is the right one or not.</summary>
    private static Choice AboutRange(Random random)
    {
        var answers = Draw(4, 9, random);
        return About(Finding.Range, answers, bars => bars[^1] == Math.Max(answers[0], answers[1]), random);
    }

    /// <summary>Both answers are bars, and either may lie nearer to the middle between the lowest and the highest one.</summary>
    private static Choice AboutMedian(Random random)
    {
        var (answers, rightIsNearer) = (Draw(3, 6, random), random.Next(2) == 0);
        return About(Finding.Median, answers, bars => bars.Contains(answers[1]) && IsRightNearer(bars[0] + bars[^1]) == rightIsNearer, random);

        bool IsRightNearer(int twiceTheMiddle) =>
            Math.Abs(2 * answers[0] - twiceTheMiddle) < Math.Abs(2 * answers[1] - twiceTheMiddle);
    }

    /// <summary>The median is always offered. It is the mean only where that is very low or high, as no other chart could have it.</summary>
    private static Choice AboutMean(Random random)
    {
        const int lowest = 3, highest = 6;
        var answers = random.Next(2) == 0 ? Draw(lowest, highest - 1, random) : Draw(lowest + 1, highest, random);
        var isMedian = answers[0] is lowest or highest;
        return About(Finding.Mean, answers, bars => answers.Contains(bars[2]) && (bars[2] == answers[0]) == isMedian, random);
    }

    /// <summary>The right answer and then the wrong ones. They are drawn before the chart, so that none is likelier than the others.</summary>
    private static int[] Draw(int lowest, int highest, Random random) =>
        random.Shuffled(Enumerable.Range(lowest, highest - lowest + 1))[..Answers];

    private static Choice About(Finding finding, int[] answers, Func<int[], bool> fits, Random random)
    {
        int[][] charts = [.. Charts.Where(bars => new ChartQuestion(finding, bars).Result == answers[0] && fits(bars))];
        return new(new(finding, random.Shuffled(random.Pick(charts))), answers[1..]);
    }

    /// <summary>Wrong is what comes of reading a bar a line or two too low or too high, so it doesn't help to see which are tall.</summary>
    private static Choice AboutTwo(Random random)
    {
        var (bars, finding) = (random.Shuffled(random.Pick(Charts)), random.Pick([Finding.More, Finding.Together]));
        int[] two = random.Shuffled([0, 1, 2, 3, 4])[..2];
        if (finding == Finding.More)
            two = [.. two.OrderByDescending(bar => bars[bar])];
        var question = new ChartQuestion(finding, bars, two[0], two[1]);
        var wrong = random.Shuffled([-2, -1, 1, 2]).Select(off => question.Result!.Value + off).Where(result => result >= 0);
        return new(question, [.. wrong.Take(2)]);
    }

    /// <summary>
    /// Wrong is the percent of the other total, which only adding up all bars rules out, and one of a bar that is read a line too low or
    /// too high. How many of them are smaller is drawn first.
    /// </summary>
    private static Choice AboutPercent(Random random)
    {
        var smaller = random.Next(Answers);
        return random.Until(Draw, choice => choice.Question.Result!.Value is var right && !choice.Wrong.Contains(right)
            && choice.Wrong[0] != choice.Wrong[1] && choice.Wrong.Count(wrong => wrong < right) == smaller);

        static Choice Draw(Random dice)
        {
            var totals = dice.Shuffled(Totals);
            var bars = dice.Shuffled(dice.Pick(Array.FindAll(Charts, bars => bars.Sum() == totals[0])));
            var bar = Array.IndexOf(bars, dice.Pick(Array.FindAll(bars, bar => bar > 1)));
            var misread = bars[bar] + dice.Pick([-1, 1]);
            return new(new(Finding.Percent, bars, bar), [bars[bar] * 100 / totals[1], misread * 100 / dice.Pick(Totals)]);
        }
    }
}
