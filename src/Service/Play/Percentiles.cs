using System.Text.Json.Nodes;
using Tolvik.Service.Data;

namespace Tolvik.Service.Play;

/// <summary>How good a score is among the players that this service really has.</summary>
sealed class Percentiles(Database data, TimeProvider clock)
{
    /// <summary>Fewer say nothing about the world; the table is then empty.</summary>
    private const int FewestPlayers = 20;

    /// <summary>The table of more players hardly moves, and takes long to make. It is made again only when it is old.</summary>
    private const int ManyPlayers = 300;

    private static readonly TimeSpan Old = TimeSpan.FromMinutes(10);

    private static readonly int[] Percents = [1, 3, 5, 10, 15, 20, 30, 40, 50, 60, 70, 80, 90];

    private readonly Dictionary<string, (DateTimeOffset MadeAt, (int Percent, long Score)[] Rows)> kept = [];

    public JsonArray On(string planet) =>
        Among(planet, $"select best_score from progress where planet = {planet} and best_score > 0 order by best_score desc");

    /// <summary>Against the sum of a player's best scores.</summary>
    public JsonArray OfAll() => Among("", $"select total_score from player where total_score > 0 order by total_score desc");

    private JsonArray Among(string planet, FormattableString scores)
    {
        var now = clock.GetUtcNow();
        if (!kept.TryGetValue(planet, out var table) || (now - table.MadeAt).Duration() >= Old)
        {
            var best = data.All(scores, row => row.GetInt64(0));
            table = (now, Of(best));
            if (best.Count > ManyPlayers)
                kept[planet] = table;
        }
        return [.. table.Rows.Select(row => (JsonNode)new JsonObject { ["percent"] = row.Percent, ["score"] = (int)Math.Min(row.Score, int.MaxValue) })];
    }

    /// <summary>Best first: the game takes the first row that a score reaches, so the last row takes any.</summary>
    private static (int Percent, long Score)[] Of(List<long> best)
    {
        if (best.Count < FewestPlayers)
            return [];
        // Among twenty nobody is in the top 1 %: a row needs a whole player.
        var rows = from percent in Percents
                   let players = best.Count * percent / 100
                   where players > 0
                   select (percent, best[players - 1]);
        return [.. rows, (100, 0)];
    }
}
