using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.TemplateGames.GearExample;

public sealed class ResponseQuestion_Example2 : ResponseQuestion
{
    public QuestionsQuestion? questions { get; set; }
    public QuestionsAnswer? answers { get; set; }

    /// <summary>A side is one fraction, or a fraction, an operator and a fraction.</summary>
    public static ResponseQuestion_Example2 Of(string[] left, string[] right, string sign, string? id = null) => new()
    {
        id = id,
        question = "",
        difficulty = "1",
        answers = new() { answer = sign },
        questions = new()
        {
            left_question_1 = left[0], left_question_2 = left.ElementAtOrDefault(1) ?? "", left_question_3 = left.ElementAtOrDefault(2) ?? "",
            right_question_1 = right[0], right_question_2 = right.ElementAtOrDefault(1) ?? "", right_question_3 = right.ElementAtOrDefault(2) ?? "",
        },
    };
}

public sealed class QuestionsQuestion
{
    public string? left_question_1 { get; set; }
    public string? left_question_2 { get; set; }
    public string? left_question_3 { get; set; }
    public string? right_question_1 { get; set; }
    public string? right_question_2 { get; set; }
    public string? right_question_3 { get; set; }
}

public sealed class QuestionsAnswer
{
    /// <summary>"&gt;", "=" or "&lt;".</summary>
    public string? answer { get; set; }
}
