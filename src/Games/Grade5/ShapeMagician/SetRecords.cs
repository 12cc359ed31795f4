using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.ShapeMagician;

/// <summary>The question as the service sends it. An answer is "0" for no shape, else names between commas.</summary>
public sealed class ResponseQuestion_P271 : ResponseQuestion
{
    /// <summary>The names of the two sets.</summary>
    public string? question_1 { get; set; }
    public string? question_2 { get; set; }

    /// <summary>"FALSE": the shapes of <see cref="answer_3"/> belong in neither set. Else they belong in both.</summary>
    public string? question_3 { get; set; }

    /// <summary>The shapes that belong in one set only.</summary>
    public string? answer_1 { get; set; }
    public string? answer_2 { get; set; }
    public string? answer_3 { get; set; }
}
