using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>Its question is an English sentence. The options are shape ids, and the first is the right one.</summary>
public sealed class ResponseQuestion_P289 : ResponseQuestion
{
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
    public string? answer_option_3 { get; set; }
}
