using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>The question as the service sends it.</summary>
public sealed class ResponseQuestion_P10_New : ResponseQuestion
{
    /// <summary>The kind of the starting cells: "one", "ten", "hundred" or "thousand".</summary>
    public string? option_type { get; set; }

    /// <summary>How many of them there are.</summary>
    public string? option_generate { get; set; }
}
