using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>Two sides joined by a colon, the right ratio, and three wrong ones.</summary>
public sealed class ResponseQuestion_P239 : ResponseQuestion
{
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }

    public static ResponseQuestion_P239 Of(string question, string answer, params ReadOnlySpan<string> wrong) => new()
    {
        question = question, answer = answer, difficulty = "1",
        answer_option_1 = wrong[0], answer_option_2 = wrong[1], answer_option_3 = wrong[2],
    };
}
