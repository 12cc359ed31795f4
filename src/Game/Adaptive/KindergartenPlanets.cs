using Tolvik.Game.Framework;

namespace Tolvik.Game.Adaptive;

/// <summary>A planet of the kindergarten edition. On its map stands a stage for each of its games, and each passed game opens the next.</summary>
/// <param name="Key">The map's stored settings begin with it.</param>
/// <param name="Title">Also a translation key.</param>
/// <param name="Games">Planet ids, in the order in which they are played.</param>
public sealed record KindergartenPlanet(string Key, string Title, params string[] Games)
{
    public string SceneName => "AdaptiveLearning_" + Key;

    /// <summary>Holds "yes" once the planet's ending was shown.</summary>
    public string EndingKey => Key + "_endingPlayed";

    /// <summary>Where on the path the child stands.</summary>
    public string LastPlaceKey => Key + "_LastPos";

    /// <summary>The stage's lock was seen to open.</summary>
    public static string UnlockedKey(string game) => game + "_isPlayedUnlockAnim";

    /// <summary>The game in the build that plays adaptively; null where it isn't in the program.</summary>
    public static string? SceneOf(string game) => PlanetCatalog.BuildsOf(game).FirstOrDefault(build => build.Build == GameBuild.Adaptive)?.Name;
}

/// <summary>The kindergarten edition's planets with their 25 games, one for each piece of its five spaceships.</summary>
public static class KindergartenPlanets
{
    public static IReadOnlyList<KindergartenPlanet> All { get; } =
    [
        new("NumberRecognition", "Numbers", "275", "501", "299", "300", "504", "280", "288", "505", "279"),
        new("PlusMinus", "Plus and Minus", "286", "282", "285", "284"),
        new("ShapeMeasurement", "Shapes and Sizes", "502", "503", "289", "322", "281", "291", "292", "293", "294", "290", "278", "287"),
    ];

    public static IEnumerable<string> Games => All.SelectMany(planet => planet.Games);
}
