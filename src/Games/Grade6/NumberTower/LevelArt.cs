using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.NumberTower;

static class LevelArt
{
    public const int PlatformWidth = 1000, PlatformHeight = 130;

    /// <summary>Y of the platforms' upper side, seen from the middle of their level.</summary>
    public const int FloorY = -440;

    /// <summary>Where above and below meet on the level 0: low in its window.</summary>
    public const int SurfaceY = FloorY + 110;

    public static Cast.Creature Traveller => Animals.Rabbit.Wearing(Hat.Wizard);

    public static Picture Platform(Tint tint) => Look.Paint($"teleporter {tint.Name}", PlatformWidth, PlatformHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(10, 20, PlatformWidth - 10, PlatformHeight - 6, 44), tint.Lip, 14);
        canvas.Clay(Brush.Rounded(4, 4, PlatformWidth - 4, 76, 34), tint.Lower, 12);
        canvas.Clay(Brush.Oval(PlatformWidth / 2f, 34, 210, 22), 0xFFF6E4, 8);
        canvas.Clay(Brush.Oval(PlatformWidth / 2f, 34, 150, 13), 0x8FE3FF, 4);
        foreach (var x in new[] { 90, 170, PlatformWidth - 170, PlatformWidth - 90 })
            canvas.Clay(Brush.Oval(x, 100, 14, 14), 0xFFE36A, 4);
    });

    /// <summary>The tower's wall, with a window behind the platform. The next storey joins it above and below.</summary>
    public static Picture Storey(int width) => Look.Paint("tower storey", width, Camera_Zodavevide.MoveDistance, canvas =>
    {
        const int height = Camera_Zodavevide.MoveDistance, course = height / 12, stone = 216, sill = height / 2 - FloorY;
        const int side = 62, top = 232;
        var radius = width / 2 - side;
        var window = $"M{side} {sill}V{top + radius}A{radius} {radius} 0 0 1 {width - side} {top + radius}V{sill}";
        canvas.Save();
        using (var opening = Brush.Path(window + "Z"))
            canvas.ClipPath(opening, SKClipOperation.Difference, antialias: true);
        using (var wall = Brush.Fill(0xD7A273))
            canvas.DrawRect(0, 0, width, height, wall);
        using (var joint = Brush.Stroke(0x30803E1C, 7))
            for (var row = 0; row < height / course; row++)
            {
                canvas.Draw($"M0 {row * course}H{width}", joint);
                for (var x = row % 2 * stone / 2; x <= width; x += stone)
                    canvas.Draw($"M{x} {row * course}v{course}", joint);
            }
        canvas.Restore();
        canvas.Clay(Brush.Thick(window, 30), 0xF2CF9E, 8);
    }, sharpest: 1);

    /// <summary>The pot in which somebody hides after a mistake.</summary>
    public static Picture Pot => Look.Paint("hiding pot", 330, 240, canvas =>
    {
        canvas.Clay(Brush.Path("M34 40H296L262 214Q258 236 232 236H98Q72 236 68 214Z"), 0xD97B4A, 16);
        canvas.Clay(Brush.Rounded(8, 6, 322, 66, 24), 0xEB9560, 12);
        using var band = Brush.Stroke(0xFFE0A0, 12);
        canvas.Draw("M56 128l36 26 36-26 37 26 37-26 36 26 36-26", band);
    });
}
