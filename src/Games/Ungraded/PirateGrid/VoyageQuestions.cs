using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.PirateGrid;

/// <summary>
/// 1: both numbers are positive. 2: one of them is negative. 3: at least one is, and the treasure is farther off. 4: the point has to
/// be reflected. 5: it has to be measured from, and false treasures lie a little too near, too far, or in another direction.
/// </summary>
[QuestionsFor(SeaScene.Planet, "Pirate Course", "Points in four quadrants", Emblem = "pirate-flag")]
public sealed class VoyageQuestions : QuestionMaker<Voyage>
{
    private const int MostSteps = 13, FakeCount = 3;

    protected override Voyage Make(int level, Random random) => level switch
    {
        Voyage.Reflecting => Reflection(random),
        Voyage.Measuring => random.Until(Measurement, voyage => voyage.Fakes.Count == FakeCount && IsInReach(voyage.Answer)),
        _ => Course(random.Until(Point, point => Fits(point, level))),
    };

    protected override IReadOnlyList<string> Choices(Voyage question, int level, Random random) =>
        level == Voyage.Measuring ? random.Shuffled(question.Bubbles.Select(bubble => bubble.Write())) : [];

    private static Voyage Course(Cell point) => new(point, "", point, []);

    /// <summary>Its two numbers can't be exchanged without a difference.</summary>
    private static Cell Point(Random random) => random.Until(
        dice => new Cell(dice.Between(-9, 9), dice.Between(-9, 9)),
        point => point.Column * point.Row != 0 && Math.Abs(point.Column) != Math.Abs(point.Row) && Steps(point) <= MostSteps);

    private static bool Fits(Cell point, int level) => (Negatives(point), Steps(point)) switch
    {
        (var negatives, var steps) when level == 1 => negatives == 0 && steps <= 8,
        (var negatives, var steps) when level == 2 => negatives == 1 && steps <= 9,
        var (negatives, steps) => negatives > 0 && steps > 9,
    };

    private static Voyage Reflection(Random random)
    {
        var (given, how) = (Point(random), random.Pick([.. Voyage.Ways]));
        return new(given, how, Voyage.Reflected(given, how), []);
    }

    private static Voyage Measurement(Random random)
    {
        const int nearest = 3, farthest = 9, off = 3;
        Cell[] ways = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1)];
        var (given, distance) = (Point(random), random.Between(nearest, farthest));
        var answer = random.Until(dice => Away(distance, dice.Pick(ways)), IsInReach);
        var bubbles = new List<Cell> { answer };
        // The treasure may be the nearest, the farthest or between them.
        var tooNear = random.Next(FakeCount + 1);
        Add(tooNear, Enumerable.Range(-off, off));
        Add(FakeCount - tooNear, Enumerable.Range(1, off));
        return new(given, $"{distance}", answer, bubbles[1..]);

        void Add(int count, IEnumerable<int> errors)
        {
            var mistakes = from way in ways from error in errors where distance + error > 0 select Away(distance + error, way);
            foreach (var fake in random.Shuffled(mistakes).Where(IsInReach))
                if (count > 0 && !bubbles.Exists(bubble => SeaMap.AreNear(bubble, fake)))
                {
                    bubbles.Add(fake);
                    count--;
                }
        }

        Cell Away(int steps, Cell way) => new(given.Column + steps * way.Column, given.Row + steps * way.Row);
    }

    private static bool IsInReach(Cell point) => SeaMap.Plane.Has(point) && Steps(point) is > 1 and <= MostSteps + 3;

    private static int Steps(Cell point) => Math.Abs(point.Column) + Math.Abs(point.Row);

    private static int Negatives(Cell point) => (point.Column < 0 ? 1 : 0) + (point.Row < 0 ? 1 : 0);
}
