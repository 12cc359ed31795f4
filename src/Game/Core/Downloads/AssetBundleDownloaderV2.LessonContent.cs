using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Game.Core;

// The older way to lessons, which lie in the bundle of their grade's games. It works as for a game, but tells other
// texts, and the caller opens the scene.
public sealed partial class AssetBundleDownloaderV2
{
    private const string LessonsAreHere = "The animated lesson content has been downloaded successfully.";

    public Action? onAnimatedLessonDownloadCompleted;

    /// <summary>The bundle was here already.</summary>
    public bool isLoadFromCache;

    /// <summary>What waits for the grade's bundle is a lesson.</summary>
    private bool isForLesson;

    /// <summary>Calls back once the scene can be opened; otherwise the child is told why not.</summary>
    public void DownloadFromAnimatedLessonContent(
        GameGrade selectedGrade, string sceneName, Action? onDownloadComplete, SceneObject? loadingObject, bool useLoadingProgressBarCamera = false)
    {
        BeginInForeground(loadingObject, useLoadingProgressBarCamera);
        Select(selectedGrade);
        (isForLesson, lastSelectedSceneName) = (true, sceneName);
        onAnimatedLessonDownloadCompleted = onDownloadComplete;
        onDownloadingPremiumContentCompleted = DownloadAnimatedLessonContentCompleted;
        isLoadFromCache = BundleCache.Has(StoredBundle.Address, StoredBundle.Version);
        GameLog.Debug(isLoadFromCache ? "Scene is loaded from cache." : "Need to download Animated Lesson Content.");
        DownloadPremiumContent(!isLoadFromCache);
    }

    public void DownloadAnimatedLessonContentCompleted(bool success, string message)
    {
        var (scene, wasHere) = (lastSelectedSceneName, isLoadFromCache);
        (onDownloadingPremiumContentCompleted, lastSelectedSceneName, isLoadFromCache) = (null, "", false);
        if (lastGameMessageBox.Exists())
            GameMessageBox.DestroyMessageBox(lastGameMessageBox);
        if (!success)
            return;
        if (!SceneLoader.CanLoad(scene))
            lastGameMessageBox = TolvikGameUtility.ShowGameMessageBox("Content not found", "The animated lesson content is not available.", true);
        else if (wasHere)
            TellThatLessonIsHere();
        else
            TolvikGameUtility.ShowGameMessageBox("Download Successful", LessonsAreHere, true, _ => TellThatLessonIsHere());
    }

    public void PostToGetLatestAnimatedLessonContentInfo(string assetBundleVersion, Action<bool, PremiumContentInfoResponse?>? onCompleteCallback) =>
        PostToGetLatestPremiumContentInfo(assetBundleVersion, onCompleteCallback);

    public static string GetAnimatedLessonContentAssetBundleFileName(GameGrade grade) => GetPremiumContentAssetBundleFileName(grade);

    public string GetAnimatedLessonContentAssetBundleFilePath(string assetBundleVersion, int assetBundlePatchNumber, string assetBundleFileName) =>
        GetPremiumContentAssetBundleFilePath(assetBundleVersion, assetBundlePatchNumber, assetBundleFileName);

    public string GetCurrentAnimatedLessonContentVersionKeyName() => GetCurrentPremiumContentVersionKeyName();

    public string GetCurrentCachedAnimatedLessonContentAssetBundleFilePathKeyName() => GetCurrentCachedPremiumContentAssetBundleFilePathKeyName();

    public string GetCurrentCachedAnimatedLessonContentAssetBundlePatchNumberKeyName(string filePath) =>
        GetCurrentCachedPremiumContentAssetBundlePatchNumberKeyName(filePath);

    private IEnumerator<Wait> RunEndingLessonFromCache(bool isHere)
    {
        yield return Wait.Frame;
        DownloadAnimatedLessonContentCompleted(isHere, "");
    }

    private void TellThatLessonIsHere()
    {
        var callback = onAnimatedLessonDownloadCompleted;
        onAnimatedLessonDownloadCompleted = null;
        callback?.Invoke();
    }
}
