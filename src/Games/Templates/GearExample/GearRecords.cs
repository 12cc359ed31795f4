using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.TemplateGames.GearExample;

public sealed class ResponseQuestion_Example2 : ResponseQuestion
{
    public QuestionsQuestionP07? questions { get; set; }
    public QuestionsAnswerP07? answers { get; set; }

    /// <summary>A side is one fraction, or a fraction, an operator and a fraction.</summary>
    public static ResponseQuestion_Example2 Of(string[] left, string[] right, string sign, string? id = null) => new()
    {
        id = id,
        question = "",
        difficulty = "1",
        answers = new(sign),
        questions = new() { left = left, right = right },
    };
}
