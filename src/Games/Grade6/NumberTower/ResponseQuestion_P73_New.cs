using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>The question as the service sends it: the levels on which the ride begins and ends, by their labels.</summary>
public sealed class ResponseQuestion_P73_New : ResponseQuestion
{
    /// <summary>What is to be done, as a term.</summary>
    public string? questionparam_1 { get; set; }

    /// <summary>The building, "1" to "3".</summary>
    public string? questionparam_2 { get; set; }

    /// <summary>The labels of the levels, from the top: "10,5,0,-5,-10".</summary>
    public string? questionparam_3 { get; set; }
}
