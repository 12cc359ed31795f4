using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.JetpackComparison;

/// <summary>The question as the service sends it. The adaptive build reads the flat keys, the others the nested records.</summary>
public sealed class ResponseQuestion_P229 : ResponseQuestion
{
    public Questions? questions { get; set; }
    public Answers? answers { get; set; }
    public string? left_question_1 { get; set; }
    public string? left_question_2 { get; set; }
    public string? left_question_3 { get; set; }
    public string? right_question_1 { get; set; }
    public string? right_question_2 { get; set; }
    public string? right_question_3 { get; set; }

    /// <summary>Up to three pieces make a side: a number, an operator and another number.</summary>
    public sealed record Questions(
        string? left_question_1, string? left_question_2, string? left_question_3,
        string? right_question_1, string? right_question_2, string? right_question_3);

    public sealed record Answers(string? answer);
}
