using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

/// <summary>Which hours of a dial bear their number: every one, every third, or the twelve alone.</summary>
public enum DialNumbers { All = 1, Quarters = 3, Twelve = 12 }

/// <summary>Clocks look alike in all games: the hour hand is short, thick and red, the minute hand long and blue.</summary>
public static class ClockArt
{
    public const uint HourColor = 0xE23C44, MinuteColor = 0x2B6BE0;

    /// <summary>A digital clock's height, and that of its digits, as parts of its width.</summary>
    public const float DigitalHeight = 0.62f, DigitSize = 0.27f;

    /// <summary>Dials are painted about their middle, with this radius.</summary>
    private const float Radius = 200;

    /// <param name="ways">For this time the gap between two hours is marked in which the hour hand stands, and the minute hand's way from twelve.</param>
    public static Picture Dial(float size, Tint tint, DialNumbers numbers = DialNumbers.All, ClockTime? ways = null) =>
        Look.Paint($"{tint.Name} dial {numbers} {ways}", size, size, canvas => PaintDial(Centred(canvas, size), tint, numbers, ways));

    /// <summary>For a dial of this size. It points at twelve and turns about its picture's middle.</summary>
    public static Picture HourHand(float size) => Look.Paint("hour hand", size / 8, size, canvas =>
        PaintHourHand(Centred(canvas, size, size / 8), 0));

    /// <inheritdoc cref="HourHand"/>
    public static Picture MinuteHand(float size) => Look.Paint("minute hand", size / 8, size, canvas =>
        PaintMinuteHand(Centred(canvas, size, size / 8), 0));

    /// <summary>A whole clock as one still picture.</summary>
    public static Picture Analog(ClockTime time, float size, Tint tint) => Look.Paint($"{tint.Name} clock at {time}", size, size, canvas =>
    {
        PaintDial(Centred(canvas, size), tint, DialNumbers.All, null);
        PaintHourHand(canvas, time.HourAngle);
        PaintMinuteHand(canvas, time.MinuteAngle);
    });

    /// <summary>A digital clock without its digits. Its key and feet tell which way is up.</summary>
    public static Picture DigitalCase(float width, Tint tint) =>
        Look.Paint($"{tint.Name} digital clock", width, MathF.Round(width * DigitalHeight), canvas =>
        {
            canvas.Scale(width / 400);
            canvas.Translate(200, 124);
            canvas.Clay(Brush.Rounded(-70, -122, 70, -80, 18), 0xFFC93D, 6);
            canvas.Clay(Brush.Rounded(-150, 80, -90, 122, 16), tint.Lip, 6);
            canvas.Clay(Brush.Rounded(90, 80, 150, 122, 16), tint.Lip, 6);
            canvas.Clay(Brush.Rounded(-198, -102, 198, 104, 56), tint.Lower, 14);
            using var glass = Brush.Vertical(-78, 78, Tint.Night.Lower, Tint.Night.Upper);
            canvas.DrawRoundRect(new SKRect(-174, -78, 174, 78), 36, 36, glass);
        });

    private static SKCanvas Centred(SKCanvas canvas, float size, float? width = null)
    {
        canvas.Translate((width ?? size) / 2, size / 2);
        canvas.Scale(size / (2 * Radius));
        return canvas;
    }

    private static void PaintDial(SKCanvas canvas, Tint tint, DialNumbers numbers, ClockTime? ways)
    {
        const float face = 176, numberRing = 125;
        canvas.Clay(Brush.Oval(0, 0, Radius - 2, Radius - 2), tint.Lower, 12);
        using var paper = Brush.Vertical(-face, face, 0xFFF3DC, 0xFFFFFF, 0xFFFFFF);
        using var edge = Brush.Stroke(tint.Lip, 3);
        canvas.DrawCircle(0, 0, face, paper);
        canvas.DrawCircle(0, 0, face, edge);
        if (ways is { Minute: > 0 } time)
            PaintWays(canvas, time, face);
        using var strong = Brush.Stroke(Tint.White.Ink, 6);
        using var fine = Brush.Stroke(0x8C96DC, 3);
        for (var minute = 0; minute < 60; minute++, canvas.RotateDegrees(6))
            canvas.DrawLine(0, 8 - face, 0, (minute % 5 == 0 ? 18 : 13) - face, minute % 5 == 0 ? strong : fine);
        using var dot = Brush.Fill(Tint.White.Ink);
        for (var hour = 1; hour <= 12; hour++)
        {
            var (sin, cos) = MathF.SinCos(hour * MathF.Tau / 12);
            if (hour % (int)numbers == 0)
                PaintNumber(canvas, hour, sin * numberRing, -cos * numberRing);
            else
                canvas.DrawCircle(sin * numberRing, -cos * numberRing, 8, dot);
        }
    }

    private static void PaintWays(SKCanvas canvas, ClockTime time, float face)
    {
        const int rim = 24, hour = 30, twelve = -90;
        var gap = face - rim;
        using var red = Brush.Fill(((Color)HourColor).WithAlpha(0.4f));
        using var blue = Brush.Stroke(((Color)MinuteColor).WithAlpha(0.5f), rim);
        blue.StrokeCap = SKStrokeCap.Butt;
        canvas.DrawArc(new(-gap, -gap, gap, gap), twelve + hour * time.DialHour, hour, useCenter: true, red);
        var way = face - rim / 2;
        canvas.DrawArc(new(-way, -way, way, way), twelve, -time.MinuteAngle, useCenter: false, blue);
    }

    private static void PaintNumber(SKCanvas canvas, int hour, float x, float y)
    {
        var number = new TextPicture(TextLayout.Of($"{hour}", Letters.Heading with { Size = 66 }));
        using var _ = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x - number.Width / 2, y - number.Height / 2);
        number.Paint(canvas);
    }

    private static void PaintHourHand(SKCanvas canvas, float angle) => PaintHand(canvas, angle, "M-9 12L-13-38L0-62L13-38L9 12Z", HourColor);

    private static void PaintMinuteHand(SKCanvas canvas, float angle)
    {
        PaintHand(canvas, angle, "M-4 20L-4-78L0-91L4-78L4 20Z", MinuteColor);
        canvas.Clay(Brush.Oval(0, 0, 14, 14), 0xFFC93D, 4);
    }

    private static void PaintHand(SKCanvas canvas, float angle, string shape, Color color)
    {
        using var _ = new SKAutoCanvasRestore(canvas);
        using var fill = Brush.Fill(color);
        using var rounding = Brush.Stroke(color, 6);
        canvas.RotateDegrees(-angle);
        canvas.Draw(shape, fill);
        canvas.Draw(shape, rounding);
    }
}
