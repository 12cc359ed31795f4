using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>A building's windows, which are the points of a plane. A wide or tall one reaches beyond the stage.</summary>
public sealed record Facade(bool IsWide, bool IsTall)
{
    /// <summary>The distances between the middles of neighbouring windows.</summary>
    public const int PitchAcross = 120, Pitch = 112;

    /// <summary>All buildings, in the order of the levels that use them.</summary>
    public static IReadOnlyList<Facade> All { get; } = [new(false, false), new(true, false), new(false, true), new(true, true)];

    /// <summary>The farthest window from 0.</summary>
    public int Across => IsWide ? 7 : 3;

    /// <inheritdoc cref="Across"/>
    public int Up => IsTall ? 7 : 4;

    public CellLayout Layout => new(2 * Across + 1, 2 * Up + 1, Pitch) { PitchAcross = PitchAcross, First = new(-Across, -Up) };

    /// <param name="level">1 to 5.</param>
    public static Facade Of(int level) => All[Math.Min(level, All.Count) - 1];

    /// <summary>Whether the building goes on beyond the stage in this direction.</summary>
    public bool Scrolls(Vector2 way) => way.X != 0 ? IsWide : IsTall;
}
