using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>
/// The question as the service sends it. Its builds read different keys, so the cards are named twice, and the right ones stand in
/// <see cref="ResponseQuestion.answer"/> for some builds and in <see cref="optionList"/> for the adaptive one.
/// </summary>
public sealed class ResponseQuestion_P297 : ResponseQuestion
{
    public string? optionList { get; set; }
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }
    public string? answer_option_4 { get; set; }
    public string? answer_option_5 { get; set; }
    public string? answerOption_1 { get; set; }
    public string? answerOption_2 { get; set; }
    public string? answerOption_3 { get; set; }
    public string? answerOption_4 { get; set; }
    public string? answerOption_5 { get; set; }
}
