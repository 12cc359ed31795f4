using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>
/// The power to build in <c>question</c>, "3 x 1/4" or "3/4" alone. The <c>answer</c> is its value, and then how many of each
/// piece make it: "3/4 - 0,0,3,0,0".
/// </summary>
public sealed class ResponseQuestion_P273 : ResponseQuestion
{
    /// <summary>The five pieces, such as "1/4".</summary>
    [Numbered(5, "question_param_#")] public string?[] question_params { get; set; } = [];
}
