using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>The balloon, the valley that it has to cross, and the machine that burns its fuel.</summary>
static class FuelArt
{
    public const int BalloonWidth = 340, BalloonHeight = 560, ValleyHeight = 1000, EngineWidth = 900, EngineHeight = 600;

    private static readonly Color Rope = 0x8A5A34, Rock = 0xC07A4A, Grass = 0x6FB65A, Steel = 0xB9C4E2;

    public static Cast.Creature Passenger => Animals.Penguin.Wearing(Hat.Explorer);

    /// <summary>Seven balloons, told apart by their colours.</summary>
    public static Picture[] Balloons =>
    [
        Balloon(0xFF6B57, 0xFFD24A), Balloon(0x4FA8FF, 0xFFFFFF), Balloon(0xFFB02E, 0xE8433B), Balloon(0xA66BEB, 0xFFC7EC),
        Balloon(0x23B5A6, 0xFFE36B), Balloon(0xFF7FB0, 0xFFF3D6), Balloon(0x4A5BD4, 0xFF9F3A),
    ];

    /// <summary>The front of the basket, which hides the passenger's legs.</summary>
    public static Picture Basket => Look.Paint("balloon basket", 210, 130, canvas =>
    {
        canvas.Clay(Brush.Path("M14 16H196L180 122H30Z"), 0xC98A4E, 12);
        using var weave = Brush.Stroke(0x9C6236, 5);
        for (var y = 46; y < 116; y += 24)
            canvas.DrawLine(30, y, 180, y, weave);
        canvas.Clay(Brush.Rounded(4, 4, 206, 30, 13), 0xA86C3A, 5);
    });

    /// <summary>What is seen between the two sides of the valley.</summary>
    public static Picture FarWalls => Look.Paint("balloon valley, far walls", 1080, ValleyHeight, canvas =>
    {
        using (var haze = Brush.Vertical(0, ValleyHeight, 0x00F2C79A, 0xFFE0A98C, 0xFF9A6F86))
            canvas.DrawRect(300, 60, 520, ValleyHeight - 60, haze);
        // One wall before the other.
        Walls(0xE0A98A, "M280 120H470Q492 130 484 170L500 260L478 330L520 430V1040H280Z",
            "M880 150H690Q668 160 676 200L654 290L680 360L630 460V1040H880Z");
        Walls(0xCB8C6A, "M280 300H430Q450 310 444 340L470 430L452 500L500 600H280Z",
            "M880 330H716Q698 340 702 370L684 440L700 520L650 600H880Z");

        void Walls(uint color, string left, string right) => canvas.Clay(Brush.Path(left + right), color, 12, 0.6f);
    });

    /// <summary>Two sides of a deep valley, and the river at its foot. Its top edge is the ground.</summary>
    public static Picture Valley => Look.Paint("balloon valley", 1080, ValleyHeight, canvas =>
    {
        canvas.Clay(Brush.Path("M280 520Q340 500 400 520T520 520T640 520T760 520T880 520V1040H280Z"), 0x57B7E8, 12);
        using (var wave = Brush.Stroke(0x90FFFFFF, 8))
            for (var i = 0; i < 7; i++)
                canvas.Draw($"M{400 + i * 97 % 290} {570 + i * 58}q22 -16 44 0t44 0", wave);
        Side("M-40 26H330Q384 26 378 84Q352 190 396 300Q340 430 408 560Q366 700 430 1040H-40Z",
            "M-40 8H330Q400 8 388 62Q340 96 300 62Q250 104 204 64Q150 100 110 62Q60 98 -40 66Z");
        Side("M1120 26H830Q778 26 784 84Q814 200 768 320Q820 450 752 590Q800 720 716 1040H1120Z",
            "M1120 8H830Q764 8 776 62Q820 98 862 62Q910 102 958 64Q1006 98 1120 62Z");
        using var layer = Brush.Stroke(0xA4602F, 9);
        foreach (var y in (int[])[210, 380, 560, 740, 900])
            canvas.Draw($"M0 {y}Q120 {y - 26} 210 {y}T340 {y - 10}M850 {y + 40}Q940 {y + 10} 1000 {y + 36}T1080 {y + 20}", layer);

        void Side(string rock, string grass)
        {
            canvas.Clay(Brush.Path(rock), Rock, 26);
            canvas.Clay(Brush.Path(grass), Grass, 12);
        }
    });

    /// <summary>The flag on the far side.</summary>
    public static Picture Goal => Look.Paint("balloon goal", 150, 220, canvas =>
    {
        canvas.Limb("M36 214V16", 12, 0xF4F0FF);
        canvas.Clay(Brush.Path("M42 18Q84 2 142 34Q98 52 142 88Q86 72 42 90Z"), 0xF2564B, 7);
    });

    public static Picture Engine => Look.Paint("air engine", EngineWidth, EngineHeight, canvas =>
    {
        foreach (var x in (int[])[70, EngineWidth - 70])
        {
            canvas.Clay(Brush.Rounded(x - 62, 130, x + 62, 520, 56), 0xEF6A4E, 18);
            canvas.Clay(Brush.Rounded(x - 66, 210, x + 66, 244, 12), Steel, 5);
            canvas.Clay(Brush.Rounded(x - 66, 410, x + 66, 444, 12), Steel, 5);
            canvas.Clay(Brush.Rounded(x - 22, 96, x + 22, 140, 10), Steel, 6);
        }
        canvas.Clay(Brush.Rounded(110, 4, EngineWidth - 110, EngineHeight - 4, 90), 0x5566A8, 22);
    });

    public static Picture Parts(int count) => Look.Paint($"fuel parts {count}", FuelGauge.Length, 60, canvas =>
    {
        using var mark = Brush.Stroke(Tint.Navy.Lower, count > 25 ? 4 : 6);
        for (var i = 0; i <= count; i++)
            canvas.DrawLine(4 + i * (FuelGauge.Length - 8f) / count, 4, 4 + i * (FuelGauge.Length - 8f) / count, 40, mark);
    });

    private static Picture Balloon(uint color, uint stripe) => Look.Paint($"balloon {color:X}", BalloonWidth, BalloonHeight, canvas =>
    {
        const string envelope = "M170 4C300 4 336 96 336 168C336 262 254 322 226 372H114C86 322 4 262 4 168C4 96 40 4 170 4Z";
        canvas.Limb("M116 368L86 452M224 368L254 452", 7, Rope);
        canvas.Clay(Brush.Path(envelope), color, 30);
        canvas.Save();
        using (var edge = Brush.Path(envelope))
            canvas.ClipPath(edge, antialias: true);
        canvas.BothSides(() => canvas.Clay(Brush.Path("M134 0C40 70 40 250 128 376H152C96 240 100 90 158 0Z"), stripe, 7),
            middle: BalloonWidth / 2f);
        canvas.Restore();
        canvas.Shine(92, 92, 74, 30, 0.55f, -46);
        canvas.Clay(Brush.Rounded(104, 360, 236, 386, 12), stripe, 5);
    });
}
