using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Red below, blue above, and the beam between them.</summary>
static class GhostRaceArt
{
    public const int ArenaHeight = 2600;

    private static readonly Tint Red = Tint.Red, Blue = Tint.Blue;

    /// <summary>The line between the teams runs through its middle.</summary>
    public static Picture Arena => Look.Paint("race arena", 1080, ArenaHeight, canvas =>
    {
        const int middle = ArenaHeight / 2, rays = 24;
        using (var sky = Brush.Vertical(0, middle, 0x1C5FC4, 0x3E9BEE, 0xA8E4FF))
            canvas.DrawRect(0, 0, 1080, middle, sky);
        using (var ground = Brush.Vertical(middle, ArenaHeight, 0xFFD0A8, 0xF4705F, 0xB72B48))
            canvas.DrawRect(0, middle, 1080, middle, ground);
        canvas.Save();
        canvas.Translate(540, middle);
        using (var ray = Brush.Fill(0x18FFFFFF))
            for (var i = 0; i < rays; i++, canvas.RotateDegrees(360f / rays))
                if (i % 2 == 0)
                    canvas.Draw("M0 0L-110 -1600H110Z", ray);
        canvas.Restore();
        canvas.Glow(540, middle, 620, 90, 0xFFFFF4D0);
        using var line = Brush.Stroke(0xE0FFFFFF, 8);
        canvas.DrawLine(0, middle, 1080, middle, line);
    });

    public static Tint TintOf(bool isRed) => isRed ? Red : Blue;

    /// <summary>What a team stands on.</summary>
    public static Picture Platform(bool isRed) => Look.Paint($"race platform {isRed}", 1000, 70, canvas =>
    {
        canvas.Clay(Brush.Rounded(8, 14, 992, 66, 26), TintOf(isRed).Lip, 6);
        canvas.Clay(Brush.Rounded(0, 0, 1000, 44, 22), TintOf(isRed).Lower, 6);
    });

    /// <summary>A broad ray that is brightest in its middle. It may be stretched.</summary>
    public static Picture Laser(bool isRed) => Look.Paint($"race laser {isRed}", 80, 80, canvas =>
    {
        var color = isRed ? Color.Hex(0xFF3B4E) : Color.Hex(0x1F8BFF);
        using var light = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, 0), new(80, 0),
                [color.WithAlpha(0).ToSkia(), color.WithAlpha(0.85f).ToSkia(), SKColors.White, color.WithAlpha(0.85f).ToSkia(), color.WithAlpha(0).ToSkia()],
                [0, 0.25f, 0.5f, 0.75f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(0, 0, 80, 80, light);
    });

    public static Picture Spark(bool isRed) => Look.Paint($"race spark {isRed}", 240, 240, canvas =>
    {
        canvas.Glow(120, 120, 118, 118, TintOf(isRed).Upper);
        canvas.Clay(Brush.Polygon(120, 120, 88, 9, 0.5f), 0xFFE27A, 4);
        canvas.Clay(Brush.Polygon(120, 120, 46, 9, 0.6f), 0xFFFFFF, 2);
    });

    public static Picture Bubble(bool isRed) => Look.Paint($"race bubble {isRed}", 200, 200, canvas =>
    {
        using (var ball = Brush.Radial(80, 70, 130, Color.White.WithAlpha(0.95f), TintOf(isRed).Upper.WithAlpha(0.9f), TintOf(isRed).Lower.WithAlpha(0.8f)))
            canvas.DrawCircle(100, 100, 96, ball);
        canvas.Shine(66, 50, 56, 24, 0.9f);
    });

    /// <summary>An arch of glass over a team, its foot at the lower edge.</summary>
    public static Picture Shield(bool isRed) => Look.Paint($"race shield {isRed}", 460, 120, canvas =>
    {
        using (var glass = Brush.Vertical(0, 120, TintOf(isRed).Upper.WithAlpha(0.75f), TintOf(isRed).Upper.WithAlpha(0.1f)))
            canvas.Draw("M8 118C40 -30 420 -30 452 118Z", glass);
        using var rim = Brush.Stroke(Color.White.WithAlpha(0.85f), 8);
        canvas.Draw("M8 116C40 -28 420 -28 452 116", rim);
    });

    /// <summary>How hard a question is. A number on it would be read as a part of the sum.</summary>
    public static Picture Medal(string metal, Color color) => Look.Paint($"race medal of {metal}", 120, 120, canvas =>
    {
        canvas.Clay(Brush.Path("M20 4H52L70 44L46 56Z"), Blue.Lower, 4);
        canvas.Clay(Brush.Path("M100 4H68L50 44L74 56Z"), Red.Lower, 4);
        canvas.Clay(Brush.Oval(60, 76, 40, 40), color, 7);
        canvas.Clay(Brush.Polygon(60, 78, 25, 5, 0.5f), color.Shade(0.55f), 3);
    });

    public static Picture Lightning => Look.Paint("race lightning", 120, 160, canvas =>
        canvas.Clay(Brush.Path("M70 4L16 90H54L40 156L106 62H66L92 4Z"), 0xFFD93B));

    /// <summary>The ground of the answers.</summary>
    public static Picture Deck(float height) => Look.Paint("race deck", 1080, height, canvas =>
    {
        using (var face = Brush.Vertical(0, height, 0x4A4FB8, 0x2B2D78))
            canvas.DrawRoundRect(0, 0, 1080, height + 80, 70, 70, face);
        using var light = Brush.Stroke(Color.White.WithAlpha(0.35f), 6);
        canvas.DrawRoundRect(3, 3, 1074, height + 80, 67, 67, light);
    });

    /// <summary>A member of a team, for the choice of a mode.</summary>
    public static Picture Head(bool isRed, float height) =>
        new Cast.Creature($"racer {isRed}", isRed ? 0xFF6F61u : 0x4DB2FFu).HeadAlone(Mood.Happy, height);

    /// <summary>A ring of dashes that shows how it turns.</summary>
    public static Picture Portal(Tint tint, float size) => Look.Paint($"race portal {tint.Name}", size, size, canvas =>
    {
        const int dashes = 12;
        for (var i = 0; i < dashes; i++, canvas.RotateDegrees(360f / dashes, size / 2, size / 2))
            canvas.Clay(Brush.Rounded(size / 2 - size * 0.09f, 6, size / 2 + size * 0.07f, 46, 20), i % 2 == 0 ? tint.Lower : tint.Upper, 5);
    });

    public static Picture Bar(bool isRed) => Look.Button(TintOf(isRed)).Up(920, 112);
}
