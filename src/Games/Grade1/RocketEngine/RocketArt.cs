using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>The rocket stands upright; its thrusters plug into its left side and push it to the right.</summary>
static class RocketArt
{
    public const int SignSize = 176, SocketWidth = 440;

    private const uint Red = 0xF0455E, Gold = 0xFFC93D, Orange = 0xF5821F, Steel = 0x8A92BC, Ink = 0x3A2A8C;

    /// <summary>From the rocket's middle, y running down.</summary>
    private const string Hull = "M0-860C190-770 350-600 350-330V300C350 420 320 500 280 550"
        + "H-280C-320 500-350 420-350 300V-330C-350-600-190-770 0-860Z";

    private const string Fin = "M300 150C410 220 440 400 425 630C422 655 398 658 388 636C360 570 320 540 240 520Z";

    /// <summary>Where somebody stands on the launch tower, on the stage.</summary>
    public static readonly Vector2 TowerTop = new(-335, 245);

    public static Cast.Creature Pilot => Animals.Rabbit with { Name = "pilot rabbit", Suit = Orange };

    public static Picture Rocket => Look.Paint("upright rocket", 880, 1740, canvas =>
    {
        canvas.Translate(440, 870);
        canvas.Clay(Brush.Path("M-130 520H130L180 625Q184 640 165 640H-165Q-184 640-180 625Z"), Steel, 20);
        for (var side = 0; side < 2; side++)
        {
            canvas.Clay(Brush.Path(Fin), Red, 30);
            canvas.Scale(-1, 1);
        }
        canvas.Clay(Brush.Path(Hull), 0xF6F7FF, 70);
        using (var hull = Brush.Path(Hull))
            canvas.ClipPath(hull, antialias: true);
        canvas.Clay(Brush.Path("M-400-900H400V-550Q0-490-400-550Z"), Red, 50);
        canvas.Clay(Brush.Path("M-400-560Q0-500 400-560V-526Q0-466-400-526Z"), Gold, 10);
        canvas.Clay(Brush.Path("M-400 478Q0 520 400 478V600H-400Z"), 0x5566D6, 14);
        canvas.Clay(Brush.Polygon(0, -660, 84, 5, 0.5f), Gold, 10);
    }, sharpest: 1);

    public static Picture Window => Look.Paint("rocket window", 260, 260, canvas =>
    {
        canvas.Clay(Brush.Oval(130, 130, 126, 126), 0x5566D6);
        canvas.Clay(Brush.Oval(130, 130, 96, 96), 0x9FE4FF);
        canvas.Shine(100, 86, 44, 20);
    });

    /// <summary>A nozzle, a body for the text, and a peg that slides into the port.</summary>
    public static Picture Thruster(Tint tint, int height) =>
        Look.Paint($"{tint.Name} side thruster", RocketEnginNear_Thruster.Width, height, canvas =>
        {
            var (middle, foot) = (height / 2, height - 18);
            canvas.Clay(Brush.Rounded(430, middle - 45, 518, middle + 45, 22), 0xB9C0DE);
            canvas.Clay(Brush.Path($"M90 {middle - 50}L22 18Q2 8 2 32V{foot - 14}Q2 {foot + 10} 22 {foot}L90 {middle + 50}Z"), Steel);
            canvas.Translate(50, 0);
            Look.Tile(tint).Up(420, height).Paint(canvas);
        });

    public static Picture Port(int width, int height) => Look.Paint("side port", width, height, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, width - 2, height - 2, 64), 0x8C94C0, 14);
        canvas.Translate(16, 14);
        Look.Display(width - 32, height - 28).Paint(canvas);
    });

    /// <summary>Painted, since the letters' own = and × are far smaller than their digits.</summary>
    public static Picture Sign(bool multiplies) => Look.Paint(multiplies ? "times plate" : "equals plate", SignSize, SignSize, canvas =>
    {
        canvas.Translate(SignSize / 2f, SignSize / 2f);
        canvas.Clay(Brush.Oval(0, 0, 86, 86), Gold, 10);
        using var ink = Brush.Stroke(Ink, 26);
        canvas.Draw(multiplies ? "M-36-36L36 36M36-36L-36 36" : "M-44-25H44M-44 25H44", ink);
    });

    /// <summary>Lies over the equals sign of a pair that isn't equal.</summary>
    public static Picture Slash => Look.Paint("unequal slash", SignSize, SignSize, canvas =>
    {
        using var ink = Brush.Stroke(Tint.Red.Lip, 24);
        canvas.Draw($"M{SignSize / 2 + 34} {SignSize / 2 - 62}L{SignSize / 2 - 34} {SignSize / 2 + 62}", ink);
    });

    /// <summary>The empty shape of a thruster, with the question in it.</summary>
    public static Picture Socket(int height) => Look.Paint("thruster socket", SocketWidth, height, canvas =>
    {
        var outline = new SKRect(10, 10, SocketWidth - 10, height - 10);
        using var glass = Brush.Vertical(0, height, 0xF0FFFFFF, 0xF0FFF1D2);
        canvas.DrawRoundRect(outline, 54, 54, glass);
        using var dashes = Brush.Stroke(Ink, 9);
        dashes.PathEffect = SKPathEffect.CreateDash([26, 24], 0);
        canvas.DrawRoundRect(outline, 54, 54, dashes);
        canvas.Translate(SocketWidth / 2f - 10, height / 2f);
        using var ink = Brush.Stroke(Orange, 26);
        canvas.Draw("M-32-30C-30-68 34-68 34-28C34-4 0-6 0 16M0 56v1", ink);
    });

    /// <summary>The hero's wish: nothing that could be taken for a piece.</summary>
    public static Picture Wish => Look.Paint("wish cloud", 380, 560, canvas =>
    {
        canvas.Clay(Brush.Oval(190, 135, 186, 130), 0xFFFFFF, 14);
        canvas.Clay(Brush.Oval(170, 325, 44, 38), 0xFFFFFF, 8);
        canvas.Clay(Brush.Oval(185, 430, 30, 26), 0xFFFFFF, 6);
        canvas.Clay(Brush.Oval(205, 520, 18, 16), 0xFFFFFF, 4);
    });

    /// <summary>A mast at the stage's edge, and the bridge from it to the rocket's nose.</summary>
    public static void Tower(Land land)
    {
        const float mastX = -100, mastHeight = 560, deck = 36, reach = 190;
        land.Put(land.Width / 2 + TowerTop.X, land.Height / 2 - TowerTop.Y, 1, () =>
        {
            land.Put(mastX, mastHeight, 1, () => land.Girder(110, mastHeight, Land.Steel));
            land.Rod($"M{-reach + 20} 0V-120H{reach - 20}V0M{-reach + 20}-60H{reach - 20}", 12, Land.Steel);
            land.Box(-reach, -12, reach, deck, land.Accent, radius: 16);
        });
    }
}
