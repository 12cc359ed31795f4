using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Shared;

public sealed class RoundingRecord : ResponseQuestion
{
    /// <summary>The number to round, where <see cref="ResponseQuestion.question"/> doesn't hold it.</summary>
    public string? question_param_1 { get; set; }

    /// <summary>What it is rounded to: "10", "100" or "1000".</summary>
    public string? question_param_2 { get; set; }
}
