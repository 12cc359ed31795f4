using System.Globalization;
using System.Text.Json;

namespace Tolvik.Service.Play;

/// <summary>What a posted result says, whichever build of a game wrote it.</summary>
sealed record GameResult(bool Adaptive, bool Passed, int Stars, int Score, int SkillPercentage, int HighestLevel)
{
    /// <summary>Null when it is none. A result that names no level was played at <paramref name="servedLevel"/>.</summary>
    public static GameResult? Read(JsonElement json, int servedLevel)
    {
        if (json.ValueKind != JsonValueKind.Object)
            return null;
        if (json.TryGetProperty("result_progress", out var progress))
        {
            if (progress.ValueKind != JsonValueKind.Object)
                return null;
            return new(true, Number(progress, "is_passed") == 1, Math.Clamp(Number(progress, "number_of_stars_obtained"), 0, 5),
                Number(progress, "total_score"), Math.Clamp(Number(progress, "skill_percentage"), 0, 100),
                Math.Clamp(Number(progress, "highest_completion_level"), 0, 5));
        }
        if (!json.TryGetProperty("score", out _) || !json.TryGetProperty("status", out var status))
            return null;
        var passed = status.ValueKind == JsonValueKind.True || status.ToString().Equals("True", StringComparison.OrdinalIgnoreCase);
        var level = Number(json, "difficulty") is > 0 and var named ? Math.Min(named, 5) : servedLevel;
        return new(false, passed, passed ? level : 0, Number(json, "score"), 0, 0);
    }

    /// <summary>Games write numbers as texts too; 0 for what is missing or none.</summary>
    private static int Number(JsonElement json, string name) =>
        json.TryGetProperty(name, out var value) &&
        double.TryParse(value.ToString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) &&
        number is >= 0 and <= 100_000_000 ? (int)number : 0;
}
