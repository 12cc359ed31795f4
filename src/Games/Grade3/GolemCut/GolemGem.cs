using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>A gem as questions call it, and the levels that have it.</summary>
public sealed record GolemGem(string Name, CutGem Gem, params int[] Levels)
{
    public static IReadOnlyList<GolemGem> All { get; } =
    [
        .. Turned("Triangle", GemShape.Triangle, [0, -90, 180, 90], 1, 5),
        .. Turned("Square", GemShape.Square, [0], 1, 2, 3, 5),
        .. Turned("Diamond", GemShape.Square, [45], 1, 2, 3, 5),
        .. Turned("Rectangle", GemShape.Rectangle, [0, 90], 1, 2, 5),
        .. Turned("Rhombus", GemShape.Rhombus, [0], 1, 5),
        .. Turned("Hexagon", GemShape.Hexagon, [0], 3, 5),
        .. Turned("Octagon", GemShape.Octagon, [0], 3, 5),
        .. Turned("Circle", GemShape.Circle, [0], 3, 5),
        .. Turned("Heart", GemShape.Heart, [0, 180, 90, -90], 4, 5),
        .. Turned("Sun", GemShape.Sun, [0, 22.5f], 4, 5),
        .. Turned("Moon", GemShape.Moon, [-90, 90, 0, 180], 4, 5),
        .. Turned("Pie", GemShape.Pie, [0, 180, 90, -90], 4, 5),
        .. Turned("Pentagon", GemShape.Pentagon, [0, -90], 5),
        .. Turned("Heptagon", GemShape.Heptagon, [0, -90], 5),
    ];

    /// <summary>By its name as above or in small letters; null for a gem that this level doesn't have.</summary>
    public static GolemGem? Find(string? name, int level) =>
        All.FirstOrDefault(gem => (gem.Name == name || gem.Name.ToLowerInvariant() == name) && gem.Levels.Contains(level));

    private static IEnumerable<GolemGem> Turned(string name, GemShape shape, float[] turns, params int[] levels) =>
        turns.Select((turn, i) => new GolemGem($"{name} {i + 1}", new(shape, turn), levels));
}
