using Tolvik.Engine;

namespace Tolvik.Games.Grade5.UnitConverter;

static class ConverterArt
{
    public const int RailHeight = 96;

    /// <summary>So many feet or metres in a row. Those that are still to be counted are grey.</summary>
    public static Picture Units(int count, int counted) =>
        Look.Paint($"{counted} of {count} units of length", SolvedLength.Room, RailHeight, canvas =>
        {
            var width = SolvedLength.Room / (float)count;
            for (var i = 0; i < count; i++)
            {
                var color = i >= counted ? 0xD9D6EA : i % 2 == 0 ? Tint.Yellow.Upper : Tint.Yellow.Lower;
                canvas.Clay(Brush.Rounded(i * width + 2, 2, (i + 1) * width - 2, RailHeight - 2, 10), color, 5);
            }
        });

    public static Picture OneUnit(int width) => Span(width, Tint.Orange.Lower);

    /// <summary>Shows from where to where a length goes.</summary>
    public static Picture Span(int width, Color color) => Look.Paint($"span {color}", width, 44, canvas =>
    {
        using var line = Brush.Stroke(color, 8);
        canvas.Draw($"M4 4V40M{width - 4} 4V40M4 22H{width - 4}", line);
    });
}
