using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

static class CashArt
{
    private const float LetterWidth = 60, LetterHeight = 100, LetterGap = 16;

    private static readonly Color Copper = 0xD98A5B, Silver = 0xCDD3E4, Gold = 0xF8C83F;

    public static Picture Of(Cash cash) => Look.Paint($"cash {cash.Name}", cash.Width, cash.Height, canvas =>
    {
        if (cash.IsNote)
            Note(canvas, cash);
        else
            Coin(canvas, cash);
    });

    private static void Coin(SKCanvas canvas, Cash cash)
    {
        var (middle, radius) = (cash.Width / 2f, cash.Width / 2f - 3);
        (Color Rim, Color Face, Color Ink) look = cash.Cents switch
        {
            1 => (Copper, Copper, 0x6E2F14),
            5 => (Silver, Silver, 0x3C4468),
            10 => (Gold, Gold, 0x7A4A00),
            _ => (Gold, Silver, 0x3C4468),
        };
        canvas.Clay(Brush.Oval(middle, middle, radius, radius), look.Rim.Shade(-0.08f), 9);
        canvas.Clay(Brush.Oval(middle, middle - 2, radius * 0.82f, radius * 0.82f), look.Face.Shade(0.16f), 3);
        Write(canvas, cash.Name, middle, middle - 2, radius * 1.34f, radius * 0.86f, look.Ink);
    }

    private static void Note(SKCanvas canvas, Cash cash)
    {
        var color = cash.Cents == 100 ? Tint.Blue.Upper : Tint.Pink.Upper;
        var ink = cash.Cents == 100 ? Tint.Blue.Ink : Tint.Pink.Ink;
        var (width, height) = (cash.Width, cash.Height);
        canvas.Clay(Brush.Rounded(3, 3, width - 3, height - 5, 14), color, 7);
        using (var frame = Brush.Stroke(ink.WithAlpha(0.45f), 4))
        {
            canvas.DrawRoundRect(SKRect.Create(15, 14, width - 30, height - 31), 8, 8, frame);
            foreach (var x in new[] { 40, width - 40 })
                canvas.DrawCircle(x, height / 2f - 1, 13, frame);
        }
        using (var light = Brush.Fill(0xD0FFFFFF))
            canvas.DrawOval(width / 2f, height / 2f - 1, height * 0.46f, height * 0.38f, light);
        Write(canvas, cash.Name, width / 2f, height / 2f - 1, height * 0.7f, height * 0.52f, ink);
    }

    /// <summary>As large as the room allows.</summary>
    private static void Write(SKCanvas canvas, string text, float x, float y, float width, float height, Color color)
    {
        var length = text.Length * (LetterWidth + LetterGap) - LetterGap;
        var size = MathF.Min(height / LetterHeight, width / length);
        using var ink = Brush.Stroke(color, 17);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        canvas.Translate(-length / 2, -LetterHeight / 2);
        foreach (var letter in text)
        {
            canvas.Draw(Strokes(letter), ink);
            canvas.Translate(LetterWidth + LetterGap, 0);
        }
        canvas.Restore();
    }

    private static string Strokes(char letter) => letter switch
    {
        '0' => "M30 8C0 8 0 92 30 92C60 92 60 8 30 8Z",
        '1' => "M14 26L36 8V92",
        '5' => "M52 9H16L12 46C24 36 54 36 54 64C54 94 20 96 8 80",
        '$' => "M52 26C46 12 10 10 10 31C10 52 52 46 52 70C52 92 12 90 7 74M30-4V104",
        '¢' => "M51 38C42 20 8 22 8 52C8 82 42 84 51 66M30 8V96",
        _ => throw new ArgumentException($"No money says {letter}"),
    };
}
