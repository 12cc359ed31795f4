using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The cards, and the frames of ten in which their beads lie.</summary>
static class CardArt
{
    public const int Width = 202, Height = 252;

    private const int InRow = 5;

    private static readonly Color Gold = 0xFFD060, Violet = 0x7A48DC, FirstBeads = 0xF0589A, SecondBeads = 0x2BA0E6;

    public static Picture Back => Look.Paint("fortune card back", Width, Height, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, Width, Height, 30), Violet, 8);
        using var thread = Brush.Stroke(Gold, 5);
        canvas.DrawRoundRect(14, 14, Width - 28, Height - 28, 20, 20, thread);
        canvas.Glow(Width / 2, Height / 2, 90, 100, 0x90E0A8FF);
        foreach (var (x, y) in new[] { (38, 40), (Width - 38, 40), (38, Height - 40), (Width - 38, Height - 40) })
            canvas.Clay(Brush.Polygon(x, y, 14, 4, inner: 0.45f), Gold, 2);
    });

    public static Picture Swirl => Look.Paint("fortune swirl", 140, 140, canvas =>
        canvas.Limb("M70 70A9 9 0 0 1 88 70A20 20 0 0 1 48 70A32 32 0 0 1 112 70A45 45 0 0 1 22 70A52 52 0 0 1 74 16", 12, Gold));

    /// <summary>With so many beads in the colour of a sum's first card, and so many in that of its second.</summary>
    public static Picture Front(int first, int second) => Look.Paint($"fortune card {first} {second}", Width, Height, canvas =>
    {
        const int cell = 33;
        canvas.Clay(Brush.Rounded(0, 0, Width, Height, 30), first + second == Deal.Ten ? Tint.Green.Upper : Gold, 6);
        canvas.Clay(Brush.Rounded(9, 9, Width - 9, Height - 9, 23), 0xFFFBF0, 2);
        Frame(canvas, (Width - InRow * cell) / 2f, 158, cell, first, second);
    });

    /// <summary>The beads of two cards in one frame. Those that find no room lie beside it.</summary>
    public static Picture Together(int first, int second) => Look.Paint($"beads {first} and {second}", 840, 200, canvas =>
    {
        const int cell = 88, gap = 24;
        var spilled = Math.Max(0, first + second - Deal.Ten);
        var left = (840 - InRow * cell - (spilled > 0 ? gap + (spilled + 1) / 2 * cell : 0)) / 2f;
        Frame(canvas, left, 12, cell, first, second);
        for (var i = 0; i < spilled; i++)
            Bead(canvas, left + gap + (InRow + i / 2 + 0.5f) * cell, 12 + (i % 2 + 0.5f) * cell, cell, SecondBeads);
    });

    private static void Frame(SKCanvas canvas, float left, float top, float cell, int first, int second)
    {
        using var bars = Brush.Fill(0xB9A4EC);
        using var hollow = Brush.Fill(0xF6F0FF);
        var bar = cell * 0.05f;
        canvas.DrawRoundRect(left - bar, top - bar, InRow * cell + 2 * bar, 2 * cell + 2 * bar, cell / 4, cell / 4, bars);
        for (var i = 0; i < Deal.Ten; i++)
        {
            var (x, y) = (left + i % InRow * cell, top + i / InRow * cell);
            canvas.DrawRoundRect(x + bar, y + bar, cell - 2 * bar, cell - 2 * bar, cell / 6, cell / 6, hollow);
            if (i < first + second)
                Bead(canvas, x + cell / 2, y + cell / 2, cell, i < first ? FirstBeads : SecondBeads);
        }
    }

    private static void Bead(SKCanvas canvas, float x, float y, float cell, Color color) =>
        canvas.Clay(Brush.Oval(x, y, cell * 0.38f, cell * 0.38f), color);
}
