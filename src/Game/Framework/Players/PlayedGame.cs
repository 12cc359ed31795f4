using System.Globalization;
using System.Text.Json.Nodes;

namespace Tolvik.Game.Framework;

/// <summary>What became of a game that was played to its end.</summary>
/// <param name="PlanetId">Under which the result was sent.</param>
/// <param name="Posted">The result as it was sent.</param>
/// <param name="IsStored">The service has confirmed it. Otherwise it waits on the device.</param>
public sealed record PlayedGame(string PlanetId, string Posted, bool IsStored)
{
    private readonly JsonNode result = JsonNode.Parse(Posted)!;

    /// <summary>Only adaptive results tell how far the child came.</summary>
    private JsonNode? Progress => result["result_progress"];

    public int Score => Number(Progress?["total_score"] ?? result["score"]);

    public bool IsPassed => Progress is { } progress ? Number(progress["is_passed"]) == 1 : result["status"]?.ToString() == "True";

    /// <summary>
    /// The stars that an adaptive game brought. In other games a passed level counts as its number; the oldest builds
    /// don't name the level.
    /// </summary>
    public int Stars => Progress is { } progress ? Number(progress["number_of_stars_obtained"]) : IsPassed ? Math.Max(1, Number(result["difficulty"])) : 0;

    /// <summary>Time was left: some of it in an adaptive game, enough for the speed badge elsewhere. Null where untold.</summary>
    public bool? EarnedTimeScore => Progress is { } progress ? Number(progress["time_score"]) > 0
        : result["badges"]?["speed"] is { } speed ? speed.ToString() == "True" : null;

    /// <summary>A letter for each answer, in order: r for a right one, w for a wrong one.</summary>
    public string Answers => string.Concat((result["answers"]?.AsArray() ?? []).Select(answer => answer?["correct"]?.ToString() is "1" or "true" ? 'r' : 'w'));

    public override string ToString() =>
        $"planet {PlanetId}: score {Score}, stars {Stars}, {(IsPassed ? "passed" : "not passed")}, answers {Answers}, {(IsStored ? "stored" : "waiting on the device")}\n{Posted}";

    private static int Number(JsonNode? value) => int.TryParse(value?.ToString(), CultureInfo.InvariantCulture, out var number) ? number : 0;
}
