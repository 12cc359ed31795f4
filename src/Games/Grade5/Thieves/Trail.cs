using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The question as the service sends it: moves to be read, and where they lead.</summary>
public sealed class ResponseQuestion_P274 : ResponseQuestion
{
    /// <summary>Where the first move begins: one number for x and y.</summary>
    public string? start_point { get; set; }

    /// <summary>
    /// From the start to the first thief, as "X+1, Y-2"; then from each thief to the next. The fourth is what is said of a fourth thief.
    /// </summary>
    [Numbered(4, "question_#")] public string?[] questions { get; set; } = [];

    /// <summary>The last one is "0" where there are three.</summary>
    [Numbered(4, "answer_#", Absent = "0")] public string?[] answers { get; set; } = [];
}

/// <summary>Thieves who hide a move apart. A fourth one hides where the pattern leads.</summary>
/// <param name="Start">The x and the y from which the first move goes.</param>
/// <param name="Moves">As they are read, an x and a y part for each of the first three.</param>
public sealed record Trail(int Start, IReadOnlyList<(string X, string Y)> Moves, string Prediction, IReadOnlyList<Cell> Places)
    : IQuestion<ResponseQuestion_P274>
{
    public const string Predict = "Predict 4th suspect";

    private const string None = "0";

    public static Trail Read(ResponseQuestion_P274 record) => new(
        Grounds.Number(record.start_point) ?? throw new FormatException($"Question {record.id} starts nowhere"),
        [.. record.questions.Take(3).Select(ReadMove)],
        record.questions[3] ?? "",
        [.. record.answers.Where((answer, i) => i < 3 || answer is not (null or "" or None)).Select(Grounds.Read)]);

    /// <summary>The trail of these places.</summary>
    public static Trail Through(int start, params IReadOnlyList<Cell> places) => new(
        start,
        [.. places.Take(3).Zip(places.Prepend(new(start, start)), (to, from) =>
            (Move("X", to.Column - from.Column), Move("Y", to.Row - from.Row)))],
        places.Count > 3 ? Predict : None,
        places);

    public ResponseQuestion_P274 ToRecord() => new()
    {
        difficulty = "1", answer = string.Join(" ", Places), start_point = $"{Start}",
        questions = [.. Moves.Select(move => $"{move.X}, {move.Y}"), Prediction],
        answers = [.. Places.Select(place => $"{place.Column}, {place.Row}")],
    };

    private static string Move(string axis, int steps) => $"{axis}{(steps < 0 ? "-" : "+")}{Math.Abs(steps)}";

    private static (string X, string Y) ReadMove(string? text) => (text ?? "").Replace(" ", "").Split(',') is [var x, var y, ..]
        ? (x, y)
        : throw new FormatException($"\"{text}\" is no move");
}
