using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>
/// The question as the service sends it. Its builds read different keys, so the cards are named twice, and the right ones stand in
/// <see cref="ResponseQuestion.answer"/> for some builds and in <see cref="optionList"/> for the adaptive one.
/// </summary>
public sealed class ResponseQuestion_P297 : ResponseQuestion
{
    public string? optionList { get; set; }
    [Numbered(5, "answer_option_#")] public string?[] answer_options { get; set; } = [];
    [Numbered(5, "answerOption_#")] public string?[] answerOptions { get; set; } = [];
}
