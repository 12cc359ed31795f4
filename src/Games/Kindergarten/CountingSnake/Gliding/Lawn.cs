using System.Numerics;

namespace Tolvik.Games.Kindergarten.CountingSnake;

public enum GardenThing { Pond, Pot, Stump }

public readonly record struct LawnObstacle(GardenThing Thing, Vector2 Place, float Radius);

/// <summary>Where things lie on the open lawn, from its middle. A straight way leads from the start to every fruit.</summary>
public static class Lawn
{
    public const int Width = 1000, Height = 1440;

    /// <summary>The head bumps with less than its whole size, and bites with all of it.</summary>
    public const float Bump = 55, Bite = 135;

    public static Vector2 Start => new(0, -150);

    /// <summary>In a ring, so that no fruit lies on the straight way between two others and is eaten by mishap.</summary>
    public static IReadOnlyList<Vector2> SpawnPoints { get; } =
        [new(-215, 585), new(215, 585), new(-385, 10), new(385, 10), new(-215, -590), new(215, -590)];

    private static readonly LawnObstacle[] All =
    [
        new(GardenThing.Pond, new(-370, -300), 110),
        new(GardenThing.Stump, new(385, 305), 90), new(GardenThing.Pot, new(0, -630), 75),
        new(GardenThing.Stump, new(385, -295), 90), new(GardenThing.Pot, new(0, 630), 75),
        new(GardenThing.Pond, new(-370, 320), 110),
    ];

    public static ReadOnlySpan<LawnObstacle> Obstacles(int level) => All.AsSpan(0, level switch { 1 => 0, 2 => 1, 3 => 3, 4 => 5, _ => 6 });

    /// <summary>The nearest place that keeps so far from hedge and obstacles; the place itself where it is free.</summary>
    public static Vector2 Free(Vector2 place, int level, float distance)
    {
        foreach (var obstacle in Obstacles(level))
            if (place - obstacle.Place is var away && away != Vector2.Zero && away.Length() < obstacle.Radius + distance)
                place = obstacle.Place + Vector2.Normalize(away) * (obstacle.Radius + distance);
        var corner = new Vector2(Width / 2 - distance, Height / 2 - distance);
        return Vector2.Clamp(place, -corner, corner);
    }
}
