using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Shared;

/// <summary>Two sides to be compared. The adaptive builds read the flat keys, the others the nested records.</summary>
public class TwoSidesQuestion : ResponseQuestion
{
    public QuestionsQuestionP07? questions { get; set; }
    public QuestionsAnswerP07? answers { get; set; }
    [Numbered(3, "left_question_#")] public string?[] left { get; set; } = new string?[3];
    [Numbered(3, "right_question_#")] public string?[] right { get; set; } = new string?[3];

    /// <summary>Fills both shapes. Each side has three pieces, empty where there is none.</summary>
    public static TwoSidesQuestion Of(string[] left, string[] right, Relation answer) => new()
    {
        answer = answer.Sign(), answers = new(answer.Sign()), questions = new() { left = left, right = right }, left = left, right = right,
    };

    public (QuestionsQuestionP07 Sides, string? Sign) ReadNested() => (questions ?? new(), answers?.answer);

    public (QuestionsQuestionP07 Sides, string? Sign) ReadFlat() => (new() { left = left, right = right }, answer);
}
