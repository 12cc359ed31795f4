using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>One inequality or two. <c>question</c> and <c>answer</c> stay empty.</summary>
public sealed class ResponseQuestion_P331 : ResponseQuestion
{
    /// <summary>Such as "x > 5" or "3x&lt;12". Its third character is the sign, which also leads to the solutions.</summary>
    public string? question1 { get; set; }

    /// <summary>The boundary, a whole number.</summary>
    public string? answer1 { get; set; }

    /// <summary>Empty where there is one only.</summary>
    public string? question2 { get; set; }

    public string? answer2 { get; set; }
}
