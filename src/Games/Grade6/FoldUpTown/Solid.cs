using System.Numerics;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>A convex solid that stands upright around its own middle: its corners, and the corners of each face in their order.</summary>
public sealed class Solid
{
    private readonly int[][] faces;

    private Solid(Vector3[] corners, int[][] faces)
    {
        Faces = [.. faces.Select(face => Array.ConvertAll(face, corner => corners[corner]))];
        this.faces = faces;
    }

    /// <summary>The base comes first, then the top of a prism, then the sides around it.</summary>
    public IReadOnlyList<Vector3[]> Faces { get; }

    /// <summary>All faces but those that lie level.</summary>
    public IEnumerable<int> Walls => Enumerable.Range(0, Faces.Count).Where(face => MathF.Abs(Normal(face).Y) < 0.99f);

    /// <summary>The sides of a pyramid that stands on a flat top, a little wider than it. A pyramid needs none.</summary>
    public IEnumerable<Vector3[]> Roof
    {
        get
        {
            const float wider = 1.15f, height = 80;
            if (Walls.Contains(1))
                return [];
            var top = Faces[1];
            return Pyramid([.. top.Select(corner => new Vector2(corner.X, corner.Z) * wider)], height).Faces
                .Select(side => Array.ConvertAll(side, corner => corner + new Vector3(0, top[0].Y + height / 2, 0)));
        }
    }

    public static Solid Prism(Vector2[] ground, float height)
    {
        var count = ground.Length;
        return new(
            [.. At(ground, -height / 2), .. At(ground, height / 2)],
            [
                [.. Enumerable.Range(0, count)], [.. Enumerable.Range(count, count)],
                .. Enumerable.Range(0, count).Select(i => new[] { i, (i + 1) % count, count + (i + 1) % count, count + i }),
            ]);
    }

    public static Solid Pyramid(Vector2[] ground, float height)
    {
        var count = ground.Length;
        return new(
            [.. At(ground, -height / 2), new(0, height / 2, 0)],
            [[.. Enumerable.Range(0, count)], .. Enumerable.Range(0, count).Select(i => new[] { i, (i + 1) % count, count })]);
    }

    public static Vector2[] Rectangle(float width, float depth) =>
        [new(-width / 2, -depth / 2), new(width / 2, -depth / 2), new(width / 2, depth / 2), new(-width / 2, depth / 2)];

    /// <param name="turn">In degrees; without it one side faces the front.</param>
    public static Vector2[] Regular(int sides, float side, float turn = 0)
    {
        var radius = side / 2 / MathF.Sin(MathF.PI / sides);
        return [.. Enumerable.Range(0, sides).Select(i => Corner(MathF.Tau * (i - 0.5f) / sides + float.DegreesToRadians(turn)))];

        Vector2 Corner(float angle) => new Vector2(MathF.Sin(angle), -MathF.Cos(angle)) * radius;
    }

    /// <summary>The mean of a face's corners.</summary>
    public static Vector3 Middle(Vector3[] face) => face.Aggregate(Vector3.Add) / face.Length;

    /// <summary>The way a face looks: outwards.</summary>
    public Vector3 Normal(int face)
    {
        var corners = Faces[face];
        var normal = Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]));
        return Vector3.Dot(normal, corners[0]) < 0 ? -normal : normal;
    }

    /// <summary>A smaller outline of the same shape on a face: in its middle, or on the ground.</summary>
    public Vector3[] Part(int face, float size, bool onGround)
    {
        var corners = Faces[face];
        var centre = Middle(onGround ? [.. corners.Where(corner => corner.Y <= corners.Min(each => each.Y))] : corners);
        return Array.ConvertAll(corners, corner => Vector3.Lerp(centre, corner, size));
    }

    /// <summary>A point of the edge that two faces share; null where they only touch.</summary>
    public Vector3? SharedEdge(int face, int other)
    {
        var shared = faces[face].Intersect(faces[other]).ToArray();
        return shared.Length == 2 ? Faces[face][Array.IndexOf(faces[face], shared[0])] : null;
    }

    /// <summary>Whether two faces have the same sides.</summary>
    public bool AreAlike(int face, int other) => Sides(face).SequenceEqual(Sides(other));

    private IEnumerable<float> Sides(int face) =>
        Faces[face].Select((corner, i) => MathF.Round(Vector3.Distance(corner, Faces[face][(i + 1) % Faces[face].Length]))).Order();

    private static IEnumerable<Vector3> At(Vector2[] ground, float height) =>
        ground.Select(corner => new Vector3(corner.X, height, corner.Y));
}
