using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>A ruler true to a scale. Its numbers stand upright, however it lies.</summary>
public sealed class Ruler : Behaviour
{
    public const int MostNumbers = 20;

    /// <summary>From the ruler's middle to its unit.</summary>
    private const float UnitY = -44;

    public Sprite picture;
    public Label[] numbers = [];
    public Label unit;

    /// <summary>Things in a row in place of a scale: the child counts them.</summary>
    /// <param name="side">Every fifth one and the last have their number above them (1) or below (-1), or there is none (0).</param>
    public void Show(Measure thing, float size, int count, int side = 0)
    {
        const float beside = 39;
        picture.Become(RulerArt.Chain(thing, size, count));
        unit.Text = "";
        foreach (var (i, number) in numbers.Index())
        {
            var value = Math.Min(5 * (i + 1), count);
            var isLast = value == count;
            number.Object.Active = side != 0 && value > 5 * i && (isLast || (count - value) * size >= RulerScale.LeastWidePlace);
            number.Text = $"{value}";
            number.At((value - (count + 1) / 2f) * size, side * (RulerArt.HeightOf(thing, size) / 2 + beside)).Turned(0).Scaled(1.4f);
        }
    }

    public void Show(RulerScale scale, float angle)
    {
        picture.Become(RulerArt.Ruler(scale));
        var left = -scale.Length / 2;
        var size = scale.NumberSizeAt(angle);
        // Larger numbers keep off the marks, and the unit off the first number. Above a piece the unit stands beside that.
        var away = scale.LiesAbove ? 0 : 30 * (scale.NumberSize - size);
        int[] values = [.. Enumerable.Range(1, scale.Units).Where(scale.HasNumber)];
        foreach (var (i, number) in numbers.Index())
        {
            number.Object.Active = i < values.Length;
            if (i >= values.Length)
                continue;
            number.Text = $"{values[i]}";
            var x = MathF.Min(values[i] * scale.PerUnit, scale.Length - RulerScale.BeforeEdge * size);
            number.At(left + x, away).Turned(-angle).Scaled(size);
        }
        unit.Text = scale.Unit;
        unit.At(left + 46 + away, scale.LiesAbove ? -UnitY : UnitY).Turned(-angle);
    }
}
