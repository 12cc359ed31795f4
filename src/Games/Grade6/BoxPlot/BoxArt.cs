using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BoxPlot;

static class BoxArt
{
    public const int BoxHeight = 150;

    private static readonly Color Paper = 0xFFC83Du, Wood = 0xB9774A;

    public static Tint TintOf(Pip pip) => pip switch
    {
        Pip.Min => Tint.Teal,
        Pip.FirstQuartile => Tint.Purple,
        Pip.Median => Tint.Orange,
        Pip.ThirdQuartile => Tint.Pink,
        _ => Tint.Blue,
    };

    /// <summary>The short name on a pip's handle.</summary>
    public static string SignOf(Pip pip) => pip switch
    {
        Pip.Min => "Min",
        Pip.FirstQuartile => "Q1",
        Pip.Median => "Med",
        Pip.ThirdQuartile => "Q3",
        _ => "Max",
    };

    /// <summary>The box of the plot. Its middle is stretched, so it may have any width.</summary>
    public static Picture Box => Look.Paint("box plot box", 120, BoxHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(0, 0, 120, BoxHeight, 14), Tint.Navy.Lip, 3);
        canvas.Clay(Brush.Rounded(7, 7, 113, BoxHeight - 7, 9), Paper, 7);
        using var tape = Brush.Fill(0xF0505Eu);
        canvas.DrawRect(SKRect.Create(9, BoxHeight / 2f - 14, 102, 28), tape);
    }, Edges.All(14));

    /// <summary>The shelf on which the cat waits.</summary>
    public static Picture Shelf => Look.Paint("box plot shelf", 1120, 56, canvas =>
        canvas.Clay(Brush.Rounded(0, 4, 1120, 52, 16), Wood, 10));
}
