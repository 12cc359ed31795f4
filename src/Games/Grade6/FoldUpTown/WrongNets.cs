using System.Collections.Concurrent;
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>Nets that have all their faces but don't close, since one or two hang at the wrong edge.</summary>
public static class WrongNets
{
    /// <summary>A net has to fit into its place in the row.</summary>
    public const float Widest = 830;

    [SameForAllGames]
    private static readonly ConcurrentDictionary<Net, Net[]> Known = [];

    /// <summary>All that come from this net by moving one outer face or two. No two look the same.</summary>
    public static Net[] Of(Net net) => Known.GetOrAdd(net, static net =>
    {
        Net[] near = [.. Moves(net).DistinctBy(Look)];
        return [.. near.Concat(near.SelectMany(Moves)).Where(other => !other.IsWhole).DistinctBy(Look)];
    });

    /// <summary>Each hangs one face at another edge, where it or its like belongs. The net stays flat and in one piece.</summary>
    private static IEnumerable<Net> Moves(Net net)
    {
        var (faces, places, parents) = (Enumerable.Range(0, net.Places.Length).ToArray(), net.Places, net.Parents);
        return
            from moved in faces
            where parents[moved] >= 0 && !parents.Contains(moved)
            from place in faces
            where net.Shape.AreAlike(place, places[moved])
            from edge in faces
            where edge != moved && !net.IsInTheWay(edge) && net.Shape.SharedEdge(place, places[edge]) is not null
                && !faces.Any(other => other != moved && places[other] == place && (parents[other] == edge || parents[edge] == other))
            let next = net with { Parents = With(parents, moved, edge), Places = With(places, moved, place) }
            where LiesFlat(next.Outlines(0), moved)
            select next;
    }

    /// <summary>How far each face lies from all others, which turning and turning over don't change.</summary>
    public static string Look(Net net)
    {
        var middles = Array.ConvertAll(net.Outlines(0), Solid.Middle);
        return string.Join('|', middles.Select(From).Order());

        string From(Vector3 face) => string.Join(' ', middles.Select(other => MathF.Round(Vector3.Distance(face, other))).Order());
    }

    /// <summary>The area of the rectangle around the flat net, in squares of 100.</summary>
    public static int Size(Net net)
    {
        var corner = Corner(net.Outlines(0));
        return (int)MathF.Round(corner.X * corner.Y / 2500);
    }

    /// <summary>How many faces lie each in its own way to the others.</summary>
    public static int Irregularity(Net net) => Look(net).Split('|').Distinct().Count();

    private static int[] With(int[] numbers, int place, int number) => [.. numbers[..place], number, .. numbers[(place + 1)..]];

    private static bool LiesFlat(Vector3[][] faces, int moved) => Corner(faces) is { X: < Widest / 2, Y: < Widest / 2 }
        && faces.Index().All(face => face.Index == moved || AreApart(face.Item, faces[moved]));

    /// <summary>The upper right corner of the net. Its middle lies at 0, so this is half its size.</summary>
    private static Vector3 Corner(Vector3[][] faces) => faces.SelectMany(face => face).Aggregate(Vector3.Max);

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
