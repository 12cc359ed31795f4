using Tolvik.Game.Adaptive;
using Tolvik.Game.Contract;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Adaptive;

public class FormulaTableTests(ITestOutputHelper output)
{
    /// <summary>Plays many first games; each child is right with the same chance every time.</summary>
    [Theory, InlineData(2), InlineData(1)]
    public void The_better_a_child_answers_the_further_it_comes(int tries)
    {
        var formula = tries == 1 ? FormulaTable.OneTry : FormulaTable.Standard;
        var results = new[] { 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 0.95 }.Select(skill => Play(skill, games: 4000, formula)).ToArray();

        output.WriteLine("right   completed  passed  mean stars");
        foreach (var (skill, completed, passed, stars) in results)
            output.WriteLine($"{skill,5:P0}{completed,11:P0}{passed,8:P0}{stars,10:F2}");
        Assert.InRange(results.Single(result => result.Skill == 0.8).Passed, 0.8, 0.95);
        foreach (var (worse, better) in results.Zip(results.Skip(1)))
        {
            Assert.True(better.Completed > worse.Completed);
            Assert.True(better.Passed > worse.Passed);
            Assert.True(better.Stars > worse.Stars);
        }
    }

    private static (double Skill, double Completed, double Passed, double Stars) Play(
        double skill, int games, ResponseAdaptiveLearningFormulaSettings formula)
    {
        var random = new Random(7);
        var stars = Enumerable.Range(0, games).Select(_ => PlayFirstGame(skill, random, formula)).ToArray();
        var minimum = formula.minimum_stars_to_pass;
        return (skill, stars.Average(s => s == null ? 0 : 1), stars.Average(s => s >= minimum ? 1 : 0), stars.Average(s => s ?? 0));
    }

    /// <summary>The stars at the end, or null when the last life was lost before the bar was full.</summary>
    private static int? PlayFirstGame(double skill, Random random, ResponseAdaptiveLearningFormulaSettings formula)
    {
        var standing = AdaptiveStanding.Start(0, formula);
        while (true)
        {
            var (next, _, outcome) = MovementTests.Answer(standing, random.NextDouble() < skill, formula);
            if (outcome is AdaptiveNext.Completed or AdaptiveNext.GameOver)
                return outcome == AdaptiveNext.Completed ? next.Stars : null;
            standing = next;
        }
    }
}
