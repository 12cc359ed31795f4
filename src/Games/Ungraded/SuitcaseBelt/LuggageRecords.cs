using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.SuitcaseBelt;

/// <summary>A sum of two numbers; its answer is the result.</summary>
public sealed class ResponseQuestion_P262 : ResponseQuestion
{
    public string? question_number1 { get; set; }

    /// <summary>"+" or "-".</summary>
    public string? question_operator { get; set; }
    public string? question_number2 { get; set; }
}
