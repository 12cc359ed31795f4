using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>A launch site in the snow: two glass tanks, the desk's controls, and a plump rocket with a chick on board.</summary>
static class LaunchArt
{
    public const int TrackWidth = 800, TrackHeight = 76;

    /// <summary>Each tank stands this far from the middle of the pair.</summary>
    public const int TankX = 152;

    private const int CellHeight = 26, FuelWidth = 156, FuelHeight = CellHeight * FuelSum.Most;
    private const uint Steel = 0x8A92BC, Navy = 0x44509E, Gold = 0xFFC93D, Red = 0xF0455E, Ink = 0x3A2A8C;
    private const string Hull = "M0-390C110-320 160-170 160-10C160 110 138 200 104 262H-104C-138 200-160 110-160-10C-160-170-110-320 0-390Z";

    public static Cast.Creature Chief => Animals.Penguin.Wearing(Hat.Bobble);

    /// <summary>Around the middle of the glass. The cap holds the number.</summary>
    public static Picture Tank(Tint tint) => Look.Paint($"{tint.Name} fuel tank", 230, 900, canvas =>
    {
        canvas.Translate(115, 450);
        canvas.Clay(Brush.Rounded(-100, -285, 100, 285, 36), tint.Lip, 8);
        using var glass = Brush.Vertical(-270, 270, 0xFFFFFF, 0xDDEBFA);
        canvas.DrawRoundRect(new SKRect(-88, -272, 88, 272), 22, 22, glass);
        Cells(canvas, _ => Brush.Fill(0x226F86C0));
        canvas.Clay(Brush.Rounded(-112, 266, 112, 326, 24), tint.Lower, 12);
        canvas.Clay(Brush.Rounded(-108, -436, 108, -266, 56), tint.Lower, 14);
        using var face = Brush.Fill(0xFFFFFF);
        canvas.DrawRoundRect(new SKRect(-90, -420, 90, -288), 42, 42, face);
    });

    /// <summary>A full tank. Every other five is paler, so that the cells can be counted at a glance.</summary>
    public static Picture Fuel(Tint tint) => Look.Paint($"{tint.Name} fuel", FuelWidth, FuelHeight, canvas =>
    {
        canvas.Translate(FuelWidth / 2, FuelHeight / 2);
        Cells(canvas, cell => Brush.Fill(cell / 5 % 2 == 0 ? tint.Lower : tint.Upper));
        using var shine = Brush.Stroke(0x60FFFFFF, 14);
        canvas.Draw($"M-54{-FuelHeight / 2}v{FuelHeight}", shine);
    });

    /// <summary>Lies across both tanks at the height of ten.</summary>
    public static Picture TenLine => Look.Paint("ten line", 540, 110, canvas =>
    {
        using var line = Brush.Stroke(Ink, 7);
        canvas.Draw("M12 55H528", line);
        canvas.Clay(Brush.Oval(270, 55, 52, 52), Gold, 8);
    });

    /// <summary>What the tanks stand on, with the pipe that joins them.</summary>
    public static Picture Stand => Look.Paint("tank stand", 580, 150, canvas =>
    {
        canvas.Clay(Brush.Rounded(200, 20, 380, 60, 12), Steel, 8);
        canvas.Clay(Brush.Oval(290, 40, 28, 28), Red, 6);
        canvas.Clay(Brush.Rounded(4, 66, 576, 120, 24), Navy, 10);
    });

    public static Picture Track(Tint tint) => Look.Paint($"{tint.Name} fuel track", TrackWidth, TrackHeight, canvas =>
        canvas.Clay(Brush.Rounded(0, 2, TrackWidth, TrackHeight - 2, 36), tint.Lower, 12));

    public static Picture Thumb => Look.Paint("fuel thumb", 176, 176, canvas =>
    {
        canvas.Clay(Brush.Oval(88, 88, 85, 85), Gold, 14);
        using var ink = Brush.Stroke(Ink, 16);
        canvas.Draw("M66 60L38 86L66 112M110 60L138 86L110 112", ink);
    });

    public static Picture Pad => Look.Paint("launch pad", 470, 130, canvas =>
    {
        canvas.Clay(Brush.Rounded(10, 50, 460, 124, 36), Navy, 12);
        canvas.Clay(Brush.Oval(235, 56, 226, 44), 0xB9C0DE, 8);
        using var ring = Brush.Stroke(Gold, 10);
        canvas.DrawOval(235, 54, 170, 26, ring);
    });

    public static Picture Rocket(Mood passenger) => Look.Paint($"plump rocket {passenger}", 460, 800, canvas =>
    {
        canvas.Translate(230, 400);
        canvas.Clay(Brush.Path("M-66 250H66L88 322Q90 334 76 334H-76Q-90 334-88 322Z"), Steel, 12);
        for (var side = 0; side < 2; side++)
        {
            canvas.Clay(Brush.Path("M130 50C210 110 232 240 212 372C208 392 186 392 180 372C166 310 140 262 90 240Z"), Red, 20);
            canvas.Scale(-1, 1);
        }
        canvas.Clay(Brush.Path(Hull), 0xFFF6E0, 40);
        Clip(canvas, Brush.Path(Hull));
        canvas.Clay(Brush.Path("M-200-420H200V-236Q0-180-200-236Z"), Red, 30);
        canvas.Clay(Brush.Path("M-200 186Q0 230 200 186V290H-200Z"), 0x20B8B0, 12);
        canvas.Clay(Brush.Polygon(0, 118, 52, 5, 0.5f), Gold, 8);
        canvas.Clay(Brush.Oval(0, -66, 116, 116), 0x20B8B0, 12);
        canvas.Clay(Brush.Oval(0, -66, 94, 94), 0xBFEFFF, 8);
        Clip(canvas, Brush.Oval(0, -66, 94, 94));
        var chick = Animals.Penguin.Feeling(passenger, 290);
        canvas.Translate(-chick.Width / 2f, -200);
        chick.Paint(canvas);
    });

    /// <summary>An igloo with a radio mast, and a sledge of fuel. The desks hide them until the launch.</summary>
    public static void Camp(Land land)
    {
        land.Put(land.Width / 2 - 240, land.Height / 2 + 620, 1, () =>
        {
            land.Rod("M70-170V-270", 12, Land.Steel);
            land.Ball(70, -280, 20, Red);
            land.Patterned("M-190 0C-190-270 190-270 190 0Z", 0xC4E2FA, () =>
                land.Line("M-200-65H200M-200-130H200M-110 0V-65M110 0V-65M-60-65V-130M60-65V-130M0-130V-210", 6, 0x90FFFFFF));
            land.Flat("M-56 0C-56-140 56-140 56 0Z", 0x6F86C0);
        });
        land.Put(land.Width / 2 + 250, land.Height / 2 + 620, 1, () =>
        {
            land.Box(-130, -190, -10, -50, 0xFF8FBC, radius: 26);
            land.Box(5, -190, 125, -50, 0x7FB8FF, radius: 26);
            land.Line("M-126-150H-14M-126-92H-14M9-150H121M9-92H121", 8, 0x90FFFFFF);
            land.Rod("M-160-4H150Q200-4 196-56M-100-4V-40M100-4V-40", 14, Land.Steel);
            land.Box(-155, -58, 150, -32, Land.Wood, radius: 12);
        });
    }

    private static void Clip(SKCanvas canvas, SKPath shape)
    {
        using (shape)
            canvas.ClipPath(shape, antialias: true);
    }

    /// <summary>From the bottom up, around the canvas's origin.</summary>
    private static void Cells(SKCanvas canvas, Func<int, SKPaint> paintOf)
    {
        for (var cell = 0; cell < FuelSum.Most; cell++)
        {
            var top = FuelHeight / 2 - (cell + 1) * CellHeight;
            using var paint = paintOf(cell);
            canvas.DrawRoundRect(new SKRect(-FuelWidth / 2, top + 2, FuelWidth / 2, top + CellHeight - 2), 9, 9, paint);
        }
    }
}
