using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>What the suspects stand before, and what may fall on them.</summary>
static class StationArt
{
    public const int WallWidth = 1048, WallHeight = 810, JailWidth = 700, JailHeight = 800;

    private static readonly Color Steel = 0x8FA3D8, Gold = 0xFFC93D, Cloth = 0xD9506A;

    public static Cast.Creature Detective { get; } = Animals.Fox.Wearing(Hat.Explorer) with
    {
        Name = "detective fox",
        Suit = 0xD8AE74,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M112 240L150 292L188 240L204 262L160 322H140L96 262Z"), 0xF0CE9A, 5);
            canvas.Clay(Brush.Rounded(92, 322, 208, 338, 6), 0x8A5A34, 4);
        },
    };

    public static Cast.Creature Sheriff { get; } = Animals.Dog.Wearing(Hat.Captain) with
    {
        Name = "sheriff dog",
        Suit = 0x3C63B8,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Rounded(92, 322, 208, 338, 6), 0x26305E, 4);
            canvas.Clay(Brush.Polygon(178, 292, 20, 5, 0.55f, 0.2f), Gold, 4);
        },
    };

    /// <summary>A screen with lines by which heights are compared.</summary>
    public static Picture Wall(Tint tint) => Look.Paint($"line-up wall {tint.Name}", WallWidth, WallHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, WallWidth - 4, WallHeight - 4, 46), Color.Lerp(tint.Upper, tint.Lower, 0.5f), 18);
        using (var face = Brush.Vertical(0, WallHeight, 0x8C98DA, 0x6E78C4))
            canvas.DrawRoundRect(SKRect.Create(24, 24, WallWidth - 48, WallHeight - 48), 30, 30, face);
        using var line = Brush.Stroke(0x50FFFFFF, 7);
        for (var y = 130; y < WallHeight - 120; y += 110)
            canvas.DrawLine(44, y, WallWidth - 44, y, line);
        using var floor = Brush.Vertical(WallHeight - 130, WallHeight, 0x565FA8, 0x474E94);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(SKRect.Create(24, 24, WallWidth - 48, WallHeight - 48), 30), antialias: true);
        canvas.DrawRect(0, WallHeight - 120, WallWidth, 120, floor);
        canvas.Restore();
    }, sharpest: 1);

    /// <summary>From a lamp above down to a pool on the floor.</summary>
    public static Picture Spotlight => Look.Paint("spotlight", 640, 760, canvas =>
    {
        using (var cone = Brush.Vertical(0, 720, 0xF0FFF6C8, 0xB0FFEFA0).Blurred(6))
            canvas.Draw("M270 30H370L590 690Q320 740 50 690Z", cone);
        using (var pool = Brush.Fill(0xE0FFF4B8))
            canvas.DrawOval(320, 692, 272, 40, pool);
        canvas.Clay(Brush.Path("M262 0H378L402 54Q320 78 238 54Z"), Gold, 8);
    }, sharpest: 1);

    public static Picture Curtain => Look.Paint("line-up curtain", WallWidth - 40, WallHeight - 40, canvas =>
    {
        const int folds = 9;
        const float fold = (WallWidth - 40f) / folds;
        for (var i = 0; i < folds; i++)
            canvas.Clay(Brush.Rounded(i * fold, 0, (i + 1) * fold, WallHeight - 44, 30), Cloth, 20);
        canvas.Clay(Brush.Rounded(0, 0, WallWidth - 40, 60, 24), Gold, 10);
    }, sharpest: 1);

    /// <summary>The back of the jail and its floor. It lands first.</summary>
    public static Picture JailBack => Look.Paint("jail back", JailWidth, JailHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(34, 40, JailWidth - 34, JailHeight - 30, 40), 0xFFE7B8, 12);
        foreach (var (x, y) in new[] { (150, 210), (350, 170), (550, 210), (240, 330), (460, 330), (150, 470), (550, 470) })
            canvas.Clay(Brush.Polygon(x, y, 30, 5, 0.55f, 0.2f), 0xFFD58A, 4);
        canvas.Clay(Brush.Rounded(10, JailHeight - 60, JailWidth - 10, JailHeight - 4, 24), Steel, 10);
    });

    /// <summary>Its roof with a smiling lock, and its bars. They leave the figure free.</summary>
    public static Picture JailDoor => Look.Paint("jail door", JailWidth, JailHeight, canvas =>
    {
        foreach (var x in (float[])[36, 100, 600, 664])
            canvas.Clay(Brush.Rounded(x - 15, 70, x + 15, JailHeight - 30, 14), Steel, 7);
        canvas.Clay(Brush.Rounded(10, 30, JailWidth - 10, 106, 34), Steel, 10);
        canvas.Clay(Brush.Rounded(10, JailHeight - 50, JailWidth - 10, JailHeight - 4, 22), Steel, 10);
        canvas.Clay(Brush.Rounded(282, 4, 418, 132, 40), Gold, 10);
        canvas.Eyes(350, 54, 62, 20, Mood.Happy);
        canvas.Mouth(350, 92, 44, Mood.Happy);
    });

    /// <summary>The suspects' book, closed and open.</summary>
    public static Picture Book(bool isOpen) => Look.Paint($"book of suspects {isOpen}", 740, 400, canvas =>
    {
        canvas.Clay(Brush.Rounded(6, 10, 734, 396, 34), Cloth, 14);
        if (!isOpen)
        {
            canvas.Clay(Brush.Polygon(370, 200, 100, 5, 0.55f, 0.2f), Gold, 14);
            return;
        }
        canvas.Clay(Brush.Rounded(26, 24, 373, 376, 20), 0xFFF6E0, 8);
        canvas.Clay(Brush.Rounded(367, 24, 714, 376, 20), 0xFFF6E0, 8);
    });
}
