using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

public enum LabelEffect { None, Shadow, Outline, Outline8 }

/// <summary>A label whose outline is as thick as is wished, built from copies of the letters behind them.</summary>
public sealed class UICustomLabel : Label
{
    public LabelEffect effectStyle;
    public Color effectColor = Color.Black;
    public Vector2 effectDistance = Vector2.One;

    /// <summary>Where the copies stand, in the order in which they are drawn.</summary>
    public static IEnumerable<Vector2> Copies(LabelEffect style, Vector2 distance)
    {
        var (x, y) = (distance.X, distance.Y);
        if (style == LabelEffect.None)
            yield break;
        yield return new(x, -y);
        if (style == LabelEffect.Shadow)
            yield break;
        yield return new(-x, y);
        for (var n = 0; n < 2 * x; n++)
            yield return new(x - n, y);
        yield return new(x, y);
        for (var n = 0; n < 2 * y; n++)
            yield return new(x, y - n);
        yield return new(x, -y);
        for (var n = 0; n < 2 * x; n++)
            yield return new(x - n, -y);
        yield return new(-x, -y);
        for (var n = 0; n < 2 * y; n++)
            yield return new(-x, y - n);
    }

    protected override void Draw(in Pen pen)
    {
        if (Text.Length > 0)
            foreach (var offset in Copies(effectStyle, effectDistance))
                DrawShade(pen, effectColor, offset);
        base.Draw(pen);
    }
}
