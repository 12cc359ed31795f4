using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// The surface of a convex solid around its own middle, in interface units. Make it once for all that look alike.
/// Round sides are many narrow faces that are lit as one.
/// </summary>
public sealed class SolidShape
{
    private const int Facets = 28;

    internal readonly Vector3[] Points;
    internal readonly Face[] Faces;
    internal readonly Edge[] Edges;

    private SolidShape(Vector3[] points, IEnumerable<int[]> faces, float rim, Func<Vector3, Vector3>? roundness = null, Func<int[], bool>? isRound = null)
    {
        Points = points;
        Faces = [.. faces.Select(corners => new Face(points, corners, isRound?.Invoke(corners) == true ? roundness : null))];
        var outward = new Vector3[points.Length];
        foreach (var face in Faces)
            foreach (var corner in face.Corners)
                outward[corner] += face.Normal;
        foreach (var face in Faces)
            face.Round(points, outward, rim);
        Edges = [.. FindEdges()];
    }

    public static SolidShape Cube(float size) => Cuboid(size, size, size);

    public static SolidShape Cuboid(float width, float height, float depth)
    {
        var points = new Vector3[8];
        for (var i = 0; i < 8; i++)
            points[i] = new((i & 1) * width - width / 2, (i >> 1 & 1) * height - height / 2, (i >> 2) * depth - depth / 2);
        return new(points, [[0, 1, 3, 2], [4, 5, 7, 6], [0, 1, 5, 4], [2, 3, 7, 6], [0, 2, 6, 4], [1, 3, 7, 5]], Rim(width, height, depth));
    }

    /// <summary>An upright prism over a regular base with so many sides.</summary>
    public static SolidShape Prism(int sides, float width, float height) => Column(sides, width, height, round: false);

    public static SolidShape Cylinder(float width, float height) => Column(Facets, width, height, round: true);

    /// <summary>An upright pyramid over a regular base with so many sides.</summary>
    public static SolidShape Pyramid(int sides, float width, float height) => Spire(sides, width, height, round: false);

    public static SolidShape Cone(float width, float height) => Spire(Facets, width, height, round: true);

    /// <summary>A thin plate with this flat outline, however it lies in space. Its middle is the mean of the outline's corners.</summary>
    /// <param name="outline">Convex, its corners in their order around it.</param>
    public static SolidShape Plate(IReadOnlyCollection<Vector3> outline, float thickness)
    {
        const float rim = 0.4f;
        var middle = outline.Aggregate(Vector3.Add) / outline.Count;
        Vector3[] corners = [.. outline.Select(corner => corner - middle)];
        var half = Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0])) * (thickness / 2);
        var (count, faces) = (corners.Length, new List<int[]>());
        faces.AddRange([[.. Enumerable.Range(0, count)], [.. Enumerable.Range(count, count)]]);
        for (var i = 0; i < count; i++)
            faces.Add([i, (i + 1) % count, count + (i + 1) % count, count + i]);
        return new([.. corners.Select(corner => corner + half), .. corners.Select(corner => corner - half)], faces, thickness * rim);
    }

    public static SolidShape Sphere(float width)
    {
        const int rings = Facets / 2;
        var points = new List<Vector3> { new(0, width / 2, 0) };
        for (var ring = 1; ring < rings; ring++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * ring / rings);
            points.AddRange(Circle(Facets, width * sin, width / 2 * cos));
        }
        points.Add(new(0, -width / 2, 0));
        var faces = new List<int[]>();
        for (var i = 0; i < Facets; i++)
        {
            var next = (i + 1) % Facets;
            faces.Add([0, 1 + i, 1 + next]);
            for (var ring = 0; ring < rings - 2; ring++)
                faces.Add([1 + ring * Facets + i, 1 + ring * Facets + next, 1 + (ring + 1) * Facets + next, 1 + (ring + 1) * Facets + i]);
            faces.Add([points.Count - 1, points.Count - 1 - Facets + i, points.Count - 1 - Facets + next]);
        }
        return new([.. points], faces, 0, Vector3.Normalize, static _ => true);
    }

    private static SolidShape Column(int sides, float width, float height, bool round)
    {
        Vector3[] points = [.. Circle(sides, width, -height / 2), .. Circle(sides, width, height / 2)];
        var faces = new List<int[]> { Enumerable.Range(0, sides).ToArray(), Enumerable.Range(sides, sides).ToArray() };
        for (var i = 0; i < sides; i++)
            faces.Add([i, (i + 1) % sides, sides + (i + 1) % sides, sides + i]);
        return new(points, faces, Rim(width, height, width), static point => Vector3.Normalize(point with { Y = 0 }), corners => round && corners.Length == 4);
    }

    private static SolidShape Spire(int sides, float width, float height, bool round)
    {
        Vector3[] points = [.. Circle(sides, width, -height / 2), new(0, height / 2, 0)];
        var faces = new List<int[]> { Enumerable.Range(0, sides).ToArray() };
        for (var i = 0; i < sides; i++)
            faces.Add([i, (i + 1) % sides, sides]);
        var slope = width / 2 / height;
        return new(points, faces, Rim(width, height, width), point => point is { X: 0, Z: 0 } ? Vector3.Zero : Vector3.Normalize(Vector3.Normalize(point with { Y = 0 }) with { Y = slope }), corners => round && corners.Length == 3);
    }

    /// <summary>Corners of a regular base; one side of it faces the front.</summary>
    private static IEnumerable<Vector3> Circle(int sides, float width, float height)
    {
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / sides);
            yield return new(sin * width / 2, height, -cos * width / 2);
        }
    }

    private static float Rim(float width, float height, float depth) => Math.Min(width, Math.Min(height, depth)) * 0.045f;

    private IEnumerable<Edge> FindEdges()
    {
        var first = new Dictionary<(int, int), int>();
        for (var i = 0; i < Faces.Length; i++)
        {
            var corners = Faces[i].Corners;
            for (var j = 0; j < corners.Length; j++)
            {
                var (a, b) = (corners[j], corners[(j + 1) % corners.Length]);
                if (!first.TryAdd((Math.Min(a, b), Math.Max(a, b)), i))
                    yield return new(a, b, first[(Math.Min(a, b), Math.Max(a, b))], i);
            }
        }
    }

    internal readonly record struct Edge(int From, int To, int OneFace, int OtherFace);

    /// <summary>One face. A flat one has a rim that is lit as if the solid's edges were rounded off.</summary>
    internal sealed class Face
    {
        private readonly Func<Vector3, Vector3>? roundness;

        public readonly int[] Corners;
        public readonly Vector3 Normal;

        /// <summary>Where the rim ends; nothing for a face that is part of a round side.</summary>
        public Vector3[] Inner = [];

        /// <summary>The way that each corner faces.</summary>
        public Vector3[] Normals = [];

        /// <summary>The middle, and from there the ways to the right and upper ends of what can be written on it.</summary>
        public readonly Vector3 Middle, Right, Up;

        public Face(Vector3[] points, int[] corners, Func<Vector3, Vector3>? roundness)
        {
            this.roundness = roundness;
            Corners = corners;
            foreach (var corner in corners)
                Middle += points[corner] / corners.Length;
            Normal = Vector3.Normalize(Vector3.Cross(points[corners[1]] - points[corners[0]], points[corners[2]] - points[corners[0]]));
            if (Vector3.Dot(Normal, Middle) < 0)
            {
                Normal = -Normal;
                Array.Reverse(corners);
            }
            // On top and below, what lies away from the viewer counts as up.
            var up = MathF.Abs(Normal.Y) > 0.9f ? new Vector3(0, 0, Normal.Y) : Vector3.UnitY;
            up = Vector3.Normalize(up - Normal * Vector3.Dot(up, Normal));
            var right = Vector3.Cross(Normal, up);
            var room = corners.Length == 4 ? 1 : 0.55f;
            Right = right * corners.Max(corner => MathF.Abs(Vector3.Dot(points[corner] - Middle, right))) * room;
            Up = up * corners.Max(corner => MathF.Abs(Vector3.Dot(points[corner] - Middle, up))) * room;
        }

        public void Round(Vector3[] points, Vector3[] outward, float rim)
        {
            if (roundness is not null)
            {
                // The tip of a cone faces no way of its own: there each face keeps the way it faces itself.
                Normals = [.. Corners.Select(corner => roundness(points[corner]) is var way && way != Vector3.Zero ? way : Normal)];
                return;
            }
            Normals = [.. Corners.Select(corner => Vector3.Normalize(outward[corner]))];
            Inner = new Vector3[Corners.Length];
            for (var i = 0; i < Corners.Length; i++)
            {
                var here = points[Corners[i]];
                var back = Vector3.Normalize(points[Corners[(i + Corners.Length - 1) % Corners.Length]] - here);
                var on = Vector3.Normalize(points[Corners[(i + 1) % Corners.Length]] - here);
                Inner[i] = here + (back + on) * (rim / Math.Max(0.2f, Vector3.Cross(back, on).Length()));
            }
        }
    }
}
