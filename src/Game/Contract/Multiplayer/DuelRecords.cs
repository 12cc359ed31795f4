using System.Globalization;

namespace Tolvik.Game.Contract;

/// <summary>What a duel's game and the service that keeps its result agree on.</summary>
public static class DuelRules
{
    public const string ResultPath = "multi-player-game/result", ResultField = "game_result";

    /// <summary>Right answers that win, and the seconds that are counted down meanwhile.</summary>
    public const int Steps = 10, Seconds = 300;

    /// <summary>Ten right answers in a row in no time at all.</summary>
    public const int MostPoints = 550 + Steps * Seconds;

    private const int PointsForACoin = 27;

    public static int CoinsFor(int score) => score / PointsForACoin;

    /// <summary>The grade whose questions a child gets: the nearest that there are any for, and 1 where none is known.</summary>
    public static int GradeOf(string? grade) => grade switch
    {
        "6+" => 6,
        _ => Math.Clamp(int.TryParse(grade, CultureInfo.InvariantCulture, out var number) ? number : 1, 1, 6),
    };
}

/// <summary>The result of a duel as it is sent.</summary>
public sealed class Multi_Result
{
    /// <summary>The sender first; a robot has no entry.</summary>
    public List<Player_Result> player_ranking = [];

    /// <summary>By its id a result counts once, however often it is sent.</summary>
    public string duel;
}

public sealed class Player_Result
{
    public const string Host = "Host", Guest = "Guest";

    /// <summary>The name by which others know the player.</summary>
    public string username;
    public int score;
    public string player_type;
}
