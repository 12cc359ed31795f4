using System.Numerics;

namespace Tolvik.Games.Shared;

/// <summary>
/// Cuts flat outlines along straight lines, and tells whether the pieces are alike. Plain C#, so rules and question makers may use it.
/// </summary>
public static class Cutting
{
    /// <summary>
    /// A cut runs this far beside its line, so that it never meets a corner. Far too little to be seen; smaller pieces than it could
    /// leave don't count.
    /// </summary>
    private const float Nudge = 0.0001f, Crumb = 0.004f;

    /// <summary>How far two parts may differ and still be called equal, and two halves and still match.</summary>
    private const float SameArea = 0.006f, SamePlace = 0.025f;

    public static float Area(IReadOnlyList<Vector2> outline) => MathF.Abs(Edges(outline).Sum(static edge => Cross(edge.From, edge.To))) / 2;

    /// <summary>Where a piece of this shape could be balanced on a finger.</summary>
    public static Vector2 Middle(IReadOnlyList<Vector2> outline) =>
        Edges(outline).Aggregate(Vector2.Zero, static (sum, edge) => sum + (edge.From + edge.To) * Cross(edge.From, edge.To))
        / (3 * Edges(outline).Sum(static edge => Cross(edge.From, edge.To)));

    /// <summary>All pieces that these lines make of a shape of radius 1, which may have bays.</summary>
    public static List<Vector2[]> Cut(Vector2[] outline, params IEnumerable<(Vector2 From, Vector2 To)> lines) =>
        [.. lines.Aggregate<(Vector2 From, Vector2 To), IEnumerable<Vector2[]>>([outline], static (pieces, line) =>
            pieces.SelectMany(piece => Halve(piece, line.From, line.To))).Where(static piece => Area(piece) > Crumb)];

    public static bool AreEqual(IReadOnlyCollection<Vector2[]> pieces)
    {
        var areas = pieces.Select(Area).ToArray();
        return areas.Max() - areas.Min() <= SameArea * areas.Max();
    }

    /// <summary>Folded along this line, both halves match.</summary>
    public static bool IsSymmetric(Vector2[] outline, Vector2 from, Vector2 to)
    {
        var way = Vector2.Normalize(to - from);
        return outline.All(corner =>
        {
            var along = from + way * Vector2.Dot(corner - from, way);
            return Edges(outline).Min(edge => Distance(2 * along - corner, edge.From, edge.To)) < SamePlace;
        });
    }

    private static IEnumerable<Vector2[]> Halve(Vector2[] outline, Vector2 from, Vector2 to)
    {
        var way = Vector2.Normalize(to - from);
        var aside = new Vector2(-way.Y, way.X);
        var start = from + aside * Nudge;
        var points = new List<Vector2>();
        var crossings = new List<int>();
        foreach (var (here, next) in Edges(outline))
        {
            points.Add(here);
            var (before, after) = (Vector2.Dot(here - start, aside), Vector2.Dot(next - start, aside));
            if (before < 0 == after < 0)
                continue;
            crossings.Add(points.Count);
            points.Add(Vector2.Lerp(here, next, before / (before - after)));
        }
        // Along the line, the shape lies between the first and the second crossing, the third and the fourth, and so on.
        var across = new Dictionary<int, int>();
        foreach (var pair in crossings.OrderBy(crossing => Vector2.Dot(points[crossing], way)).Chunk(2))
            (across[pair[0]], across[pair[1]]) = (pair[1], pair[0]);
        var used = new bool[points.Count];
        for (var first = 0; first < points.Count; first++)
        {
            if (used[first] || across.ContainsKey(first))
                continue;
            var piece = new List<Vector2>();
            var at = first;
            do
            {
                used[at] = true;
                piece.Add(points[at]);
                if (across.TryGetValue(at, out var other))
                    piece.Add(points[at = other]);
                at = (at + 1) % points.Count;
            }
            while (at != first);
            yield return [.. piece];
        }
    }

    private static IEnumerable<(Vector2 From, Vector2 To)> Edges(IReadOnlyList<Vector2> outline) =>
        outline.Select((corner, i) => (corner, outline[(i + 1) % outline.Count]));

    private static float Cross(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;

    private static float Distance(Vector2 place, Vector2 from, Vector2 to)
    {
        var way = to - from;
        return Vector2.Distance(place, from + way * Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1));
    }
}
