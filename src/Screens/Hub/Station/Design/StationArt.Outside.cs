using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Engine.Brush;

namespace Tolvik.Screens.Hub;

// The moon and its houses. The ends of each strip meet.
static partial class StationArt
{
    /// <summary>What a house's picture has below the ground, for its shadow.</summary>
    public const int Footing = 40;

    public static Picture Mountains() => Look.Paint("moon mountains", Wide, 560, static canvas =>
    {
        using var rock = Vertical(0, 560, 0x9C92E8, 0x5F66C0);
        canvas.Draw("M-4 260L130 110Q160 80 190 112L330 270L500 40Q530 4 560 40L740 280"
            + "L850 180Q875 158 900 182L1010 290L1120 200Q1145 182 1170 204L1230 262H1284V560H-4Z", rock);
        canvas.Flat("M530 22Q545 22 560 40L740 280L620 420L570 200ZM160 96Q176 96 190 112L330 270L230 380Z", 0x28201860);
    }, sharpest: 0.6f);

    public static Picture Hills() => Look.Paint("moon hills", Wide, 320, static canvas =>
    {
        using var dust = Vertical(0, 320, 0xD2C8FA, 0x9E98E0);
        canvas.Draw("M-4 130C120 130 170 50 320 50S520 150 680 150S860 90 1000 90S1160 130 1284 130V320H-4Z", dust);
        foreach (var (x, y, size) in new[] { (300, 120, 56), (560, 190, 34), (980, 150, 48) })
            canvas.Crater(x, y, size);
        foreach (var (x, y, color) in new (int, int, Color)[] { (130, 150, 0x86F2DC), (790, 170, 0xFF9CC4) })
            canvas.Crystals(x, y, color);
    }, sharpest: 0.75f);

    public static Picture Ground() => Look.Paint("moon ground", Wide, 620, static canvas =>
    {
        using var dust = Vertical(0, 620, 0xFFF4DC, 0xEADCF0, 0xC4B8EC);
        canvas.Draw("M-4 24C200 24 240 4 420 4S700 34 880 34S1100 24 1284 24V620H-4Z", dust);
        foreach (var (x, y, size) in new[] { (150, 170, 70), (1100, 200, 90), (420, 530, 110), (900, 560, 64), (720, 190, 36), (90, 500, 40) })
            canvas.Crater(x, y, size);
        for (var x = 80; x < Wide; x += 160)
            canvas.Clay(Oval(x, 372 + x / 160 % 2 * 22, 62, 24), x / 160 % 2 == 0 ? 0xFFD9A0u : 0xFFC4C4u, 6, 0.6f);
    }, sharpest: 0.8f);

    public static Picture Dome() => House("dome", 1160, 1040, static canvas =>
    {
        canvas.Limb("M880 330L960 130", 16, Steel);
        canvas.Clay(Path("M880 70A90 90 0 0 0 1050 150Z"), Enamel);
        canvas.Bulb(990, 60, 12);
        canvas.Clay(Path("M30 1000V740A550 560 0 0 1 1130 740V1000Z"), 0xFFE9CB, 34);
        canvas.BothSides(() =>
        {
            canvas.Line("M580 184Q250 300 230 990M60 600Q300 500 580 496", 6, 0x30B0602A);
            canvas.Porthole(160, 720, 74);
            canvas.Porthole(310, 370, 46);
        }, 580);
        canvas.Clay(Rounded(16, 900, 1144, 1000, 24), 0x4FB4B8, 12);
    });

    public static Picture Shop() => House("shop", 820, 960, static canvas =>
    {
        canvas.Clay(Path("M40 920V220Q40 130 140 130H220Q410-60 600 130H680Q780 130 780 220V920Z"), 0xFFC2D8, 24);
        canvas.Clay(Rounded(66, 500, 286, 830, 36), Enamel, 8);
        canvas.Clay(Rounded(84, 518, 268, 812, 24), Lamplight, 12);
        for (var stripe = 0; stripe < 8; stripe++)
            canvas.Clay(Path($"M{42 + stripe * 92} 230h92L{110 + stripe * 100} 340a50 44 0 0 1-100 0Z"),
                stripe % 2 == 0 ? 0xF0568Fu : Enamel, 8);
        canvas.Clay(Rounded(26, 860, 794, 920, 18), 0xC9709A, 8);
    });

    public static Picture Cinema() => House("cinema", 980, 1000, static canvas =>
    {
        canvas.Clay(Path("M40 960V330H150V200Q150 160 190 160H280V90Q280 40 330 40H650Q700 40 700 90V160H790Q830 160 830 200V330H940V960Z"),
            0x9A7BE8, 24);
        canvas.Clay(Rounded(14, 290, 966, 410, 50), 0xFF6F7E, 12);
        for (var x = 70; x < 940; x += 70)
            canvas.Bulb(x, 350, 14);
        canvas.BothSides(() =>
        {
            canvas.Clay(Rounded(66, 540, 264, 820, 24), Brass, 8);
            canvas.Clay(Rounded(82, 556, 248, 804, 14), Enamel, 8, 0.4f);
            canvas.Clay(Polygon(216, 232, 40, 5, 0.5f), 0xFFD860);
        }, 490);
        canvas.Clay(Rounded(26, 900, 954, 960, 18), 0x5F48A8, 8);
    });

    public static Picture Arena() => House("arena", 1060, 980, static canvas =>
    {
        foreach (var (x, reach, color) in new (int, int, Color)[] { (110, 130, 0x2BA0E6), (950, -130, 0xE23C44) })
        {
            canvas.Limb($"M{x} 300V30", 14, Brass);
            canvas.Clay(Path($"M{x} 36l{reach} 46l{-reach} 46Z"), color);
        }

        canvas.Clay(Path("M40 940L60 260Q530 130 1000 260L1020 940Z"), 0xFFC98A, 26);
        canvas.Limb("M50 262Q530 130 1010 262", 50, 0xF0665E);
        canvas.Limb("M46 520Q530 400 1014 520", 30, 0xF0665E);
        canvas.BothSides(() =>
        {
            foreach (var (x, y, high) in new[] { (100, 350, 110), (230, 325, 110), (90, 640, 210), (205, 625, 225) })
                canvas.Clay(Path($"M{x} {y}a42 42 0 0 1 84 0v{high}h-84Z"), 0x7A4A8C, 8);
        }, 530);
        canvas.Clay(Rounded(22, 880, 1038, 940, 18), 0xC9705A, 8);
    });

    public static Picture Portal() => Look.Paint("portal", 260, 300, static canvas =>
    {
        canvas.Clay(Path("M60 298L90 230H170L200 298Z"), Steel);
        canvas.Clay(Oval(130, 150, 126, 126), 0x9A6BF0, 10);
        canvas.Flat(Oval(130, 150, 98, 98), 0x2A1F6A);
        canvas.Glow(130, 150, 98, 98, 0x86F2DC);
    }, sharpest: Sharpest);

    public static Picture Swirl() => Look.Paint("swirl", 190, 190, static canvas =>
    {
        for (var arm = 0; arm < 4; arm++)
        {
            canvas.Line("M95 95Q95 50 135 52Q168 58 174 95", 11, arm % 2 == 0 ? 0xE0FFFFFFu : 0xE07DDFFFu);
            canvas.RotateDegrees(90, 95, 95);
        }
    }, sharpest: Sharpest);

    public static Picture FilmReel() => Look.Paint("film reel", 170, 170, static canvas =>
    {
        canvas.Limb("M80 150H156", 18, 0x3A2F7A);
        canvas.Clay(Oval(82, 84, 76, 76), 0x6F78B8, 8);
        for (var hole = 0; hole < 5; hole++)
            canvas.Flat(Oval(82 + 43 * MathF.Sin(hole * MathF.Tau / 5), 84 - 43 * MathF.Cos(hole * MathF.Tau / 5), 18, 18), Enamel);
        canvas.Flat(Oval(82, 84, 8, 8), Brass);
    });

    private static Picture House(string name, int width, int height, Action<SKCanvas> paint) => Look.Paint(name, width, height, canvas =>
    {
        canvas.Glow(width / 2f, height - Footing, width / 2f, Footing, 0xA0302060);
        paint(canvas);
    }, sharpest: 0.8f);

    private static void Porthole(this SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Clay(Oval(x, y, radius, radius), Brass, 7);
        canvas.Clay(Oval(x, y, radius * 0.76f, radius * 0.76f), Lamplight);
    }

    private static void Crystals(this SKCanvas canvas, float x, float y, Color color)
    {
        canvas.Glow(x, y - 30, 90, 70, 0x80FFFFFF);
        foreach (var (aside, lean, high) in new[] { (-30, -22, 46), (32, 16, 66), (0, -5, 98) })
        {
            canvas.Save();
            canvas.Translate(x + aside, y);
            canvas.RotateDegrees(lean);
            canvas.Clay(Path($"M-15 6L-19 {-high}L0 {-high - 24}L19 {-high}L15 6Z"), color, 4);
            canvas.Flat($"M0 6V{-high - 24}L19 {-high}L15 6Z", 0x30302080);
            canvas.Restore();
        }

        canvas.Clay(Oval(x, y + 6, 66, 16), 0xB4AAEC, 5);
    }

    private static void Crater(this SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Flat(Oval(x, y + radius * 0.05f, radius * 1.12f, radius * 0.38f), 0x70FFFFFF);
        canvas.Flat(Oval(x, y, radius, radius * 0.3f), 0x506A5AB8);
        canvas.Flat(Oval(x + radius * 0.06f, y + radius * 0.07f, radius * 0.84f, radius * 0.22f), 0x50FFFFFF);
    }
}
