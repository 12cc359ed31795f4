using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>
/// The power to build in <c>question</c>, "3 x 1/4" or "3/4" alone. The <c>answer</c> is its value, and then how many of each
/// piece make it: "3/4 - 0,0,3,0,0".
/// </summary>
public sealed class ResponseQuestion_P273 : ResponseQuestion
{
    /// <summary>The five pieces, such as "1/4".</summary>
    public string? question_param_1 { get; set; }
    public string? question_param_2 { get; set; }
    public string? question_param_3 { get; set; }
    public string? question_param_4 { get; set; }
    public string? question_param_5 { get; set; }
}
