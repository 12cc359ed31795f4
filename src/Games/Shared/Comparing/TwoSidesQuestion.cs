using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Shared;

/// <summary>
/// Two sides to be compared, as the service sends them. Up to three pieces make a side. The adaptive builds read the flat keys,
/// the others the nested records.
/// </summary>
public sealed class TwoSidesQuestion : ResponseQuestion
{
    public Pieces? questions { get; set; }
    public Answers? answers { get; set; }
    public string? left_question_1 { get; set; }
    public string? left_question_2 { get; set; }
    public string? left_question_3 { get; set; }
    public string? right_question_1 { get; set; }
    public string? right_question_2 { get; set; }
    public string? right_question_3 { get; set; }

    /// <summary>Fills both shapes. Each side has three pieces, empty where there is none.</summary>
    public static TwoSidesQuestion Of(string[] left, string[] right, Relation answer) => new()
    {
        answer = answer.Sign(), answers = new(answer.Sign()),
        questions = new(left[0], left[1], left[2], right[0], right[1], right[2]),
        left_question_1 = left[0], left_question_2 = left[1], left_question_3 = left[2],
        right_question_1 = right[0], right_question_2 = right[1], right_question_3 = right[2],
    };

    public (Pieces Sides, string? Sign) ReadNested() => (questions ?? new(null, null, null, null, null, null), answers?.answer);

    public (Pieces Sides, string? Sign) ReadFlat() =>
        (new(left_question_1, left_question_2, left_question_3, right_question_1, right_question_2, right_question_3), answer);

    public sealed record Pieces(
        string? left_question_1, string? left_question_2, string? left_question_3,
        string? right_question_1, string? right_question_2, string? right_question_3);

    public sealed record Answers(string? answer);
}
