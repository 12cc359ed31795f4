using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>The question as the service sends it; its text holds the numbers at which somebody stands, as in "-2,1,3".</summary>
public sealed class ResponseQuestion_P75_New : ResponseQuestion
{
    /// <summary>What is asked, as a term that may hold "@" and "#".</summary>
    public string? questionparam_1 { get; set; }

    /// <summary>Takes the place of "@".</summary>
    public string? questionparam_2 { get; set; }

    /// <summary>Takes the place of "#".</summary>
    public string? questionparam_3 { get; set; }

    /// <summary>The labels of the number line, from the left.</summary>
    public string? questionparam_5 { get; set; }

    /// <summary>The environment, "1" to "3".</summary>
    public string? questionparam_4 { get; set; }
}
