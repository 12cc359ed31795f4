using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>What is seen of a grid: squares, or a plane with axes on which each cell is a point where two lines cross.</summary>
public sealed class GridPaper : Behaviour
{
    public Sprite card, lines;
    public SceneObject marks, numbers;

    /// <summary>What the painted cells are copied from.</summary>
    public Sprite mark;

    /// <summary>What the numbers on the axes are copied from. Without it there are squares.</summary>
    public Label? number;

    /// <summary>Where the numbers stand: to the left of one axis and below the other, or across from there.</summary>
    public Vector2 side = -Vector2.One;

    /// <summary>The points on the axes that have a number, besides 0. Without it there are as many as there is room for.</summary>
    public Cell[]? numbered;

    public CellLayout layout = new(1, 1, 100);

    private readonly Dictionary<Cell, Sprite> painted = [];

    /// <summary>Colours cells without choosing them: a given shape, or where a piece would land. Null takes the colour off.</summary>
    public void Paint(IEnumerable<Cell> cells, Tint? tint)
    {
        var size = number is null ? layout.Pitch - 6 : Math.Clamp(layout.Pitch * 0.7f, 56, 84);
        foreach (var cell in cells.Where(layout.Has))
        {
            if (!painted.TryGetValue(cell, out var sprite))
            {
                sprite = painted[cell] = mark.Object.Copy(marks).Get<Sprite>();
                (sprite.Object.Name, sprite.Object.LocalPosition) = ($"cell {cell}", new(layout.PlaceOf(cell), 0));
            }
            sprite.Object.Active = tint is not null;
            if (tint is null)
                continue;
            sprite.Become((number is null ? Look.Tile(tint) : Look.Round(tint)).Up(size, size));
        }
    }

    public void Wipe() => Paint([.. painted.Keys], null);

    internal void Rule(CellLayout ruled)
    {
        layout = ruled;
        painted.Clear();
        foreach (var old in marks.Children.Concat(numbers.Children).ToArray())
            old.DestroyNow();
        lines.Picture = number is null ? GridArt.Squares(layout) : GridArt.Plane(layout);
        card.Picture = Look.Card(lines.Picture.Width + 40, lines.Picture.Height + 54);
        lines.UseNaturalSize();
        card.UseNaturalSize();
        if (number is null)
            return;
        var origin = GridArt.OriginOf(layout);
        var every = ScaleMarks.Every(Math.Max(layout.Columns, layout.Rows), (int)(Math.Max(layout.Size.X, layout.Size.Y) / 70));
        foreach (var cell in layout.Cells)
            if (cell == default)
                Write(0, cell, new(28, 32));
            else if (cell.Row == origin.Row && cell.Column != origin.Column && IsNumbered(cell))
                Write(cell.Column, cell, new(0, 36));
            else if (cell.Column == origin.Column && cell.Row != origin.Row && IsNumbered(cell))
                Write(cell.Row, cell, new(36, 0));

        bool IsNumbered(Cell cell) => numbered?.Contains(cell) ?? (cell.Column + cell.Row) % every == 0;
    }

    private void Write(int value, Cell cell, Vector2 beside)
    {
        var label = number!.Object.Copy(numbers).Get<Label>();
        label.ShowSum(value);
        label.Object.Name = $"number at {cell}";
        (label.Object.LocalPosition, label.Object.Active) = (new(layout.PlaceOf(cell) + beside * side, 0), true);
    }
}
