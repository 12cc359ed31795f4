using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>Question, answer and options are fractions such as "2/4", or whole numbers.</summary>
public sealed class ResponseQuestion_P209 : ResponseQuestion
{
    /// <summary>The three weights that don't balance.</summary>
    [Numbered(3, "answer_option_#")] public string?[] answer_options { get; set; } = [];
}
