using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>
/// 1: all windows are in sight and can be counted. 2: a row that is wider than the stage. 3: a column that is higher, and farther
/// apart. 4: a row or a column, farther still. 5: the places are no longer written. Half of the pairs lie on both sides of 0 and
/// half on one, so a child has to decide whether the numbers are added or taken away.
/// </summary>
[QuestionsFor(WatchScene.Planet, "Window Watch", "Distance on the plane", Emblem = "window")]
public sealed class WindowQuestions : QuestionMaker<WindowPair>
{
    protected override WindowPair Make(int level, Random random)
    {
        var facade = Facade.Of(level);
        var isRow = level switch { 2 => true, 3 => false, _ => random.Next(2) == 0 };
        var (along, beside) = isRow ? (facade.Across, facade.Up) : (facade.Up, facade.Across);
        var isAcrossZero = random.Next(2) == 0;
        var (shortest, longest) = (level, isAcrossZero) switch
        {
            (1, true) => (3, 6),
            (1, _) => (1, isRow ? 2 : 3),
            (2, true) => (4, 9),
            (3, true) => (6, 12),
            (> 3, true) => (7, 14),
            (> 3, _) => (3, 6),
            _ => (2, 6),
        };
        var distance = random.Between(shortest, longest);
        var from = random.Until(
            dice => dice.Between(-along, along - distance),
            from => Math.Sign(from * (from + distance)) == (isAcrossZero ? -1 : 1));
        // On an axis the aims would cover its numbers.
        var line = random.Until(dice => dice.Between(-beside, beside), line => line != 0);
        var ends = random.Shuffled([from, from + distance]);
        return isRow ? new(new Cell(ends[0], line), new Cell(ends[1], line)) : new(new Cell(line, ends[0]), new Cell(line, ends[1]));
    }

    protected override IReadOnlyList<string> Choices(WindowPair question, int level, Random random) => [];
}
