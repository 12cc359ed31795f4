using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>The question as the service sends it: the muncher's number is <c>question</c>, the friend's is <c>answer</c>.</summary>
public sealed class ResponseQuestion_P311 : ResponseQuestion
{
    /// <summary>The first right multiplier.</summary>
    public string? question_object_1 { get; set; }

    /// <summary>The second one, or "0" where one food is enough.</summary>
    public string? question_object_2 { get; set; }
}
