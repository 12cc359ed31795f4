using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>A gem by its name, such as "Square 2", and the lines that are accepted. An option that is no line reads "0".</summary>
public sealed class ResponseQuestion_P250 : ResponseQuestion
{
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }
    public string? answer_option_4 { get; set; }
}
