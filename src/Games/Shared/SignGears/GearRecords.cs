using Tolvik.Game.Core;

namespace Tolvik.Games.Shared;

/// <summary>Two sides to be compared, as the service sends them. Up to three pieces make a side, as in "2", "+", "3".</summary>
public sealed class QuestionsQuestionP07
{
    [Numbered(3, "left_question_#", Absent = "")] public string?[] left { get; set; } = new string?[3];
    [Numbered(3, "right_question_#", Absent = "")] public string?[] right { get; set; } = new string?[3];
}

/// <param name="answer">"&gt;", "=" or "&lt;".</param>
public sealed record QuestionsAnswerP07(string? answer);
