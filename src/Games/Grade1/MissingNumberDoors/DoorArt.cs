using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>The place, its door, and the machine that locks it.</summary>
static partial class DoorArt
{
    public const int WingWidth = 235, DoorHeight = 700, KeyWidth = 175, KeyHeight = 220;
    private static readonly Color Steel = 0xB9C2E8, Gold = 0xFFC93D, Night = 0x23204F;

    /// <summary>The place with a step before the door and a post for the machine. Both are given as on the stage.</summary>
    public static Place Room(DoorCast cast, Vector2 threshold, Vector2 machine) => cast.Place().With("step and post", land =>
    {
        var floor = land.Height / 2 - threshold.Y;
        land.Put(land.Width / 2 + machine.X, floor, 1, () =>
        {
            land.Box(-36, threshold.Y - machine.Y, 36, -20, cast.Frame);
            land.Box(-110, -44, 110, 10, cast.Frame, radius: 20);
        });
        land.Put(land.Width / 2 + threshold.X, floor, 1, () => land.Box(-330, -30, 330, 56, cast.Frame, radius: 24));
    });

    public static Picture Beyond => Look.Paint("beyond the door", WingWidth * 2, DoorHeight, canvas =>
    {
        using (var light = Brush.Radial(WingWidth, 260, 460, 0xFFF6D0, 0xFFD36B, 0xF08A4B))
            canvas.DrawRect(0, 0, WingWidth * 2, DoorHeight, light);
        using var ground = Brush.Vertical(520, DoorHeight, 0xFFE9A8, 0xE89A48);
        canvas.Draw($"M110 520H360L470 {DoorHeight}H0Z", ground);
    });

    /// <param name="side">-1 for the left one. Together they show a keyhole.</param>
    public static Picture Wing(DoorCast cast, int side) => Look.Paint($"{cast.Name} wing {side}", WingWidth, DoorHeight, canvas =>
    {
        var (left, middle) = side < 0 ? (0, WingWidth) : (-WingWidth, 0);
        canvas.ClipRect(new(0, 0, WingWidth, DoorHeight));
        canvas.Clay(Brush.Rounded(0, -20, WingWidth, DoorHeight + 20, 4), cast.Door, 12);
        canvas.Clay(Brush.Rounded(34, 50, WingWidth - 34, 540, 30), cast.Door.Shade(0.2f), 10);
        Stripes(canvas, cast, Brush.Rounded(left, 590, left + WingWidth * 2, 660, 0));
        canvas.Clay(Brush.Oval(middle, 310, 140, 140), cast.Frame);
        canvas.Clay(Brush.Oval(middle, 310, 104, 104), 0xEEF0FC, 10);
        using var dark = Brush.Fill(Night);
        canvas.DrawCircle(middle, 284, 34, dark);
        canvas.Draw($"M{middle - 14} 300H{middle + 14}L{middle + 30} 376H{middle - 30}Z", dark);
    });

    public static Picture Frame(DoorCast cast) => Look.Paint($"{cast.Name} door frame", 600, 830, canvas =>
    {
        const string arch = "M4 828V130C4 60 50 30 120 30H480C550 30 596 60 596 130V828H526V190Q526 134 470 134H130Q74 134 74 190V828Z";
        canvas.Clay(Brush.Path(arch), cast.Frame, 14);
        for (var y = 190; y < 800; y += 116)
            foreach (var x in (float[])[39, 561])
                canvas.Clay(Brush.Oval(x, y, 11, 11), cast.Frame.Shade(-0.3f));
    });

    public static Picture Alarm(bool lit) => Look.Paint($"alarm {lit}", 180, 180, canvas =>
    {
        canvas.Scale(1.5f);
        if (lit)
            canvas.Glow(60, 56, 60, 56, 0xD0FF3B4E);
        canvas.Clay(Brush.Path("M30 90V56C30 20 90 20 90 56V90Z"), lit ? 0xFF4A5Eu : 0x9E3A5Au);
        canvas.Shine(48, 48, 24, 11, lit ? 0.9f : 0.35f, -50);
        canvas.Clay(Brush.Rounded(18, 84, 102, 110, 10), Steel);
    });

    public static Picture Machine(DoorCast cast) => Look.Paint($"{cast.Name} machine", 980, 690, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 976, 686, 76), cast.Casing, 20);
        canvas.Clay(Brush.Rounded(36, 22, 944, 436, 62), cast.Casing.Shade(0.55f), 6);
        canvas.Clay(Brush.Rounded(52, 36, 928, 422, 50), cast.Screen, 5);
        foreach (var x in (float[])[76, 904])
            canvas.Clay(Brush.Oval(x, 610, 22, 22), cast.Casing.Shade(0.55f));
    });

    /// <summary>Screwed over the machine.</summary>
    public static Picture Plate(DoorCast cast) => Look.Paint($"{cast.Name} plate", 940, 660, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 938, 658, 70), cast.Frame, 20);
        Stripes(canvas, cast, Brush.Rounded(140, 540, 800, 610, 20));
        foreach (var (x, y) in new[] { (76, 76), (864, 76), (76, 580), (864, 580) })
        {
            canvas.Clay(Brush.Oval(x, y, 34, 34), 0xEEF0FC);
            using var slot = Brush.Stroke(0x5D6288, 9);
            canvas.DrawLine(x - 16, y + 14, x + 16, y - 14, slot);
        }
        canvas.Translate(0, -26);
        canvas.Limb("M374 280V200C374 70 566 70 566 200V280", 54, 0xEEF0FC);
        canvas.Clay(Brush.Rounded(296, 250, 644, 530, 56), Gold);
        using var dark = Brush.Fill(Night);
        canvas.DrawCircle(470, 360, 38, dark);
        canvas.Draw("M454 380H486L500 462H440Z", dark);
    });

    public static Picture AnswerSlot => Look.Paint("answer slot", 290, 200, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 288, 198, 56), Gold, 10);
        canvas.Clay(Brush.Rounded(18, 18, 272, 182, 42), Night, 5);
    });

    /// <summary>Fills a shape with warning stripes, and uses it up.</summary>
    private static void Stripes(SKCanvas canvas, DoorCast cast, SKPath shape)
    {
        using (shape)
        {
            var box = shape.Bounds;
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            using var yellow = Brush.Fill(Gold);
            using var dark = Brush.Fill(cast.Stripe);
            canvas.DrawRect(box, yellow);
            for (var x = box.Left - 80; x < box.Right; x += 94)
                canvas.Draw($"M{x} {box.Bottom}l{box.Height} {-box.Height}h47l{-box.Height} {box.Height}Z", dark);
            canvas.Restore();
        }
    }
}
