using System.Numerics;

namespace Tolvik.Games.Shared;

/// <summary>Figures to choose from, by name. No two look alike, and each is plainly what it is: nothing is nearly equal or nearly right.</summary>
public static class PlaneFigures
{
    public static IReadOnlyDictionary<string, PlaneFigure> All { get; } = new Dictionary<string, PlaneFigure>(StringComparer.OrdinalIgnoreCase)
    {
        ["Equilateral"] = new(FlatShape.Triangle.Outline()),
        ["Isosceles"] = new(new(-2, -2.5f), new(0, 3), new(2, -2.5f)),
        ["Scalene"] = new(new(-3, -3), new(1, 3), new(2.6f, -3)),
        ["Acute"] = new(new(-3.2f, -2.6f), new(-1.2f, 3), new(3.2f, -2.6f)),
        ["Right"] = new(new(-3, -2.5f), new(-3, 2.5f), new(3.6f, -2.5f)),
        ["Obtuse"] = new(new(-1.6f, -1.8f), new(-4.4f, 2), new(4.4f, -1.8f)),
        ["Trapezoid 1"] = new(new(-4, -2), new(-2, 2.2f), new(2, 2.2f), new(4, -2)),
        ["Trapezoid 2"] = new(new(-3.5f, -2.4f), new(-3.5f, 2.4f), new(0, 2.4f), new(3.8f, -2.4f)),
        ["Trapezoid 3"] = new(new(-4, -2.2f), new(-2.8f, 2.2f), new(0.8f, 2.2f), new(4, -2.2f)),
        ["Trapezium 1"] = new(new(-4, -3), new(-3.2f, 1.4f), new(2.2f, 4), new(4, -3)),
        ["Trapezium 2"] = new(new(-3.5f, -3), new(-3.8f, 1.5f), new(-0.5f, 3.6f), new(3.6f, -1.2f)),
        ["Trapezium 3"] = new(new(-2, -3.5f), new(-3.6f, 2.4f), new(2, 2.8f), new(4.4f, -0.4f)),
        ["Parallelogram"] = new(FlatShape.Parallelogram.Outline()),
        ["Rectangle"] = new(FlatShape.Rectangle.Outline()),
        ["Rhombus"] = new(FlatShape.Rhombus.Outline()),
        ["Square"] = new(FlatShape.Square.Outline()),
        ["Kite"] = new(new(0, -4), new(-2.6f, 1.4f), new(0, 3.4f), new(2.6f, 1.4f)),
        ["Pentagon"] = new(FlatShape.Pentagon.Outline()),
        ["Hexagon"] = new(FlatShape.Hexagon.Outline()),
        ["Heptagon"] = new(Enumerable.Range(0, 7).Select(static i => MathF.SinCos((i + 0.5f) * MathF.Tau / 7)).Select(static turn => new Vector2(-turn.Sin, -turn.Cos))),
        ["Octagon"] = new(FlatShape.Octagon.Outline()),
    };
}
