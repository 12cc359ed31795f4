using System.Numerics;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>One way to cut a solid open and lay it flat.</summary>
/// <param name="Solid">Its name, such as "Cube".</param>
/// <param name="Index">Of the solid's nets: a question names this one "Cube0".</param>
/// <param name="Parents">For each face the one that it hangs on; -1 for the face on which all others hang.</param>
public sealed record Net(string Solid, int Index, Solid Shape, int[] Parents)
{
    /// <summary>Part of the folding in which one face moves. The outer faces begin.</summary>
    private const float Share = 0.5f;

    /// <summary>How a building stands: seen a little from above and from one side.</summary>
    private static readonly Quaternion Standing =
        Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(-24))
        * Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(32));

    /// <summary>How far a face stays open whose place is taken.</summary>
    private const float Ajar = 0.3f;

    private readonly Quaternion lying = Lying(Shape, Array.IndexOf(Parents, -1));

    public string Name => $"{Solid}{Index}";

    /// <summary>Where each face comes to lie as the net closes. In a wrong net one comes to lie on another, and leaves a gap.</summary>
    public int[] Places { get; init; } = [.. Enumerable.Range(0, Parents.Length)];

    public bool IsWhole => Places.Distinct().Count() == Places.Length;

    /// <summary>However a solid was cut open, it closes to the same building.</summary>
    public bool FoldsInto(Net building) => Solid == building.Solid && IsWhole;

    /// <summary>The outlines of all faces, from flat (0) to closed (1).</summary>
    public Vector3[][] Outlines(float closed) => OutlinesAt(Fold(closed));

    /// <summary>Where every face is, from flat (0) to closed (1): how its points on the solid move.</summary>
    public Matrix4x4[] Fold(float closed)
    {
        var places = new Matrix4x4?[Parents.Length];
        for (var face = 0; face < places.Length; face++)
            Place(face);
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Slerp(lying, Standing, closed));
        Matrix4x4[] turned = [.. places.Select(place => place!.Value * turn)];
        var middle = Middle(turned);
        return [.. turned.Select(place => place * Matrix4x4.CreateTranslation(-middle))];

        Matrix4x4 Place(int face)
        {
            if (places[face] is { } known)
                return known;
            var place = Parents[face] < 0
                ? Matrix4x4.Identity
                : Hinge(Places[face], Places[Parents[face]], 1 - Progress(face, closed)) * Place(Parents[face]);
            places[face] = place;
            return place;
        }
    }

    private float Progress(int face, float closed)
    {
        var deepest = Enumerable.Range(0, Parents.Length).Max(Depth);
        var start = deepest < 2 ? 0 : (1 - Share) * (deepest - Depth(face)) / (deepest - 1);
        var progress = Math.Clamp((closed - start) / (deepest < 2 ? 1 : Share), 0, 1);
        return progress * progress * (3 - 2 * progress) * (IsInTheWay(face) ? 1 - Ajar : 1);
    }

    /// <summary>Whether an outer face comes to lie on another.</summary>
    public bool IsInTheWay(int face) => !Parents.Contains(face) && Places.Count(place => place == Places[face]) > 1;

    private int Depth(int face) => Parents[face] < 0 ? 0 : 1 + Depth(Parents[face]);

    /// <summary>Turns a face about the edge that it shares with another, up to the other's plane.</summary>
    private Matrix4x4 Hinge(int face, int parent, float open)
    {
        var edge = Shape.SharedEdge(face, parent) ?? throw new ArgumentException($"{Name}: face {face} doesn't meet face {parent}");
        var (from, to) = (Shape.Normal(face), Shape.Normal(parent));
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1));
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(from, to)), angle * open);
        return Matrix4x4.CreateTranslation(-edge) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(edge);
    }

    private Vector3[][] OutlinesAt(Matrix4x4[] places) =>
        [.. places.Select((place, face) => Array.ConvertAll(Shape.Faces[Places[face]], corner => Vector3.Transform(corner, place)))];

    /// <summary>The middle between the net's outermost points.</summary>
    private Vector3 Middle(Matrix4x4[] places)
    {
        var points = OutlinesAt(places).SelectMany(face => face).ToArray();
        return (points.Aggregate(Vector3.Min) + points.Aggregate(Vector3.Max)) / 2;
    }

    /// <summary>Turns the solid so that this face looks at the viewer, with its first edge level.</summary>
    private static Quaternion Lying(Solid shape, int face)
    {
        var corners = shape.Faces[face];
        var (right, away) = (Vector3.Normalize(corners[1] - corners[0]), -shape.Normal(face));
        var up = Vector3.Cross(away, right);
        return Quaternion.CreateFromRotationMatrix(new(
            right.X, up.X, away.X, 0, right.Y, up.Y, away.Y, 0, right.Z, up.Z, away.Z, 0, 0, 0, 0, 1));
    }
}
