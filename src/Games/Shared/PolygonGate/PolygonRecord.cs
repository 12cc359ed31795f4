using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Shared;

/// <summary><see cref="ResponseQuestion.question"/> lists the corners, as in "(1,3);(1,-1);(4,-1)".</summary>
public sealed class PolygonRecord : ResponseQuestion
{
    /// <summary>A <see cref="PolygonKind"/>.</summary>
    public string? question_modifier { get; set; }
}
