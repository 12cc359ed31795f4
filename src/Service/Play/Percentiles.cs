using System.Text.Json.Nodes;

namespace Tolvik.Service.Play;

/// <summary>How good a score is among all players. One household says little about the world, so the curve is fixed.</summary>
static class Percentiles
{
    /// <summary>Best first: the game takes the first row that a score reaches, so the last row takes any.</summary>
    private static readonly (int Percent, int Score)[] OneGame =
    [
        (1, 60_000), (3, 56_000), (5, 52_000), (10, 46_000), (15, 42_000), (20, 38_000), (30, 32_000),
        (40, 26_000), (50, 20_000), (60, 15_000), (70, 10_000), (80, 6_000), (90, 3_000), (100, 0),
    ];

    public static JsonArray ForOneGame() => Rows(1);

    /// <summary>Against the sum of a player's best scores.</summary>
    public static JsonArray ForAllGames() => Rows(10);

    private static JsonArray Rows(int games) =>
        new([.. OneGame.Select(row => (JsonNode)new JsonObject { ["percent"] = row.Percent, ["score"] = row.Score * games })]);
}
