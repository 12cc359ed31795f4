using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>The room, its door, the machine that locks it, and what is seen of the hero from near.</summary>
static class DoorArt
{
    public const int WingWidth = 235, DoorHeight = 700, KeyHeight = 220;
    private static readonly Color Steel = 0xB9C2E8, Gold = 0xFFC93D, Night = 0x23204F;

    /// <param name="floor">From the upper edge.</param>
    public static Picture Room(DoorCast cast, float floor) => Look.Paint($"{cast.Name} room", 1080, 1920, canvas =>
    {
        Plates(canvas, cast, 216, floor);
        canvas.Limb($"M-20 420H30Q70 420 70 460V{floor}", 30, cast.Wall.Shade(0.3f));
        canvas.Limb("M384 870H500", 14, cast.Wall.Shade(0.25f));
        using (var ground = Brush.Vertical(floor, 1920, cast.Wall.Shade(-0.3f), cast.Wall.Shade(0.12f), cast.Wall.Shade(-0.2f)))
            canvas.DrawRect(0, floor, 1080, 1920 - floor, ground);
        using (var joint = Brush.Stroke(Night.WithAlpha(0.22f), 4))
        {
            for (var i = -6; i <= 6; i++)
                canvas.DrawLine(540 + i * 130, floor, 540 + i * 290, 1920, joint);
            foreach (var y in (float[])[70, 170, 310, 500])
                canvas.DrawLine(0, floor + y, 1080, floor + y, joint);
        }
        canvas.Clay(Brush.Rounded(-20, floor - 36, 1100, floor + 4, 6), cast.Wall.Shade(-0.35f), 7);
        canvas.Glow(765, floor + 90, 460, 130, 0x60FFE9A8);
        Stripes(canvas, Brush.Path($"M500 {floor}H1030L1076 {floor + 56}H470Z"));
        Look.Vignette().Paint(canvas);
    }, sharpest: 1);

    /// <summary>The room's wall from near.</summary>
    public static Picture Wall(DoorCast cast) => Look.Paint($"{cast.Name} wall", 1080, 1920, canvas => Plates(canvas, cast, 540, 1920), sharpest: 1);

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
        Stripes(canvas, Brush.Rounded(left, 590, left + WingWidth * 2, 660, 0));
        canvas.Clay(Brush.Oval(middle, 310, 140, 140), Steel);
        canvas.Clay(Brush.Oval(middle, 310, 104, 104), 0xEEF0FC, 10);
        using var dark = Brush.Fill(Night);
        canvas.DrawCircle(middle, 284, 34, dark);
        canvas.Draw($"M{middle - 14} 300H{middle + 14}L{middle + 30} 376H{middle - 30}Z", dark);
    });

    public static Picture Frame => Look.Paint("door frame", 600, 830, canvas =>
    {
        canvas.Clay(Brush.Path("M4 828V130C4 60 50 30 120 30H480C550 30 596 60 596 130V828H526V190Q526 134 470 134H130Q74 134 74 190V828Z"), Steel, 14);
        for (var y = 190; y < 800; y += 116)
            foreach (var x in (float[])[39, 561])
                canvas.Clay(Brush.Oval(x, y, 11, 11), 0x7A82B0);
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

    public static Picture Machine => Look.Paint("door machine", 980, 690, canvas =>
    {
        Look.Board(980, 690).Paint(canvas);
        canvas.Translate(50, 26);
        Look.Display(880, 400).Paint(canvas);
    });

    /// <summary>Screwed over the machine.</summary>
    public static Picture Plate => Look.Paint("machine plate", 940, 660, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 938, 658, 70), 0x8C97D2, 20);
        Stripes(canvas, Brush.Rounded(140, 540, 800, 610, 20));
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

    /// <summary>A coloured tile with a white field, on which a number of any colour can be read.</summary>
    public static Picture Key(int index, int width) => Look.Paint($"number key {index}", width, KeyHeight, canvas =>
    {
        Look.Tile(index).Up(width, KeyHeight).Paint(canvas);
        using var field = Brush.Vertical(34, 176, 0xFFFFFF, 0xEFECFF);
        canvas.DrawRoundRect(new SKRect(18, 32, width - 18, 174), 34, 34, field);
    });

    /// <summary>As wide as the stage, with the watch in its middle.</summary>
    public static Picture Arm(DoorCast cast) => Look.Paint($"{cast.Name} arm", 1080, 200, canvas =>
    {
        canvas.Clay(Brush.Rounded(400, 52, 680, 156, 40), cast.Skin);
        foreach (var (y, end) in new[] { (160, 806), (126, 826), (92, 834), (58, 820) })
            canvas.Limb($"M730 {y}H{end}", 40, cast.Skin);
        canvas.Clay(Brush.Rounded(616, 32, 780, 184, 64), cast.Skin);
        canvas.Limb("M672 62Q700 24 748 22", 40, cast.Skin);
        canvas.Clay(Brush.Path("M-40 14L420 34V174L-40 194Z"), cast.Sleeve, 18);
        canvas.Clay(Brush.Rounded(400, 28, 452, 180, 18), 0xF4F5FF);
        canvas.Clay(Brush.Rounded(500, 38, 580, 170, 14), 0xF0455E);
        canvas.Clay(Brush.Oval(540, 100, 66, 66), Gold);
        canvas.Clay(Brush.Oval(540, 100, 46, 46), 0x7FEBFF);
        canvas.Shine(524, 82, 34, 16);
    });

    /// <summary>Points up, with its fingertip at 35 % of the width.</summary>
    public static Picture Finger(DoorCast cast) => Look.Paint($"{cast.Name} finger", 240, 640, canvas =>
    {
        foreach (var (x, top) in new[] { (130, 128), (168, 140), (202, 160) })
            canvas.Limb($"M{x} 230V{top}", 44, cast.Skin);
        canvas.Limb("M84 220V28", 52, cast.Skin);
        canvas.Limb("M72 262L28 196", 46, cast.Skin);
        canvas.Clay(Brush.Rounded(54, 164, 226, 340, 66), cast.Skin);
        canvas.Clay(Brush.Path("M68 340H212L228 680H52Z"), cast.Sleeve, 18);
        canvas.Clay(Brush.Rounded(58, 312, 222, 364, 18), 0xF4F5FF);
    });

    public static Picture Beam => Look.Paint("watch beam", 960, 124, canvas =>
    {
        using var light = Brush.Vertical(0, 124, 0x284FE3FF, 0xB0A8F4FF);
        canvas.Draw("M0 0H960L500 124H460Z", light);
    });

    /// <summary>Screen of light in the air.</summary>
    public static Picture Hologram(float width, float height) => Look.Paint("hologram", width, height, canvas =>
    {
        using var body = Brush.Vertical(0, height, 0x704FE3FF, 0x904FA8FF, 0x704F7BFF);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 54, 54, body);
        using var line = Brush.Fill(Color.White.WithAlpha(0.09f));
        for (var y = 30f; y < height - 28; y += 12)
            canvas.DrawRect(18, y, width - 36, 4, line);
        using var halo = Brush.Stroke(0x80A8F4FF, 12);
        halo.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 54, 54, halo);
        using var rim = Brush.Stroke(0xD8FBFF, 4);
        canvas.DrawRoundRect(8, 8, width - 16, height - 16, 54, 54, rim);
    });

    /// <summary>A wall of riveted plates, down to this height.</summary>
    private static void Plates(SKCanvas canvas, DoorCast cast, float size, float bottom)
    {
        using (var paint = Brush.Vertical(0, bottom, cast.Wall.Shade(-0.5f), cast.Wall, cast.Wall.Shade(0.08f), cast.Wall.Shade(-0.15f)))
            canvas.DrawRect(0, 0, 1080, bottom, paint);
        using var joint = Brush.Stroke(Night.WithAlpha(0.22f), size / 50);
        using var rivet = Brush.Fill(Color.White.WithAlpha(0.12f));
        for (var y = 0f; y < bottom; y += size)
            for (var x = 0f; x < 1080; x += size)
            {
                canvas.DrawRoundRect(x, y, size, size, size / 14, size / 14, joint);
                for (var corner = 0; corner < 4; corner++)
                    canvas.DrawCircle(x + size * (0.1f + corner % 2 * 0.8f), y + size * (0.1f + corner / 2 * 0.8f), size / 40, rivet);
            }
    }

    /// <summary>Fills a shape with warning stripes, and uses it up.</summary>
    private static void Stripes(SKCanvas canvas, SKPath shape)
    {
        using (shape)
        {
            var box = shape.Bounds;
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            using var yellow = Brush.Fill(Gold);
            using var dark = Brush.Fill(Night);
            canvas.DrawRect(box, yellow);
            for (var x = box.Left - 80; x < box.Right; x += 94)
                canvas.Draw($"M{x} {box.Bottom}l{box.Height} {-box.Height}h47l{-box.Height} {box.Height}Z", dark);
            canvas.Restore();
        }
    }
}
