using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>Its answer is the word of measurement, in lower case.</summary>
public sealed class ResponseQuestion_P290 : ResponseQuestion
{
    /// <summary>The professor's line.</summary>
    public string? question_param_1 { get; set; }

    /// <summary>The values of A and B, as in "1,2" or "2+1". Only which is greater matters.</summary>
    public string? question_param_2 { get; set; }

    /// <summary>Which of the measure's things is shown, from "0". Without it, the first.</summary>
    public string? question_param_3 { get; set; }
}
