using Tolvik.Engine;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>A farm on a rise: its land fills the lower half of the stage, so barn and trees stand behind the farmer.</summary>
static class FarmPlace
{
    private const float Rise = 420;

    private static readonly Color Grass = 0x9BD65E, Straw = 0xFAD060;

    public static Place Farm => new("fence farm", 3, land =>
    {
        land.OpenSky();
        land.Canvas.Save();
        land.Canvas.Translate(0, -Rise);
        land.FarHills(0x8CC85A);
        land.Field(Grass);
        land.Stand(Side.One, 40, 0, 0.8f, land.Tree);
        land.Stand(Side.Other, 30, 6, 0.9f, land.Tree);
        land.Put(land.Width * 0.6f, land.Floor + 24, 1, () => Barn(land));
        land.Put(land.Width * 0.86f, land.Floor + 40, 1, () =>
        {
            land.Box(-80, -96, 80, 0, Straw, 26);
            land.Line("M-36-92V-4M36-92V-4", 7, 0xD09A40);
        });
        land.Canvas.Restore();
        land.Field(Grass);
        land.Corners(land.Bush, land.Flowers);
    });

    private static void Barn(Land land)
    {
        land.Patterned("M-150 0V-220L-100-330L0-385L100-330L150-220V0Z", 0xF0705E, () =>
        {
            for (var x = -120; x < 150; x += 30)
                land.Line($"M{x} 0V-385", 3, 0x28802020);
        });
        land.Rod("M-164-208L-106-338L0-396L106-338L164-208", 24, Land.Cream);
        land.Flat("M-80-170H80V0H-80Z", 0xD0504C);
        land.Line("M-80-6V-170H80V-6M0-170V-6M-80-170L0-6L80-170M-80-6L0-170L80-6", 11, Land.Cream);
    }
}
