using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>What the levels of a building measure.</summary>
public enum Building { Money = 1, Height, Warmth }

/// <summary>A way through a building. Levels count from the top one, which is 0.</summary>
/// <param name="Top">The number on the top level.</param>
/// <param name="Step">How much less each lower level has.</param>
public sealed record Ride(Building Building, int Top, int Step, int Start, int Answer) : IQuestion<ResponseQuestion_P73_New>
{
    public const int Levels = 5;

    /// <summary>How far the ride goes: above 0 upwards, below 0 downwards.</summary>
    public int Change => (Start - Answer) * Step;

    /// <summary>It ends at 0 or beyond.</summary>
    public bool MeetsZero => LabelOf(Answer) == 0 || Math.Sign(LabelOf(Start)) != Math.Sign(LabelOf(Answer));

    public int LabelOf(int level) => Top - level * Step;

    /// <summary>A term: "You pay 10 dollars".</summary>
    public string Text
    {
        get
        {
            var (amount, isUp) = (Math.Abs(Change), Change > 0);
            var s = amount == 1 ? "" : "s";
            return Building switch
            {
                Building.Money => $"You {(isUp ? "earn" : "pay")} {amount} dollar{s}",
                Building.Height => $"Go {(isUp ? "up" : "down")} {amount} meter{s}",
                _ => $"It gets {amount} degree{s} {(isUp ? "warmer" : "colder")}",
            };
        }
    }

    public ResponseQuestion_P73_New ToRecord() => new()
    {
        question = $"{LabelOf(Start)}",
        answer = $"{LabelOf(Answer)}",
        questionparam_1 = Text,
        questionparam_2 = $"{(int)Building}",
        questionparam_3 = string.Join(',', Enumerable.Range(0, Levels).Select(LabelOf)),
    };
}

/// <summary>The levels of a question as it was sent.</summary>
/// <param name="Start">Where the ride begins.</param>
public sealed record Scale(IReadOnlyList<string> Labels, int Start, int Answer)
{
    /// <summary>Where 0 is, also between two levels or beyond them. Without numbers it is the middle.</summary>
    public float Zero => Number(0) is { } top && Number(1) is { } next && top > next ? top / (top - next) : (Ride.Levels - 1) / 2f;

    /// <summary>"-2+8=6", where the levels are whole numbers.</summary>
    public string? Solved => SumTo(Answer);

    /// <summary>What the ride to a level says: "-2+8=6" for the right one, "-2+8!=10" for another.</summary>
    public string? SumTo(int level) => int.TryParse(Labels[Start], out var from) && int.TryParse(Labels[Answer], out var to)
        ? $"{from}{(to < from ? '-' : '+')}{Math.Abs(to - from)}{(level == Answer ? "=" : "!=")}{Labels[level]}"
        : null;

    /// <summary>Throws over a question that no level answers; the host then says a kind word and leads back.</summary>
    public static Scale Read(ResponseQuestion_P73_New record)
    {
        var labels = (record.questionparam_3 ?? "").Split(',');
        var answer = Array.IndexOf(labels, record.answer);
        if (labels.Length < Ride.Levels || answer is < 0 or >= Ride.Levels)
            throw new FormatException($"Question {record.id} is answered by no level");
        var start = Array.IndexOf(labels, record.question, 0, Ride.Levels);
        return new(labels[..Ride.Levels], start < 0 ? Ride.Levels - 1 : start, answer);
    }

    private float? Number(int level) =>
        float.TryParse(Labels[level], NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;
}
