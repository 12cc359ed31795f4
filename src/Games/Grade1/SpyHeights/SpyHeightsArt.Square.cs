using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyHeights;

// The square before the museum, and the things that stand in a row on it.
static partial class SpyHeightsArt
{
    public const int ThingWidth = 176, HouseWidth = 250;

    /// <summary>By shape.</summary>
    public static readonly string[] Symbols = ["key", "crown", "gem", "trophy"];

    public static Place Square => new("museum square", 3, land =>
    {
        var middle = land.Width / 2;
        land.OpenSky();
        land.Far(0.5f, () => land.Town(land.Floor + 10, 140, 330, 0xB8C8F0, 0xFFFFFF, 0.6f));
        land.Field(0xFFE3B0);
        land.Far(0.15f, () => land.Put(middle, land.Floor + 30, 1, () => Museum(land)));
        var carpet = land.Height / 2 - SpyHeightsGame.Ground;
        land.Band(carpet - 26, carpet + 180, land.Lit(0xF5A99C), land.Lit(0xF09488));
        land.Rod($"M-10 {carpet - 26}H{land.Width + 10}M-10 {carpet + 180}H{land.Width + 10}", 12, 0xFFD878);
        land.Corners(land.PotPlant, land.Flowers, 1);
    });

    public static int HeightOf(int rank) => SpyHeightsGame.Stride * (rank + 1);

    /// <summary>It reaches from its picture's foot to its very top, which is flat: the heights can be compared truly.</summary>
    public static Picture Thing(int shape, int rank) => Look.Paint($"exhibit {shape}", ThingWidth, HeightOf(rank), canvas =>
    {
        Action<SKCanvas, int> paint = shape switch { 0 => Column, 1 => Turret, 2 => Parcel, _ => Drum };
        paint(canvas, HeightOf(rank));
    });

    /// <summary>One step higher than the tallest thing.</summary>
    public static Picture House => Look.Paint("tall house", HouseWidth, HeightOf(SpyHeightsRules.Slots), canvas =>
    {
        var high = HeightOf(SpyHeightsRules.Slots);
        canvas.Clay(Brush.Rounded(14, 10, HouseWidth - 14, high, 6), 0xFFE9CC, 16);
        canvas.Clay(Brush.Rounded(0, 0, HouseWidth, 40, 12), 0xE8A888, 6);
        canvas.Clay(Brush.Rounded(8, high - 44, HouseWidth - 8, high, 8), 0xE8C4A0, 6);
        for (var y = 90; y < high - 200; y += 220)
        {
            canvas.Clay(Brush.Path($"M77 {y + 140}V{y + 48}A48 48 0 0 1 173 {y + 48}V{y + 140}Z"), 0xB4E0F8, 8);
            canvas.Limb($"M125 {y + 4}V{y + 140}M80 {y + 66}H170", 6, Color.White);
            canvas.Clay(Brush.Rounded(64, y + 136, 186, y + 156, 8), 0xE8A888, 4);
        }
    });

    /// <summary>Where the plans are kept.</summary>
    public static Picture Room => Look.Paint("room of the plans", HouseWidth, 300, canvas =>
    {
        canvas.Clay(Brush.Rounded(20, 70, HouseWidth - 20, 300, 6), 0xFFE9CC, 12);
        canvas.Clay(Brush.Path("M2 78L116 6Q125 0 134 6L248 78Q252 94 236 94H14Q-2 94 2 78Z"), 0xF07868, 10);
        canvas.Clay(Brush.Path("M48 300V180A77 70 0 0 1 202 180V300Z"), 0x5A48A8, 8);
        canvas.Glow(125, 200, 84, 84, 0xC0FFE080);
        canvas.Clay(Brush.Rounded(84, 258, 166, 300, 8), Gold, 6);
    });

    /// <summary>It has no door and no windows: behind the row they would make a thing look taller.</summary>
    private static void Museum(Land land)
    {
        Color wall = 0xF8DCC8, stone = 0xF2CFB4;
        land.Box(-380, -270, 380, 0, wall);
        for (var x = -330; x <= 330; x += 220)
        {
            land.Box(x - 24, -270, x + 24, -30, Land.Cream);
            land.Box(x - 36, -266, x + 36, -244, Land.Cream);
        }
        land.Solid("M-410-262V-296L0-410L410-296V-262Z", Land.Cream);
        land.Solid("M-290-302L0-384L290-302Z", stone);
        land.Rod("M-410-296L0-410L410-296", 16, 0xF5A99C);
        land.Box(-410, -40, 410, -12, Land.Cream);
        land.Box(-440, -16, 440, 14, stone);
    }

    private static void Column(SKCanvas canvas, int high)
    {
        canvas.Clay(Brush.Rounded(30, 20, 146, high - 20, 4), 0x9A6BE8, 16);
        canvas.Limb($"M56 66V{high - 66}M88 66V{high - 66}M120 66V{high - 66}", 9, 0xBC9CF8);
        foreach (var y in (int[])[22, high - 46])
            canvas.Clay(Brush.Rounded(16, y, 160, y + 24, 12), Gold, 5);
        foreach (var y in (int[])[0, high - 28])
            canvas.Clay(Brush.Rounded(0, y, ThingWidth, y + 28, 8), 0x8455D8, 6);
    }

    private static void Turret(SKCanvas canvas, int high)
    {
        canvas.Clay(Brush.Path($"M34 20H142L160 {high}H16Z"), 0xF0565E, 16);
        using var mortar = Brush.Stroke(0x70FFE0D0, 5);
        for (var y = 70; y < high - 20; y += 44)
            canvas.Draw($"M38 {y}H138M{(y / 44 % 2 == 0 ? 68 : 108)} {y}v{Math.Min(44, high - 20 - y)}", mortar);
        canvas.Clay(Brush.Path("M18 0H158Q166 0 166 8V26L146 46H30L10 26V8Q10 0 18 0Z"), 0xC83A50, 6);
        canvas.Clay(Brush.Rounded(6, high - 24, 170, high, 8), 0xC83A50, 6);
    }

    private static void Parcel(SKCanvas canvas, int high)
    {
        canvas.Clay(Brush.Rounded(8, 20, 168, high, 10), 0x18B4AC, 16);
        using var dots = Brush.Fill(0xA0FFFFFF);
        for (var y = 76; y < high - 20; y += 52)
            canvas.BothSides(() => canvas.DrawCircle(y / 52 % 2 == 0 ? 30 : 48, y, 8, dots), ThingWidth / 2);
        canvas.Clay(Brush.Rounded(0, 0, ThingWidth, 46, 10), 0x3CD0C4, 8);
        canvas.Clay(Brush.Rounded(70, 0, 106, high, 2), 0xFF7FAE, 5);
    }

    private static void Drum(SKCanvas canvas, int high)
    {
        canvas.Clay(Brush.Path($"M20 10H156Q186 {high / 2} 156 {high - 10}H20Q-10 {high / 2} 20 10Z"), 0x2F86E8, 18);
        canvas.Limb($"M30 24L58 {high - 24}L88 24L118 {high - 24}L146 24", 6, 0xFFF6E4);
        foreach (var y in (int[])[0, high - 32])
            canvas.Clay(Brush.Rounded(8, y, 168, y + 32, 12), Orange, 6);
    }
}
