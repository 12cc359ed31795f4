using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>The question as the service sends it, alike on both planets. The answer is the culprit's id.</summary>
public sealed class ResponseQuestion_P257 : ResponseQuestion
{
    /// <summary>The title: a family of shapes.</summary>
    public string? question_1 { get; set; }

    /// <summary>What the child reads about the culprit.</summary>
    public string? question_2 { get; set; }

    /// <summary>The ids of the two others.</summary>
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }
}
