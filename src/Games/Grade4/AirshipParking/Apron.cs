using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>Where the groups wait, side by side in two rows and as large as they fit.</summary>
public sealed class Apron : Behaviour
{
    private const float Width = 1060, Height = 650, Gap = 24, LargestScale = 0.94f;

    public TetraPuzzlePiecesScript[] pieces = [];

    public IEnumerable<TetraPuzzlePiecesScript> InPlay => pieces.Where(static piece => piece.Group is not null);

    public void Deal(IReadOnlyList<AirshipGroup> groups)
    {
        TurnOff();
        // They are so few that every way to part them can be tried.
        var rows = Enumerable.Range(0, 1 << groups.Count).Select(upper => Split(groups, upper)).MaxBy(ScaleOf)!;
        var scale = ScaleOf(rows);
        var (wide, high) = (scale * Raft.Width, scale * Raft.Height);
        var (free, next) = (pieces.AsEnumerable().GetEnumerator(), Height / 2);
        var spareHeight = (Height - high * rows.Sum(TallestIn)) / (rows.Length + 1);
        foreach (var row in rows)
        {
            var middle = next - spareHeight - high * TallestIn(row) / 2;
            next = middle - high * TallestIn(row) / 2;
            var spareWidth = (Width - wide * row.Sum(static group => group.Columns)) / (row.Length + 1);
            var left = -Width / 2;
            foreach (var group in row)
            {
                left += spareWidth;
                free.MoveNext();
                free.Current.SetUpPuzzleValue(group, new Vector2(left + wide * group.Columns / 2, middle), scale);
                left += wide * group.Columns;
            }
        }
    }

    /// <summary>All groups wait again, also those that had parked.</summary>
    public void PutActivePuzzlePiecesOnScreen()
    {
        foreach (var piece in InPlay)
            piece.ResetPuzzleInScreen(atOnce: false);
    }

    public void TurnOff()
    {
        foreach (var piece in pieces)
            piece.TurnOff();
    }

    /// <param name="upper">A bit for each group: whether it waits in the other row than the rest.</param>
    private static AirshipGroup[][] Split(IReadOnlyList<AirshipGroup> groups, int upper) =>
        [.. groups.Index().GroupBy(group => upper >> group.Index & 1, static group => group.Item).Select(static row => row.ToArray())];

    private static int TallestIn(AirshipGroup[] row) => row.Max(static group => group.Rows);

    private static float ScaleOf(AirshipGroup[][] rows) => rows
        .Select(static row => (Width - Gap * (row.Length + 1)) / (row.Sum(static group => group.Columns) * Raft.Width))
        .Append((Height - Gap * (rows.Length + 1)) / (rows.Sum(TallestIn) * Raft.Height))
        .Append(LargestScale).Min();
}
