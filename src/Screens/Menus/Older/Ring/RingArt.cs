using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

static class RingArt
{
    /// <summary>What each grade is known by, kindergarten first.</summary>
    public static readonly string[] GradeSigns = ["teddy-bear", "abacus", "ruler", "alarm-clock", "set-square", "map", "scales"];

    /// <summary>A planet that is only a pale outline yet.</summary>
    public static Picture ComingSoon => Look.Paint("planet to come", PlanetRing.PlanetSize, PlanetRing.PlanetSize, canvas =>
    {
        canvas.Translate(PlanetRing.PlanetSize / 2f, PlanetRing.PlanetSize / 2f);
        using var ball = Brush.Fill(Color.White.WithAlpha(0.16f));
        using var rim = Brush.Stroke(Color.White.WithAlpha(0.6f), 12);
        using var dashes = SkiaSharp.SKPathEffect.CreateDash([44, 34], 0);
        rim.PathEffect = dashes;
        canvas.DrawCircle(0, 0, 176, ball);
        canvas.DrawCircle(0, 0, 176, rim);
        if (Resources.Picture("construction") is not { } sign)
            return;
        const float size = 170;
        canvas.Translate(-size / 2, -size / 2);
        canvas.Scale(size / sign.Width);
        sign.Paint(canvas);
    });

    /// <summary>Darkness around a round hole, large enough to fill the screen wherever the hole lies.</summary>
    public static Picture Spotlight => Look.Paint("spotlight", 1024, 1024, canvas =>
    {
        const float middle = 512, radius = middle * Tutorial_ForMenu.Hole;
        using var hole = Brush.Rounded(middle - radius, middle - radius, middle + radius, middle + radius, radius);
        canvas.ClipPath(hole, SkiaSharp.SKClipOperation.Difference, antialias: true);
        using var night = Brush.Fill(new Color(0.05f, 0.02f, 0.18f, 0.6f));
        canvas.DrawRect(0, 0, 2 * middle, 2 * middle, night);
    }, sharpest: 1);

    /// <summary>From a text to what it is about: wide at the text, with its tip below.</summary>
    public static Picture Pointer => Look.Paint("pointer", 60, 200, canvas =>
    {
        using var shape = Brush.Path("M0 0H60L30 200Z");
        using var blue = Brush.Fill(Tint.Blue.Lower);
        canvas.DrawPath(shape, blue);
    });

    /// <summary>The star that is to be earned next, lit from behind.</summary>
    public static Picture NextStar(int size) => Look.Paint("next star", size, size, canvas =>
    {
        using var light = Brush.Fill(0xFFE08A);
        canvas.DrawCircle(size / 2f, size / 2f, size / 2f, light);
        var star = MenuArt.EmptyStar(size * 0.8f);
        canvas.Translate(size * 0.1f, size * 0.09f);
        star.Paint(canvas);
    });
}
