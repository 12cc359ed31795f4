namespace Tolvik.Game.Framework;

/// <summary>Where a score stands among all players.</summary>
public static class PercentileCalculator
{
    /// <summary>One row of the service's table, best percentage first.</summary>
    public class PercentileInfo
    {
        public int percent { get; set; }

        /// <summary>The score that this percentage takes.</summary>
        public int score { get; set; }
    }

    /// <summary>The percentage of the first row that the score reaches; −1 when it reaches none.</summary>
    public static int GetTopPercentage(int score, PercentileInfo[] topPercentiles) =>
        topPercentiles.FirstOrDefault(row => row.score <= score)?.percent ?? -1;
}
