using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>An evening train with powers on board. It heads right.</summary>
static class PowerArt
{
    public const int EngineHeight = 350, BoxWidth = 450, BoxHeight = 224, NumberBoxWidth = 230, FactorPitch = 112, FactorSize = 104;

    public const int WheelSize = 84, StripWidth = 1080, TrackHeight = 96, BushesHeight = 190, StationWidth = 1000, StationHeight = 760;

    private static readonly Color Iron = 0x2C3566, Red = 0xD8483E, Cream = 0xFFF3DC, Wood = 0xC98346, Steel = 0x9FB0D6, Brass = 0xFFC04A;

    public static Cast.Creature Master { get; } = (Animals.Bear with { Name = "power station master", Suit = 0x2E4C9E }).Wearing(Hat.Captain);

    public static Place Valley => new("power valley", 3, land =>
    {
        land.OpenSky();
        land.FarHills(0x5E86B8);
        land.Field(0xD08A50);
        land.Specks(50, 0xB87440);
    });

    public static Picture Engine => Look.Paint("power engine", Train_ZezoVovaDuvazuvu.EngineWidth, EngineHeight, canvas =>
    {
        canvas.Clay(Brush.Path("M238 96V30H222V8H298V30H282V96Z"), Iron, 8);
        canvas.Clay(Brush.Path("M20 40H130V110H20Z"), 0xFFE39A, 6);
        canvas.Clay(Brush.Path("M12 90H250Q318 96 322 200V300H12Z"), Red, 16);
        canvas.Clay(Brush.Rounded(2, 22, 156, 52, 14), Iron, 6);
        canvas.Limb("M28 50V100M122 50V100", 16, Red);
        canvas.Clay(Brush.Rounded(34, 124, 296, 276, 26), Cream, 6, strength: 0.4f);
        canvas.Clay(Brush.Oval(312, 150, 16, 22), Brass, 5);
        canvas.Clay(Brush.Path("M2 292H316L328 344H2Z"), Iron, 8);
    });

    public static Picture Bed(int width) => Look.Paint($"power wagon {width}", width, 60, canvas =>
        canvas.Clay(Brush.Rounded(2, 4, width - 2, 54, 16), Iron, 10));

    public static Picture Wheel => Look.Paint("power wheel", WheelSize, WheelSize, canvas =>
    {
        const int middle = WheelSize / 2;
        canvas.Clay(Brush.Oval(middle, middle, 40, 40), 0x1F2750, 6);
        using var spokes = Brush.Stroke(Brass, 7);
        canvas.DrawCircle(middle, middle, 26, spokes);
        canvas.Draw($"M{middle} 16V68M16 {middle}H68", spokes);
    });

    public static Picture WoodenBox => Box("wooden power box", BoxWidth, canvas => Planks(canvas, BoxWidth, BoxHeight));

    public static Picture MetalBox(int width) => Box($"metal power box {width}", width, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, width - 2, BoxHeight - 2, 20), Steel, 14);
        foreach (var x in new[] { 18, width - 18 })
            foreach (var y in new[] { 18, BoxHeight / 2, BoxHeight - 20 })
                canvas.Clay(Brush.Oval(x, y, 7, 7), 0xE8EEFF, 3);
    });

    public static Picture Factor => Look.Paint("power factor", FactorSize, FactorSize, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, FactorSize - 2, FactorSize - 2, 16), Wood, 8);
        canvas.Clay(Brush.Rounded(12, 12, FactorSize - 12, FactorSize - 14, 12), Cream, 4, strength: 0.4f);
    });

    public static Picture Splinter => Look.Paint("power splinter", 60, 22, canvas => canvas.Clay(Brush.Rounded(2, 2, 58, 20, 6), Wood, 4));

    public static Picture Track => Look.Paint("power track", StripWidth, TrackHeight, canvas =>
    {
        using (var bed = Brush.Fill(0xFFA8693E))
            canvas.DrawRect(0, 24, StripWidth, TrackHeight - 24, bed);
        using (var sleepers = Brush.Fill(0xFF6E4530))
            for (var x = 0; x < StripWidth; x += 90)
                canvas.DrawRoundRect(x + 24, 26, 42, 52, 8, 8, sleepers);
        using var rail = Brush.Fill(0xFFD5DDF4);
        canvas.DrawRect(0, 14, StripWidth, 15, rail);
    }, sharpest: 1);

    public static Picture Bushes => Look.Paint("power bushes", StripWidth, BushesHeight, canvas =>
    {
        foreach (var (x, size, color) in new (int, int, Color)[]
            { (120, 80, 0x3F7F7A), (230, 56, 0x4F9484), (520, 66, 0x3F7F7A), (760, 92, 0x356E72), (880, 60, 0x4F9484), (1000, 44, 0x3F7F7A) })
            canvas.Clay(Brush.Oval(x, BushesHeight - size * 0.7f, size, size), color, 12, strength: 0.5f);
    }, sharpest: 1);

    /// <summary>Its platform runs along the upper edge of the train.</summary>
    public static Picture Station => Look.Paint("power station", StationWidth, StationHeight, canvas =>
    {
        const int floor = 420;
        canvas.Clay(Brush.Path("M96 150H444V430H96Z"), 0xF0B878, 14, strength: 0.6f);
        canvas.Clay(Brush.Path("M50 168L120 50H420L490 168Z"), 0x8E3F5A, 14, strength: 0.7f);
        foreach (var x in new[] { 136, 330 })
            canvas.Clay(Brush.Rounded(x, 214, x + 76, 318, 14), 0xFFE9A0, 5, strength: 0.4f);
        canvas.Clay(Brush.Rounded(232, 214, 310, 424, 12), 0x8A5636, 6, strength: 0.6f);
        canvas.Limb($"M880 {floor}V140", 16, Iron);
        canvas.Glow(880, 130, 130, 130, 0x90FFE08A);
        canvas.Clay(Brush.Oval(880, 130, 34, 40), 0xFFE9A0, 6);
        canvas.Clay(Brush.Rounded(6, floor + 20, StationWidth - 6, StationHeight - 4, 18), 0xA7644A, 10, strength: 0.5f);
        canvas.Clay(Brush.Rounded(0, floor, StationWidth, floor + 44, 16), 0xF3D9B4, 8, strength: 0.6f);
    }, sharpest: 1);

    private static Picture Box(string name, int width, Action<SKCanvas> body) => Look.Paint(name, width, BoxHeight, canvas =>
    {
        body(canvas);
        canvas.Clay(Brush.Rounded(34, 20, width - 34, BoxHeight - 24, 22), Cream, 5, strength: 0.4f);
    });

    private static void Planks(SKCanvas canvas, int width, int height)
    {
        const int planks = 4;
        for (var i = 0; i < planks; i++)
            canvas.Clay(Brush.Rounded(2, 2 + i * (height - 4) / planks, width - 2, (i + 1) * (height - 4) / planks, 10), Wood.Shade(i % 2 * 0.08f), 7);
        foreach (var x in new[] { 6, width - 28 })
            canvas.Clay(Brush.Rounded(x, 0, x + 22, height, 8), Wood.Shade(-0.18f), 6);
    }
}
