using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>Finds out into which equal parts a gem can be cut.</summary>
public static class EqualParts
{
    public const string AnyKind = "parts";

    /// <summary>The first that fits names the parts.</summary>
    private static readonly (FigureKind Kind, string Name)[] Kinds =
    [
        (FigureKind.Square, "squares"), (FigureKind.Rectangle, "rectangles"), (FigureKind.Triangle, "triangles"),
        (FigureKind.Trapezoid, "trapezoids"), (FigureKind.Quadrilateral, "quadrilaterals"), (FigureKind.Pentagon, "pentagons"),
    ];

    /// <summary>All that can be asked of a gem, by the number and the kind of the parts. What every line would solve isn't asked.</summary>
    public static IEnumerable<CutTask> TasksFor(GolemGem gem)
    {
        var all = from set in Sets(GemPoints.Across) let pieces = gem.Gem.Cut(set) where Cutting.AreEqual(pieces) select (set, pieces);
        return
            from ways in all.GroupBy(way => (Parts: way.pieces.Count, Cuts: way.set.Count))
            from kind in ways.Select(way => KindOf(way.pieces)).Distinct()
            let right = ways.Where(way => kind == AnyKind || KindOf(way.pieces) == kind).Select(way => way.set).ToList()
            let lines = right.SelectMany(set => set).Distinct().ToArray()
            where ways.Key.Cuts > 1 || lines.Length < GemPoints.Across.Count
            select new CutTask($"Cut into {ways.Key.Parts} equal {kind}", gem, lines, ways.Key.Cuts);
    }

    /// <summary>What all of these are, or just "parts". Of more than two, only the plain shapes are named.</summary>
    public static string KindOf(IReadOnlyCollection<Vector2[]> pieces)
    {
        const int plain = 4;
        var kinds = pieces.Count > 2 ? Kinds[..plain] : Kinds;
        var figures = pieces.Select(static piece => new PlaneFigure(Corners(piece))).ToArray();
        return kinds.FirstOrDefault(kind => figures.All(figure => figure.Is(kind.Kind)), (default, AnyKind)).Name;
    }

    /// <summary>Every choice of one or more of these lines.</summary>
    public static IEnumerable<IReadOnlyList<string>> Sets(IReadOnlyList<string> lines) =>
        Enumerable.Range(1, (1 << lines.Count) - 1).Select(bits => lines.Where((_, i) => (bits >> i & 1) == 1).ToArray());

    /// <summary>Without the points that lie on a straight side.</summary>
    private static IEnumerable<Vector2> Corners(Vector2[] piece)
    {
        const float straight = 0.01f, near = 0.01f;
        var corners = piece.Where((corner, i) => Vector2.Distance(corner, piece[(i + 1) % piece.Length]) > near).ToArray();
        return corners.Where((corner, i) =>
        {
            var before = Vector2.Normalize(corner - corners[(i + corners.Length - 1) % corners.Length]);
            var after = Vector2.Normalize(corners[(i + 1) % corners.Length] - corner);
            return MathF.Abs(before.X * after.Y - before.Y * after.X) > straight;
        });
    }
}
