using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>Its answer is the number of creatures of the asked kind.</summary>
public sealed class ResponseQuestion_P299 : ResponseQuestion
{
    /// <summary>How many creatures there are of the second kind, and of the third.</summary>
    public string? question_param_1 { get; set; }
    public string? question_param_2 { get; set; }
}
