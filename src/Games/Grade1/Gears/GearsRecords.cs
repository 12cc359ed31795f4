using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>The question as the service sends it. The adaptive build reads the flat keys, the others the nested records.</summary>
public sealed class ResponseQuestion_P7_New : ResponseQuestion
{
    public QuestionsQuestionP07? questions { get; set; }
    public QuestionsAnswerP07? answers { get; set; }
    public string? left_question_1 { get; set; }
    public string? left_question_2 { get; set; }
    public string? left_question_3 { get; set; }
    public string? right_question_1 { get; set; }
    public string? right_question_2 { get; set; }
    public string? right_question_3 { get; set; }
}
