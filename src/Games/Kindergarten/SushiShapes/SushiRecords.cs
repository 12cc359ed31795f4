using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>
/// The plain builds read the counts from two groups, the adaptive one from eight flat keys. The kindergarten planets send no
/// counts: their question is only a shape.
/// </summary>
public sealed class ResponseQuestion_P112 : ResponseQuestion
{
    /// <summary>What is laid out.</summary>
    public P112questions? questions { get; set; }

    /// <summary>What the bowl must hold.</summary>
    public P112questions? answers { get; set; }

    public string? question_angle3 { get; set; }
    public string? question_angle4 { get; set; }
    public string? question_angle5 { get; set; }
    public string? question_angle6 { get; set; }
    public string? answer_angle3 { get; set; }
    public string? answer_angle4 { get; set; }
    public string? answer_angle5 { get; set; }
    public string? answer_angle6 { get; set; }
}

/// <summary>So many pieces with three, four, five and six angles.</summary>
public sealed record P112questions(string? angle3, string? angle4, string? angle5, string? angle6);
