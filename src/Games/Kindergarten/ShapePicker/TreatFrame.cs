using System.Numerics;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>The corners of a treat around its middle, and which of them an edge joins. A round one has neither.</summary>
sealed record TreatFrame(Vector3[] Corners, (int From, int To)[] Edges)
{
    public static TreatFrame Of(ShapeType shape)
    {
        if (shape.Corners() == 0)
            return new([], []);
        if (!shape.IsSolid())
            return new([.. TreatArt.Outline(shape).Select(corner => new Vector3(corner, 0))], [.. Ring(0, shape.Corners())]);
        var half = TreatArt.Size(shape) / 2;
        Vector3[] floor = [-half, new(half.X, -half.Y, -half.Z), new(half.X, -half.Y, half.Z), new(-half.X, -half.Y, half.Z)];
        return shape == ShapeType.PR
            ? new([.. floor, new(0, half.Y, 0)], [.. Ring(0, 4), .. Enumerable.Range(0, 4).Select(i => (i, 4))])
            : new([.. floor, .. floor.Select(corner => corner with { Y = half.Y })],
                [.. Ring(0, 4), .. Enumerable.Range(0, 4).Select(i => (i, i + 4)), .. Ring(4, 4)]);
    }

    private static IEnumerable<(int, int)> Ring(int first, int count) =>
        Enumerable.Range(0, count).Select(i => (first + i, first + (i + 1) % count));
}
