using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A picture that repeats from left to right and slides within the widget's own edges.</summary>
public sealed class Strip : Widget
{
    public Picture? picture;

    /// <summary>Every second one is mirrored, so that any picture joins its neighbours without a seam.</summary>
    public bool mirrors;

    private float offset;

    public void Shift(float way) => offset = MathF.IEEERemainder(offset + way, 2 * (picture?.Width ?? 1));

    protected override void Draw(in Pen pen)
    {
        if (picture is not { Width: > 0 and var width })
            return;
        var area = LocalArea;
        for (var i = -1; area.Left + offset + i * width is var start && start < area.Right; i++)
        {
            var (left, right) = (Math.Max(start, area.Left), Math.Min(start + width, area.Right));
            var (from, to) = ((left - start) / width, (right - start) / width);
            if (mirrors && i % 2 != 0)
                (from, to) = (1 - from, 1 - to);
            if (right > left)
                pen.Rectangle(picture, area with { Left = left, Right = right }, new(from, 1, to, 0), Color);
        }
    }
}
