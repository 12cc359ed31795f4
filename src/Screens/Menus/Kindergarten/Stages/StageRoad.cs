using System.Numerics;

namespace Tolvik.Screens.Menus;

/// <summary>
/// Where things lie on a planet's map, in units from its middle, y up. The road climbs from the ship to the star folk's hill and
/// crosses from side to side; each stage stands beside it.
/// </summary>
sealed class StageRoad
{
    public const int Width = 1080;

    /// <summary>Below the ship, and above the end of the road.</summary>
    private const int Foot = 830, Crown = 960;

    private const int Swing = 125, Aside = 345;

    public StageRoad(int stages)
    {
        Stages = stages;
        // A short road is walked in longer legs.
        Leg = stages < 6 ? 420 : 350;
        Height = Foot + Leg * (stages + 1) + Crown;
        Points = [.. Enumerable.Range(0, stages + 2).Select(i => new Vector3(i == 0 || i > stages ? 0 : Side(i) * Swing, Foot + Leg * i - Height / 2, 0))];
    }

    public int Stages { get; }

    public int Leg { get; }

    public int Height { get; }

    /// <summary>The ship, each stage, and the end.</summary>
    public Vector3[] Points { get; }

    /// <summary>How much of the road lies behind who stands at this point.</summary>
    public float PartAt(int point) => point / (Stages + 1f);

    public Vector2 SignOf(int stage) => new(Side(stage) * Aside, Points[stage].Y + 40);

    /// <summary>Across the road from the stage.</summary>
    public Vector2 DwellerAt(int stage) => new(Side(stage) * -370, Points[stage].Y + 10);

    /// <summary>The first stands on the right.</summary>
    private static int Side(int stage) => stage % 2 == 0 ? -1 : 1;
}
