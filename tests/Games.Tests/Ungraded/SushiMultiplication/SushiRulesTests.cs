/*
 * Checks the rules of the sums without a scene: which digits are left out, what the tray offers,
 * which records can be read and whether the levels grow harder. Random choices come from fixed
 * seeds, so a failure repeats itself.
 */
using Tolvik.Games.Ungraded.SushiMultiplication;

namespace Tolvik.Games.Tests.SushiMultiplication;

public class SushiRulesTests
{
    private static readonly SushiQuestions Maker = new();

    /// <summary>The rows as they are served, in every way that is drawn.</summary>
    [Theory]
    [InlineData(10, 9, 1, "?0 or 9?")]
    [InlineData(44, 20, 2, "??0")]
    [InlineData(1357, 35, 4, "??85, ??710, ??495 or ?7?95 or 4??95")]
    [InlineData(1357, 35, 5, "????, ????0, ?????")]
    [InlineData(4321, 6, 3, "2??26 or 2?9?6 or 2?92? or 25??6 or 25?2? or 259??")]
    public void Each_kind_lacks_its_digits(int upper, int lower, int kind, string served)
    {
        var sum = new SushiSum(upper, lower, kind);
        // A hundred seeds stand for the possible draws. Their distinct results are joined with
        // "or", so a variant that is missing or new changes the text.
        var draws = Enumerable.Range(0, 100).Select(seed => sum.DrawCourses(new(seed))).ToArray();
        // For sorting, "?" becomes "!", which comes before the digits in ordinal order; that is
        // why "?7?95" stands before "4??95".
        Assert.Equal(served, string.Join(", ", Enumerable.Range(0, draws[0].Count).Select(i => string.Join(" or ", draws.Select(courses =>
        {
            var digits = sum.Rows[courses[i].Row].Digits;
            // Places count from the ones, characters from the left: in 6785 the 6 is character 0
            // and place 3.
            return string.Concat(digits.Select((digit, at) => courses[i].Places.Contains(digits.Length - 1 - at) ? '?' : digit));
        }).Distinct().OrderBy(text => text.Replace('?', '!'), StringComparer.Ordinal)))));
    }

    [Theory]
    [InlineData("5", "5")]
    [InlineData("88", "8")]
    [InlineData("90", "90")]
    [InlineData("407100", "4071")]
    [InlineData("123456", "123456")]
    public void The_tray_has_what_is_missing_and_never_a_needless_0(string missing, string needed)
    {
        for (var seed = 0; seed < 50; seed++)
        {
            // One piece serves a digit however often it is missing, so "407100" needs just 4, 0, 7
            // and 1; other digits bring the tray to six.
            var tray = SushiSum.DealTray(new(2, [], missing), new(seed));
            Assert.Equal(6, tray.Distinct().Count());
            Assert.Subset(tray.ToHashSet(), needed.Select(digit => $"{digit}").ToHashSet());
            Assert.Equal(needed.Contains('0'), tray.Contains("0"));
        }
    }

    [Theory]
    [InlineData("1357", "30", "5", "6785", "40710", "47495", "5", true)]
    [InlineData("10", "0", "9", "90", "0", "90 ", "1", true)]
    [InlineData("1357", "30", "5", "6785", "4071", "47495", "5", false)]
    [InlineData("1357", "30", "5", "6785", "40710", "47494", "5", false)]
    [InlineData("1357", "30", "0", "0", "40710", "40710", "4", false)]
    [InlineData("57", "30", "5", "285", "1710", "1995", "4", false)]
    [InlineData("10", "", "9", "90", "0", "90", "1", false)]
    [InlineData("10", "0", "9", "90", "0", "90", "6", false)]
    public void Only_what_is_worked_out_rightly_is_served(
        string upper, string tens, string ones, string first, string second, string answer, string kind, bool isServed)
    {
        var record = new ResponseQuestions_StandardAlgorithm
        {
            question = upper, question_multiplier_1 = tens, question_multiplier_2 = ones,
            question_row_1 = first, question_row_2 = second, answer = answer, difficulty = kind,
        };
        // 57 × 35 = 1995 is worked out rightly and still refused with kind 4. An empty multiplier
        // is refused too, where "0" is taken.
        if (isServed)
            Assert.Equal(answer.Trim(), SushiSum.Read(record).ToRecord().answer);
        else
            Assert.Throws<FormatException>(() => SushiSum.Read(record));
    }

    [Fact]
    public void Each_level_asks_for_more()
    {
        // Work is the missing digits times the row's length, summed up: 1357 × 35 of kind 4 gives
        // 2·4 + 2·5 + 2·5 = 28, of kind 5 it gives 16 + 20 + 25 = 61.
        MakerCheck.GrowsHarder(Maker, (sum, _) =>
            sum.DrawCourses(new(1)).Sum(course => course.Places.Count * sum.Rows[course.Row].Digits.Length));
        MakerCheck.AllCanBeRead<ResponseQuestions_StandardAlgorithm>("345", (record, _) => SushiSum.Read(record));
    }
}
