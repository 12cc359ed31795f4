using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

static partial class PizzaArt
{
    public const int OvenWidth = 1000, OvenHeight = 840;

    /// <summary>Hungry, with a napkin round the neck.</summary>
    public static Cast.Creature Guest => Animals.Lion with
    {
        Name = "hungry lion",
        Chest = canvas =>
        {
            canvas.Clay(Brush.Path("M108 238H192L204 300Q176 344 150 352Q124 344 96 300Z"), 0xFFFFFF, 6);
            using var check = Brush.Stroke(0xE2543F, 9);
            canvas.Draw("M128 246V330M172 246V330M102 272H198M104 304H196", check);
        },
    };

    public static Cast.Creature Manager => Animals.Mouse.Wearing(Hat.Chef) with { Name = "pizza chef" };

    public static Place Pizzeria => new("pizzeria", 3, land =>
    {
        land.Wall();
        land.Joints(120, 56);
        land.Bunting(330, 60);
        using (land.At(Side.One, 80, -420))
            land.Window();
        using (land.At(Side.Other, 80, -420))
            land.Window();
        land.Chequers(land.Flooring, 0x50FFFFFF);
        land.Wainscot(150, 0xD98A6A);
        land.Corners(land.PotPlant, land.PotPlant, 1);
    });

    /// <summary>The table, seen from above like the pizza on it.</summary>
    public static Picture Table => Look.Paint("pizza table", 1010, 760, canvas =>
    {
        canvas.Shadow(505, 738, 1010);
        using var cloth = Brush.Rounded(6, 6, 1004, 740, 90);
        canvas.Clay(new SKPath(cloth), 0xFFF3E4, 16, strength: 0.6f);
        canvas.Save();
        canvas.ClipPath(cloth, antialias: true);
        using var stripe = Brush.Fill(0x38E2543F);
        for (var x = 30; x < 1010; x += 120)
            canvas.DrawRect(x, 0, 60, 724, stripe);
        for (var y = 20; y < 720; y += 120)
            canvas.DrawRect(0, y, 1010, 60, stripe);
        canvas.Restore();
    }, sharpest: 1);

    /// <summary>It looks the same however it is turned.</summary>
    public static Picture Board(int size) => Look.Paint($"pizza board {size}", size, size, canvas =>
    {
        var middle = size / 2f;
        canvas.Clay(Brush.Oval(middle, middle, middle, middle), 0x3E8F92);
        canvas.Clay(Brush.Oval(middle, middle, middle - 12, middle - 12), 0x7CCFCB);
    });

    public static Picture Boxes => Look.Paint("pizza boxes", 290, 300, canvas =>
    {
        canvas.Shadow(145, 284, 300);
        foreach (var (i, x) in new[] { 14, 4, 18, 8 }.Index())
        {
            var y = 222 - i * 54;
            canvas.Clay(Brush.Rounded(x, y, x + 262, y + 54, 10), i % 2 == 0 ? 0xF6E3C4u : 0xFFF1DCu, 8, strength: 0.6f);
            using var band = Brush.Fill(0xE2543F);
            canvas.DrawRect(x + 96, y + 14, 70, 22, band);
        }
    });

    /// <summary>Bricks round a mouth of fire.</summary>
    public static Picture Oven => Look.Paint("pizza oven", OvenWidth, OvenHeight, canvas =>
    {
        const string dome = "M10 836V420Q10 10 500 10Q990 10 990 420V836Z", mouth = "M130 760V430Q130 120 500 120Q870 120 870 430V760Z";
        using var wall = Brush.Path(dome);
        canvas.Clay(new SKPath(wall), Brick, 20);
        canvas.Save();
        canvas.ClipPath(wall, antialias: true);
        using var joint = Brush.Stroke(Brick.Shade(-0.14f), 7);
        for (var row = 0; row < 11; row++)
        {
            var y = 60 + row * 74;
            canvas.DrawLine(0, y, OvenWidth, y, joint);
            for (var x = row % 2 * 70 + 20; x < OvenWidth; x += 140)
                canvas.DrawLine(x, y, x, y + 74, joint);
        }
        canvas.Restore();
        canvas.Limb(mouth.TrimEnd('Z'), 52, 0xF7D9B4);
        using var opening = Brush.Path(mouth);
        using var heat = Brush.Radial(500, 640, 560, 0xFFB547, 0xB8452C, 0x4A2430);
        canvas.DrawPath(opening, heat);
        canvas.Clay(Brush.Rounded(40, 752, 960, 826, 24), 0xF7D9B4, 10);
    }, sharpest: 1);

    public static Picture Puff =>
        Look.Paint("oven puff", 180, 180, canvas => canvas.Clay(Brush.Polygon(90, 90, 84, 8, 0.85f, 0.6f), 0xF4F1FF));

    public static Picture Peel => Look.Paint("pizza peel", 660, 1300, canvas =>
    {
        canvas.Limb("M330 600V1280", 44, Wood);
        const string blade = "M330 6C560 6 654 160 654 330C654 520 480 640 360 700H300C180 640 6 520 6 330C6 160 100 6 330 6Z";
        canvas.Clay(Brush.Path(blade), 0xE7B47A, 12);
    }, sharpest: 1);
}
