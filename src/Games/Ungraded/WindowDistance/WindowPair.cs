using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>Two windows, and how far it is from one to the other.</summary>
public sealed record WindowPair(Cell A, Cell B, int Distance) : IQuestion<ResponseQuestion_P30_New>
{
    /// <summary>What the console can show.</summary>
    public const int Farthest = 20;

    /// <summary>Two windows in one row or one column.</summary>
    public WindowPair(Cell a, Cell b) : this(a, b, Math.Abs(a.Column - b.Column) + Math.Abs(a.Row - b.Row)) { }

    /// <summary>The distance as it is told.</summary>
    public string Words => Localiser.Translate(Distance == 1 ? "1 unit" : "{0} units", Distance);

    /// <summary>Whether 0 lies between A and B. Then their distances from 0 are added.</summary>
    public bool IsAcrossZero => FromZero(A) * FromZero(B) < 0;

    /// <summary>In one row or one column. A slanting way has no whole units to count.</summary>
    public bool IsStraight => A.Column == B.Column || A.Row == B.Row;

    /// <summary>
    /// The point on an axis whose number stands on the way, or null. Numbers stand below one axis and to the left of the other.
    /// </summary>
    public Cell? NumberOnWay
    {
        get
        {
            var point = A.Column == B.Column ? A with { Row = 0 } : A with { Column = 0 };
            var (one, other) = (FromZero(A), FromZero(B));
            return IsStraight && point != default && Math.Min(one, other) < 0 && Math.Max(one, other) >= 0
                ? point : null;
        }
    }

    /// <summary>How the distance follows from the numbers of A and B: "5 + 7 =" or "6 − 2 =". Empty on a slanting way.</summary>
    public string Reason
    {
        get
        {
            // A record could tell another distance.
            if (this != new WindowPair(A, B) || !IsStraight)
                return "";
            var terms = new[] { A, B }.Select(FromZero).Zip(WatchArt.Colours, (number, tint) => (Size: Math.Abs(number), Tint: tint));
            if (!IsAcrossZero)
                terms = terms.OrderByDescending(term => term.Size);
            return $"{string.Join(IsAcrossZero ? " + " : " − ", terms.Select(term => term.Tint.Lip.Write($"{term.Size}")))} =";
        }
    }

    /// <summary>Throws over windows that the building doesn't have, and a distance that can't be set.</summary>
    public static WindowPair Read(ResponseQuestion_P30_New record, Facade facade)
    {
        var pair = new[] { record.question_option_1, record.question_option_2 }.Select(Cell.Read).ToArray();
        return int.TryParse(record.answer, CultureInfo.InvariantCulture, out var distance) && distance is >= 0 and <= Farthest
            && pair.All(facade.Layout.Has)
            ? new(pair[0], pair[1], distance)
            : throw new FormatException($"Question {record.id} can't be answered at this building");
    }

    /// <summary>Along the line on which both lie.</summary>
    public int FromZero(Cell window) => A.Row == B.Row ? window.Column : window.Row;

    /// <summary>Where the axis beside that line has the number of a window.</summary>
    public Cell OnAxis(Cell window) => A.Row == B.Row ? window with { Row = 0 } : window with { Column = 0 };

    public ResponseQuestion_P30_New ToRecord() =>
        new() { question_option_1 = A.Write(), question_option_2 = B.Write(), answer = Distance.ToString(CultureInfo.InvariantCulture) };
}
