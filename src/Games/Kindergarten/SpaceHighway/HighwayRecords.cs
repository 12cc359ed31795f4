using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>The question as the service sends it. The adaptive build reads the flat keys, the plain one the nested records.</summary>
public sealed class ResponseQuestion_P288 : ResponseQuestion
{
    public Questions? questions { get; set; }
    public Answers? answers { get; set; }
    public string? left_question_1 { get; set; }
    public string? left_question_2 { get; set; }
    public string? right_question_1 { get; set; }
    public string? right_question_2 { get; set; }

    /// <summary>For each side, 1 is the ships to count and 2 the decoys, which may be empty.</summary>
    public sealed record Questions(string? left_question_1, string? left_question_2, string? right_question_1, string? right_question_2);

    public sealed record Answers(string? answer);
}
