using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class FlatShapeTests
{
    [Theory]
    [InlineData("triangles", 3, 1)]
    [InlineData("Square", 4, 1)]
    [InlineData("rectangle", 4, 2)]
    [InlineData("Rhombuses", 4, 1)]
    [InlineData("trapezoid", 4, 3)]
    [InlineData("parallelogram", 4, 2)]
    [InlineData("Quadrilaterals", 4, 4)]
    [InlineData("hexagon", 6, 1)]
    public void A_shape_has_the_sides_that_its_name_promises(string name, int corners, int lengths)
    {
        var shape = FlatShapes.Find(name)!.Value;
        var outline = shape.Outline();
        var sides = outline.Select((corner, i) => MathF.Round(Vector2.Distance(corner, outline[(i + 1) % outline.Length]), 2));
        Assert.Equal((corners, lengths), (shape.Corners(), sides.Distinct().Count()));
    }
}
