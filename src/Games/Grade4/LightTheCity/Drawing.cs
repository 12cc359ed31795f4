using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>What was drawn on a grid. It is judged by its strokes, so it doesn't matter in which order its lines were drawn.</summary>
public sealed class Drawing
{
    private readonly PinGrid grid;

    public Drawing(PinGrid grid, IEnumerable<(Cell From, Cell To)> lines)
    {
        this.grid = grid;
        HashSet<(Cell From, Cell To)> drawn =
            [.. lines.Select(line => Before(line.From, line.To) ? line : (line.To, line.From))];
        Strokes = [.. drawn.Where(line => !drawn.Contains((Step(line, -1), line.From))).Select(first =>
        {
            var last = first;
            while (drawn.Contains((last.To, Step(last, 2))))
                last = (last.To, Step(last, 2));
            return new Stroke(first.From, last.To);
        })];
    }

    public IReadOnlyList<Stroke> Strokes { get; }

    public bool Is(Figure figure) => (figure, Strokes) switch
    {
        (Figure.LineSegment, [var stroke]) => Arrows(stroke) == 0,
        (Figure.Ray, [var stroke]) => Arrows(stroke) == 1,
        (Figure.Line, [var stroke]) => Arrows(stroke) == 2,
        (Figure.Parallel, [var one, var other]) => Arrows(one) == 2 && Arrows(other) == 2 && one.Way == other.Way,
        (_, [var one, var other]) when Arrows(one) + Arrows(other) > 0 => false,
        (Figure.Perpendicular, [var one, var other]) => one.Towards(other) == 0 && one.Meets(other) && Corner(one, other) is null,
        (Figure.RightAngle, [var one, var other]) => Opening(one, other) == 0,
        (Figure.AcuteAngle, [var one, var other]) => Opening(one, other) > 0,
        (Figure.ObtuseAngle, [var one, var other]) => Opening(one, other) < 0,
        _ => false,
    };

    private int Arrows(Stroke stroke) => (grid.IsArrow(stroke.From) ? 1 : 0) + (grid.IsArrow(stroke.To) ? 1 : 0);

    /// <summary>Where both end.</summary>
    private static Cell? Corner(Stroke one, Stroke other) =>
        other.EndsAt(one.From) ? one.From : other.EndsAt(one.To) ? one.To : null;

    /// <summary>Below 0 for a wide angle, above 0 for a narrow one. Null if they make none.</summary>
    private static int? Opening(Stroke one, Stroke other) =>
        Corner(one, other) is { } corner ? one.Leaving(corner).Towards(other.Leaving(corner)) : null;

    private static bool Before(Cell one, Cell other) => (one.Column, one.Row).CompareTo((other.Column, other.Row)) < 0;

    /// <summary>The pin so many steps from the start of a line, in its direction.</summary>
    private static Cell Step((Cell From, Cell To) line, int steps) => new(
        line.From.Column + steps * (line.To.Column - line.From.Column), line.From.Row + steps * (line.To.Row - line.From.Row));
}
