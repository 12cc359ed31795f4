using Tolvik.Game.Adaptive;

namespace Tolvik.Game.Tests.Adaptive;

public class FormulaTableTests
{
    /// <summary>Plays many first games by the rules of the adaptive levels, each child right with the same chance every time.</summary>
    [Fact]
    public void The_better_a_child_answers_the_further_it_comes()
    {
        var results = new[] { 0.4, 0.6, 0.8, 0.95 }.Select(skill => Play(skill, games: 4000)).ToArray();

        Assert.InRange(results[2].Passed, 0.8, 0.95);
        foreach (var (worse, better) in results.Zip(results.Skip(1)))
        {
            Assert.True(better.Completed > worse.Completed);
            Assert.True(better.Passed > worse.Passed);
            Assert.True(better.Stars > worse.Stars);
        }
    }

    private static (double Completed, double Passed, double Stars) Play(double skill, int games)
    {
        var random = new Random(7);
        var stars = Enumerable.Range(0, games).Select(_ => PlayFirstGame(skill, random)).ToArray();
        var minimum = FormulaTable.Standard.minimum_stars_to_pass;
        return (stars.Average(s => s == null ? 0 : 1), stars.Average(s => s >= minimum ? 1 : 0), stars.Average(s => s ?? 0));
    }

    /// <summary>The stars at the end, or null when the last life was lost before the bar was full.</summary>
    private static int? PlayFirstGame(double skill, Random random)
    {
        var formula = FormulaTable.Standard;
        var (level, stars, lives, progress, rightInRow, failedInRow) = (1, 0, formula.starting_number_of_lives, 0, 0, 0);
        while (true)
        {
            var i = level - 1;
            for (var tries = formula.same_question_chances![i]; tries > 0; tries--)
            {
                if (random.NextDouble() < skill)
                {
                    failedInRow = 0;
                    progress += formula.progress_increments![i];
                    if (tries == formula.same_question_chances[i] && ++rightInRow == formula.numbers_to_upgrade![i])
                    {
                        lives = Math.Min(lives + formula.upgrade_gained_lives![i], formula.maximum_number_of_lives);
                        (rightInRow, stars, level) = (0, Math.Min(stars + 1, 5), Math.Min(level + 1, 5));
                    }
                    if (progress >= 100)
                        return stars;
                    break;
                }
                rightInRow = 0;
                if (--lives == 0)
                    return null;
                if (tries == 1 && ++failedInRow == formula.numbers_to_downgrade![i])
                    (failedInRow, stars, level) = (0, Math.Max(stars - 1, 0), Math.Max(level - 1, 1));
            }
        }
    }
}
