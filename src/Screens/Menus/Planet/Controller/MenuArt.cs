using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Menus;

/// <summary>What the planet menus paint alike.</summary>
public static class MenuArt
{
    private const float SmallestLetters = 40;

    /// <summary>The sky over each grade: dawn for the youngest, then blue, sea, sunset, rose, violet and night.</summary>
    public static readonly Color[] SkyAbove = [0x3A2C96, 0x0F1450, 0x08305E, 0x3C108C, 0x340C62, 0x2A1070, 0x090C38];

    /// <summary>The same sky above the horizon.</summary>
    public static readonly Color[] SkyBelow = [0xFF9CC0, 0x2F9AD0, 0x22B8C0, 0xFF9468, 0xF4507C, 0xC462F0, 0x5060F0];

    /// <summary>Each group has one colour everywhere.</summary>
    public static Tint TintOf(PlanetGroup group) => group switch
    {
        PlanetGroup.Accuracy => Tint.Pink,
        PlanetGroup.Speed => Tint.Orange,
        PlanetGroup.Mission => Tint.Purple,
        _ => Tint.Blue,
    };

    /// <summary>A dumbbell, a target, a lightning or a flag on the group's colour.</summary>
    public static Picture Badge(PlanetGroup group, float size) => Look.Paint($"group {group}", size, size, canvas =>
    {
        var (lines, width, areas) = group switch
        {
            PlanetGroup.Accuracy => ("M21.4 12A9.4 9.4 0 1 1 2.6 12A9.4 9.4 0 1 1 21.4 12M17 12A5 5 0 1 1 7 12A5 5 0 1 1 17 12", 2.3f,
                "M13 12A1 1 0 1 1 11 12A1 1 0 1 1 13 12Z"),
            PlanetGroup.Speed => ("M12 12V12", 1, "M14.5 2L5.5 13.4H11L9.5 22L18.5 10.4H13Z"),
            PlanetGroup.Mission => ("M6.5 3V21.5", 2.6f, "M7 4Q10.5 2 13.5 4T20 4V12.5Q16.5 14.5 13.5 12.5T7 12.5Z"),
            _ => ("M5 12H19M1.8 10V14M22.2 10V14", 2.6f, "M5 6.5H7.4V17.5H5ZM16.6 6.5H19V17.5H16.6Z"),
        };
        Sign(canvas, Look.Round(TintOf(group)), size, lines, width, areas);
    });

    public static Picture Orbit(float width, float height) => Look.Paint("orbit", width, height, canvas =>
    {
        using var paint = Brush.Stroke(Color.White.WithAlpha(0.3f), 7);
        using var dashes = SKPathEffect.CreateDash([22, 26], 0);
        paint.PathEffect = dashes;
        canvas.DrawOval(width / 2, height / 2, width / 2 - 5, height / 2 - 5, paint);
    });

    /// <summary>Pale on a white card, and still plainly a star.</summary>
    public static Picture EmptyStar(float size) => Look.Paint("star to earn", size, size, canvas =>
    {
        using var star = Brush.Polygon(size / 2, size * 0.53f, size * 0.54f, 5, inner: 0.52f);
        using SKPaint fill = Brush.Vertical(0, size, 0xEEF0FA, 0xD9DDF0), rim = Brush.Stroke(0xC2C7E2, 4);
        canvas.DrawPath(star, fill);
        canvas.DrawPath(star, rim);
    });

    /// <summary>Ends a text with "…" where its letters would have to grow too small to be read.</summary>
    public static void Shorten(this Label label)
    {
        const int longest = 160;
        var text = label.Text;
        for (var length = Math.Min(text.Length, longest); length > 1 && (label.Overflows || label.ShownFontSize < SmallestLetters);)
        {
            length -= 1 + length / 12;
            label.Text = text[..(char.IsLowSurrogate(text[length]) ? length - 1 : length)].TrimEnd() + "…";
        }
    }

    /// <summary>A white sign, drawn on a field of 24, on a button's face.</summary>
    internal static void Sign(SKCanvas canvas, ButtonLook look, float size, string lines, float width, string areas = "")
    {
        canvas.Save();
        look.Up(size, size).Paint(canvas);
        canvas.Restore();
        canvas.Translate(size / 2, size / 2 - look.Lift(size, size));
        canvas.Scale(size * 0.6f / 24);
        canvas.Translate(-12, -11);
        foreach (var ink in new[] { look.Tint.Ink.WithAlpha(0.55f), Color.White })
        {
            using SKPaint pen = Brush.Stroke(ink, width), fill = Brush.Stroke(ink, 1.6f);
            fill.Style = SKPaintStyle.StrokeAndFill;
            canvas.Draw(lines, pen);
            if (areas.Length > 0)
                canvas.Draw(areas, fill);
            canvas.Translate(0, -1);
        }
    }
}
