using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>A question of either factory. Its answer is a whole number or a category's letter.</summary>
public sealed class ResponseQuestion_Factory : ResponseQuestion
{
    /// <summary>The parts of category A; the other two are those of B and C.</summary>
    public string? question_param_1 { get; set; }

    public string? question_param_2 { get; set; }

    public string? question_param_3 { get; set; }
}
