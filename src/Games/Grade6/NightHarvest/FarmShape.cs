using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NightHarvest;

public enum ShapeType { QUAD, RIGHT_TRIANGLE, ISO_TRIANGLE, TRANPEZOID, PARALLALOGRAM }

/// <summary>A shape with its box, in cells: "D42" is a trapezoid, 4 wide and 2 high.</summary>
public readonly record struct FarmShape(ShapeType Kind, int Width, int Height)
{
    private const string Letters = "ABCDE";

    public int Cells => Width * Height;

    /// <summary>In whole squares: what is over is cut off.</summary>
    public int Area => Kind switch
    {
        ShapeType.QUAD => Cells,
        ShapeType.TRANPEZOID => Cells * 3 / 4,
        ShapeType.PARALLALOGRAM => Cells * 2 / 3,
        _ => Cells / 2,
    };

    /// <summary>Where its upper side begins and ends. The lower one begins at 0.</summary>
    public (float Left, float Right) Top => Kind switch
    {
        ShapeType.QUAD => (0, Width),
        ShapeType.RIGHT_TRIANGLE => (0, 0),
        ShapeType.ISO_TRIANGLE => (Width / 2f, Width / 2f),
        ShapeType.TRANPEZOID => (0, Width / 2f),
        _ => (Width / 3f, Width),
    };

    /// <summary>The lower side. A parallelogram's is shorter than its box.</summary>
    public Fraction Base => Kind == ShapeType.PARALLALOGRAM ? new Fraction(Width * 2, 3) : Width;

    /// <summary>As many cells of its box as its area has, those that it covers most.</summary>
    public IEnumerable<Cell> Planted
    {
        get
        {
            var shape = this;
            return default(Cell).Block(Width, Height).OrderByDescending(cell => shape.Covered(cell)).Take(Area);
        }
    }

    /// <summary>Null for a code that names no shape.</summary>
    public static FarmShape? Find(string? code) =>
        code is [_, >= '1' and <= '9' and var width, >= '1' and <= '9' and var height, ..] && code.IndexOfAny([.. Letters]) >= 0
            ? new((ShapeType)Letters.IndexOf(Letters.First(code.Contains)), width - '0', height - '0')
            : null;

    /// <summary>The upper left cell of its box in each corner of a field, row by row.</summary>
    public Cell[] Corners(int side) => [new(0, 0), new(side - Width, 0), new(0, side - Height), new(side - Width, side - Height)];

    public override string ToString() => $"{Letters[(int)Kind]}{Width}{Height}";

    /// <summary>How much of a cell's middle line lies inside.</summary>
    private float Covered(Cell cell)
    {
        var down = (cell.Row + 0.5f) / Height;
        var (left, right) = (float.Lerp(Top.Left, 0, down), float.Lerp(Top.Right, (float)Base, down));
        return Math.Max(0, Math.Min(cell.Column + 1, right) - Math.Max(cell.Column, left));
    }
}
