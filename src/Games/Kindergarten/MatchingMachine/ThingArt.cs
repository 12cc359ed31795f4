using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>
/// The things that are tested, painted at their greatest. Long and tall ones have a plain middle that stretches, so that their
/// ends, and all but the one measure, stay alike. What comes in two sizes is flat, and nobody would speak of its height or volume.
/// </summary>
static class ThingArt
{
    private static readonly string[] Parcels = ["gift", "package", "backpack"], FlatThings = ["butterfly", "heart", "maple-leaf"];
    private static readonly Color[] Juices = [0xFF932A, 0xFF5C9A, 0x9B6BF2];

    /// <summary>It has the face: two glasses of one height differ only in what is in them.</summary>
    public static Picture Glass => Look.Paint("measuring glass", 260, 380, canvas =>
    {
        const string wall = "M16 12Q24 16 24 40V330Q24 370 64 370H196Q236 370 236 330V40Q236 16 244 12";
        using var pane = Brush.Fill(0x30FFFFFF);
        using var marks = Brush.Stroke(0xD0FFFFFF, 7);
        canvas.Draw(wall + "Z", pane);
        canvas.Draw("M186 80H226M200 130H226M186 180H226M200 230H226M186 280H226M56 70V250M56 280V296", marks);
        canvas.Limb(wall + "Z", 15, 0x9FD4F5);
        canvas.Eyes(122, 300, 56, 17, Mood.Happy);
        canvas.Mouth(122, 334, 36, Mood.Happy);
    });

    /// <summary>Of the lesser and the greater of a pair.</summary>
    public static (Vector2 Least, Vector2 Most) Sizes(Measure measure) => measure switch
    {
        Measure.Length => (new(210, 170), new(420, 170)),
        Measure.Height => (new(200, 240), new(200, 386)),
        Measure.Volume => (new(200, 153), new(200, 326)),
        Measure.Size => (new(238), new(340)),
        _ => (new(210), new(210)),
    };

    /// <summary>Juice lies on the floor of its glass; flat things and parcels have air below them in their pictures.</summary>
    public static int Lift(Measure measure) => measure switch { Measure.Volume => 20, Measure.Size => -12, Measure.Weight => -20, _ => 0 };

    public static Picture? Of(Measure measure, int thing) => (measure, thing) switch
    {
        (Measure.Length, 0) => Long("crocodile", PaintCrocodile),
        (Measure.Length, 1) => Long("pencil", PaintPencil),
        (Measure.Length, _) => Long("lorry", PaintLorry),
        (Measure.Height, 0) => Tall("flower", PaintFlower),
        (Measure.Height, 1) => Tall("tower", PaintTower),
        (Measure.Height, _) => Tall("candle", PaintCandle),
        (Measure.Volume, _) => Juice(thing),
        (Measure.Size, _) => Resources.Picture(FlatThings[thing]),
        _ => Resources.Picture(Parcels[thing]),
    };

    private static Picture Long(string name, Action<SKCanvas> paint) => Look.Paint(name, 420, 170, paint, new(88, 0, 120, 0));

    private static Picture Tall(string name, Action<SKCanvas> paint) => Look.Paint(name, 200, 386, paint, new(0, 84, 0, 152));

    private static Picture Juice(int thing) => Look.Paint($"juice {thing}", 200, 326, canvas =>
    {
        canvas.Clay(Brush.Path("M0 14H200V292Q200 326 166 326H34Q0 326 0 292Z"), Juices[thing], 10);
        using var surface = Brush.Fill(Juices[thing].Shade(0.45f));
        canvas.DrawOval(100, 14, 100, 14, surface);
    }, new(0, 104, 0, 40));

    private static void PaintCrocodile(SKCanvas canvas)
    {
        Color hide = 0x3FB88A, legs = 0x2E9C78;
        canvas.Clay(Brush.Path("M2 20Q30 76 80 66H340V142H76Q6 132 2 20Z"), hide);
        canvas.Limb("M76 130H330", 18, 0xFFE9A8);
        foreach (var (x, y) in new[] { (22, 50), (46, 66), (72, 70) })
            canvas.Clay(Brush.Polygon(x, y - 6, 15, 3), 0xFF932A, 3);
        foreach (var x in (float[])[60, 316])
            canvas.Clay(Brush.Path($"M{x - 14} 120h28v32q14 2 14 17h-42Z"), legs, 5);
        canvas.Clay(Brush.Path("M304 70Q304 30 340 34Q366 36 368 64H400Q419 64 419 92Q419 132 380 134H334Q304 130 304 70Z"), hide);
        canvas.Clay(Brush.Oval(402, 64, 12, 10), hide);
        using var teeth = Brush.Fill(Color.White);
        using var smile = Brush.Stroke(0x1D5C55, 5);
        canvas.Draw("M356 107l8 15l8-14ZM378 108l8 14l8-15ZM398 106l7 12l7-14Z", teeth);
        canvas.Draw("M330 92Q344 114 414 103", smile);
        canvas.Eyes(338, 40, 32, 17, Mood.Happy);
    }

    private static void PaintPencil(SKCanvas canvas)
    {
        canvas.Clay(Brush.Rounded(1, 62, 80, 168, 30), 0xFF7FAE);
        canvas.Clay(Brush.Path("M340 62L416 110Q421 115 416 120L340 168Z"), 0xFFE0B0, 6);
        canvas.Clay(Brush.Path("M388 92L416 110Q421 115 416 120L388 138Z"), 0x4A3F7A, 4);
        canvas.Clay(Brush.Rounded(60, 62, 346, 168, 6), 0xFFBE2E);
        using var facets = Brush.Stroke(0x60D9701A, 5);
        canvas.Draw("M70 97H340M70 133H340", facets);
        canvas.Clay(Brush.Rounded(42, 59, 76, 170, 8), 0xC5CDE8, 6);
    }

    private static void PaintLorry(SKCanvas canvas)
    {
        canvas.Clay(Brush.Rounded(6, 116, 410, 144, 10), 0x4A4F8F);
        canvas.Clay(Brush.Rounded(1, 14, 320, 124, 18), 0x3E9DF0);
        canvas.Limb("M24 70H298", 18, 0xFFF2C8);
        canvas.Clay(Brush.Path("M326 52Q326 36 342 36H376Q394 36 402 58L419 98V138H326Z"), 0xFF5F5F);
        canvas.Clay(Brush.Path("M344 52H376Q384 52 388 62L398 88H344Z"), 0xD8F4FF, 4);
        foreach (var x in (float[])[48, 366])
        {
            canvas.Clay(Brush.Oval(x, 140, 29, 29), 0x39346B);
            canvas.Clay(Brush.Oval(x, 140, 13, 13), 0xE8ECFF);
        }
    }

    private static void PaintFlower(SKCanvas canvas)
    {
        canvas.Limb("M100 100V330", 20, 0x3FAE6A);
        canvas.BothSides(() => canvas.Clay(Brush.Path("M96 334Q40 344 14 304Q70 296 96 334Z"), 0x5CC878), middle: 100);
        canvas.Clay(Brush.Path("M50 336H150L138 386H62Z"), 0xE8804F);
        canvas.Clay(Brush.Rounded(42, 326, 158, 348, 9), 0xF29563);
        for (var petal = 0; petal < 8; petal++)
        {
            var (sin, cos) = MathF.SinCos(petal * MathF.Tau / 8);
            canvas.Clay(Brush.Oval(100 + sin * 49, 75 - cos * 49, 25, 25), 0xFF6FA5);
        }
        canvas.Clay(Brush.Oval(100, 75, 42, 42), 0xFFD23F);
        canvas.Eyes(100, 68, 30, 11, Mood.Happy);
        canvas.Mouth(100, 92, 26, Mood.Happy);
    }

    private static void PaintTower(SKCanvas canvas)
    {
        Color stone = 0x8FA6E8;
        canvas.Limb("M100 70V6", 7, 0x8A5A3C);
        canvas.Clay(Brush.Path("M103 2L160 22L103 42Z"), 0xF25C6E, 4);
        canvas.Clay(Brush.Rounded(30, 90, 170, 386, 6), stone);
        canvas.Clay(Brush.Path("M12 52H50V72H81V52H119V72H150V52H188V104H12Z"), stone.Shade(-0.12f));
        foreach (var x in (float[])[68, 132])
            canvas.Clay(Brush.Path($"M{x - 14} 148V128a14 14 0 0 1 28 0V148Z"), 0xFFD23F, 3);
        canvas.Clay(Brush.Rounded(14, 360, 186, 386, 8), stone.Shade(-0.12f));
        canvas.Clay(Brush.Path("M68 386V340A32 32 0 0 1 132 340V386Z"), 0xB9703F);
    }

    private static void PaintCandle(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M100 1Q138 44 124 68Q100 92 76 68Q62 44 100 1Z"), 0xFF9F2E);
        canvas.Clay(Brush.Oval(100, 58, 12, 17), 0xFFF0A0);
        canvas.Limb("M100 70V96", 7, 0x4A3F7A);
        canvas.Clay(Brush.Rounded(56, 90, 144, 360, 14), 0x9B6BF2);
        const string drips = "M54 102Q54 88 68 88H132Q146 88 146 102V124q-12 20-24 0q-12-12-20 12q-14 24-26-4q-12-14-22-12Z";
        canvas.Clay(Brush.Path(drips), 0xE4D4FF, 5);
        canvas.Clay(Brush.Path("M14 344H186Q180 386 130 386H70Q20 386 14 344Z"), 0xFFC94A);
    }
}
