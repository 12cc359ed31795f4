using System.Numerics;

namespace Tolvik.Games.Grade6.NetsOfSolids;

/// <summary>Nets with all their faces that don't close, since one of them hangs at the wrong edge.</summary>
public static class WrongNets
{
    /// <summary>A net has to fit into its place in the row.</summary>
    public const float Widest = 830;

    /// <summary>All that come from this net by moving one outer face to where its like belongs. No two look the same.</summary>
    public static IEnumerable<Net> Of(Net net)
    {
        var faces = Enumerable.Range(0, net.Parents.Length).ToArray();
        return (
            from moved in faces
            where net.Parents[moved] >= 0 && !net.Parents.Contains(moved)
            from taken in faces
            where taken != moved && net.Shape.AreAlike(taken, moved)
            from edge in faces
            where edge != moved && net.Shape.SharedEdge(taken, edge) is not null && net.Parents[taken] != edge && net.Parents[edge] != taken
            let wrong = net with { Parents = With(net.Parents, moved, edge), Places = With(faces, moved, taken) }
            where LiesFlat(wrong.Outlines(0), moved)
            select wrong).DistinctBy(Look);
    }

    /// <summary>How far each face lies from all others, which turning and turning over don't change.</summary>
    public static string Look(Net net)
    {
        var middles = Array.ConvertAll(net.Outlines(0), Solid.Middle);
        return string.Join('|', middles.Select(a => string.Join(' ', middles.Select(b => MathF.Round(Vector3.Distance(a, b))).Order())).Order());
    }

    private static int[] With(int[] numbers, int place, int number) => [.. numbers[..place], number, .. numbers[(place + 1)..]];

    private static bool LiesFlat(Vector3[][] faces, int moved)
    {
        var size = faces.SelectMany(face => face).Aggregate(Vector3.Max) * 2;
        return size is { X: < Widest, Y: < Widest } && faces.Index().All(face => face.Index == moved || AreApart(face.Item, faces[moved]));
    }

    /// <summary>Whether some side of one face has all of the other beyond it. They may touch.</summary>
    private static bool AreApart(Vector3[] one, Vector3[] other) => Splits(one, other) || Splits(other, one);

    private static bool Splits(Vector3[] face, Vector3[] other)
    {
        const float touching = 0.5f;
        var middle = Solid.Middle(face);
        return face.Index().Any(corner =>
        {
            var side = Vector3.Normalize(face[(corner.Index + 1) % face.Length] - corner.Item);
            var outwards = new Vector3(side.Y, -side.X, 0);
            outwards *= MathF.Sign(Vector3.Dot(corner.Item - middle, outwards));
            return other.All(point => Vector3.Dot(point - corner.Item, outwards) > -touching);
        });
    }
}
