using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;
using static Tolvik.Games.Shared.FigureKind;

namespace Tolvik.Games.Tests.Shared;

public class PlaneFigureTests
{
    [Theory]
    [InlineData("Equilateral", Triangle, EquilateralTriangle, IsoscelesTriangle, AcuteTriangle)]
    [InlineData("Isosceles", Triangle, IsoscelesTriangle, AcuteTriangle)]
    [InlineData("Scalene", Triangle, ScaleneTriangle, AcuteTriangle)]
    [InlineData("Acute", Triangle, ScaleneTriangle, AcuteTriangle)]
    [InlineData("Right", Triangle, ScaleneTriangle, RightTriangle)]
    [InlineData("Obtuse", Triangle, ScaleneTriangle, ObtuseTriangle)]
    [InlineData("Trapezoid 1", Quadrilateral, Trapezoid)]
    [InlineData("Trapezoid 2", Quadrilateral, Trapezoid)]
    [InlineData("Trapezoid 3", Quadrilateral, Trapezoid)]
    [InlineData("Trapezium 1", Quadrilateral, Trapezium)]
    [InlineData("Trapezium 2", Quadrilateral, Trapezium)]
    [InlineData("Trapezium 3", Quadrilateral, Trapezium)]
    [InlineData("Parallelogram", Quadrilateral, Parallelogram)]
    [InlineData("Rectangle", Quadrilateral, Parallelogram, Rectangle)]
    [InlineData("Rhombus", Quadrilateral, Parallelogram, Rhombus, Kite)]
    [InlineData("Square", Quadrilateral, Parallelogram, Rectangle, Rhombus, Square, Kite)]
    [InlineData("Kite", Quadrilateral, Trapezium, Kite)]
    [InlineData("Pentagon", Pentagon)]
    [InlineData("Hexagon", Hexagon)]
    [InlineData("Heptagon", Heptagon)]
    [InlineData("Octagon", Octagon)]
    public void Each_figure_is_all_that_its_definition_says(string name, params FigureKind[] kinds) =>
        Assert.Equal(kinds, Enum.GetValues<FigureKind>().Where(PlaneFigures.All[name].Is));

    [Fact]
    public void No_figure_has_sides_that_are_nearly_but_not_quite_equal() => Assert.All(PlaneFigures.All.Values, figure =>
        Assert.DoesNotContain(figure.Lengths, one => figure.Lengths.Any(other => one / other is > 1.01f and < 1.07f)));

    [Fact]
    public void No_figure_has_an_angle_that_is_nearly_but_not_quite_right() => Assert.All(PlaneFigures.All.Values, figure =>
        Assert.DoesNotContain(figure.Angles, angle => MathF.Abs(angle - 90) is > 0.5f and < 7));

    [Fact]
    public void No_figure_has_sides_that_are_nearly_but_not_quite_parallel() => Assert.All(PlaneFigures.All.Values, figure =>
    {
        float[] ways = [.. figure.Corners.Select((corner, i) => Kit.AngleOf(figure.Corners[(i + 1) % figure.Sides] - corner))];
        Assert.DoesNotContain(ways, one => ways.Any(other => MathF.Abs(Kit.DeltaAngle(2 * one, 2 * other)) / 2 is > 0.5f and < 15));
    });

    [Theory]
    [InlineData(Square, 0, 0, 2, 1, 1, 3, -1, 2)]
    [InlineData(Rectangle, 1, 3, 1, -1, 4, -1, 4, 3)]
    [InlineData(RightTriangle, 0, 0, 4, 2, 3, 4)]
    [InlineData(Kite, 0, 0, 3, 4, 0, 1, -3, 4)]
    public void Corners_on_a_grid_tell_the_figure_in_either_order(FigureKind kind, params int[] numbers)
    {
        var corners = numbers.Chunk(2).Select(pair => new Vector2(pair[0], pair[1])).ToList();
        Assert.True(new PlaneFigure(corners).Is(kind));
        Assert.True(new PlaneFigure(Enumerable.Reverse(corners)).Is(kind));
        Assert.Equal((corners.Count - 2) * 180, new PlaneFigure(corners).Angles.Sum(), 0.01f);
    }
}
