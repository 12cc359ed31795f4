using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.CountingSnake;

public enum Hit { None, Obstacle, Body, Edge }

/// <summary>An obstacle, from its upper left cell.</summary>
public sealed record FlowerBox(Cell Anchor, int Columns, int Rows)
{
    public Cell[] Cells { get; } = [.. Enumerable.Range(0, Columns * Rows).Select(i => Anchor + new Cell(i % Columns, -i / Columns))];
}

/// <summary>How a question lies on the board of cells.</summary>
/// <param name="Snake">Its six cells, the head first.</param>
/// <param name="Eggs">In counting order.</param>
public sealed record SnakeBoard(Cell[] Snake, Cell[] Eggs, FlowerBox[] Boxes)
{
    public const int Segments = 5;

    private static readonly (int Columns, int Rows)[] Shapes = [(1, 1), (2, 1), (1, 2), (3, 1), (1, 3), (2, 2)];

    private readonly HashSet<Cell> blocked = [.. Boxes.SelectMany(box => box.Cells)];

    /// <summary>The guided tutorial's board: up, right, down and left each lead straight to the next egg.</summary>
    public static SnakeBoard Guided =>
        new([.. Enumerable.Range(0, Segments + 1).Select(i => new Cell(1, 6 - i))], [new(1, 9), new(5, 9), new(5, 7), new(3, 7)], []);

    /// <summary>One on which the snake can eat all eggs in their order.</summary>
    /// <param name="spreadsEggs">No egg touches the snake or another egg.</param>
    public static SnakeBoard Deal(int obstacles, bool spreadsEggs, Random random) =>
        random.Until(_ => Draw(obstacles, spreadsEggs, random), board => board.Route(board.Snake, board.Eggs, board.Eggs) is not null);

    /// <summary>The tail's cell is free: the tail leaves it in the same step.</summary>
    public Hit HitAt(Cell cell, ReadOnlySpan<Cell> snake) =>
        !cell.IsOnBoard ? Hit.Edge : blocked.Contains(cell) ? Hit.Obstacle : snake[..^1].Contains(cell) ? Hit.Body : Hit.None;

    /// <summary>
    /// The fewest steps that eat the wanted eggs in their order and no other of those that lie there; null where none do. Of two ways
    /// as short, the one that goes straight on for longer.
    /// </summary>
    public Cell[]? Route(Cell[] snake, Cell[] wanted, Cell[] lying)
    {
        var seen = new HashSet<long>();
        var open = new Queue<Trail>([new(snake, 0, null)]);
        while (open.TryDequeue(out var trail))
        {
            if (trail.Eaten == wanted.Length)
                return trail.Steps;
            foreach (var step in Cell.Steps.Prepend(trail.Snake[0] - trail.Snake[1]))
            {
                var next = trail.Snake[0] + step;
                var eats = next == wanted[trail.Eaten];
                if (HitAt(next, trail.Snake) != Hit.None || !eats && lying.Contains(next) && !wanted.AsSpan(0, trail.Eaten).Contains(next))
                    continue;
                // Telling trails apart by head and neck alone is quick. It may miss a very crooked way, but finds no false one.
                var eaten = trail.Eaten + (eats ? 1 : 0);
                if (seen.Add((eaten * 100L + next.GridID) * 100 + trail.Snake[0].GridID))
                    open.Enqueue(new([next, .. trail.Snake[..^1]], eaten, trail));
            }
        }
        return null;
    }

    private static SnakeBoard Draw(int obstacles, bool spreadsEggs, Random random)
    {
        var snake = DrawSnake(random);
        var taken = new List<Cell>(snake);
        for (var i = 0; i < CountingOn.ToEat; i++)
            taken.Add(random.Until(AnyCell, cell => spreadsEggs ? !taken.Exists(cell.Touches) : !taken.Contains(cell)));
        var (eggs, boxes) = (taken[snake.Length..].ToArray(), new List<FlowerBox>());
        for (var i = 0; i < obstacles; i++)
        {
            var shape = random.Pick(Shapes.Where(size => size == (1, 1) || !boxes.Exists(box => (box.Columns, box.Rows) == size)).ToArray());
            var drawn = random.Until(_ => new FlowerBox(AnyCell(random), shape.Columns, shape.Rows), Fits);
            if (!Fits(drawn))
                continue;
            boxes.Add(drawn);
            taken.AddRange(drawn.Cells);
        }
        return new(snake, eggs, [.. boxes]);

        bool Fits(FlowerBox box) => box.Cells.All(cell => cell.IsOnBoard && !taken.Exists(cell.Touches));
    }

    /// <summary>Each further cell opens a new row or column, so the body never curls round the head.</summary>
    private static Cell[] DrawSnake(Random random)
    {
        var head = new Cell(random.Between(4, Cell.Columns - 5), random.Between(4, Cell.Rows - 5));
        List<Cell> cells = [head, head + random.Pick(Cell.Steps)];
        while (cells.Count <= Segments)
            cells.Add(random.Pick(Cell.Steps.Select(step => cells[^1] + step).Where(Fits).ToArray()));
        return [.. cells];

        bool Fits(Cell next) => next is { X: > 0 and < Cell.Columns, Y: > 0 and < Cell.Rows }
            && !(cells.Exists(cell => cell.X == next.X) && cells.Exists(cell => cell.Y == next.Y));
    }

    private static Cell AnyCell(Random random) => new(random.Between(1, Cell.Columns), random.Between(1, Cell.Rows));

    private sealed record Trail(Cell[] Snake, int Eaten, Trail? Before)
    {
        public Cell[] Steps => Before is null ? [] : [.. Before.Steps, Snake[0] - Snake[1]];
    }
}
