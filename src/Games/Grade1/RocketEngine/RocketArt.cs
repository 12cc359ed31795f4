using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>The rocket and its pieces. All point to the right.</summary>
static class RocketArt
{
    public const int ThrusterHeight = 230;

    /// <summary>From the rocket's middle: a round tail for the ports, and a nose.</summary>
    private const string Hull = "M-640 0C-640-380-380-660 40-660C560-660 980-330 1150 0C980 330 560 660 40 660C-380 660-640 380-640 0Z";

    public static Picture Rocket => Look.Paint("big rocket", 2400, 1900, canvas =>
    {
        canvas.Translate(1200, 950);
        canvas.Clay(Brush.Path("M700-460C560-740 300-900 30-900C130-800 150-700 140-600Z"), 0xF0455E, 40);
        canvas.Clay(Brush.Path("M700 460C560 740 300 900 30 900C130 800 150 700 140 600Z"), 0xF0455E, 40);
        canvas.Clay(Brush.Path(Hull), 0xEEF0FC, 90);
        canvas.Save();
        using (var hull = Brush.Path(Hull))
            canvas.ClipPath(hull, antialias: true);
        canvas.Clay(Brush.Path("M760-700Q640 0 760 700H1300V-700Z"), 0xF0455E, 70);
        using (var stripe = Brush.Vertical(-660, 660, 0x7E94FF, 0x4552E0))
            canvas.Draw("M-70-700Q-190 0-70 700H30Q-90 0 30-700Z", stripe);
        Tail(canvas);
        canvas.Restore();
        canvas.Clay(Brush.Oval(330, 0, 240, 240), 0x5566D6);
        canvas.Clay(Brush.Oval(330, 0, 186, 186), 0x9FE4FF);
        canvas.Save();
        using (var window = Brush.Oval(330, 0, 180, 180))
            canvas.ClipPath(window, antialias: true);
        canvas.Translate(143, -190);
        Cast.Alien(Mood.Happy, 500).Paint(canvas);
        canvas.Restore();
        canvas.Shine(240, -100, 90, 36);
    }, sharpest: 1);

    /// <summary>This is what a child sees from near: a red cap behind a riveted ring.</summary>
    private static void Tail(SKCanvas canvas)
    {
        using (var cap = Brush.Vertical(-660, 660, 0xFF8C96, 0xF0455E, 0xB82A50))
            canvas.Draw("M-230-700Q-430 0-230 700H-700V-700Z", cap);
        canvas.Clay(Brush.Path("M-230-700Q-430 0-230 700H-170Q-370 0-170-700Z"), 0xFFC93D, 14);
        for (var y = -560; y <= 560; y += 112)
            canvas.Clay(Brush.Oval(-300 + y * y / 4900f, y, 13, 13), 0xFFF6D8);
    }

    /// <summary>A nozzle, a body for the text, and a peg that slides into the port.</summary>
    public static Picture Thruster(Tint tint) => Look.Paint($"{tint.Name} side thruster", RocketEnginNear_Thruster.Width, ThrusterHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(430, 70, 518, 160, 22), 0xB9C0DE);
        canvas.Clay(Brush.Path("M110 62L24 16C10 10 2 16 2 30V200C2 214 10 220 24 214L110 168Z"), 0x8A92BC);
        using (var rib = Brush.Stroke(0x50282C50, 7))
            canvas.Draw("M30 32V198M58 46V184", rib);
        canvas.Translate(80, 0);
        Look.Tile(tint).Up(380, ThrusterHeight).Paint(canvas);
    });

    public static Picture Port(int height) => Look.Paint("side port", RocketPort.Width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, RocketPort.Width - 2, height - 2, 64), 0x8C94C0, 14);
        canvas.Translate(24, 22);
        Look.Display(RocketPort.Width - 48, height - 44).Paint(canvas);
    });

    public static Picture Socket => Look.Paint("thruster socket", 440, ThrusterHeight, canvas =>
    {
        using (var glass = Brush.Fill(Color.White.WithAlpha(0.14f)))
            canvas.DrawRoundRect(new SKRect(6, 6, 434, ThrusterHeight - 6), 54, 54, glass);
        Look.DashedSlot(440, ThrusterHeight).Paint(canvas);
    });
}
