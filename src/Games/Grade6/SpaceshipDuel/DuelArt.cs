using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

/// <summary>Two ships above the clouds of a warm planet.</summary>
static class DuelArt
{
    public const int EnemyWidth = 980, EnemyHeight = 430, PlayerWidth = 720, PlayerHeight = 290, BeamLength = 500;

    private static readonly Color Steel = 0xE4E9FA, Crimson = 0xC43D5C, Plum = 0x7C2450, Gold = 0xFFC13D, Blue = 0x3D6FE0, Navy = 0x24408F;

    public static Cast.Creature Pilot { get; } = Animals.Penguin with
    {
        Name = "star pilot",
        Suit = 0xF2F5FF,
        Gloves = 0xFF932A,
        Hat = Hat.Cap,
    };

    public static Cast.Creature Pirate { get; } = Animals.Frog.Wearing(Hat.Pirate);

    public static Place Clouds => new("duel clouds", 4, land =>
    {
        land.Sky(0x0F3A6B, 0x1C6796, 0x4CA3B0, 0xF6C68C, 0xEE9A62);
        land.Stars((int)(land.Width / 18), bottom: 0.45f);
        var (canvas, left) = (land.Canvas, land.Width / 2 - 540);
        land.Planet(left + 900, 1290, 110, 0xF7B267, ring: true);
        canvas.Glow(left + 540, 1700, 900, 520, 0x70FFE3A8);
        (float Y, Color Color)[] rows = [(1480, 0xF9D3A0), (1620, 0xF4B57E), (1770, 0xE99463)];
        foreach (var (row, (y, color)) in rows.Index())
            for (var x = -100f; x < land.Width + 200; x += 230)
                canvas.Clay(Brush.Oval(x + row * 90, y + 40 + land.Roll(-26, 26), 190, 160), color, 12, strength: 0.4f);
    });

    public static Picture Rock(int number) => Look.Paint($"duel rock {number % 3}", 200, 190, canvas =>
    {
        Color[] stones = [0x6E8FBE, 0x7B9AA8, 0x8A86B8];
        var stone = stones[number % 3];
        canvas.Clay(Brush.Path("M62 14Q120-4 160 30Q206 66 190 120Q176 176 112 184Q44 190 16 132Q-4 58 62 14Z"), stone, 12, strength: 0.6f);
        foreach (var (x, y, radius) in new[] { (70, 60, 20), (140, 92, 26), (72, 134, 16) })
            canvas.Clay(Brush.Oval(x, y, radius, radius * 0.84f), stone.Shade(-0.16f), 4, strength: 0.5f);
    });

    /// <summary>The statement stands on the plain face in its middle, <see cref="ScreenWidth"/> wide.</summary>
    public static Picture Enemy => Look.Paint("star thief's ship", EnemyWidth, EnemyHeight, canvas =>
    {
        canvas.BothSides(() => canvas.Clay(Brush.Path("M150 210L14 330Q2 352 30 356L240 330Z"), Plum, 12), EnemyWidth / 2f);
        canvas.Clay(Brush.Rounded(436, 330, 544, 424, 22), Steel, 10);
        canvas.Clay(Brush.Path("M150 20H830Q930 30 944 150L930 270Q900 356 790 360H190Q80 356 50 270L36 150Q50 30 150 20Z"), Crimson, 20);
        canvas.Clay(Brush.Rounded(66, 54, 914, 322, 48), Plum, 10);
        canvas.Clay(Brush.Rounded(82, 68, 898, 306, 38), 0xFFF8E8, 4, strength: 0.3f);
    });

    public const int ScreenWidth = 816, ScreenHeight = 238, ScreenY = 28;

    public static Picture Dome => Look.Paint("star thief's dome", 330, 230, canvas =>
    {
        using (var glass = Brush.Vertical(0, 230, 0x70E8FBFF, 0x30A8E4FF))
            canvas.Draw("M10 228C10-70 320-70 320 228Z", glass);
        using var edge = Brush.Stroke(0xB0FFFFFF, 7);
        canvas.Draw("M10 228C10-70 320-70 320 228", edge);
        canvas.Shine(84, 90, 16, 46, 0.7f, 24);
    });

    public static Picture Hook => Look.Paint("star thief's hook", 60, 110, canvas =>
        canvas.Limb("M30 6V74Q30 100 10 94", 12, Steel));

    public static Picture Seat => Look.Paint("star pilot's seat", 330, 250, canvas =>
        canvas.Clay(Brush.Rounded(10, 6, 320, 246, 110), Navy, 12));

    public static Picture Player => Look.Paint("star pilot's ship", PlayerWidth, PlayerHeight, canvas =>
    {
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Path("M220 110L20 176Q4 186 8 214Q12 232 40 230L240 236Z"), Steel, 12);
            canvas.Clay(Brush.Path("M30 182L96 158V232L36 230Q18 228 16 212Q14 190 30 182Z"), 0xFF932A, 8);
            canvas.Clay(Brush.Rounded(96, 96, 150, 246, 20), Navy, 10);
        }, PlayerWidth / 2f);
        canvas.Clay(Brush.Path("M176 40Q360 96 544 40Q566 34 566 62L552 190Q530 280 360 284Q190 280 168 190L154 62Q154 34 176 40Z"), Blue, 18);
        canvas.Clay(Brush.Polygon(360, 184, 62, 5, 0.5f, 0.2f), Gold, 8);
    });

    public static Picture Missile => Look.Paint("duel missile", 60, 120, canvas =>
    {
        canvas.Clay(Brush.Path("M14 74L2 112H58L46 74Z"), Navy, 5);
        canvas.Clay(Brush.Path("M30 2Q56 36 50 100H10Q4 36 30 2Z"), 0xFF932A, 8);
    });

    public static Picture Beam => Look.Paint("duel beam", 90, BeamLength, canvas =>
    {
        using (var around = Brush.Fill(0x60FF5C8A))
            canvas.DrawRoundRect(4, 0, 82, BeamLength, 41, 41, around);
        using (var light = Brush.Fill(0xFFFF7FA6))
            canvas.DrawRoundRect(22, 0, 46, BeamLength, 23, 23, light);
        using var core = Brush.Fill(0xFFFFF2F6);
        canvas.DrawRoundRect(36, 0, 18, BeamLength, 9, 9, core);
    }, sharpest: 1);
}
