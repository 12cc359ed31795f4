using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.SuitcaseBelt;

enum LuggageKind { Case, Trolley, Trunk }

/// <summary>An airport on a sunny day.</summary>
static class LuggageArt
{
    public const int Width = 236, Height = 262;

    public const int PackedWidth = 320, PackedHeight = 350;

    private const int Cube = 14, LoadWidth = 190, LoadHeight = 11 * Cube + 8;

    /// <summary>The middle of the plate with the number, from that of the suitcase.</summary>
    public const int PlateY = -26;

    private const uint Cream = 0xFFF8E8, Steel = 0xA9B6D6, Dark = 0x4A527E;

    public static readonly uint[] Colors = [0xFF7D92, 0xFF9F45, 0x4FB4EE, 0x9A78EC, 0x35BDB0, 0xF0BE38];

    public static readonly LuggageKind[] Kinds = Enum.GetValues<LuggageKind>();

    public static Cast.Creature Traveller => Animals.Penguin.Wearing(Hat.Straw);

    /// <summary>Seen through the glass front: a plane that waits for its luggage.</summary>
    public static Place Airport => new("airport", 1, land =>
    {
        var (width, floor) = (land.Width, land.Floor);
        land.OpenSky();
        land.Far(0.3f, () => land.FarHills(0x8CC8A0));
        land.Band(floor - 150, floor, land.Lit(0xC9CFDD), land.Lit(0xB4BCCF));
        land.Put(width / 2 + 190, floor - 170, 1, () => Plane(land));
        for (var x = width / 2 % 360; x < width; x += 360)
            land.Rod($"M{x} 0V{floor}", 22, 0xF4F6FF);
        land.Rod($"M0 330H{width}", 18, 0xF4F6FF);
        land.Chequers(land.Flooring, 0x38FFFFFF);
        land.Band(floor - 20, floor + 8, land.Lit(0xF4F6FF), land.Lit(0xD8DEF0));
        land.Corners(land.PotPlant, land.PotPlant);
    });

    public static Picture Suitcase(uint color, LuggageKind kind) => Look.Paint($"{kind} {color:X}", Width, Height, canvas =>
    {
        var handle = kind == LuggageKind.Trolley ? "M76 70V22H160V70" : "M82 64V44Q82 26 100 26H136Q154 26 154 44V64";
        canvas.Limb(handle, kind == LuggageKind.Trolley ? 14 : 20, kind == LuggageKind.Trolley ? Steel : 0x8A5A3A);
        foreach (var x in (float[])[46, 190])
            canvas.Clay(Brush.Oval(x, 246, 15, 15), Dark, 4);
        canvas.Clay(Brush.Rounded(6, 56, 230, 248, kind == LuggageKind.Trunk ? 22 : 46), color, 14);
        if (kind == LuggageKind.Trolley)
            foreach (var x in (float[])[44, 81, 118, 155, 192])
                canvas.Clay(Brush.Rounded(x - 6, 66, x + 6, 238, 6), ((Color)color).Shade(0.18f), 3, 0.7f);
        else if (kind == LuggageKind.Trunk)
            foreach (var (x, y) in new[] { (22f, 72f), (214f, 72f), (22f, 232f), (214f, 232f) })
                canvas.Clay(Brush.Rounded(x - 16, y - 16, x + 16, y + 16, 8), 0xF3CF7A, 5);
        else
            foreach (var x in (float[])[58, 178])
                canvas.Clay(Brush.Rounded(x - 11, 57, x + 11, 247, 4), 0x8A5A3A, 4);
        canvas.Clay(Brush.Rounded(24, 98, 212, 216, 28), Cream, 6);
    });

    /// <summary>A suitcase as the scanner sees it: it is packed with rods of ten and with ones. Above them is room for its number.</summary>
    public static Picture Packed(int number) => Look.Paint($"packed with {number}", PackedWidth, PackedHeight, canvas =>
    {
        canvas.Limb("M112 80V50Q112 24 138 24H182Q208 24 208 50V80", 16, 0x3E8FC4);
        canvas.Clay(Brush.Rounded(6, 70, PackedWidth - 6, PackedHeight - 8, 46), 0x1F5F9C, 12);
        using (var glow = Brush.Stroke(0xFF8FE6FF, 5))
            canvas.DrawRoundRect(20, 84, PackedWidth - 40, PackedHeight - 106, 34, 34, glow);
        Load(canvas, number, PackedWidth, bottom: 320);
    });

    public static Picture TensAndOnes(int number) => Look.Paint($"tens and ones {number}", LoadWidth, LoadHeight, canvas =>
        Load(canvas, number, LoadWidth, LoadHeight));

    /// <summary>The ones lie in a row below the tens.</summary>
    private static void Load(SKCanvas canvas, int number, float width, float bottom)
    {
        const float widest = 176;
        var (rods, ones) = (number / 10, number % 10);
        for (var i = 0; i < 10 * rods; i++)
            Put(i / 10 - (rods - 1) / 2f, Math.Min(26, widest / rods), bottom - LoadHeight + i % 10 * Cube, 0xFFD24A);
        for (var i = 0; i < ones; i++)
            Put(i - (ones - 1) / 2f, Cube + 2, bottom - Cube, 0xFF8FB0);

        void Put(float place, float apart, float y, uint color)
        {
            var x = width / 2 + place * apart - Cube / 2;
            canvas.Clay(Brush.Rounded(x, y, x + Cube, y + Cube - 1, 3), color, 3);
        }
    }

    /// <summary>What lies behind a suitcase in the scanner, and the frame in front of it.</summary>
    public static Picture Tunnel => Look.Paint("scanner tunnel", 460, 360, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 456, 356, 30), 0x2F3A72, 10);
        using var ray = Brush.Stroke(0x4078E6FF, 8);
        for (var x = 50; x < 440; x += 52)
            canvas.DrawLine(x, 20, x, 340, ray);
    });

    public static Picture Scanner => Look.Paint("scanner", 640, 470, canvas =>
    {
        canvas.Clay(Brush.Path("M60 0H580Q640 0 640 60V470H540V130Q540 100 510 100H130Q100 100 100 130V470H0V60Q0 0 60 0Z"), 0xFF9F45, 16);
        foreach (var x in (float[])[50, 590])
            for (var y = 170; y < 440; y += 70)
                canvas.Clay(Brush.Oval(x, y, 15, 15), 0xFFE27A, 5);
        canvas.Clay(Brush.Rounded(180, 30, 460, 74, 20), Dark, 5);
        for (var x = 210; x <= 430; x += 44)
            canvas.Clay(Brush.Oval(x, 52, 11, 11), 0x78E6FF, 4);
    });

    private static void Plane(Land land)
    {
        land.Solid("M250-60L330-250H400L372-50Z", land.Accent);
        land.Solid("M-360-40Q-350-130-200-134H300Q400-120 410-84Q390 0 200 6H-240Q-350 4-360-40Z", 0xFFFFFF);
        land.Flat("M-352-20Q-340 4-240 6H200Q330 2 380-40Z", land.Accent);
        for (var x = -190; x <= 230; x += 70)
            land.Ball(x, -84, 17, 21, land.Pane);
        land.Flat("M-322-96Q-300-118-262-120V-78H-334Z", land.Pane);
        land.Solid("M-60-30H110L210 96H130Z", Land.Steel);
        land.Rod("M-220 8V44M60 8V44", 12, Land.Steel);
        foreach (var x in (float[])[-220, 40, 84])
            land.Ball(x, 52, 20, 0x59608F);
    }
}
