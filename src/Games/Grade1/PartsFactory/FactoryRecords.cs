using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>A question of either factory. Its answer is a whole number or a category's letter.</summary>
public sealed class ResponseQuestion_Factory : ResponseQuestion
{
    /// <summary>The parts of the categories A, B and C.</summary>
    [Numbered(3, "question_param_#")] public string?[] question_params { get; set; } = [];
}
