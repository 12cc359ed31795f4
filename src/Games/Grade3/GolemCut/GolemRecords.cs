using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>Its <see cref="ResponseQuestion.answer"/> lists the accepted lines, as in "AE, CG".</summary>
public sealed class ResponseQuestion_P269 : ResponseQuestion
{
    /// <summary>What the child reads: "Cut into 2 equal triangles".</summary>
    public string? question_rate { get; set; }

    /// <summary>The gem by its shape and turn: "triangle 4".</summary>
    public string? question_target { get; set; }

    /// <summary>How many lines must be drawn.</summary>
    public string? answer_type { get; set; }
}
