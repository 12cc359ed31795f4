using System.Numerics;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>Where guests stand and pizzas lie, by how many there are.</summary>
static class Seating
{
    private static readonly Vector2[][] Pizzas =
    [
        [new(0, -450)],
        [new(-300, -450), new(300, -450)],
        [new(-360, -450), new(0, -450), new(360, -450)],
        [new(-300, -375), new(300, -375), new(-360, -765), new(360, -765)],
        [new(-360, -375), new(0, -375), new(360, -375), new(-360, -765), new(360, -765)],
    ];

    /// <summary>The first three in front, the others in the gaps behind them.</summary>
    private static readonly Vector2[] Crowd = [new(-325, 0), new(0, 0), new(325, 0), new(-200, 200), new(200, 200), new(0, 400)];

    public static IReadOnlyList<Vector2> OfGuests(int count) => count switch
    {
        1 => [new(0, 0)],
        2 => [new(-200, 0), new(200, 0)],
        _ => Crowd[..count],
    };

    public static IReadOnlyList<Vector2> OfPizzas(int count) => Pizzas[count - 1];

    /// <summary>On the panel with the right answer.</summary>
    public static IReadOnlyList<Vector2> OfSolved(int count) => count switch
    {
        1 => [new(0, 0)],
        2 => [new(-87.5f, 0), new(87.5f, 0)],
        3 => [new(-175, 0), new(0, 0), new(175, 0)],
        4 => [new(-87.5f, 85), new(87.5f, 85), new(-87.5f, -85), new(87.5f, -85)],
        _ => [new(-175, 85), new(0, 85), new(175, 85), new(-87.5f, -85), new(87.5f, -85)],
    };
}
