using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.PirateGrid;

public enum PointType
{
    /// <summary>Open sea.</summary>
    Walkable,

    /// <summary>A rock or an island: the ship doesn't go there.</summary>
    Unwalkable,

    /// <summary>A monster or a storm.</summary>
    CrashLocation,

    FakeAnswerPoint,

    /// <summary>The treasure.</summary>
    SubmitArea,
}

/// <summary>What lies at each point of the sea.</summary>
public sealed class SeaMap
{
    /// <summary>Both axes run from minus this to this.</summary>
    public const int Border = 10;

    private readonly Dictionary<Cell, PointType> points = [];

    /// <summary>All points of the sea, with a distance of 1 between neighbours.</summary>
    public static CellLayout Plane { get; } = new(2 * Border + 1, 2 * Border + 1, 1) { First = new(-Border, -Border) };

    /// <summary>Which thing lies where, in the order given.</summary>
    public IReadOnlyList<Cell> Things { get; private init; } = [];

    public PointType this[Cell point] => points.GetValueOrDefault(point);

    /// <summary>
    /// Scatters things over the sea. The axes stay free but for their ends, and so does whatever is next to a treasure, true or
    /// false. A way from 0 to the treasure is left.
    /// </summary>
    public static SeaMap Draw(Voyage voyage, IReadOnlyList<PointType> things, Random random) =>
        random.Until(dice => Scatter(voyage, things, dice), map => map.WayTo(default, voyage.Answer).Count > 0 || voyage.Answer == default);

    public bool MayEnter(Cell point) => Plane.Has(point) && this[point] != PointType.Unwalkable;

    /// <summary>The shortest way over open sea, without its start; empty where there is none.</summary>
    public IReadOnlyList<Cell> WayTo(Cell from, Cell goal)
    {
        var cameFrom = new Dictionary<Cell, Cell> { [from] = from };
        var open = new Queue<Cell>([from]);
        while (open.TryDequeue(out var point) && point != goal)
            foreach (var next in Neighbours(point).Where(next => (next == goal || this[next] == PointType.Walkable) && Plane.Has(next)))
                if (cameFrom.TryAdd(next, point))
                    open.Enqueue(next);
        if (!cameFrom.ContainsKey(goal))
            return [];
        var way = new List<Cell>();
        for (var point = goal; point != from; point = cameFrom[point])
            way.Insert(0, point);
        return way;
    }

    /// <summary>To the right, above, to the left and below.</summary>
    public static IEnumerable<Cell> Neighbours(Cell point) =>
    [
        point with { Column = point.Column + 1 }, point with { Row = point.Row + 1 },
        point with { Column = point.Column - 1 }, point with { Row = point.Row - 1 },
    ];

    public static bool AreNear(Cell one, Cell other) => Math.Max(Math.Abs(one.Column - other.Column), Math.Abs(one.Row - other.Row)) <= 1;

    private static SeaMap Scatter(Voyage voyage, IReadOnlyList<PointType> things, Random random)
    {
        var free = Plane.Cells.Where(point => !IsOnAxis(point) && !voyage.Bubbles.Any(bubble => AreNear(bubble, point)));
        var map = new SeaMap { Things = random.Shuffled(free)[..things.Count] };
        foreach (var (point, type) in map.Things.Zip(things))
            map.points[point] = type;
        foreach (var fake in voyage.Fakes)
            map.points[fake] = PointType.FakeAnswerPoint;
        map.points[voyage.Answer] = PointType.SubmitArea;
        return map;
    }

    private static bool IsOnAxis(Cell point) => point.Column == 0 && point.Row < Border || point.Row == 0 && point.Column < Border;
}
