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

    /// <summary>Throws over windows that the building doesn't have, and a distance that can't be set.</summary>
    public static WindowPair Read(ResponseQuestion_P30_New record, Facade facade)
    {
        var pair = new[] { record.question_option_1, record.question_option_2 }.Select(Cell.Read).ToArray();
        return int.TryParse(record.answer, CultureInfo.InvariantCulture, out var distance) && distance is >= 0 and <= Farthest
            && pair.All(facade.Layout.Has)
            ? new(pair[0], pair[1], distance)
            : throw new FormatException($"Question {record.id} can't be answered at this building");
    }

    public ResponseQuestion_P30_New ToRecord() =>
        new() { question_option_1 = A.Write(), question_option_2 = B.Write(), answer = Distance.ToString(CultureInfo.InvariantCulture) };
}
