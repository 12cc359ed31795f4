using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>Where ships stand on the highway. A side is −1 on the left and 1 on the right. Few ships get wide lanes.</summary>
public readonly record struct Road(int Lanes)
{
    public const int Bottom = -245, Height = 820, Middle = Bottom + Height / 2;

    private const int Few = 5, WideLanes = 6, MiddleLanes = 8, NarrowLanes = 10, RowX = 300;

    public float ShipScale => (float)NarrowLanes / Lanes;

    /// <summary>How much larger than in its lane a ship is while it hovers: two columns leave more room than one row.</summary>
    public float HoverScale => Lanes is > MiddleLanes and <= NarrowLanes ? (float)Lanes / MiddleLanes : 1;

    public static Road For(int shipsOnOneSide) => new(shipsOnOneSide <= Few ? WideLanes : Math.Max(MiddleLanes, shipsOnOneSide));

    /// <summary>The rows grow upwards, lane by lane, so that the one with more ships is the taller one.</summary>
    public Vector3 Slot(int side, int place) => new(side * RowX, Bottom + (place + 0.5f) * Height / Lanes, 0);

    /// <summary>
    /// Places in no order, far enough apart that no ship hides another as they bob. Next to each other in a column are ships with
    /// neighbouring numbers, which bob nearly alike.
    /// </summary>
    public Vector3[] Scatter(int side, int ships)
    {
        const float edge = 75, inner = 248, outer = 438, stray = 6;
        var isWide = Lanes == WideLanes;
        var places = isWide ? Few : Lanes;
        return
        [
            .. GameRandom.Dice.Shuffled(Enumerable.Range(0, places)).Take(ships)
                .OrderBy(i => isWide ? 0 : i % 2).ThenBy(i => i).Select(i => new Vector3(side * Across(i), Height(i), 0)),
        ];

        float Across(int i) => isWide ? GameRandom.Range(inner + 40, outer - 40)
            : (i % 2 == 0 ? inner : outer) + GameRandom.Range(-stray, stray);

        float Height(int i) => Bottom + edge + i * (Road.Height - 2 * edge) / (places - 1);
    }
}
