using Tolvik.Engine;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>The valley with its mine, and the train. What rolls stands on the lower edge of its picture.</summary>
static class MineArt
{
    /// <summary>Height of the rails on the stage.</summary>
    public const float Rails = 76;

    public const int EngineWidth = 350, EngineHeight = 270, WagonWidth = 640, WagonHeight = 136;

    private static readonly Color Iron = 0x4A4F86, Cream = 0xFFF4DC;

    public static Cast.Creature Driver => (Animals.Bear with { Name = "miner bear", Suit = 0x3E9FA8 }).Wearing(Hat.Builder);

    public static Cast.Creature Helper => (Animals.Mouse with { Name = "miner mouse", Suit = 0xF2884B }).Wearing(Hat.Builder);

    public static Place Valley => new("mine valley", 5, land =>
    {
        float Down(float y) => land.Height / 2 - y;
        land.OpenSky();
        land.Hills(Down(520), 60, land.Soil(0xD9B48C), land.Soil(0xC49A70));
        land.Hills(Down(400), 30, land.Soil(0xC8D88C), land.Soil(0x93BC60), 0.8f);
        land.Put(130, Down(330), 1.1f, () => Headframe(land));
        land.Put(land.Width - 90, Down(350), 0.7f, land.Tree);
        land.Put(land.Width - 190, Down(320), 0.55f, land.Tree);
        land.Band(Down(Rails + 60), land.Height, land.Lit(0xE2C296), land.Lit(0xC99A6A));
        land.Band(Down(Rails) - 20, Down(Rails) + 18, land.Lit(0xD8CDBE), land.Lit(0xC4B6A4));
        for (var x = 12f; x < land.Width + 40; x += 62)
            land.Line($"M{x} {Down(Rails) - 10}v22", 22, 0xB08058);
        land.Rod($"M-10 {Down(Rails)}H{land.Width + 10}", 11, Land.Steel);
        land.Crystals(70, Down(-900), 110, 0x7FD0E0);
        land.Crystals(land.Width - 60, Down(-930), 90, 0xC8A0F0);
    });

    /// <summary>The engine, which drives to the left. Its driver stands at the right end.</summary>
    public static Picture Engine => Look.Paint("mine engine", EngineWidth, EngineHeight, canvas =>
    {
        const float axle = EngineHeight - 30;
        canvas.Clay(Brush.Path("M44 26H104L94 110H54Z"), Iron);
        canvas.Clay(Brush.Rounded(34, 8, 114, 38, 12), 0xFFC23D, 5);
        canvas.Clay(Brush.Rounded(10, 96, 190, 226, 46), 0x2FB5A8);
        canvas.Limb("M74 104V218M134 104V218", 10, Cream);
        canvas.Clay(Brush.Rounded(160, 128, 344, 228, 18), 0x2FB5A8);
        canvas.Clay(Brush.Rounded(150, 114, 350, 140, 12), Cream, 5);
        canvas.Clay(Brush.Oval(18, 160, 17, 20), 0xFFE778);
        canvas.Clay(Brush.Rounded(0, 218, EngineWidth, 244, 10), Iron);
        foreach (var x in (float[])[62, 160, 284])
            Wheel(canvas, x, axle, 29);
    });

    public static Picture Wagon => Look.Paint("ore wagon", WagonWidth, WagonHeight, canvas =>
    {
        const float axle = WagonHeight - 25;
        canvas.Clay(Brush.Path($"M8 8H{WagonWidth - 8}L{WagonWidth - 34} 98H34Z"), 0xF2884B);
        canvas.Clay(Brush.Rounded(0, 0, WagonWidth, 26, 12), Cream, 5);
        canvas.Clay(Brush.Rounded(20, 90, WagonWidth - 20, 110, 8), Iron);
        foreach (var x in (float[])[100, 190, WagonWidth - 190, WagonWidth - 100])
            Wheel(canvas, x, axle, 24);
    });

    private static void Wheel(SkiaSharp.SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Clay(Brush.Oval(x, y, radius, radius), 0x353A6A);
        canvas.Clay(Brush.Oval(x, y, radius * 0.5f, radius * 0.5f), Cream);
    }

    /// <summary>The tower over the shaft, with the wheel that lowers the cage.</summary>
    private static void Headframe(Land land)
    {
        land.Rod("M-70 0L-24-250M70 0L24-250M-52-100H52M-38-180H38", 16, 0xB08058);
        land.Ball(0, -264, 46, 0x9A90A8);
        land.Ball(0, -264, 30, 0xE8DCC8);
        land.Ball(0, -264, 10, 0x9A90A8);
        land.Box(-40, -60, 40, 0, 0x8A7058, 8);
    }
}
