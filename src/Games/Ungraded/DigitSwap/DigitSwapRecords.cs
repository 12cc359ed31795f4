using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.DigitSwap;

/// <summary>"144/12" and its result.</summary>
public sealed class ResponseQuestion_P74_New : ResponseQuestion
{
    /// <summary>
    /// The rows between question and answer, from the top: "92/230" for 23x14, "12/24/24/0/" for 144/12.
    /// </summary>
    public string? questionparameter { get; set; }
}
