using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>How the level that a child chose reaches the game.</summary>
public static class ChosenDifficulty
{
    private const string Key = "playerSelectedDiff";

    public static void Choose(int level) => StoredSettings.SetText(Key, $"{level}");

    /// <summary>The game then plays at the planet's saved level.</summary>
    public static void ChooseNone() => StoredSettings.SetText(Key, "NULL");

    /// <summary>
    /// An adaptive build begins at the level to be earned next, whatever was chosen. So this is the scene that plays a level
    /// below that one; null where the planet has none.
    /// </summary>
    public static string? SceneForEarlierLevel(int planetID)
    {
        var builds = PlanetCatalog.BuildsOf($"{planetID}").ToArray();
        return builds is [{ Build: not GameBuild.Adaptive } usual, ..]
            ? usual.Name
            : builds.FirstOrDefault(scene => scene.Build >= GameBuild.Plain)?.Name;
    }
}
