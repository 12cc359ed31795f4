using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The cabin of a ship on its way home, and what is seen from it.</summary>
static class RateArt
{
    public const int WindowWidth = 980, WindowHeight = 604, WindowTop = 604, DeskTop = 1200, Planet = 380;

    /// <summary>From one resource on the desk to the next.</summary>
    public const int Apart = 332;

    private const int Edge = 50, WarpFrames = 4;

    public static readonly Color Hull = 0xC07A48;

    private static readonly Color Steel = 0xC9D2EE, Trim = 0xFFE0A8;

    public static Tint[] Tints { get; } = [Tint.Purple, Tint.Teal, Tint.Pink];

    /// <summary>Its window lies 50 units in from both sides.</summary>
    public static Place Cabin => new("rate cabin", 1, land =>
    {
        land.Sky(land.Light.Sky.Shade(-0.12f), land.Light.Sky, land.Plaster, land.Plaster);
        foreach (var x in (float[])[20, land.Width - 20])
            land.Rod($"M{x}-20V{DeskTop + 40}", 44, Land.Steel);
        land.Rod($"M-20 {WindowTop - 54}H{land.Width + 20}", 30, Land.Steel);
        foreach (var x in (float[])[150, land.Width - 150])
            land.Canvas.Glow(x, WindowTop - 40, 190, 130, 0x90FFE3A0);
        var (left, right, bottom) = (Edge, land.Width - Edge, WindowTop + WindowHeight);
        land.Box(left - 22, WindowTop - 22, right + 22, bottom + 22, Land.Steel, 72);
        using (new SKAutoCanvasRestore(land.Canvas))
        {
            using var glass = Brush.Rounded(left, WindowTop, right, bottom, 54);
            land.Canvas.ClipPath(glass, antialias: true);
            land.Sky(0x141347, 0x141347, 0x2B2272, 0x5A3A92, 0x5A3A92);
            land.Haze(760, 800, 300, 4, 0x305A6BE0, 0x38E070C0);
            land.Stars(420);
        }
        land.Put(0, land.Height - Desk.Height, 1, () => Desk.Paint(land.Canvas));
    });

    /// <summary>In front of the captain, down to the stage's edge.</summary>
    public static Picture Desk => Look.Paint("rate desk", 1080, 1920 - DeskTop + 20, canvas =>
    {
        canvas.Clay(Brush.Path("M-40 30Q540 -16 1120 30V960H-40Z"), Hull, 22);
        using var trim = Brush.Stroke(Trim, 12);
        canvas.Draw("M-40 76Q540 30 1120 76", trim);
        using var seams = Brush.Stroke(0x40703A18, 7);
        canvas.Draw("M0 560H1080", seams);
        foreach (var x in (int[])[26, 1054])
            foreach (var y in (int[])[130, 520, 700])
                canvas.Clay(Brush.Oval(x, y, 11, 11), Steel, 4);
    });

    /// <summary>Counts the choices that are left.</summary>
    public static Picture Bulb(Tint tint, bool isLit) => Look.Paint($"{tint.Name} rate bulb {isLit}", 64, 64, canvas =>
    {
        if (isLit)
            canvas.Glow(32, 32, 32, 32, tint.Upper.WithAlpha(0.8f));
        canvas.Clay(Brush.Oval(32, 32, 22, 22), isLit ? tint.Lower : tint.Lower.Shade(-0.2f), 6);
        canvas.Shine(26, 24, 14, 8);
    });

    public static Picture Home => Look.Paint("rate home planet", Planet, Planet, canvas =>
    {
        const int middle = Planet / 2;
        canvas.Glow(middle, middle, middle, middle, 0x90FFD98A);
        using var globe = Brush.Oval(middle, middle, 150, 150);
        canvas.Clay(Brush.Oval(middle, middle, 150, 150), 0xFFB84D, 24);
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ClipPath(globe, antialias: true);
        canvas.Clay(Brush.Path("M20 210Q90 150 150 200Q190 250 130 300Q60 330 10 290Z"), 0x7FCF6A, 9);
        canvas.Clay(Brush.Path("M230 60Q300 70 350 140Q330 190 270 170Q220 130 230 60Z"), 0x7FCF6A, 9);
        canvas.Clay(Brush.Path("M220 270Q280 240 340 280V360H230Z"), 0x7FCF6A, 9);
    });

    public static Picture Stranger => Look.Paint("rate wrong planet", Planet, Planet, canvas =>
    {
        const int middle = Planet / 2;
        canvas.Glow(middle, middle, middle, middle, 0x80C06CFF);
        canvas.BothSides(() => canvas.Clay(Brush.Path("M92 92Q60 40 84 14Q122 30 140 66Z"), 0xFFE0A8, 7), middle);
        canvas.Clay(Brush.Oval(middle, middle + 8, 148, 144), 0x9A5BD8, 24);
        foreach (var (x, y, size) in new[] { (92, 250, 20), (284, 240, 24), (250, 300, 13), (120, 110, 13) })
            canvas.Clay(Brush.Oval(x, y, size, size * 0.8f), 0x7B42BC, 5);
        canvas.Eyes(middle, 170, 96, 32, Mood.Thinking);
        canvas.Mouth(middle, 254, 96, Mood.Sad);
    });

    /// <summary>Stars drawn out into lines, one picture after the other.</summary>
    public static Picture[] Warp => [.. Enumerable.Range(0, WarpFrames).Select(Streaks)];

    private static Picture Streaks(int frame) => Look.Paint($"rate warp {frame}", WindowWidth, WindowHeight, canvas =>
    {
        const int lines = 90, step = 137;
        using var glass = Brush.Rounded(0, 0, WindowWidth, WindowHeight, 54);
        canvas.ClipPath(glass, antialias: true);
        Color[] lights = [Color.White, 0x9FE3FF, 0xFFC8F0];
        canvas.Translate(WindowWidth / 2, WindowHeight / 2);
        for (var i = 0; i < lines; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(i * step % 360 + i * 0.7f));
            var near = 70 + (i * 53 + frame * 130) % 520;
            var far = near * 1.45f;
            using var line = Brush.Stroke(lights[i % lights.Length].WithAlpha(0.35f + near / 900f), 2 + near / 90f);
            canvas.DrawLine(cos * near, sin * near, cos * far, sin * far, line);
        }
    });
}
