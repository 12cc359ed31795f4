using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>Its question is the number that the snake starts with.</summary>
public sealed class ResponseQuestion_P300 : ResponseQuestion
{
    /// <summary>How many obstacles lie on the board of cells.</summary>
    public string? question_modifier { get; set; }
}
