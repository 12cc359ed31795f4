using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SignedLevels;

static class LevelArt
{
    public const int PlatformWidth = 1000, PlatformHeight = 130, ArchWidth = 980, ArchHeight = 960;

    /// <summary>Of the platforms' upper side, seen from the middle of their level.</summary>
    public const int FloorY = -440;

    /// <summary>Where above and below meet on the level 0: just under the platform.</summary>
    public const int SurfaceY = FloorY - 60;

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

    /// <summary>The tower's window behind each platform.</summary>
    public static Picture Arch => Look.Paint("tower arch", ArchWidth, ArchHeight, canvas =>
    {
        using var wall = Brush.Fill(0x38FFFFFF);
        using var frame = Brush.Stroke(0x70FFFFFF, 16);
        using var arch = Brush.Path($"M12 {ArchHeight}V{ArchWidth / 2}A{ArchWidth / 2 - 12} {ArchWidth / 2 - 12} 0 0 1 {ArchWidth - 12} {ArchWidth / 2}V{ArchHeight}Z");
        canvas.DrawPath(arch, wall);
        canvas.DrawPath(arch, frame);
    });

    /// <summary>Waves, as long as the stage is wide.</summary>
    public static Picture Surface(int width) => Look.Paint("surface", width, 70, canvas =>
    {
        using var foam = Brush.Fill(Color.White);
        canvas.Draw($"M0 34{string.Concat(Enumerable.Repeat("q30 -34 60 0t60 0", width / 120 + 1))}V70H0Z", foam);
    });

    /// <summary>What is left where somebody was teleported away.</summary>
    public static Picture Dust => Look.Paint("dust", 260, 90, canvas =>
    {
        foreach (var (x, y, radius) in new[] { (70, 62, 26), (186, 60, 28), (128, 50, 38) })
            canvas.Clay(Brush.Oval(x, y, radius * 1.3f, radius), 0xB9AFC8, 8, strength: 0.6f);
    });
}
