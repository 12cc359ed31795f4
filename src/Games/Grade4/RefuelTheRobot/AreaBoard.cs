using Tolvik.Engine;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>The rectangle with its two lines, the parts above and beside it, and a cell for each product.</summary>
public sealed class AreaBoard : Behaviour
{
    private const int Gap = 14;

    public float width, height;

    /// <summary>The parts of the factor above the rectangle, and of the one beside it.</summary>
    public (Sprite Plate, Label Number)[] across = [], down = [];
    public Sprite[] cells = [];

    public void Show(AreaGrid grid)
    {
        var (columns, rows) = (Sides(width, AreaGrid.Share(grid.Across)), Sides(height, AreaGrid.Share(grid.Down)));
        for (var part = 0; part < 2; part++)
        {
            var (above, beside) = (across[part], down[part]);
            (above.Number.Text, beside.Number.Text) = ($"{grid.Across[part]}", $"{grid.Down[part]}");
            above.Plate.At(columns[part].Middle, above.Plate.Object.Y);
            beside.Plate.At(beside.Plate.Object.X, -rows[part].Middle);
        }
        foreach (var (i, cell) in cells.Index())
        {
            var (column, row) = (columns[i % 2], rows[i / 2]);
            cell.At(column.Middle, -row.Middle);
            (cell.Width, cell.Height) = ((int)column.Length - Gap, (int)row.Length - Gap);
            cell.Picture = Look.Card(cell.Width, cell.Height);
        }
    }

    /// <summary>Both parts of a side, from its start to its end.</summary>
    private static (float Middle, float Length)[] Sides(float length, float share)
    {
        var first = length * share;
        return [((first - length) / 2, first), (first / 2, length - first)];
    }
}
