using Tolvik.Game.Core;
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

    [Numbered(4, "question_angle#", First = 3)] public string?[] question_angles { get; set; } = [];
    [Numbered(4, "answer_angle#", First = 3)] public string?[] answer_angles { get; set; } = [];
}

/// <summary>So many pieces with three, four, five and six angles.</summary>
public sealed class P112questions
{
    [Numbered(4, "angle#", First = 3)] public string?[] angles { get; set; } = [];
}
