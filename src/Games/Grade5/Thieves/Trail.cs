using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The question as the service sends it: moves to be read, and where they lead.</summary>
public sealed class ResponseQuestion_P274 : ResponseQuestion
{
    /// <summary>One number for both axes.</summary>
    public string? start_point { get; set; }

    /// <summary>From the start to the first thief, as "X+1, Y-2"; then from each thief to the next.</summary>
    public string? question_1 { get; set; }
    public string? question_2 { get; set; }
    public string? question_3 { get; set; }

    /// <summary>What is said of a fourth thief.</summary>
    public string? question_4 { get; set; }

    public string? answer_1 { get; set; }
    public string? answer_2 { get; set; }
    public string? answer_3 { get; set; }

    /// <summary>"0" where there are three.</summary>
    public string? answer_4 { get; set; }
}

/// <summary>Thieves who hide a move apart. A fourth one hides where the pattern leads.</summary>
/// <param name="Start">The x and the y from which the first move goes.</param>
/// <param name="Moves">As they are read, an x and a y part for each of the first three.</param>
public sealed record Trail(int Start, IReadOnlyList<(string X, string Y)> Moves, string Prediction, IReadOnlyList<Cell> Places)
    : IQuestion<ResponseQuestion_P274>
{
    public const string Predict = "Predict 4th suspect";

    private const string None = "0";

    public static Trail Read(ResponseQuestion_P274 record)
    {
        string?[] answers = [record.answer_1, record.answer_2, record.answer_3, record.answer_4];
        return new(
            Grounds.Number(record.start_point) ?? throw new FormatException($"Question {record.id} starts nowhere"),
            [.. new[] { record.question_1, record.question_2, record.question_3 }.Select(ReadMove)],
            record.question_4 ?? "",
            [.. answers.Take(record.answer_4 is null or "" or None ? 3 : 4).Select(Grounds.Read)]);
    }

    /// <summary>The trail of these places.</summary>
    public static Trail Through(int start, params IReadOnlyList<Cell> places) => new(
        start,
        [.. places.Take(3).Zip(places.Prepend(new(start, start)), (to, from) =>
            (Move("X", to.Column - from.Column), Move("Y", to.Row - from.Row)))],
        places.Count > 3 ? Predict : None,
        places);

    public ResponseQuestion_P274 ToRecord() => new()
    {
        id = "1", difficulty = "1", answer = string.Join(" ", Places), start_point = $"{Start}",
        question_1 = Written(0), question_2 = Written(1), question_3 = Written(2), question_4 = Prediction,
        answer_1 = Answer(0), answer_2 = Answer(1), answer_3 = Answer(2), answer_4 = Places.Count > 3 ? Answer(3) : None,
    };

    private string Written(int thief) => $"{Moves[thief].X}, {Moves[thief].Y}";

    private string Answer(int thief) => $"{Places[thief].Column}, {Places[thief].Row}";

    private static string Move(string axis, int steps) => $"{axis}{(steps < 0 ? "-" : "+")}{Math.Abs(steps)}";

    private static (string X, string Y) ReadMove(string? text) => (text ?? "").Replace(" ", "").Split(',') is [var x, var y, ..]
        ? (x, y)
        : throw new FormatException($"\"{text}\" is no move");
}
