using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>The question as the service sends it: the figure's name is the question.</summary>
public sealed class ResponseQuestion_P303 : ResponseQuestion
{
    /// <summary>Dots in a row: "3" or "4".</summary>
    public string? question_param_1 { get; set; }

    /// <summary>The figure's definition.</summary>
    public string? question_param_2 { get; set; }
}
