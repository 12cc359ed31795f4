using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The crystal ball from back to front, and the stars around it.</summary>
static class BallArt
{
    public const int Size = 310;

    private const float Radius = Size / 2f;

    public static Picture Stand => Look.Paint("ball stand", 320, 150, canvas =>
    {
        canvas.Shadow(160, 132, 310);
        canvas.Clay(Brush.Path("M84 30H236Q226 76 280 106H40Q94 76 84 30Z"), 0xF0A830);
        canvas.Clay(Brush.Rounded(26, 98, 294, 136, 19), 0xFFCB50);
        canvas.Clay(Brush.Path("M44 8Q34 62 160 66Q286 62 276 8Z"), 0xFFCB50);
        canvas.Clay(Brush.Oval(160, 90, 20, 16), 0xF0589A);
    });

    public static Picture Depth => Look.Paint("ball depth", Size, Size, canvas =>
    {
        using var dusk = Brush.Radial(Radius, Radius * 1.3f, Radius * 1.3f, 0x9A70E8, 0x5A38B0, 0x3A2488);
        canvas.DrawCircle(Radius, Radius, Radius - 1, dusk);
    });

    /// <summary>White, to be tinted.</summary>
    public static Picture Mist => Look.Paint("ball mist", Size - 16, Size - 16, canvas =>
    {
        const float radius = Radius - 8;
        using var mist = Brush.Radial(radius, radius * 0.8f, radius * 1.2f, 0xFFFFFF, 0xFFFFFF, 0xC8C8D8);
        canvas.DrawCircle(radius, radius, radius, mist);
    });

    public static Picture Glass => Look.Paint("ball glass", Size, Size, canvas =>
    {
        using var sheen = Brush.Radial(Radius, Radius, Radius, 0x50FFFFFF, 0x28FFFFFF, 0x08FFFFFF, 0x10FFFFFF, 0x80FFFFFF);
        canvas.DrawCircle(Radius, Radius, Radius - 1, sheen);
        using var wisp = Brush.Stroke(0x48FFFFFF, 12);
        canvas.Draw("M52 196Q100 160 150 196T256 188M96 246Q130 226 164 244T222 240", wisp);
        canvas.Shine(96, 70, 76, 38);
        foreach (var (x, y, size) in new[] { (226, 84, 18), (254, 126, 10) })
            canvas.Clay(Brush.Polygon(x, y, size, 4, inner: 0.35f), 0xFFFFFF, 1);
    });

    public static Picture Star(bool isLit) => Look.Paint($"pair star {isLit}", 96, 96, canvas =>
    {
        canvas.Clay(Brush.Polygon(48, 51, 47, 5, inner: 0.55f), isLit ? 0xF09A18u : 0xFFFFFFu, 2);
        canvas.Clay(Brush.Polygon(48, 51, 37, 5, inner: 0.55f), isLit ? 0xFFDC40u : 0xB4A4DCu);
    });
}
