using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>The question as the service sends it: the numbers with commas between them, and the pips' cells from the left.</summary>
public sealed class ResponseQuestion_P335 : ResponseQuestion
{
    /// <summary>Where one is empty, the game works it out.</summary>
    [Numbered(5, "answer#")] public string?[] answers { get; set; } = [];
}
