namespace Tolvik.Game.Framework;

/// <summary>What the scoring makes of a finished game.</summary>
public sealed class GameResult
{
    public float multiplier;
    public bool isAcquiredSpeedBadge, isAcquiredAccuracyBadge, isPassed;

    /// <summary>0 to 4, for the game's five rank names.</summary>
    public int rank;
    public int userScore;

    /// <summary>Percent of right answers.</summary>
    public int userAccuracy;
}
