using System.Text.Json.Nodes;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.FactorBurger;

/// <summary>
/// Two numbers with their factor pairs, as "2 x 3". The plain build is sent each list as an array, the adaptive one as a text
/// with commas.
/// </summary>
public sealed class ResponseQuestion_P300 : ResponseQuestion
{
    public string? question_number1 { get; set; }
    public string? question_number2 { get; set; }

    /// <summary>The coins from which the pairs are picked.</summary>
    public JsonNode? question_option { get; set; }

    /// <summary>The pairs of the left number.</summary>
    public JsonNode? answer_number1 { get; set; }
    public JsonNode? answer_number2 { get; set; }
}
