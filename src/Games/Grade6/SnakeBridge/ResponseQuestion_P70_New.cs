using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>The question as the service sends it; its text holds the data, as in "2,4,6,8".</summary>
public sealed class ResponseQuestion_P70_New : ResponseQuestion
{
    /// <summary>The mean.</summary>
    public string? answer1 { get; set; }

    /// <summary>The mean absolute deviation, with a decimal only where it needs one.</summary>
    public string? answer2 { get; set; }
}
