using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>
/// Where must the cuts go? Level 1: one line halves a shape with corners. Level 2: quarters too. Level 3: the same with
/// rounder gems. Level 4: gems with bays and points, down to thirds, sixths and eighths. Level 5: all gems, and many lines.
/// </summary>
[QuestionsFor(GolemScene.Planet, "Golem Cut", "Equal parts of shapes", Emblem = "moai")]
[Meant("different questions", "the first three levels have few gems, which can be cut equally in 11 to 17 ways")]
public sealed class GolemQuestions : QuestionMaker<CutTask>
{
    /// <summary>By level: how many lines a question takes, each as likely as the others.</summary>
    private static readonly int[][] Cuts = [[1], [1, 2], [1, 1, 1, 2, 2, 2, 4], [1, 1, 2, 4], [1, 1, 2, 2, 2, 2, 4, 4]];

    private static readonly CutTask[] Tasks = [.. GolemGem.All.SelectMany(EqualParts.TasksFor)];

    protected override CutTask Make(int level, Random random)
    {
        var cuts = random.Pick(Cuts[level - 1]);
        var tasks = Tasks.Where(task => task.Cuts == cuts && task.Gem.Levels.Contains(level) && Suits(task, level));
        // No line is right much more often than another.
        return random.Pick(random.Pick(tasks.GroupBy(task => task.Answer).ToArray()).ToArray());
    }

    protected override IReadOnlyList<string> Choices(CutTask question, int level, Random random) => GemPoints.Across;

    /// <summary>
    /// The first levels ask for no trapezoids: the rectangles of a rectangle would be some, too. The last one doesn't come back to the
    /// first one's halves.
    /// </summary>
    private static bool Suits(CutTask task, int level) => level switch
    {
        1 or 2 => !task.Text.EndsWith("trapezoids", StringComparison.Ordinal),
        5 => task.Cuts > 1 || !task.Gem.Levels.Contains(1),
        _ => true,
    };
}
