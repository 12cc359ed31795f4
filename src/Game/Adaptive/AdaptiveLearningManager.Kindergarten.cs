using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Adaptive;

// What the menus of the kindergarten edition ask. This edition keeps its players' results on the service, so there is
// nothing stored here to load or to overwrite.
public partial class AdaptiveLearningManager
{
    private static readonly Shared<AdaptiveLearningGameListing?> Listing = new(() => null);

    public static AdaptiveLearningGameListing? selectedGameListingData { get => Listing.Value; set => Listing.Value = value; }

    public static AdaptiveLearningResult? LoadAdaptiveLearningResultData(string planetID) => null;

    public static AdaptiveLearningResult? LoadAdaptiveLearningResultData(string studentID, string planetID) => null;

    public static AdaptiveLearningGameData? GetAdaptiveLearningGameData(string planetID) => null;

    public static AdaptiveLearningGameListing? GetAdaptiveLearningGameListingOfGradeK() => null;

    public static string? GetCurrentPlayerAllDataInJsonString() => null;

    public static string? GetPlayerAllDataInJsonString(string studentID) => null;

    public static void OverwriteCurrentPlayerAllDataByJsonString(string jsonString, bool onlySaveTheBestRecord) { }

    public static void OverwritePlayerAllDataByJsonString(string studentID, string jsonString, bool onlySaveTheBestRecord) { }

    /// <summary>The planets on which the player has a star.</summary>
    public static int GetNumberOfGamesPassed() => UserProfileManager.GetCurrentLoggedInUserMap()?.data?.system_planet?
        .SelectMany(system => system.subsystem ?? []).SelectMany(subsystem => subsystem.planet ?? [])
        .Where(planet => planet.result_progress?.best_stars > 0 || int.TryParse(planet.star, out var stars) && stars > 0)
        .DistinctBy(planet => planet.planet_id).Count() ?? 0;

    public static void POST_ZEzaUpdateSetting(SceneObject? loadingObject) { }

    public static void DeleteAllPlayerPrefsDataExceptAssetBundleRecord() { }
}
