using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.PirateGrid;

/// <summary>
/// 1: both numbers are positive. 2: one of them is negative. 3: at least one is, and the treasure is farther off. 4: the point has to
/// be reflected. 5: it has to be measured from, over an axis, and false treasures lie a little too near or too far.
/// </summary>
[QuestionsFor(SeaScene.Planet, "Pirate Course", "Points in four quadrants", Emblem = "pirate-flag")]
public sealed class VoyageQuestions : QuestionMaker<Voyage>
{
    private const int MostSteps = 13, FakeCount = 3;

    protected override Voyage Make(int level, Random random) => level switch
    {
        Voyage.Reflecting => Reflection(random),
        Voyage.Measuring => Measurement(random),
        _ => Course(random.Until(Point, point => Fits(point, level))),
    };

    protected override IReadOnlyList<string> Choices(Voyage question, int level, Random random) =>
        level == Voyage.Measuring ? random.Shuffled(question.Bubbles.Select(bubble => bubble.Write())) : [];

    private static Voyage Course(Cell point) => new(point, "", point, []);

    /// <summary>A point whose two numbers differ, so that swapping them is a mistake.</summary>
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

    /// <summary>A point and a distance so long that only one point of the sea is that far away.</summary>
    private static Voyage Measurement(Random random)
    {
        // The treasure may be the nearest, the farthest or between them.
        var nearer = random.Next(FakeCount + 1);
        return random.Until(dice =>
        {
            var given = Point(dice);
            var (isAcross, length) = (Math.Abs(given.Column) > Math.Abs(given.Row), Math.Max(Math.Abs(given.Column), Math.Abs(given.Row)));
            var distance = dice.Between(SeaMap.Border + 1 + Steps(given) - length, SeaMap.Border + length);
            int[] errors = [.. dice.Shuffled(Errors(-1)).Take(nearer), .. dice.Shuffled(Errors(1)).Take(FakeCount - nearer)];
            return new Voyage(given, $"{distance}", Away(distance), [.. dice.Shuffled(errors).Select(error => Away(distance + error))]);

            Cell Away(int steps) => isAcross
                ? given with { Column = given.Column - steps * Math.Sign(given.Column) }
                : given with { Row = given.Row - steps * Math.Sign(given.Row) };
        }, voyage => voyage.Bubbles.All(IsInReach));

        // Two treasures don't touch.
        static int[] Errors(int way) => [2 * way, 4 * way, 6 * way];
    }

    private static bool IsInReach(Cell point) => SeaMap.Plane.Has(point) && Steps(point) is > 1 and <= MostSteps + 3;

    private static int Steps(Cell point) => Math.Abs(point.Column) + Math.Abs(point.Row);

    private static int Negatives(Cell point) => (point.Column < 0 ? 1 : 0) + (point.Row < 0 ? 1 : 0);
}
