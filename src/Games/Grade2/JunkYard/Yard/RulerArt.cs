using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>What a ruler shows.</summary>
/// <param name="Units">Its length.</param>
/// <param name="PerUnit">Units of the stage for one of its own.</param>
/// <param name="Parts">Each unit is divided into so many.</param>
/// <param name="LiesAbove">What it measures lies below it, and so its marks are at the lower edge.</param>
/// <param name="Answer">What it measures ends here, so this number always stands.</param>
/// <param name="MeetsFeet">Of inches: 12, 24 and 36 have a number, since a foot ends there.</param>
/// <param name="Beyond">The ruler goes on so far beyond its last mark.</param>
public sealed record RulerScale(
    int Units, float PerUnit, string Unit, int Parts = 1, bool LiesAbove = false, int Answer = 0, bool MeetsFeet = false, float Beyond = 0)
{
    /// <summary>The room that a number needs, and one of the large numbers that stand at every second or fifth unit.</summary>
    public const float LeastPlace = 52, LeastWidePlace = 58;

    /// <summary>A number at the ruler's edge stands so far before its mark.</summary>
    public const float BeforeEdge = 31;

    public float Length => Units * PerUnit + Beyond;

    /// <summary>Every how many units there is a number.</summary>
    public int NumberEvery => Array.Find<int>(MeetsFeet ? [1, 2, 3, 6, 12] : [1, 2, 5, 10, 20],
        every => every * PerUnit >= (every == 1 ? LeastPlace : LeastWidePlace)) is > 0 and var every ? every : 50;

    /// <summary>Where there is room, the numbers are larger.</summary>
    public float NumberSize => Math.Clamp(NumberEvery * PerUnit / (NumberEvery == 1 ? 54 : 70), 1, 1.25f);

    /// <summary>The numbers stay upright. On a ruler that lies askew they stand above each other, which leaves them more room.</summary>
    public float NumberSizeAt(float angle)
    {
        const float height = 36, largest = 1.3f;
        return MathF.Max(NumberSize, MathF.Min(largest, NumberEvery * PerUnit * MathF.Abs(MathF.Sin(float.DegreesToRadians(angle))) / height));
    }

    /// <summary>At the ruler's edge a number stands only if nobody sees that it isn't quite at its mark.</summary>
    public bool HasNumber(int unit) => unit == Answer || unit % NumberEvery == 0
        && (Answer % NumberEvery == 0 || Math.Abs(Answer - unit) * PerUnit >= LeastWidePlace)
        && (Length - unit * PerUnit > BeforeEdge - 1 || NumberEvery * PerUnit >= 4 * BeforeEdge);

    /// <summary>As long as it may be, in whole units.</summary>
    public static RulerScale Within(float length, float perUnit, string unit) => new(Math.Max(1, (int)(length / perUnit)), perUnit, unit);

    /// <summary>Of just this length, however many marks that gives.</summary>
    public static RulerScale OfLength(float length, float perUnit, string unit)
    {
        var scale = Within(length, perUnit, unit);
        return scale with { Beyond = length - scale.Length };
    }
}

/// <summary>Things to measure with. They begin at zero with their left edge, and are painted as large as they are used.</summary>
static class RulerArt
{
    public const int Height = 140;

    private const int IconWidth = 150, IconHeight = 104;

    /// <summary>Small things in a row still leave room for a finger.</summary>
    private const float LeastChainHeight = 110;

    private static readonly Color Ink = 0x5A3208;

    public static Picture Ruler(RulerScale scale) => Look.Paint($"ruler {scale}", scale.Length, Height, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, scale.Length, Height, 8), ColorOf(scale.Unit), 5);
        if (scale.LiesAbove)
            canvas.Scale(1, -1, 0, Height / 2f);
        // Where marks lie close, they are finer, so that light is left between them.
        var gap = scale.PerUnit / scale.Parts;
        using SKPaint strong = Brush.Stroke(Ink, MathF.Min(7, gap * 0.6f)), fine = Brush.Stroke(Ink, MathF.Min(5, gap * 0.35f));
        strong.StrokeCap = fine.StrokeCap = SKStrokeCap.Butt;
        for (var mark = 0; mark <= scale.Units * scale.Parts; mark++)
        {
            var (unit, part) = Math.DivRem(mark, scale.Parts);
            var x = Math.Clamp(mark * gap, 3.5f, scale.Length - 3.5f);
            var hasNumber = part == 0 && scale.HasNumber(unit);
            // The mark halfway between two numbers is longer than its neighbours; halves are longer than quarters, and those than eighths.
            var length = hasNumber ? 40
                : part == 0 ? unit * 2 % scale.NumberEvery == 0 ? 30 : 20
                : part * 2 % scale.Parts == 0 ? 31 : part * 4 % scale.Parts == 0 ? 23 : 16;
            canvas.DrawLine(x, 0, x, length, hasNumber ? strong : fine);
        }
    });

    /// <summary>Each unit has its own, so that two rulers are told apart at a glance.</summary>
    private static Color ColorOf(string unit) => unit switch { "cm" => 0xFFD84A, "in" => 0x8CE07A, "ft" => 0xFFAE6A, _ => 0xA8DCFF };

    /// <summary>For the button of a ruler.</summary>
    public static Picture RulerIcon(string unit) => Look.Paint($"ruler icon {unit}", IconWidth, IconHeight, canvas =>
    {
        canvas.Translate(4, 60);
        canvas.RotateDegrees(-24);
        canvas.Clay(Brush.Rounded(0, 0, 142, 42, 7), ColorOf(unit), 5);
        using var pen = Brush.Stroke(Ink, 4);
        for (var x = 14; x < 136; x += 19)
            canvas.DrawLine(x, 2, x, x % 2 == 0 ? 22 : 14, pen);
    });

    /// <summary>For the button of a thing to measure with, and beside a number of them.</summary>
    public static Picture Icon(Measure thing)
    {
        var width = thing switch { Measure.Soda => 46, Measure.Transistor => 58, _ => 104 };
        return Look.Paint($"{thing} icon", IconWidth, IconHeight, canvas =>
        {
            canvas.Translate((IconWidth - width) / 2f, IconHeight / 2f);
            Draw(canvas, thing, width);
        });
    }

    /// <summary>Every fifth one has another colour, so that many are counted in fives.</summary>
    public static Picture Chain(Measure thing, float size, int count)
    {
        var height = MathF.Max(LeastChainHeight, HeightOf(thing, size));
        return Look.Paint($"chain of {count} {thing}", size * count, height, canvas =>
        {
            for (var i = 0; i < count; i++)
            {
                canvas.Save();
                canvas.Translate(i * size, height / 2);
                Draw(canvas, thing, size, isFifth: i % 5 == 4);
                canvas.Restore();
            }
        });
    }

    /// <summary>A thing has the same shape however large it is drawn.</summary>
    public static float HeightOf(Measure thing, float size) => size * BoxOf(thing).Height / BoxOf(thing).Width;

    /// <summary>What <see cref="Draw"/> fills before it is scaled.</summary>
    private static SKSize BoxOf(Measure thing) => thing switch
    {
        Measure.Transistor => new(70, 94),
        Measure.Soda => new(46, 76),
        _ => new(140, 84),
    };

    /// <summary>From the left edge to the right, halfway up.</summary>
    private static void Draw(SKCanvas canvas, Measure thing, float size, bool isFifth = false)
    {
        var (width, height) = (BoxOf(thing).Width, BoxOf(thing).Height);
        canvas.Scale(size / width);
        canvas.Translate(0, -height / 2);
        Color body = (thing, isFifth) switch
        {
            (Measure.Frame, true) => 0x7A5BD0,
            (_, true) => 0xFFC428,
            (Measure.Phone, _) => 0x4A5FD8,
            (Measure.Transistor, _) => 0xE2506A,
            (Measure.Frame, _) => 0xE8A030,
            _ => 0xE84858,
        };
        switch (thing)
        {
            case Measure.Phone:
                canvas.Clay(Brush.Rounded(1, 0, width - 1, height, 12), body, 5);
                using (var glass = Brush.Vertical(10, 74, 0xBFF2FF, 0x6FC6F8))
                    canvas.DrawRoundRect(18, 10, 98, 64, 6, 6, glass);
                canvas.Clay(Brush.Oval(127, height / 2, 6, 6), 0xFFFFFF, 1);
                break;
            case Measure.Transistor:
                foreach (var leg in new[] { 21, 35, 49 })
                    canvas.Limb($"M{leg} 60V91", 5, 0xA8B2D8);
                canvas.Clay(Brush.Path("M1 68V38A34 38 0 0 1 69 38V68Z"), body, 5);
                break;
            case Measure.Frame:
                canvas.Clay(Brush.Rounded(1, 0, width - 1, height, 8), body, 6);
                using (var sky = Brush.Vertical(16, 68, 0xA8E6FF, 0xFFF2C8))
                    canvas.DrawRect(18, 16, 104, 52, sky);
                using (SKPath hills = Brush.Path("M18 68L56 31L84 53L99 42L122 68Z"))
                using (var green = Brush.Fill(0x58B868))
                    canvas.DrawPath(hills, green);
                break;
            default:
                // Its wider ends part it from the next one, and the white spot helps to count.
                canvas.Clay(Brush.Rounded(4, 5, width - 4, height - 5, 9), body, 5);
                foreach (var top in new[] { 0, height - 10 })
                    canvas.Clay(Brush.Rounded(1, top, width - 1, top + 10, 5), 0xD8DEF4, 3);
                using (var spot = Brush.Fill(0xFFFFFF))
                    canvas.DrawCircle(width / 2, height / 2, 11, spot);
                break;
        }
    }
}

public enum Measure { Phone, Transistor, Frame, Soda }
