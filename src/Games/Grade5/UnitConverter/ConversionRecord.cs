using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>
/// The length in the other unit of its pair: 24 "in" for 2 ft, 2 "ft" and 6 "in" for 30 in. What the child is shown is worked out
/// from it and from <see cref="question_unit"/>.
/// </summary>
public sealed class ResponseQuestion_P230 : ResponseQuestion
{
    public string? question_unit { get; set; }
    public string? answer_1 { get; set; }
    public string? answer_1_unit { get; set; }

    /// <summary>The inches of an answer in feet and inches; else "0" or nothing.</summary>
    public string? answer_2 { get; set; }
    public string? answer_2_unit { get; set; }
}
