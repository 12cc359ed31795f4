using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>An evening train with powers on board. It heads right.</summary>
static class PowerArt
{
    public const int EngineHeight = 350, BoxHeight = 224, NumberBoxWidth = 230, FactorPitch = 112, FactorSize = 104;

    public const int HatchWidth = 116, HatchHeight = 236;

    public const int WheelSize = 84, StripWidth = 1080, TrackHeight = 96, BushesHeight = 190, VillageHeight = 540, FenceHeight = 130, StationWidth = 1000, StationHeight = 760;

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

    public static Picture WoodenBox(int width) => Box($"wooden power box {width}", width, canvas => Planks(canvas, width, BoxHeight));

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

    /// <summary>Boxes leave the belt through one and come back through another.</summary>
    public static Picture Hatch => Look.Paint("power hatch", HatchWidth, HatchHeight, canvas =>
    {
        canvas.Clay(Brush.Path($"M2 {HatchHeight}V58Q2 2 58 2Q114 2 114 58V{HatchHeight}Z"), Steel, 10);
        canvas.Clay(Brush.Path($"M20 {HatchHeight}V62Q20 20 58 20Q96 20 96 62V{HatchHeight}Z"), Iron, 4, strength: 0.4f);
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

    /// <summary>Far off, with its lights on.</summary>
    public static Picture Village => Look.Paint("power village", StripWidth, VillageHeight, canvas =>
    {
        const int ground = 360;
        Color hill = 0x5E86B8, wall = 0x6C93BE, roof = 0x5279A9, pine = 0x5C8CA8, light = 0xFFE9A0;
        foreach (var (x, height) in new[] { (60, 250), (400, 300), (480, 210), (930, 270), (1010, 200) })
            for (var tier = 0; tier < 3; tier++)
            {
                var (top, half) = (ground - height + tier * height / 5, 34 + tier * 14);
                canvas.Clay(Brush.Path($"M{x} {top}L{x + half} {top + height * 3 / 5}H{x - half}Z"), pine, 6, strength: 0.4f);
            }
        foreach (var (x, width, height) in new[] { (150, 170, 130), (560, 150, 110) })
        {
            var eaves = ground - height;
            canvas.Clay(Brush.Rounded(x, eaves, x + width, ground + 20, 8), wall, 8, strength: 0.4f);
            canvas.Clay(Brush.Path($"M{x - 22} {eaves + 8}L{x + width / 2} {eaves - 84}L{x + width + 22} {eaves + 8}Z"), roof, 8, strength: 0.4f);
            foreach (var window in new[] { x + 26, x + width - 62 })
                canvas.Clay(Brush.Rounded(window, eaves + 34, window + 36, eaves + 76, 8), light, 3, strength: 0.3f);
        }
        canvas.Clay(Brush.Path($"M790 130H850L880 {ground + 20}H760Z"), wall, 10, strength: 0.4f);
        canvas.Clay(Brush.Path("M778 136Q820 50 862 136Z"), roof, 8, strength: 0.4f);
        canvas.Clay(Brush.Rounded(804, 200, 836, 244, 10), light, 3, strength: 0.3f);
        canvas.Limb("M730 50L910 210M900 40L740 220", 12, 0xB9CFE6);
        using var slope = Brush.Fill(hill);
        canvas.Draw($"M0 {ground}Q180 {ground - 30} 360 {ground}T720 {ground}T{StripWidth} {ground}V{VillageHeight}H0Z", slope);
    }, sharpest: 1);

    public static Picture Fence => Look.Paint("power fence", StripWidth, FenceHeight, canvas =>
    {
        Color rail = 0xDDA06A, post = 0xCB8B58;
        foreach (var y in new[] { 40, 78 })
            canvas.Clay(Brush.Rounded(-20, y, StripWidth + 20, y + 18, 6), rail, 5, strength: 0.5f);
        for (var x = 75; x < StripWidth; x += 180)
            canvas.Clay(Brush.Rounded(x, 8, x + 30, FenceHeight - 8, 10), post, 6, strength: 0.5f);
    }, sharpest: 1);

    /// <summary>Its platform runs along the upper edge of the train.</summary>
    public static Picture Station => Look.Paint("power station", StationWidth, StationHeight, canvas =>
    {
        const int floor = 420;
        canvas.Clay(Brush.Path("M66 170H330V430H66Z"), 0xF0B878, 14, strength: 0.6f);
        canvas.Clay(Brush.Path("M22 188L82 84H314L374 188Z"), 0x8E3F5A, 14, strength: 0.7f);
        foreach (var x in new[] { 92, 242 })
            canvas.Clay(Brush.Rounded(x, 226, x + 62, 312, 14), 0xFFE9A0, 5, strength: 0.4f);
        canvas.Clay(Brush.Rounded(166, 226, 230, 424, 12), 0x8A5636, 6, strength: 0.6f);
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
