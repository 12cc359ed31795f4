using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>One piece as it looks. Its filling never tells its shape.</summary>
/// <param name="Form">0 is the shape as it is first learnt; the others are smaller, slimmer or askew.</param>
public readonly record struct Sushi(FlatShape Shape, int Filling = 0, int Form = 0)
{
    public const int Fillings = 4, Forms = 3;

    private const float Small = 0.74f;

    public Vector2[] Outline => (Shape, Form) switch
    {
        (FlatShape.Circle or FlatShape.Square, 1) => Array.ConvertAll(Shape.Outline(), point => point * Small),
        (FlatShape.Rectangle, 1) => FlatShapes.Fitted([new(-3, -1), new(-3, 1), new(3, 1), new(3, -1)]),
        (FlatShape.Rectangle, 2) => FlatShapes.Fitted([new(-3, -2), new(-3, 2), new(3, 2), new(3, -2)]),
        (FlatShape.Triangle, 1) => FlatShapes.Fitted([new(-4, -3), new(-4, 4), new(4, -3)]),
        (FlatShape.Triangle, 2) => FlatShapes.Fitted([new(-3.3f, -4), new(0, 4), new(3.3f, -4)]),
        (FlatShape.Quadrilateral, 1) => FlatShape.Trapezoid.Outline(),
        (FlatShape.Quadrilateral, 2) => FlatShape.Square.Outline(),
        (FlatShape.Pentagon, 1) => FlatShapes.Fitted([new(-3.5f, -4), new(-3.5f, 1), new(0, 4.4f), new(3.5f, 1), new(3.5f, -4)]),
        (FlatShape.Hexagon, 1) => FlatShapes.Fitted([new(-3, -3), new(-5.5f, 0), new(-3, 3), new(3, 3), new(5.5f, 0), new(3, -3)]),
        _ => Shape.Outline(),
    };
}
