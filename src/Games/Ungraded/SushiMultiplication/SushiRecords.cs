using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

/// <summary>A multiplication with its working. Its answer is the product, and what it doesn't have is "0".</summary>
public sealed class ResponseQuestions_StandardAlgorithm : ResponseQuestion
{
    /// <summary>The tens of the lower factor with their nought, such as "30".</summary>
    public string? question_multiplier_1 { get; set; }

    /// <summary>The ones of the lower factor.</summary>
    public string? question_multiplier_2 { get; set; }

    /// <summary>The product of the ones.</summary>
    public string? question_row_1 { get; set; }

    /// <summary>The product of the tens.</summary>
    public string? question_row_2 { get; set; }
}
