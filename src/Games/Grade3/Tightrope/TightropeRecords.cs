using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>Question, answer and options are fractions such as "2/4", or whole numbers.</summary>
public sealed class ResponseQuestion_P209 : ResponseQuestion
{
    /// <summary>The three weights that don't balance.</summary>
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }
}
