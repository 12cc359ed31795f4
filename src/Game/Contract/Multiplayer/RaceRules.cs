using System.Globalization;

namespace Tolvik.Game.Contract;

/// <summary>What the race's game and the service that keeps its result agree on.</summary>
public static class RaceRules
{
    public const string ResultPath = "multi-player-game/ghost/result";

    public const float Seconds = 180;
}

/// <summary>One racer's points: the child's, a ghost's, or those that the service counts again.</summary>
public sealed class RaceTally
{
    /// <summary>May be below zero.</summary>
    public int playerTotalScore { get; private set; }

    /// <summary>Of the last answer, with its bonus.</summary>
    public int playerScore { get; private set; }

    /// <summary>Right answers in a row.</summary>
    public int playerStreak { get; private set; }

    public int bonusPoints { get; private set; }

    public bool isCorrect { get; private set; }

    /// <summary>Counts an answer and returns its points.</summary>
    /// <param name="difficulty">1 to 3.</param>
    public int Count(bool isRight, int difficulty)
    {
        isCorrect = isRight;
        bonusPoints = isRight ? BonusFor(playerStreak) : 0;
        playerScore = isRight ? bonusPoints + 1000 * difficulty : -250 * difficulty;
        playerStreak = isRight ? playerStreak + 1 : 0;
        playerTotalScore += playerScore;
        return playerScore;
    }

    /// <param name="streak">Right answers in a row before this one.</param>
    private static int BonusFor(int streak) => streak switch
    {
        < 2 => 0,
        < 5 => 200,
        < 10 => 500,
        < 20 => 1000,
        <= 40 => 5000,
        < 50 => 12000,
        _ => 20000,
    };
}

/// <summary>How far a child has come in all races together. Experience goes on counting when a level is reached.</summary>
public sealed record RaceProgress(int playerLevel = 1, double playerExperience = 0)
{
    /// <summary>The experience at which the next level begins.</summary>
    public int levelRank => playerLevel * 10000;

    /// <summary>A race brings one level at most. A score below zero takes some experience away, and never more than there is.</summary>
    public RaceProgress After(int score)
    {
        var rate = playerLevel switch { >= 1 and <= 3 => 0.03, 4 or 5 => 0.02, _ => 0.01 };
        var experience = Math.Max(0, Math.Round(playerExperience + rate * score, 3));
        return new(experience > levelRank ? playerLevel + 1 : playerLevel, experience);
    }

    /// <summary>Whole, as it is shown and sent.</summary>
    public static string Write(double experience) => Math.Round(experience, MidpointRounding.AwayFromZero).ToString("0", CultureInfo.InvariantCulture);
}
