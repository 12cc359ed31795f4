using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>A place of the table; rows count from 0 at the top.</summary>
public readonly record struct ToyPlace(int Row, bool IsRight);

/// <summary>How a table is asked: its rows as they lie, some of them turned round, and the two places that are blank.</summary>
public sealed record ToyLayout(ToyTable Table, IReadOnlyList<ToyRow> Rows, ToyPlace First, ToyPlace Second)
{
    /// <summary>Counted from 1.</summary>
    private static readonly int[][] TurnedRows = [[2], [1, 3], [2, 3], [1], [3], [1, 2]];

    private static readonly (int, int)[]
        OneColumn = [(0, 1), (0, 2), (1, 2)],
        BothColumns = [(0, 1), (0, 2), (1, 0), (1, 2), (2, 0), (2, 1)];

    public ToyPart this[ToyPlace place] => Rows[place.Row][place.IsRight];

    /// <summary>
    /// The blanks lie in the right column at level 1 and in the left one at level 2. Levels 3 and 4 do the same with rows turned round,
    /// and at level 5 there is one in each column.
    /// </summary>
    public static ToyLayout Draw(ToyTable table, int level, Random random)
    {
        var turned = level < 3 ? [] : random.Pick(TurnedRows);
        var (first, second) = random.Pick(level < 5 ? OneColumn : BothColumns);
        return new(table, [.. table.Rows.Select((row, i) => turned.Contains(i + 1) ? row.Turned : row)],
            new(first, level is 1 or 3), new(second, level is 1 or 3 or 5));
    }

    /// <summary>
    /// What lies on the tray: the parts for the first and the second blank, then those that belong nowhere. These are of the same kinds
    /// and fit in by size, so that neither tells; and none is a part of the table, so that no row can be true but count as wrong.
    /// </summary>
    public IReadOnlyList<ToyPart> DrawTray(int level, Random random)
    {
        const int near = 5, nearMultiples = 3;
        var (first, second) = (this[First], this[Second]);
        var other = Table.Base.Left.Kind == first.Kind ? Table.Base.Right.Kind : Table.Base.Left.Kind;
        var parts = Rows.Append(Table.Base).SelectMany(row => (ToyPart[])[row.Left, row.Right]).ToArray();
        var tray = new List<ToyPart> { first, second };
        ToyPart[] models = [first, second, first, first.Kind == second.Kind ? second with { Kind = other } : second];
        foreach (var (i, model) in models.Index())
        {
            var pool = Amounts(model.Kind, level).Select(amount => model with { Amount = amount })
                .Distinct().Except(parts).Except(tray).ToArray();
            // Half of them are multiples of the first pair, as the right ones are.
            var multiples = i < models.Length / 2 ? Array.FindAll(pool, part => part.Amount % Table.BaseOf(part.Kind) == 0) : [];
            var shown = parts.Except([first, second]).Where(part => part.Kind == model.Kind).Select(part => part.Amount).ToArray();
            bool FitsIn(ToyPart part) => shown.All(amount => amount < part.Amount == amount < model.Amount);
            tray.Add(random.Pick([.. (multiples.Length > 0 ? multiples : pool)
                .OrderByDescending(FitsIn).ThenBy(part => Math.Abs(part.Amount - model.Amount))
                .Take(multiples.Length > 0 ? nearMultiples : near)]));
        }
        return tray;
    }

    /// <summary>What a part that belongs nowhere may count: a product for gears and nuts, else a whole number of the larger unit.</summary>
    private IEnumerable<int> Amounts(string kind, int level) => Table.IsRatio
        ? from factor in Enumerable.Range(1, 9) from times in Enumerable.Range(level < 4 ? 2 : 6, 4) select factor * times
        : from count in Enumerable.Range(2, level is 1 or 3 ? 18 : 28) select count * Table.BaseOf(kind);
}
