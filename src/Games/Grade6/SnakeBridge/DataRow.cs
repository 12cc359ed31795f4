using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>The data of one question: the height of each ladder, from the left.</summary>
public sealed record DataRow(IReadOnlyList<int> Values) : IQuestion<ResponseQuestion_P70_New>
{
    /// <summary>The tallest ladder.</summary>
    public const int Highest = 8;

    public const int Fewest = 4, Most = 6;

    public int Sum => Values.Sum();

    /// <summary>A whole number, as in every question that can be asked.</summary>
    public int Mean => Sum / Values.Count;

    /// <summary>How far each value is from the mean.</summary>
    public IReadOnlyList<int> Distances => [.. Values.Select(value => Math.Abs(value - Mean))];

    /// <summary>The mean absolute deviation, in tenths.</summary>
    public int Deviation => Distances.Sum() * 10 / Values.Count;

    /// <summary>Four ladders stand in the middle of the board's six lanes.</summary>
    public int FirstLane => Values.Count == Fewest ? 1 : 0;

    public string Text => string.Join(',', Values);

    /// <summary>Whether a line on the board shows the mean, and tenths its deviation.</summary>
    public bool CanBeAsked => Values.Count is >= Fewest and <= Most && Values.All(value => value is >= 1 and <= Highest)
        && Sum % Values.Count == 0 && Distances.Sum() * 10 % Values.Count == 0;

    /// <summary>Throws over a question that the board can't answer; the host then says a kind word and leads back.</summary>
    public static DataRow Read(ResponseQuestion_P70_New record)
    {
        var values = (record.question ?? "").Split(',').Select(text => WholeNumber.Read(text) ?? 0);
        var data = new DataRow([.. values]);
        return data.CanBeAsked && record.answer1 == $"{data.Mean}" && record.answer2 == Shortest(data.Deviation)
            ? data
            : throw new FormatException($"Question {record.id} can't be answered on the board");
    }

    public ResponseQuestion_P70_New ToRecord() =>
        new() { question = Text, answer1 = $"{Mean}", answer2 = Shortest(Deviation) };

    /// <summary>"1.5", and "2" without a decimal.</summary>
    public static string Shortest(int tenths) => (tenths / 10m).ToString("0.#", CultureInfo.InvariantCulture);
}
