using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>The planets that stand for games in the menus, by the file names of the planet listings.</summary>
public static class PlanetPictures
{
    private const string Folder = "Sprites_Planet";

    /// <summary>The packed picture, or a painted planet that always looks the same for the same name.</summary>
    public static Picture Of(string spriteFileName)
    {
        var packed = $"{Folder}/{spriteFileName}";
        return Resources.Names(Folder).Contains(packed) && Resources.Picture(packed) is { } picture ? picture : Painted(spriteFileName);
    }

    private static Picture Painted(string name) => Look.Paint("planet " + name, 400, 400, canvas =>
    {
        var luck = new Random(name.Aggregate(17, static (sum, letter) => unchecked(sum * 31 + letter)));
        var (ground, land) = (luck.Next(Tint.Tiles.Count), luck.Next(1, Tint.Tiles.Count));
        var (color, second) = (Tint.Tiles[ground], Tint.Tiles[(ground + land) % Tint.Tiles.Count]);
        var hasRing = luck.Next(5) < 2;
        var radius = hasRing ? 122f : 156f;
        canvas.Translate(200, 200);
        canvas.RotateDegrees(luck.Next(-24, -8));
        if (hasRing)
            Ring(canvas, second, -200);
        canvas.Clay(Brush.Oval(0, 0, radius, radius), Color.Lerp(color.Upper, color.Lower, 0.5f), radius * 0.2f);
        canvas.Save();
        using (var edge = Brush.Oval(0, 0, radius - 1, radius - 1))
            canvas.ClipPath(edge, antialias: true);
        switch (luck.Next(3))
        {
            case 0:
                Bands(canvas, color, radius, luck);
                break;
            case 1:
                Craters(canvas, color, radius, luck);
                break;
            default:
                Continents(canvas, second, radius, luck);
                break;
        }
        using (var shade = Brush.Radial(-radius * 0.35f, -radius * 0.4f, radius * 1.6f, color.Lip.WithAlpha(0), color.Lip.WithAlpha(0.08f), color.Lip.WithAlpha(0.75f)))
            canvas.DrawCircle(0, 0, radius, shade);
        canvas.Restore();
        canvas.Shine(-radius * 0.42f, -radius * 0.58f, radius * 0.42f, radius * 0.2f, 0.55f);
        if (hasRing)
            Ring(canvas, second, 0);
    });

    /// <summary>One half of the ring: the upper one lies behind the planet.</summary>
    private static void Ring(SKCanvas canvas, Tint tint, float top)
    {
        canvas.Save();
        canvas.ClipRect(new(-200, top, 200, top + 200));
        foreach (var (color, width) in new[] { (tint.Lip, 27f), (tint.Lower, 22f), (tint.Upper, 9f) })
        {
            using var pen = Brush.Stroke(color, width);
            canvas.DrawOval(0, 0, 182, 52, pen);
        }
        canvas.Restore();
    }

    private static void Bands(SKCanvas canvas, Tint tint, float radius, Random luck)
    {
        for (var y = -0.7f; y < 0.9f; y += 0.3f + luck.NextSingle() * 0.12f)
        {
            using var pen = Brush.Stroke((luck.Next(2) == 0 ? tint.Upper.Shade(0.3f) : tint.Lower.Shade(-0.12f)).WithAlpha(0.75f), radius * (0.1f + luck.NextSingle() * 0.1f));
            canvas.Draw(FormattableString.Invariant($"M{-radius} {y * radius}Q0 {(y + 0.26f) * radius} {radius} {y * radius}"), pen);
        }
    }

    private static void Craters(SKCanvas canvas, Tint tint, float radius, Random luck)
    {
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + luck.NextSingle());
            var (far, size) = (radius * MathF.Sqrt(i / 8f) * 0.9f, radius * (0.09f + luck.NextSingle() * 0.13f));
            using var rim = Brush.Fill(tint.Upper.Shade(0.25f));
            using var hole = Brush.Fill(tint.Lower.Shade(-0.18f));
            canvas.DrawOval(cos * far, sin * far + size * 0.14f, size, size * 0.9f, rim);
            canvas.DrawOval(cos * far, sin * far, size, size * 0.86f, hole);
        }
    }

    private static void Continents(SKCanvas canvas, Tint tint, float radius, Random luck)
    {
        using var ground = Brush.Fill(Color.Lerp(tint.Upper, tint.Lower, 0.6f));
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.26f + luck.NextSingle() * 0.5f);
            var (x, y) = (cos * radius * 0.66f, sin * radius * 0.62f);
            for (var part = 0; part < 4; part++)
                canvas.DrawOval(x + luck.Next(-34, 34), y + luck.Next(-24, 24), radius * (0.14f + luck.NextSingle() * 0.14f), radius * (0.1f + luck.NextSingle() * 0.1f), ground);
        }
    }
}
