using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>The question is the amount, a number or a sum; the options are the cards. Options that aren't used are empty.</summary>
public sealed class ResponseQuestion_P107 : ResponseQuestion
{
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }
    public string? answer_option_4 { get; set; }
    public string? answer_option_5 { get; set; }
    public string? answer_option_6 { get; set; }
}
