using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Game.Framework;

/// <summary>
/// The planets that stand for games, the same on every screen. A child who can't read yet tells them apart by colour and surface,
/// which follow from a planet's id, and by the emblem of its game.
/// </summary>
public static class PlanetArt
{
    /// <summary>All is drawn on a field of 200 around the origin; the ball leaves room for a ring.</summary>
    private const float Radius = 62;
    private const string Folder = "Sprites_Planet";

    private static readonly (Tint Ground, Tint Mark)[] Colors =
    [
        (Tint.Orange, Tint.Yellow), (Tint.Blue, Tint.Green), (Tint.Purple, Tint.Pink), (Tint.Green, Tint.Yellow),
        (Tint.Pink, Tint.Cream), (Tint.Teal, Tint.Cream), (Tint.Red, Tint.Orange), (Tint.Yellow, Tint.Orange),
    ];

    public static Picture Of(PlanetEntry planet, float size) => Of(FileNameOf(planet), size);

    /// <summary>By the file name of the planet listings: the packed picture of that name, else a painted one.</summary>
    public static Picture Of(string spriteFileName, float size)
    {
        var packed = $"{Folder}/{spriteFileName}";
        if (Resources.Names(Folder).Contains(packed) && Resources.Picture(packed) is { } picture)
            return picture;
        var planet = PlanetCatalog.All.FirstOrDefault(planet => FileNameOf(planet) == spriteFileName);
        var ball = Of(planet is null ? 0 : int.Parse(planet.Id), size);
        return planet is { Emblem.Length: > 0 } && Resources.Picture(planet.Emblem) is { } emblem ? WithEmblem(ball, emblem) : ball;
    }

    internal static string FileNameOf(PlanetEntry planet) => "Planet_" + planet.Id;

    /// <summary>The bare planet with this id.</summary>
    public static Picture Of(int number, float size) => Look.Paint($"planet {number}", size, size, canvas =>
    {
        var (ground, mark) = Colors[number % Colors.Length];
        // 8, 3 and 5 share no factor, so 120 ids go by before the pattern repeats.
        var (surface, hasRing) = (number % 3, number % 5 is 0 or 3);
        canvas.Translate(size / 2, size / 2);
        canvas.Scale(size / 200);
        if (hasRing)
            Ring(canvas, mark, 180);
        canvas.Save();
        using (var ball = Brush.Oval(0, 0, Radius, Radius))
            canvas.ClipPath(ball, antialias: true);
        Cover(canvas, Brush.Vertical(-Radius, Radius, ground.Upper, ground.Lower));
        if (surface == 0)
            Bands(canvas, ground);
        else if (surface == 1)
            Lands(canvas, mark);
        else
            Craters(canvas, ground);
        Cover(canvas, Brush.Radial(-18, -22, 94, ground.Lip.WithAlpha(0), ground.Lip.WithAlpha(0), ground.Lip.WithAlpha(0.12f), ground.Lip.WithAlpha(0.8f)));
        canvas.Glow(-22, -30, 38, 30, Color.White.WithAlpha(0.5f));
        canvas.Restore();
        if (hasRing)
            Ring(canvas, mark, 0);
    });

    /// <summary>On a white badge at the ball's lower right.</summary>
    private static Picture WithEmblem(Picture ball, Picture emblem) => Look.Paint($"{ball.Name} {emblem.Name}", ball.Width, ball.Height, canvas =>
    {
        const float Middle = 138, Badge = 31, Sign = 44;
        canvas.Save();
        ball.Paint(canvas);
        canvas.Restore();
        canvas.Scale(ball.Width / 200);
        using var lip = Brush.Fill(Tint.Cream.Lip);
        using var face = Brush.Vertical(Middle - Badge, Middle + Badge, Color.White, Tint.Cream.Lower);
        canvas.DrawCircle(Middle, Middle + 3, Badge, lip);
        canvas.DrawCircle(Middle, Middle, Badge, face);
        canvas.Translate(Middle - Sign / 2, Middle - Sign / 2);
        canvas.Scale(Sign / emblem.Width);
        emblem.Paint(canvas);
    });

    private static void Cover(SKCanvas canvas, SKPaint paint)
    {
        using (paint)
            canvas.DrawRect(-100, -100, 200, 200, paint);
    }

    private static void Bands(SKCanvas canvas, Tint ground)
    {
        using var light = Brush.Stroke(Color.White.WithAlpha(0.3f), 11);
        using var dark = Brush.Stroke(ground.Lip.WithAlpha(0.22f), 8);
        canvas.Draw("M-70 -12Q0 -14 56 -58M-56 62Q20 52 76 6", light);
        canvas.Draw("M-70 8Q6 6 70 -40M-56 -34Q-10 -38 24 -66", dark);
    }

    private static void Lands(SKCanvas canvas, Tint land)
    {
        using var paint = Brush.Vertical(-Radius, Radius, land.Upper, land.Lower);
        canvas.Draw("M-64 -26C-52 -58 -18 -58 -12 -42S-30 -26 -22 -12 -8 10 -24 14 -38 -4 -50 0 -68 -10 -64 -26Z"
            + "M14 -18C20 -38 44 -44 60 -26S66 20 50 24 42 4 28 4 10 -6 14 -18ZM-14 36C-8 24 16 22 24 36S16 62 0 60 -20 48 -14 36Z", paint);
    }

    private static void Craters(SKCanvas canvas, Tint ground)
    {
        using var rim = Brush.Fill(Color.White.WithAlpha(0.3f));
        foreach (var (x, y, size) in new (float, float, float)[] { (-26, -18, 14), (22, -32, 8), (24, 12, 17), (-18, 32, 10), (-46, 12, 5), (50, -14, 5) })
        {
            using var hole = Brush.Vertical(y - size, y + size, Color.Lerp(ground.Lower, ground.Lip, 0.5f), ground.Lower);
            canvas.DrawCircle(x, y + 1.2f, size + 1.4f, rim);
            canvas.DrawCircle(x, y, size, hole);
        }
    }

    /// <summary>Half of it: the far one goes behind the ball, the near one in front.</summary>
    private static void Ring(SKCanvas canvas, Tint tint, float fromAngle)
    {
        canvas.Save();
        canvas.RotateDegrees(-22);
        using var paint = Brush.Vertical(-28, 30, tint.Lower, tint.Upper, tint.Lower).Stroked(11);
        canvas.DrawArc(new(-94, -24, 94, 24), fromAngle, 180, false, paint);
        canvas.Restore();
    }
}
