using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Contract.Strokes;
using static Tolvik.Engine.Brush;

namespace Tolvik.Screens.Hub;

// The four houses that a child builds. Each has the ship's room of its number as its upper storey.
static partial class StationArt
{
    public const int BuildingWidth = 1060, BuildingHeight = 1200;

    /// <summary>The room's middle above the ground, and how much larger it is than in the ship.</summary>
    public const float StoreyHeight = 534, StoreyScale = 1.24f;

    public static Picture Building(int floor) => House($"building {floor}", BuildingWidth, BuildingHeight, canvas =>
    {
        var accent = ShipArt.Accent(floor);
        canvas.Clay(Rounded(80, 800, 980, 1160, 20), accent.Shade(0.6f), 20);
        canvas.BothSides(() =>
        {
            canvas.HomeWindow(240, 966, 80, accent);
            foreach (var (x, color) in new (int, Color)[] { (170, 0x5FCF5A), (310, 0x5FCF5A), (240, 0x86E07A) })
                canvas.Clay(Oval(x, 1096, 52, 40), color, 8);
            foreach (var (x, y) in new[] { (160, 1086), (236, 1076), (318, 1090) })
                canvas.Clay(Polygon(x, y, 17, 5, 0.6f), 0xFFF1A8);
        }, 530);
        canvas.Clay(Rounded(64, 1108, 996, 1160, 18), accent.Shade(-0.25f), 8);
        canvas.Clay(Path("M410 1160V990A120 120 0 0 1 650 990V1160Z"), Enamel, 8);
        canvas.Clay(Path("M432 1160V992A98 98 0 0 1 628 992V1160Z"), accent, 10);
        canvas.Porthole(530, 990, 44);
        canvas.Clay(Oval(596, 1076, 12, 12), Brass);
        canvas.Clay(Rounded(34, 404, 1026, 850, 36), Enamel, 12);
        Action<SKCanvas> roof = floor switch { 1 => Gable, 2 => Observatory, 3 => Vault, _ => Awning };
        roof(canvas);
    });

    public static Picture BuildingWithRoom(int floor) => Look.Paint($"whole building {floor}", BuildingWidth / 2, BuildingHeight / 2, canvas =>
    {
        canvas.Scale(0.5f);
        Building(floor).Paint(canvas);
        canvas.Put(ShipArt.Room(floor), BuildingWidth / 2f, BuildingHeight - Footing - StoreyHeight, ShipArt.RoomHeight * StoreyScale);
    });

    /// <summary>The shape of the house to come, behind scaffolding.</summary>
    public static Picture Site(int floor) => House($"site {floor}", BuildingWidth, BuildingHeight, canvas =>
    {
        using (var shade = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(0xD88C84D8), SKBlendMode.SrcIn) })
        {
            canvas.SaveLayer(shade);
            Building(floor).Paint(canvas);
            canvas.Restore();
        }

        canvas.BothSides(() =>
        {
            canvas.Limb("M70 850L250 1140M250 850L70 1140M70 490L250 830M250 490L70 830", 10, Steel);
            canvas.Limb("M70 400V1156M250 400V1156", 20, Steel);
        }, 530);
        foreach (var y in (int[])[460, 820])
            canvas.Clay(Rounded(30, y, 1030, y + 34, 10), 0xE8A860, 6);
        for (var row = 0; row < 3; row++)
            for (var brick = row; brick < 7 - row; brick++)
                canvas.Clay(Rounded(215 + brick * 90, 1110 - row * 50, 301 + brick * 90, 1157 - row * 50, 8), ShipArt.Accent(floor), 6);
    });

    /// <summary>With bars and curtains: a plain round light would pass for a coin.</summary>
    private static void HomeWindow(this SKCanvas canvas, float x, float y, int radius, Color curtains)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(radius / 80f);
        canvas.Clay(Oval(0, 0, 80, 80), Enamel, 7);
        canvas.Flat(Oval(0, 0, 64, 64), Lamplight);
        canvas.Line("M0 -64V64M-64 6H64", 7, Enamel);
        canvas.BothSides(() => canvas.Clay(Path("M0 -64A64 64 0 0 0 -46 45Q-40 30 -50 12Q-10 -10 0 -64Z"), curtains, 5), 0);
        canvas.Restore();
    }

    private static void Gable(SKCanvas canvas)
    {
        canvas.Clay(Rounded(760, 110, 860, 330, 12), 0xC9705A, 10);
        canvas.Clay(Rounded(744, 86, 876, 130, 14), Enamel, 6);
        canvas.Clay(Path("M60 420L530 70L1000 420Z"), 0xFFD9A0, 14);
        canvas.Line("M190 360H870M290 290H770M390 220H670", 5, 0x40B0602A);
        canvas.Limb("M44 404L530 56L1016 404", 70, 0xF0665E);
        canvas.HomeWindow(530, 280, 82, 0xF0665E);
    }

    private static void Observatory(SKCanvas canvas)
    {
        canvas.Save();
        canvas.RotateDegrees(-142, 400, 240);
        canvas.Clay(Rounded(400, 212, 600, 268, 6), Steel, 8);
        canvas.Clay(Rounded(570, 200, 690, 280, 8), Enamel, 8);
        canvas.Clay(Rounded(670, 190, 704, 290, 10), Brass, 6);
        canvas.Clay(Oval(704, 240, 12, 42), 0x9FE0FF);
        canvas.Restore();
        canvas.Clay(Path("M150 400A380 330 0 0 1 910 400Z"), 0x5FD8CC, 26);
        canvas.BothSides(() => canvas.Line("M530 74Q330 140 320 390", 7, 0x70FFFFFF), 530);
        canvas.HomeWindow(530, 250, 76, 0x9A6BF0);
        Eaves(canvas, 0x9A6BF0);
    }

    private static void Vault(SKCanvas canvas)
    {
        canvas.Limb("M530 150V20", 12, Brass);
        canvas.Clay(Path("M536 20l130 40l-130 40Z"), 0xFF932A);
        canvas.Clay(Path("M40 400C90 60 970 60 1020 400Z"), 0x58B0F8, 26);
        canvas.BothSides(() => canvas.Line("M370 166Q290 250 280 390M230 214Q160 290 150 390", 7, 0x70FFFFFF), 530);
        canvas.Clay(Oval(530, 266, 88, 88), Enamel, 8);
        canvas.Clay(Polygon(530, 270, 68, 5, 0.5f), 0xFFC72E);
        Eaves(canvas, 0x4552C0);
    }

    private static void Awning(SKCanvas canvas)
    {
        canvas.Clay(Rounded(150, 250, 910, 380, 50), 0xFFC2D8, 14);
        canvas.Clay(Path("M420 170H640L606 330H454Z"), 0xF5C078, 10);
        foreach (var (x, y, color) in new (int, int, Color)[] { (466, 150, 0x86F2DC), (594, 150, 0xFFF1A8), (530, 100, 0xFF9CC4) })
            canvas.Clay(Oval(x, y, 72, 60), color, 12);
        canvas.Clay(Oval(530, 34, 24, 24), 0xE23C44);
        for (var stripe = 0; stripe < 10; stripe++)
            canvas.Clay(Path($"M{70 + stripe * 92} 310h92L{114 + stripe * 104} 396a52 36 0 0 1-104 0Z"), stripe % 2 == 0 ? 0xF0568Fu : Enamel, 8);
    }

    private static void Eaves(SKCanvas canvas, Color color)
    {
        canvas.Clay(Rounded(14, 366, 1046, 428, 30), color, 10);
        for (var x = 74; x < 1000; x += 76)
            canvas.Bulb(x, 397, 11);
    }
}
