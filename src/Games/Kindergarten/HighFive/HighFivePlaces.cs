using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

static class HighFivePlaces
{
    /// <summary>Whether the place changes with the level. It does where heights or juices are compared.</summary>
    public static bool ChangeWithLevel(Measure measure) => measure == Measure.Height || measure == Measure.Juice;

    public static Place Of(Measure measure, int level) =>
        measure == Measure.Height ? Backdrops.Classroom(level)
        : measure == Measure.Size ? Backdrops.Zoo(3)
        : measure == Measure.Length ? Backdrops.Meadow(8).With("zoo paddock", Paddock)
        : measure == Measure.Weight ? Gym
        : Backdrops.Kitchen(level);

    private static Place Gym => new("gym", 1, land =>
    {
        land.Wall();
        land.Wainscot(170, 0xFFC4D4);
        land.Boards(land.Floor, 0xF2CC94);
        land.Bunting(-6, 30);
        foreach (var side in (Side[])[Side.One, Side.Other])
            land.Stand(side, inset: 70, drop: 10, size: 1, () =>
            {
                for (var y = -70; y > -520; y -= 72)
                    land.Rod($"M-60 {y}H60", 13, Land.Wood);
                land.Rod("M-62 0V-540M62 0V-540", 18, Land.Wood);
            });
        land.Stand(Side.Other, inset: 170, drop: 690, size: 1, () =>
        {
            land.Rod("M-80-40H80", 18, Land.Steel);
            land.Box(-96, -84, -52, 0, 0xFF9FB0, 16);
            land.Box(52, -84, 96, 0, 0xFF9FB0, 16);
        });
    });

    private static void Paddock(Land land)
    {
        land.Fence(Side.One, 300, Land.Cream);
        land.Fence(Side.Other, 300, Land.Cream);
    }
}
