using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>What may stand behind the gates, each on the lower edge of its picture.</summary>
static class Buildings
{
    public const int Size = 768;

    /// <summary>They are drawn in a square of this side.</summary>
    private const float Drawn = 640;

    private static readonly Color Cream = 0xFFF6E2, Glass = 0x9FE0FF, Wood = 0xB5703A, Stone = 0xC9CEE2;

    public static Picture House => Building("house", canvas =>
    {
        canvas.Clay(Brush.Rounded(430, 90, 500, 280, 10), 0xD9705A, 8);
        canvas.Clay(Brush.Rounded(100, 270, 540, 632, 18), 0xFFE0A3, 14);
        canvas.Clay(Brush.Path("M44 318Q30 300 48 284L300 62Q320 46 340 62L592 284Q610 300 596 318Z"), 0xE8604C, 14);
        Window(canvas, 142, 380, 104, 100);
        Window(canvas, 394, 380, 104, 100);
        Door(canvas, 320, 124);
    });

    public static Picture Flats => Building("flats", canvas =>
    {
        canvas.Clay(Brush.Rounded(140, 90, 500, 632, 22), 0x8FD3C4, 14);
        canvas.Clay(Brush.Rounded(116, 64, 524, 122, 20), 0x3FA796, 8);
        canvas.Limb("M420 66V14", 12, Wood);
        canvas.Clay(Brush.Path("M424 8L500 30L424 52Z"), 0xFF8A4C, 4);
        for (var (x, y) = (176, 150); y < 480; (x, y) = x < 376 ? (x + 100, y) : (176, y + 108))
            Window(canvas, x, y, 86, 82);
        Door(canvas, 320, 130);
    });

    public static Picture Shop => Building("shop", canvas =>
    {
        canvas.Clay(Brush.Rounded(60, 200, 580, 632, 20), 0xF9C6D8, 14);
        canvas.Clay(Brush.Rounded(130, 96, 510, 220, 26), 0x7F6BD8, 10);
        canvas.Clay(Brush.Polygon(320, 158, 46, corners: 5, inner: 0.55f, round: 0.4f), 0xFFD54A, 5);
        for (var i = 0; i < 8; i++)
        {
            var x = 40 + i * 70;
            canvas.Clay(Brush.Path($"M{x} 250H{x + 70}V330Q{x + 35} 380 {x} 330Z"), i % 2 == 0 ? 0xF0607E : Cream, 5);
        }
        Window(canvas, 96, 396, 250, 170);
        Door(canvas, 460, 130);
    });

    public static Picture Lighthouse => Building("lighthouse", canvas =>
    {
        for (var i = 0; i < 4; i++)
        {
            var (upper, lower, top) = (86 + i * 16, 102 + i * 16, 210 + i * 106);
            using var ring = Brush.Path($"M{320 - upper} {top}H{320 + upper}L{320 + lower} {top + 106}H{320 - lower}Z");
            canvas.Clay(ring, i % 2 == 0 ? Cream : 0xE8604C, 8);
        }
        canvas.Clay(Brush.Rounded(200, 186, 440, 222, 14), 0x4B6CC0, 6);
        canvas.Clay(Brush.Rounded(252, 96, 388, 192, 14), 0xFFE36E, 8);
        canvas.Clay(Brush.Path("M230 104Q320 -20 410 104Z"), 0x4B6CC0, 8);
        Window(canvas, 284, 336, 72, 72);
        Door(canvas, 320, 104);
    });

    public static Picture Castle => Building("castle", canvas =>
    {
        canvas.Clay(Brush.Rounded(150, 290, 490, 632, 8), 0xF3D9A0, 12);
        foreach (var x in new[] { 40, 440 })
        {
            canvas.Clay(Brush.Rounded(x + 14, 220, x + 146, 632, 12), 0xFFE7B5, 12);
            canvas.Clay(Brush.Path($"M{x} 236L{x + 80} 70L{x + 160} 236Z"), 0x7F6BD8, 10);
            Window(canvas, x + 46, 290, 68, 92);
        }
        for (var x = 204; x < 430; x += 62)
            canvas.Clay(Brush.Rounded(x, 250, x + 44, 306, 8), 0xF3D9A0, 6);
        Door(canvas, 320, 150);
    });

    /// <summary>The house that comes of a wrong number: it leans, and planks hold it up.</summary>
    public static Picture Failed => Building("failed", canvas =>
    {
        canvas.Save();
        canvas.Skew(-0.22f, 0);
        canvas.Translate(136, 0);
        canvas.Clay(Brush.Path("M110 300L220 286L260 330L330 280L420 316L530 290V632H110Z"), 0xD8CDB8, 14);
        Window(canvas, 160, 380, 100, 96);
        Window(canvas, 390, 360, 100, 96);
        Door(canvas, 320, 116);
        canvas.Restore();
        canvas.Save();
        canvas.RotateDegrees(24, 420, 240);
        canvas.Clay(Brush.Path("M150 290L390 110L620 290Z"), 0xA9707A, 12);
        canvas.Restore();
        canvas.Limb("M36 628L190 330", 26, Wood);
        canvas.Limb("M600 628L520 420", 26, Wood);
    });

    /// <summary>The site before anything stands on it.</summary>
    public static Picture Foundation => Building("foundation", canvas =>
    {
        canvas.Clay(Brush.Rounded(40, 560, 600, 632, 14), Stone, 10);
        for (var row = 0; row < 3; row++)
            for (var x = 90 + row % 2 * 40; x < 500 - row * 90; x += 84)
                canvas.Clay(Brush.Rounded(x, 516 - row * 46, x + 78, 558 - row * 46, 8), 0xE8805F, 5);
        canvas.Limb("M420 560V250M560 560V250M400 330H580M420 560L560 330", 16, 0x8E99BD);
        canvas.Clay(Brush.Rounded(390, 238, 590, 266, 8), Wood, 6);
    });

    private static void Window(SKCanvas canvas, float x, float y, float width, float height)
    {
        canvas.Clay(Brush.Rounded(x, y, x + width, y + height, 14), Cream, 5);
        canvas.Clay(Brush.Rounded(x + 10, y + 10, x + width - 10, y + height - 10, 8), Glass, 3, strength: 0.4f);
    }

    private static void Door(SKCanvas canvas, float x, float width)
    {
        canvas.Clay(Brush.Path($"M{x - width / 2} 632V{500}Q{x} {430} {x + width / 2} 500V632Z"), Wood, 8);
        canvas.Clay(Brush.Oval(x + width / 4, 566, 8, 8), 0xFFD54A, 3);
    }

    private static Picture Building(string name, Action<SKCanvas> paint) => Look.Paint($"construction {name}", Size, Size, canvas =>
    {
        canvas.Scale(Size / Drawn);
        paint(canvas);
    });
}
