using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>Where the quest map's path runs, in the map's own units.</summary>
static class QuestRoad
{
    public const int Width = 1080, Bottom = -1980, Top = 1180, Height = Top - Bottom;

    /// <summary>Steps from one landmark to the next.</summary>
    public const int Steps = 4;

    /// <summary>The ship, the five games, and the gift at the end.</summary>
    private static readonly Vector3[] Landmarks =
        [new(-120, -1560, 0), new(100, -1230, 0), new(-100, -850, 0), new(100, -400, 0), new(-100, -30, 0), new(100, 340, 0), new(-60, 690, 0)];

    /// <summary>All places of the path from the ship on.</summary>
    public static Vector3[] Places { get; } =
        [.. Enumerable.Range(0, (Landmarks.Length - 1) * Steps + 1).Select(i => At(i / (Steps * (Landmarks.Length - 1f))))];

    /// <summary>0 is its beginning, 1 its end.</summary>
    public static Vector3 At(float part) => Kit.OnPath(Landmarks, part);
}
