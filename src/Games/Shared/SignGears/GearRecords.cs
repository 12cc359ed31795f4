namespace Tolvik.Games.Shared;

/// <summary>The two sides of a comparison as the service sends them: each a number, or a number, an operator and a number.</summary>
public sealed record QuestionsQuestionP07(
    string? left_question_1, string? left_question_2, string? left_question_3,
    string? right_question_1, string? right_question_2, string? right_question_3);

/// <param name="answer">"&gt;", "=" or "&lt;".</param>
public sealed record QuestionsAnswerP07(string? answer);
