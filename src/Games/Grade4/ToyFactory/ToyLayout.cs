using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>A place of the table; rows count from 0 at the top.</summary>
public readonly record struct ToyPlace(int Row, bool IsRight);

/// <summary>How a table is asked: its rows as they lie, some of them turned round, and the two places that are blank.</summary>
public sealed record ToyLayout(ToyTable Table, IReadOnlyList<ToyRow> Rows, ToyPlace First, ToyPlace Second)
{
    private static readonly int[][] TurnedRows = [[1], [0, 2], [1, 2], [0], [2], [0, 1]];

    private static readonly (int, int)[] OneColumn = [(0, 1), (0, 2), (1, 2)], BothColumns = [(0, 1), (0, 2), (1, 0), (1, 2), (2, 0), (2, 1)];

    public ToyPart this[ToyPlace place] => Rows[place.Row][place.IsRight];

    /// <summary>
    /// The blanks lie in the right column at level 1 and in the left one at level 2. Levels 3 and 4 do the same with rows turned round,
    /// and at level 5 there is one in each column.
    /// </summary>
    public static ToyLayout Draw(ToyTable table, int level, Random random)
    {
        var turned = level < 3 ? [] : random.Pick(TurnedRows);
        var (first, second) = random.Pick(level < 5 ? OneColumn : BothColumns);
        return new(table, [.. table.Rows.Select((row, i) => turned.Contains(i) ? row.Turned : row)],
            new(first, level is 1 or 3), new(second, level is 1 or 3 or 5));
    }

    /// <summary>
    /// What lies on the tray: the parts for the first and the second blank, then those that belong nowhere. These are near the right
    /// ones in kind and size, so that neither tells; and none is a part of the table, so that no row can be true but count as wrong.
    /// </summary>
    public IReadOnlyList<ToyPart> DrawTray(int level, Random random)
    {
        const int near = 6, multiples = 3;
        var (first, second) = (this[First], this[Second]);
        var other = Table.Base.Left.Kind == first.Kind ? Table.Base.Right.Kind : Table.Base.Left.Kind;
        var tray = new List<ToyPart> { first, second };
        ToyPart[] models = [first, second, first, first.Kind == second.Kind ? second with { Kind = other } : second];
        foreach (var (i, right) in models.Index())
        {
            // Half of them keep to the row of the first pair's multiples, as the right ones do.
            var pool = Amounts(right.Kind, level).Select(amount => new ToyPart(amount, right.Kind)).Distinct().Except(tray).Except(Shown);
            var alike = pool.Where(part => part.Amount % Table.BaseOf(part.Kind) == 0).ToArray();
            var isAlike = i < models.Length / 2 && alike.Length > 0;
            tray.Add(random.Pick([.. (isAlike ? alike : pool).OrderBy(part => Math.Abs(part.Amount - right.Amount)).Take(isAlike ? multiples : near)]));
        }
        return tray;
    }

    private IEnumerable<ToyPart> Shown => Rows.Append(Table.Base).SelectMany(row => (ToyPart[])[row.Left, row.Right]);

    /// <summary>What a part that belongs nowhere may count: a product for gears and nuts, else a whole number of the larger unit.</summary>
    private IEnumerable<int> Amounts(string kind, int level) => Table.IsRatio
        ? from factor in Enumerable.Range(1, 9) from times in Enumerable.Range(level < 4 ? 2 : 6, 4) select factor * times
        : from count in Enumerable.Range(2, level is 1 or 3 ? 18 : 28) select count * Table.BaseOf(kind);
}
