using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.BreakingTens;

public sealed class ResponseQuestion_P201 : ResponseQuestion
{
    /// <summary>The number taken from, and the number taken away.</summary>
    [Numbered(5, "question_option_#")] public string?[] question_options { get; set; } = [];
    public string? question_modifier { get; set; }
}
