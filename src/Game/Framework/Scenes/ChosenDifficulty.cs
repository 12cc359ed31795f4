using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Game.Framework;

/// <summary>How the level that a child chose reaches the game.</summary>
public static class ChosenDifficulty
{
    private const string Key = "playerSelectedDiff";

    public static void Choose(int level) => StoredSettings.SetText(Key, $"{level}");

    /// <summary>The game then plays at the planet's saved level.</summary>
    public static void ChooseNone() => StoredSettings.SetText(Key, "NULL");

    /// <summary>What the child has earned on a planet, as far as the last user map tells.</summary>
    public static int StarsOn(string planetId) =>
        UserMap.currentUserMapResponse?.data?.Planets().FirstOrDefault(planet => planet.planet_id == planetId)?.Stars() ?? 0;

    /// <summary>The level whose star is to be earned next.</summary>
    public static int NextLevelOf(string planetId) => PlanetTree.NextLevel(StarsOn(planetId));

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
