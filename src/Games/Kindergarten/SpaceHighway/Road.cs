using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>Where ships stand on the highway. A side is −1 on the left and 1 on the right. Few ships get wide lanes.</summary>
public readonly record struct Road(int Lanes)
{
    public const int Bottom = -245, Height = 820, Middle = Bottom + Height / 2;

    private const int Few = 5, WideLanes = 6, MiddleLanes = 8, NarrowLanes = 10, RowX = 300;

    public float ShipScale => (float)NarrowLanes / Lanes;

    public static Road For(int shipsOnOneSide) => new(shipsOnOneSide switch
    {
        <= Few => WideLanes, <= MiddleLanes => MiddleLanes, _ => Math.Max(NarrowLanes, shipsOnOneSide),
    });

    /// <summary>The rows grow upwards, lane by lane, so that the one with more ships is the taller one.</summary>
    public Vector3 Slot(int side, int place) => new(side * RowX, Bottom + (place + 0.5f) * Height / Lanes, 0);

    /// <summary>Places in no order, far enough apart that no ship hides another as they bob.</summary>
    public Vector3[] Scatter(int side)
    {
        const float edge = 75, inner = 248, outer = 438, stray = 6;
        var isWide = Lanes == WideLanes;
        var places = new Vector3[isWide ? Few : Lanes];
        for (var i = 0; i < places.Length; i++)
        {
            var x = isWide ? GameRandom.Range(inner + 40, outer - 40) : (i % 2 == 0 ? inner : outer) + GameRandom.Range(-stray, stray);
            places[i] = new(side * x, Bottom + edge + i * (Height - 2 * edge) / (places.Length - 1), 0);
        }
        GameRandom.Shuffle(places);
        return places;
    }
}
