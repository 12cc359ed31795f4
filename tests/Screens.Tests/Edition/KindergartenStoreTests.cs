using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Stage;
using static Tolvik.Game.Adaptive.AdaptiveLearningManager;

namespace Tolvik.Screens.Tests.Edition;

public sealed class KindergartenStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-kept-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_best_result_is_on_the_disk_at_once_and_no_worse_one_takes_its_place()
    {
        // Never put away, as when the power goes.
        var killed = new PlayStage(dataFolder: folder).Open("Test.Shore");
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
        foreach (var (stars, score, isPassed) in new[] { (2, 9000, false), (3, 5000, true), (4, 4000, true), (4, 3000, true), (0, 9999, false) })
            KeepAdaptiveLearningResultData(Played.Game("275", stars, score, isPassed));
        KeepAdaptiveLearningResultData(Played.Game("501", 0, isPassed: false));

        using var stage = new PlayStage(dataFolder: folder).Open("Test.Shore");
        var best = LoadAdaptiveLearningResultData("275")!;
        Assert.Equal((4, 4000, true, 75, 3), (best.numberOfStarsObtained, best.totalScore, best.isPassed, best.totalTime, best.graphResult.Count));
        Assert.Equal((0.5f, 2, 30), (best.graphResult[1].progressRate, best.graphResult[1].numberOfStars, best.graphResult[1].timeUsed));
        Assert.Equal((1, false), (GetNumberOfGamesPassed(), LoadAdaptiveLearningResultData("501")!.isPassed));
        Assert.Null(LoadAdaptiveLearningResultData("leo", "275"));
        GC.KeepAlive(killed);
    }

    [Fact]
    public void A_reset_begins_anew_and_touches_nothing_of_another_edition()
    {
        using var stage = new PlayStage(dataFolder: folder).Open("Test.Shore");
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
        DeviceProfiles.AddProfileFromParentPortal("7", "key", "mia", "secret", "1", "avatar3", "parent");
        PendingResults.Add(new() { planet_id = "275", game_result = "{}", random = "", hash = "h", played_time = "", game_code = "mia" });
        string[] others = ["UserMap_mia", "mia_PlayerDiff_275", "mia_AdaptiveLearning", "275", "selectedLanguage", "miau_AdaptiveLearningResultData_275"];
        string[] own =
        [
            "NumberRecognition_LastPos", "PlusMinus_endingPlayed", "287_isPlayedUnlockAnim", "isIntroPlanet1Played", "ViewedFinalScene",
            "title_username", "gameEntryCounter", "v-oza_rateus", "HasSelectedALanguage",
        ];
        foreach (var key in others.Concat(own))
            StoredSettings.SetText(key, "yes");
        KeepAdaptiveLearningResultData(Played.Game("275", 3));
        GameSystemDataManagement.Save();

        DeleteAllPlayerPrefsDataExceptAssetBundleRecord();
        Assert.Equal(others, others.Where(StoredSettings.Has));
        Assert.DoesNotContain([.. own, "mia_PlayerInfo"], StoredSettings.Has);
        Assert.Equal((0, 1, "secret"), (GetNumberOfGamesPassed(), PendingResults.All.Count, DeviceProfiles.ById("7")!.Password));
    }
}
