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

    public static int GetNumberOfGamesPassed() => PassedKindergartenPlanets(FormulaTable.Standard.minimum_stars_to_pass).Count();

    /// <summary>The ids of the kindergarten's planets on which the child's map shows enough stars.</summary>
    internal static IEnumerable<string?> PassedKindergartenPlanets(int minimumStars) =>
        (from system in UserProfileManager.GetCurrentLoggedInUserMap()?.data?.system_planet ?? []
         where int.TryParse(system.system_id, out var id) && id < 100
         from subsystem in system.subsystem ?? []
         from planet in subsystem.planet ?? []
         where (planet.result_progress?.best_stars ?? (int.TryParse(planet.star, out var stars) ? stars : 0)) >= Math.Max(1, minimumStars)
         select planet.planet_id).Distinct();

    public static void POST_ZEzaUpdateSetting(SceneObject? loadingObject) { }

    public static void DeleteAllPlayerPrefsDataExceptAssetBundleRecord() { }
}
