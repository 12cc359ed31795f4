using System.Text.Json.Nodes;

namespace Tolvik.Service.Play;

/// <summary>How good a score is among the players that this service really has.</summary>
static class Percentiles
{
    /// <summary>Fewer say nothing about the world; the table is then empty.</summary>
    private const int FewestPlayers = 20;

    private static readonly int[] Percents = [1, 3, 5, 10, 15, 20, 30, 40, 50, 60, 70, 80, 90];

    /// <summary>Best first: the game takes the first row that a score reaches, so the last row takes any.</summary>
    /// <param name="scores">Each player's best.</param>
    public static JsonArray Of(List<long> scores)
    {
        if (scores.Count < FewestPlayers)
            return [];
        var best = scores.OrderDescending().ToArray();
        // Among twenty nobody is in the top 1 %: a row needs a whole player.
        var rows = from percent in Percents
                   let players = best.Length * percent / 100
                   where players > 0
                   select Row(percent, best[players - 1]);
        return [.. rows, Row(100, 0)];
    }

    private static JsonNode Row(int percent, long score) => new JsonObject { ["percent"] = percent, ["score"] = (int)Math.Min(score, int.MaxValue) };
}
