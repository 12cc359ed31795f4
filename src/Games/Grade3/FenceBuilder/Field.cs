using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

public enum FenceSide { Left, Right, Up, Down }

/// <summary>Plots that were dug. The fence runs around them, but not around grass that they wall in.</summary>
public sealed class Field
{
    private const int Columns = 7, Rows = 5;

    private static readonly FenceSide[] Sides = Enum.GetValues<FenceSide>();

    /// <param name="plots">In the order in which they were dug.</param>
    public Field(params IEnumerable<Cell> plots)
    {
        Plots = [.. plots.Distinct()];
        var open = OpenGrass();
        Fence = [.. from plot in Plots from side in Sides where open.Contains(Beyond(plot, side)) select (plot, side)];
    }

    public static CellLayout Land(float pitch) => new(Columns, Rows, pitch);

    public IReadOnlyList<Cell> Plots { get; }

    /// <summary>Each piece of the fence is as long as a plot, and stands on this side of it.</summary>
    public IReadOnlyList<(Cell Plot, FenceSide Side)> Fence { get; }

    /// <summary>Plots that lie side by side, row by row: one stroke digs them.</summary>
    public IEnumerable<IEnumerable<Cell>> Runs => Plots.OrderBy(plot => plot.Row).ThenBy(plot => plot.Column).Index()
        .GroupBy(plot => (plot.Item.Row, plot.Item.Column - plot.Index), plot => plot.Item);

    public int Area => Plots.Count;

    public int Perimeter => Fence.Count;

    /// <summary>The five rows from the top, each with the numbers of its columns: "- 234 234 3 -".</summary>
    public static Field Parse(string rows) => new(rows.Split(' ').SelectMany((columns, i) =>
        columns.Where(char.IsDigit).Select(column => new Cell(column - '0', Rows - 1 - i))));

    /// <summary>
    /// A field with exactly this area and perimeter: full below and on the left, and filled up from there. Null if there is none.
    /// </summary>
    public static Field? Of(int area, int perimeter)
    {
        for (var rows = 1; rows <= Rows && perimeter % 2 == 0; rows++)
        {
            var columns = perimeter / 2 - rows;
            if (columns is < 1 or > Columns || area < columns + rows - 1 || area > columns * rows)
                continue;
            var block = new Cell((Columns - columns) / 2, (Rows - rows) / 2).Block(columns, rows).ToArray();
            return new(block.OrderByDescending(plot => plot.Row == block[0].Row || plot.Column == block[0].Column).Take(area));
        }
        return null;
    }

    public Field With(params IEnumerable<Cell> plots) => new(Plots.Concat(plots));

    /// <summary>What can be reached from the first plot without leaving the field, the nearest plots first.</summary>
    public Field ConnectedTo(Cell first)
    {
        var reached = new List<Cell>(Plots.Where(plot => plot == first));
        for (var i = 0; i < reached.Count; i++)
            reached.AddRange(Sides.Select(side => Beyond(reached[i], side)).Where(Plots.Contains).Except(reached).ToArray());
        return new(reached);
    }

    private static Cell Beyond(Cell plot, FenceSide side) => side switch
    {
        FenceSide.Left => plot with { Column = plot.Column - 1 },
        FenceSide.Right => plot with { Column = plot.Column + 1 },
        FenceSide.Up => plot with { Row = plot.Row + 1 },
        _ => plot with { Row = plot.Row - 1 },
    };

    /// <summary>Grass from which a mouse gets out, also between two corners, with the rim around the land.</summary>
    private HashSet<Cell> OpenGrass()
    {
        var rim = new Cell(-1, -1);
        var grass = rim.Block(Columns + 2, Rows + 2).Except(Plots).ToHashSet();
        var (found, next) = (new HashSet<Cell> { rim }, new Queue<Cell>([rim]));
        while (next.TryDequeue(out var plot))
            foreach (var near in new Cell(plot.Column - 1, plot.Row - 1).Block(3, 3))
                if (grass.Contains(near) && found.Add(near))
                    next.Enqueue(near);
        return found;
    }
}
