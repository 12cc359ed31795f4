using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>The pastry shop, its counter and who meets there.</summary>
static class ShopArt
{
    /// <summary>The glass on the stage: its middle and its upper edge.</summary>
    public const int GlassY = -50, GlassTop = 190, GlassHeight = 480;

    /// <summary>The height of a customer's arms above the feet.</summary>
    public const int ArmsY = 120;

    private const int Width = 1080;

    private static readonly Color Pink = 0xFF8FB8, Brass = 0xFFC94A, Cream = 0xFFF6E6, Cocoa = 0x7A4A3C;

    /// <summary>For levels 1 to 5.</summary>
    public static IReadOnlyList<Cast.Creature> Chefs { get; } =
    [
        Chef(1, 0xA4AED8, 0xFF6FA5), Chef(2, 0xFFB25E, 0x3FB4F2), Chef(3, 0xF3E2CC, 0xA678F0), Chef(4, 0xB98A6A, 0xFFC23D),
        Chef(5, 0x7F86B8, 0xFF6F61),
    ];

    public static IReadOnlyList<Cast.Creature> Customers { get; } =
    [
        Animals.Dog.Wearing(Hat.Straw), Animals.Elephant.Wearing(Hat.Party), Animals.Lion, Animals.Penguin.Wearing(Hat.Bobble),
        Animals.Bear.Wearing(Hat.Cap),
    ];

    /// <summary>Without shelves of wares: the counter would hide them.</summary>
    public static Place Room => new("pastry shop", 1, land =>
    {
        land.Wall();
        land.Wallpaper();
        land.Chequers(0xFFE3B0, 0x60FFFFFF);
        land.Awning(0, -20, land.Width, 215, 9, land.Accent.Shade(0.25f));
        land.Box(385, 660, 695, 680, Land.Wood);
        foreach (var x in new[] { 440, 540, 640 })
            land.Put(x, 660, 1, land.Jar);
    });

    /// <summary>Its middle is that of the glass.</summary>
    public static Picture Counter => Look.Paint("pastry counter", Width, 900, canvas =>
    {
        canvas.Translate(Width / 2f, 450);
        PaintInside(canvas);
        PaintFront(canvas);
        canvas.Clay(Brush.Rounded(-580, -296, 580, -236, 20), Cream, 12);
    });

    /// <summary>A bright arch, to stand behind the treat that was chosen.</summary>
    public static Picture Light => Look.Paint("pastry counter light", 400, 480, canvas =>
    {
        const string arch = "M-184 214V-120Q-184-216-80-216H80Q184-216 184-120V214";
        canvas.Translate(200, 240);
        using var light = Brush.Radial(0, -40, 330, 0xFFFFFF, 0xFFF6D0, 0xFFDF94);
        canvas.Draw(arch + "Z", light);
        canvas.Limb(arch, 20, Brass);
    });

    /// <summary>The glass alone, for the instruction.</summary>
    public static Picture Case => Look.Paint("pastry case", Width, 510, canvas =>
    {
        canvas.Translate(Width / 2f, 250);
        using var frame = Brush.Rounded(-540, -250, 540, 260, 50);
        canvas.ClipPath(frame, antialias: true);
        PaintInside(canvas);
    });

    public static Picture Plate => Look.Paint("cake plate", 520, 150, canvas =>
    {
        canvas.Clay(Brush.Path("M236 50H284Q280 110 350 126V142H170V126Q240 110 236 50Z"), 0xE6E0FA);
        canvas.Clay(Brush.Oval(260, 42, 240, 38), 0xFFFFFF, 10);
        using var rim = Brush.Stroke(Pink, 6);
        canvas.DrawOval(260, 38, 190, 22, rim);
    });

    public static Picture Shutter => Look.Paint("counter shutter", Width, GlassHeight, canvas =>
    {
        const int slat = 60;
        for (var top = GlassHeight - slat; top >= 0; top -= slat)
            canvas.Clay(Brush.Rounded(-20, top - 2, Width + 20, top + slat + 2, 8), top / slat % 2 == 0 ? Cream : Pink.Shade(0.4f), 8);
        canvas.Clay(Brush.Rounded(470, GlassHeight - 42, 610, GlassHeight - 18, 12), Brass);
    });

    private static Cast.Creature Chef(int level, Color fur, Color scarf) => Animals.Cat with
    {
        Name = $"pastry chef {level}", Skin = fur, Suit = 0xFFFFFF, Gloves = fur, Boots = Cocoa, Hat = Hat.Chef,
        Back = canvas => canvas.Limb("M200 346C262 372 290 330 274 268", 24, fur),
        Ears = canvas => canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Path("M62 140Q40 80 52 52Q92 60 124 94Z"), fur);
            canvas.Clay(Brush.Path("M72 118Q60 88 64 70Q88 78 102 96Z"), 0xFFB3C7);
        }),
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M104 244H196L150 300Z"), scarf);
            canvas.BothSides(() => canvas.Clay(Brush.Oval(128, 308, 7, 7), Brass));
        },
    };

    private static void PaintInside(SKCanvas canvas)
    {
        using var back = Brush.Vertical(-240, 240, Cocoa.Shade(-0.15f), Cocoa.Shade(0.2f));
        canvas.DrawRect(-540, -250, Width, 500, back);
        using var stripe = Brush.Fill(0x14FFFFFF);
        for (var x = -520; x < 540; x += 80)
            canvas.DrawRect(x - 20, -250, 40, 500, stripe);
        canvas.Clay(Brush.Rounded(-580, 206, 580, 260, 4), 0xE8B47C, 8);
    }

    private static void PaintFront(SKCanvas canvas)
    {
        canvas.Clay(Brush.Rounded(-580, 240, 580, 420, 10), Pink, 10);
        canvas.Clay(Brush.Rounded(-580, 400, 580, 440, 10), Cocoa.Shade(0.25f), 8);
        for (var x = -540; x <= 540; x += 90)
            canvas.Clay(Brush.Oval(x, 274, 47, 42), Cream, 8);
        canvas.Clay(Brush.Rounded(-580, 236, 580, 274, 10), Cream, 8);
    }
}
