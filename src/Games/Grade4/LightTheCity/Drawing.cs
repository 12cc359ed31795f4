using System.Numerics;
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

    /// <summary>The figure that this is, if it is any.</summary>
    public Figure? Known => Enum.GetValues<Figure>().Cast<Figure?>().FirstOrDefault(figure => Is(figure!.Value));

    /// <summary>Behind an arrow a stroke goes on, so it has no end point there.</summary>
    public IEnumerable<Cell> EndPoints =>
        Strokes.SelectMany(static stroke => new[] { stroke.From, stroke.To }).Where(pin => !grid.IsArrow(pin)).Distinct();

    /// <summary>Where two strokes meet, counted in columns and rows, the way into their angle, and its size.</summary>
    public (Vector2 Corner, Vector2 Within, int Degrees)? Angle
    {
        get
        {
            if (Strokes is not [var one, var other] || !one.Meets(other))
                return null;
            if (Corner(one, other) is { } corner)
                (one, other) = (one.Leaving(corner), other.Leaving(corner));
            Vector2 way = new(one.Way.X, one.Way.Y), otherWay = new(other.Way.X, other.Way.Y);
            if (Vector2.Cross(way, otherWay) is var turn && turn == 0)
                return null;
            var apart = new Vector2(other.From.Column - one.From.Column, other.From.Row - one.From.Row);
            var meeting = new Vector2(one.From.Column, one.From.Row) + way * (Vector2.Cross(apart, otherWay) / turn);
            var (first, second) = (Vector2.Normalize(way), Vector2.Normalize(otherWay));
            var degrees = float.RadiansToDegrees(MathF.Acos(Vector2.Dot(first, second)));
            return (meeting, Vector2.Normalize(first + second), (int)MathF.Round(degrees));
        }
    }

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

    /// <summary>The pin at which both strokes end.</summary>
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
