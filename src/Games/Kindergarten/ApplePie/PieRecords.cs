using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>Its answer is the number of apples in the dish after the last step.</summary>
public sealed class ResponseQuestion_P286 : ResponseQuestion
{
    /// <summary>The apples in the dish at the start.</summary>
    public string? question_param_1 { get; set; }

    /// <summary>The steps, such as "Add 3,Remove 1" or "Add 2 more".</summary>
    public string? question_param_2 { get; set; }
}
