using System.Globalization;
using Tolvik.Game.Adaptive;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Adaptive;

public class MovementTests
{
    /// <summary>Levels 1 and 2 are gentle, from level 3 on each question allows one attempt.</summary>
    internal static readonly ResponseAdaptiveLearningFormulaSettings Formula = new()
    {
        minimum_stars_to_pass = 3,
        starting_number_of_lives = 5,
        maximum_number_of_lives = 6,
        progress_increments = [10, 10, 20, 20, 20],
        numbers_to_upgrade = [3, 3, 3, 3, 3],
        numbers_to_downgrade = [2, 2, 2, 2, 2],
        upgrade_gained_lives = [1, 2, 1, 1, 1],
        same_question_chances = [2, 2, 1, 1, 1],
    };

    /// <summary>Traced by hand: level, stars, hearts and bar after each attempt, and what comes next.</summary>
    [Theory]
    // Up two levels; a right second attempt fills the bar and doesn't count towards the level; a seventh heart is lost.
    [InlineData(0, "r r r w r r r r r r", """
        L1 S0 H5 10 next
        L1 S0 H5 20 next
        L2 S1 H6 30 next
        L2 S1 H5 30 again
        L2 S1 H5 40 next
        L2 S1 H5 50 next
        L2 S1 H5 60 next
        L3 S2 H6 70 next
        L3 S2 H6 90 next
        L3 S2 H6 100 done
        """)]
    // Down after two failed questions, and out with an attempt left.
    [InlineData(2, "w w w w r w", """
        L3 S2 H4 0 next
        L2 S1 H3 0 next
        L2 S1 H2 0 again
        L2 S1 H1 0 next
        L2 S1 H1 10 next
        L2 S1 H0 10 over
        """)]
    // The highest level is finished without another one, and lost again.
    [InlineData(4, "r r r w w r r", """
        L5 S4 H5 20 next
        L5 S4 H5 40 next
        L5 S5 H6 60 next
        L5 S5 H5 60 next
        L4 S4 H4 60 next
        L4 S4 H4 80 next
        L4 S4 H4 100 done
        """)]
    // There is nothing below the lowest level; the last heart may fall with the level.
    [InlineData(0, "w w w w w", """
        L1 S0 H4 0 again
        L1 S0 H3 0 next
        L1 S0 H2 0 again
        L1 S0 H1 0 next
        L1 S0 H0 0 over
        """)]
    public void Each_answer_moves_the_child_as_the_formula_says(int stars, string attempts, string trace)
    {
        var standing = AdaptiveStanding.Start(stars, Formula);
        var seen = new List<string>();
        foreach (var attempt in attempts.Split(' '))
        {
            (standing, _, var next) = Answer(standing, attempt == "r", Formula);
            seen.Add(Describe(standing, next));
        }
        Assert.Equal(trace.ReplaceLineEndings("\n").Trim(), string.Join('\n', seen));
    }

    /// <summary>One attempt with all that follows from it; the hearts of a finished level are there at once.</summary>
    internal static (AdaptiveStanding Standing, AdaptiveStep Step, AdaptiveNext Next) Answer(
        AdaptiveStanding standing, bool isRight, ResponseAdaptiveLearningFormulaSettings formula)
    {
        var step = isRight ? standing.AfterCorrect(formula) : standing.LoseLife().AfterWrong(formula);
        var next = step.To;
        for (var life = 0; life < step.GainedLives; life++)
            next = next.GainLife(formula.maximum_number_of_lives);
        return (step.Next == AdaptiveNext.NextQuestion ? next.NextQuestion(formula) : next, step, step.Next);
    }

    private static string Describe(AdaptiveStanding at, AdaptiveNext next) => string.Create(CultureInfo.InvariantCulture,
        $"L{at.Level} S{at.Stars} H{at.Lives} {at.Progress * 100:F0} {next switch { AdaptiveNext.NextQuestion => "next", AdaptiveNext.SameQuestion => "again", AdaptiveNext.Completed => "done", _ => "over" }}");

    [Theory]
    [InlineData(false, 2000, 3000, 10, 30000, 35.27f, 0.8f, "4000 9000 353 0 = 13353")]
    [InlineData(true, 100, 200, 300, 400, 60, 0.8f, "200 600 100 320 = 1220")]
    public void A_score_adds_up_what_is_left(bool isV2, int life, int star, int time, int accuracy, float secondsLeft, float rightPart, string expected)
    {
        var weights = new ResponseAdaptiveLearningScoreWeightage { life = life, star = star, time = time, accuracy = accuracy };
        var score = isV2 ? AdaptiveScore.V2(weights, 2, 3, secondsLeft / 180, rightPart) : AdaptiveScore.V1(weights, 2, 3, secondsLeft);
        Assert.Equal(expected, $"{score.Life} {score.Star} {score.Time} {score.Accuracy} = {score.Total}");
    }
}
