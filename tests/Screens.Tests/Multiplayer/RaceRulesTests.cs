/*
 * Checks the rules of a race by calling them directly: points and bonuses, experience, question
 * sets and robot opponents. Question sets come from RaceQuestions.Make for a grade or from the
 * built-in LocalData.PM01, and both go through the same two helpers. Check judges one set by its
 * shape and by working out each sum, while NothingWinsWithoutTheSum looks at many sets together
 * for a pattern that would betray the answer.
 */
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Multiplayer;

namespace Tolvik.Screens.Tests.Multiplayer;

public class RaceRulesTests
{
    /// <summary>
    /// In "rrrwr" at difficulty 3 a right answer pays 3000, and the third in a row 200 more. The
    /// mistake costs 750 and ends the streak, so the last answer pays a plain 3000.
    /// </summary>
    [Theory]
    [InlineData("rrr", 2, 2000, 2000, 2200)]
    [InlineData("rrrwr", 3, 3000, 3000, 3200, -750, 3000)]
    public void A_streak_pays_a_bonus_until_a_mistake(string answers, int difficulty, params int[] points)
    {
        var tally = new RaceTally();
        // Select is lazy: the tally counts while this comparison walks the answers, so the total
        // can only be checked afterwards.
        Assert.Equal(points, answers.Select(answer => tally.Count(answer == 'r', difficulty)));
        Assert.Equal(points.Sum(), tally.playerTotalScore);
    }

    /// <summary>
    /// The first number is how many right answers came before the one whose bonus is checked. With
    /// 40 before it, the 41st answer still pays 5000; the 42nd pays 12000.
    /// </summary>
    [Theory]
    [InlineData(1, 0), InlineData(2, 200), InlineData(4, 200), InlineData(5, 500), InlineData(10, 1000), InlineData(20, 5000)]
    [InlineData(38, 5000), InlineData(39, 5000), InlineData(40, 5000), InlineData(41, 12000), InlineData(50, 20000)]
    public void Each_length_of_a_streak_has_its_bonus(int before, int bonus)
    {
        var tally = new RaceTally();
        for (var i = 0; i <= before; i++)
            tally.Count(true, 1);
        Assert.Equal(bonus, tally.bonusPoints);
    }

    /// <summary>
    /// The share of the score that becomes experience falls with the level: 3% at levels 1 and 2,
    /// 2% at 5, 1% at 6. So 19500 + 600 gives 20100 and level 3, while 19000 + 600 stays in level
    /// 2. A loss follows the same share but stops at zero: 7.5 - 30 gives 0.
    /// </summary>
    [Theory]
    [InlineData(2, 19500, 20000, 3, 20100)]
    [InlineData(2, 19000, 20000, 2, 19600)]
    [InlineData(1, 9999, 100000, 2, 12999)]
    [InlineData(5, 100, -1000, 5, 80)]
    [InlineData(6, 0, 1000, 6, 10)]
    [InlineData(1, 7.5, -1000, 1, 0)]
    public void A_race_brings_experience_by_level_and_one_level_at_most(int level, double experience, int score, int newLevel, double newExperience) =>
        Assert.Equal(new(newLevel, newExperience), new RaceProgress(level, experience).After(score));

    /// <summary>
    /// "K" is grade 0 and grades above 6 are held at 6. "0" and null both fall back to grade 1.
    /// </summary>
    [Theory]
    [InlineData("K", 0), InlineData("3", 3), InlineData("6+", 6), InlineData("9", 6), InlineData("0", 1), InlineData("", 1), InlineData(null, 1)]
    public void Every_grade_has_questions(string? grade, int questions) => Assert.Equal(questions, RaceQuestions.GradeOf(grade));

    [Fact]
    public void Fifty_questions_of_each_grade_are_right_differ_and_give_nothing_away()
    {
        foreach (var grade in Enumerable.Range(0, 7))
        {
            // Seeded with the grade, so a failing set comes up again in the next run.
            var dice = new Random(grade);
            var sets = Enumerable.Range(0, 40).Select(_ => RaceQuestions.Make(grade, dice)).ToList();
            Assert.All(sets, Check);
            NothingWinsWithoutTheSum($"grade {grade}", [.. sets.SelectMany(set => set)], Enumerable.Range(0, 4));
        }
    }

    [Fact]
    public void The_built_in_race_has_34_plus_and_16_minus_up_to_38()
    {
        using var stage = new Tolvik.Stage.PlayStage();
        stage.Game.Enter();
        var sets = Enumerable.Range(0, 40).Select(_ => GameJson.Read<JsonResponsePMulti01>(LocalData.PM01)!.data!.questions!).ToList();
        Assert.All(sets, set =>
        {
            var child = Assert.Single(set.player);
            Assert.Equal(("1", "0", 0), (child.level, child.exp, set.opponent.Length));
            Check(child.question);
            // Check has just established that there are 50 questions, so 34 with a plus leave 16
            // without.
            Assert.Equal(34, child.question.Count(question => question.question.Contains('+')));
            Assert.All(child.question, question => Assert.InRange(int.Parse(question.answer), 1, 38));
        });
        NothingWinsWithoutTheSum("built in", [.. sets.SelectMany(set => set.player[0].question)], Enumerable.Range(1, 3));
    }

    [Fact]
    public void A_robot_answers_every_5_to_9_seconds_and_mostly_rightly()
    {
        var dice = new Random(1);
        var questions = RaceQuestions.Make(2, dice);
        var races = Enumerable.Range(0, 50).Select(_ => RaceRobots.Make(questions, dice).ghost_data).ToList();
        Assert.All(races, race =>
        {
            var times = race.Select(answer => double.Parse(answer.complete_time)).ToList();
            // Pairs each time with the one before it, and the first with 0: times of 6 and 13 give
            // gaps of 6 and 7. The bounds leave 0.01 of leeway on either side.
            Assert.All(times.Zip(times.Prepend(0)), pair => Assert.InRange(pair.First - pair.Second, 4.99, 9.01));
            Assert.InRange(times[^1], 170, 180);
            // A robot's answers follow the order of the questions, so the same index finds the
            // question, and the flag must agree with comparing the two answers.
            Assert.All(race.Index(), answer => Assert.Equal(answer.Item.correct == "1", answer.Item.answer == questions[answer.Index].answer));
        });
        // With gaps of 9 seconds at most, a race has at least 19 answers, so this share rests on
        // some 950 or more.
        Assert.InRange(races.SelectMany(race => race).Average(answer => answer.correct == "1" ? 1.0 : 0), 0.65, 0.75);
    }

    private static void Check(ResponsePlayerPMulti01Question[] questions)
    {
        Assert.Equal([25, 15, 10], questions.CountBy(question => question.difficulty).OrderBy(count => count.Key).Select(count => count.Value));
        // OrderBy is stable, so the sorted copy equals the set only if the questions already run
        // from the lowest difficulty to the highest.
        Assert.Equal(questions.OrderBy(question => question.difficulty, StringComparer.Ordinal), questions);
        Assert.Equal(50, questions.Select(question => question.question).Distinct().Count());
        Assert.All(questions, question =>
        {
            Assert.Equal(4, Options(question).Distinct().Count());
            Assert.Contains(question.answer, Options(question));
            Assert.Equal(Evaluate(question.question), Number(question.answer));
            // No grade up to the sixth calculates with negative numbers.
            Assert.All(Options(question), option => Assert.True(Number(option) >= 0, $"{question.question} offers {option}"));
        });
    }

    /// <summary>Neither a place nor a size is a good guess.</summary>
    private static void NothingWinsWithoutTheSum(string set, ResponsePlayerPMulti01Question[] questions, IEnumerable<int> places)
    {
        foreach (var place in places)
            Low($"place {place}", question => Options(question)[place]);
        // Rank 0 picks the smallest of the four options and rank 3 the largest, wherever they
        // stand.
        for (var rank = 0; rank < 4; rank++)
            Low($"rank {rank}", question => Options(question).OrderBy(Number).ElementAt(rank));

        void Low(string trick, Func<ResponsePlayerPMulti01Question, string> choose)
        {
            var share = questions.Average(question => choose(question) == question.answer ? 1.0 : 0);
            // Blind guessing wins a quarter of the time. The limit of 0.4 leaves room for chance
            // over the 2000 questions of 40 sets.
            Assert.True(share < 0.4, $"{set}: {trick} wins {share:P0}");
        }
    }

    private static string[] Options(ResponsePlayerPMulti01Question question) =>
        [question.question_option1, question.question_option2, question.question_option3, question.question_option4];

    /// <summary>
    /// The invariant culture keeps the point as decimal sign, whatever the machine's language.
    /// </summary>
    private static decimal Number(string text) => decimal.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Rewrites the printed signs into ones that DataTable.Compute can read. "3² + 8 ÷ 2" becomes
    /// "(3*3) + 8 *1.0/ 2" and gives 13; the factor 1.0 keeps fractions, so 7 ÷ 2 is 3.5.
    /// </summary>
    private static decimal Evaluate(string sum) => Convert.ToDecimal(new System.Data.DataTable().Compute(
        System.Text.RegularExpressions.Regex.Replace(sum, @"(\d+)²", "($1*$1)").Replace('−', '-').Replace('×', '*').Replace("÷", "*1.0/"), null));
}
