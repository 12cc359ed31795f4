using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>
/// <c>question</c> is the key of the phrase, such as "SUM_MULTI", and <c>answer</c> its expression, a tile for each character.
/// </summary>
public sealed class ResponseQuestion_P324 : ResponseQuestion
{
    /// <summary>A second expression that is taken; empty when there is none.</summary>
    public string? answer2 { get; set; }

    /// <summary>What the phrase names, in its own order; empty where it names less.</summary>
    [Numbered(3, "questionVar#", First = 0, Absent = "")] public string?[] questionVars { get; set; } = [];
}
