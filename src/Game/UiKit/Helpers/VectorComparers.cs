using System.Numerics;

namespace Tolvik.Game.UiKit;

// Points less than one unit apart count as equal: a row that a child laid is never quite straight.

public sealed class VectorCompareX : IComparer<Vector2>
{
    public int Compare(Vector2 a, Vector2 b) => (int)(a.X - b.X);
}

public sealed class VectorCompareY : IComparer<Vector2>
{
    public int Compare(Vector2 a, Vector2 b) => (int)(a.Y - b.Y);
}

/// <summary>In the order of reading: higher points first, and those of one height from left to right.</summary>
public sealed class VectorCompareTopDownLeftRight : IComparer<Vector2>
{
    public int Compare(Vector2 a, Vector2 b)
    {
        var sameHeight = MathF.Abs(a.Y - b.Y) <= 1e-6f * Math.Max(MathF.Abs(a.Y), MathF.Abs(b.Y));
        return sameHeight ? (int)(a.X - b.X) : (int)(b.Y - a.Y);
    }
}
