using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>
/// Three wishes ("circle" or "circle,above,table"), the things that fulfil them ("C,25": shape and spot), and three other things.
/// The plain build's keys are in small letters, the adaptive one's in capitals.
/// </summary>
public sealed class ResponseQuestion_P274 : ResponseQuestion
{
    public string? question_1, question_2, question_3;
    public string? answer_option_1, answer_option_2, answer_option_3;
    public string? wrong_answer_1, wrong_answer_2, wrong_answer_3;

    public string? Question_1, Question_2, Question_3;
    public string? AnswerOption_1, AnswerOption_2, AnswerOption_3;
    public string? WrongAnswer_1, WrongAnswer_2, WrongAnswer_3;
}
