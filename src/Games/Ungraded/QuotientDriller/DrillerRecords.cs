using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>The question is the dividend, the answer the quotient.</summary>
public sealed class ResponseQuestions_StandardAlgorithm : ResponseQuestion
{
    public string? question_divisor { get; set; }

    public string? answer_remainder { get; set; }
}
