using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <param name="achievementCode">Devices keep it, so it never changes.</param>
/// <param name="achievementIcon">The name of a packed picture.</param>
public sealed record AchievementItem(
    string achievementCode = "CODE", string achievementName = "Name", string achievementDescription = "Description", int achievementValue = 0,
    string? achievementIcon = null)
{
    /// <summary>Samples: only the development scene earns them.</summary>
    [SameForAllGames]
    public static readonly IReadOnlyList<AchievementItem> All =
    [
        new("FIRST_STAR", "First Star", "Earn a star on any planet.", 10, "star"),
        new("EXPLORER", "Space Explorer", "Play on five planets.", 25, "rocket"),
        new("NEW_LOOK", "New Look", "Buy something to wear.", 50, "crown"),
    ];
}
