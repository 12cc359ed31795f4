using Tolvik.Engine;
using static Tolvik.Games.Shared.GateArt;

namespace Tolvik.Games.Grade6.RocketGate;

static class HangarArt
{
    public static Cast.Creature Pilot { get; } = Animals.Fox with
    {
        Name = "rocket pilot",
        Suit = 0xF2F4FF,
        Boots = 0x5561A8,
        Gloves = 0x5561A8,
        Chest = canvas =>
        {
            canvas.Clay(Brush.Rounded(143, 244, 157, 346, 6), 0xF2564B, 4);
            canvas.Clay(Brush.Oval(184, 282, 14, 14), 0xF7B93E, 5);
        },
    };

    /// <summary>Steel with warning stripes, and a burner on each post.</summary>
    public static Picture Frame => Look.Paint("hangar gate", Width, Height, canvas =>
    {
        Color steel = 0x5561A8, light = 0x7C88CC, stripe = 0xF7B93E;
        foreach (var x in new[] { 0, Width - Post })
        {
            canvas.Clay(Brush.Rounded(x, 60, x + Post, Height, 18), steel, 14);
            for (var y = 240; y < Height - 60; y += 130)
                canvas.Clay(Brush.Path($"M{x + 18} {y + 50}L{x + Post - 18} {y}V{y + 44}L{x + 18} {y + 94}Z"), stripe, 6, strength: 0.6f);
            canvas.Clay(Brush.Rounded(x + 8, 0, x + Post - 8, 80, 20), light, 10);
        }
        canvas.Clay(Brush.Rounded(20, 44, Width - 20, Lintel + 6, 36), steel, 16);
        canvas.Clay(Brush.Rounded(60, 66, Width - 60, Lintel - 22, 24), light, 8, strength: 0.6f);
    }, sharpest: 2);

    /// <summary>The evening behind the gate.</summary>
    public static Picture LaunchPad => Look.Paint("hangar launch pad", DoorWidth, DoorHeight, canvas =>
    {
        using var sky = Brush.Vertical(0, DoorHeight, 0x1F3F86, 0xFFB37A);
        canvas.DrawRect(0, 0, DoorWidth, DoorHeight, sky);
        using var star = Brush.Fill(0xFFF6D0);
        foreach (var (x, y) in new[] { (60, 60), (150, 130), (400, 90), (330, 40), (430, 230), (50, 260) })
            canvas.DrawCircle(x, y, 5, star);
        canvas.Clay(Brush.Oval(DoorWidth / 2, DoorHeight + 10, 330, 110), 0x6F7FC2, 14, strength: 0.6f);
    });

    public static Picture Rocket => Look.Paint("hangar rocket", 300, 560, canvas =>
    {
        Color red = 0xF2564B;
        canvas.Clay(Brush.Path("M70 340L8 470V520L92 470Z"), red, 12);
        canvas.Clay(Brush.Path("M230 340L292 470V520L208 470Z"), red, 12);
        canvas.Clay(Brush.Rounded(104, 470, 196, 530, 16), 0x59608F, 10);
        canvas.Clay(Brush.Path("M150 6C240 90 250 260 222 490H78C50 260 60 90 150 6Z"), 0xFFFFFF, 18);
        canvas.Clay(Brush.Path("M150 6C190 44 214 96 226 150H74C86 96 110 44 150 6Z"), red, 12);
        canvas.Clay(Brush.Oval(150, 250, 52, 52), 0x59608F, 8);
        canvas.Clay(Brush.Oval(150, 250, 38, 38), 0x7CD6FF, 8);
    });
}
