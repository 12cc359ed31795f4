using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The question is the number of passengers, the options are the cards. Options that aren't used are empty.</summary>
public sealed class ResponseQuestion_P157 : ResponseQuestion
{
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }
    public string? answer_option_4 { get; set; }
    public string? answer_option_5 { get; set; }
    public string? answer_option_6 { get; set; }
    public int fixed_num { get; set; }
}
