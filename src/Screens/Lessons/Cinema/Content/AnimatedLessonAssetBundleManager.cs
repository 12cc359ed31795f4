using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Outcome = Tolvik.Game.Core.AnimatedLessonMessage.Type;

namespace Tolvik.Screens.Lessons;

/// <summary>Fetches the lessons' bundle and hands its menu data to the cinema, or says why it can't.</summary>
public sealed class AnimatedLessonAssetBundleManager : Singleton<AnimatedLessonAssetBundleManager>
{
    public const string ANIMATED_LESSON_REFERENCE_SCENE = "AnimatedLessonMenuDataReferenceScene";

    private const int ProgressDepth = 100, ErrorDepth = 2000;

    public ContentBundle? assetBundle;
    public SceneObject? loadingObject;
    public Action<AnimatedLessonMenuData>? onGetDataCompleteCallback;
    public Action? OnErrorMessageRetryButtonCallback, OnErrorMessageHomeButtonCallback;

    private Routine? download;

    public void DownloadAssetBundle(Action<AnimatedLessonMenuData> onData, SceneObject loading)
    {
        (onGetDataCompleteCallback, loadingObject) = (onData, loading);
        StopRoutine(download);
        download = StartRoutine(RunDownload(loading));
    }

    public void ShowErrorMessageBox(string errorMessage)
    {
        if (loadingObject.Exists())
            loadingObject.Hide();
        AnimatedLessonErrorMessageBox.CreateErrorMessageBox(
            errorMessage, OnErrorMessageRetryButtonCallback, OnErrorMessageHomeButtonCallback, ErrorDepth);
    }

    public void CheckSceneIsAvailable(string sceneName, Action? onCompleteCallback)
    {
        GameLog.Debug("Check scene is available");
        if (SceneLoader.CanLoad(sceneName))
            onCompleteCallback?.Invoke();
        else
            TolvikGameUtility.ShowGameMessageBox(
                "Scene Not Available", "Sorry, this movie is not available.", needToLocalize: false, GameMessageBox.DestroyMessageBox);
    }

    public void UnloadAssetBundle()
    {
        assetBundle?.Unload();
        assetBundle = null;
    }

    private IEnumerator<Wait> RunDownload(SceneObject loading)
    {
        UnloadAssetBundle();
        var (done, success, outcome) = (false, false, Outcome.NONE);
        var downloader = AssetBundleDownloaderV2.Instance!;
        ShowProgressOf(downloader, loading);
        downloader.DownloadAnimatedLessonContent((status, type, bundle) =>
        {
            GameLog.Debug("[Asset Bundle Status]: " + status);
            GameLog.Debug("[Asset Bundle Message Type]: " + type);
            (done, success, outcome, assetBundle) = (true, status, type, status ? bundle : null);
        }, loading);
        yield return Wait.Until(() => done);

        // The cinema was left meanwhile: nothing of it belongs into another scene.
        if (!loading.Exists())
        {
            UnloadAssetBundle();
            yield break;
        }

        loading.Show();
        if (!success)
            Fail(outcome);
        else if (!assetBundle!.Scenes.Contains(ANIMATED_LESSON_REFERENCE_SCENE) || !SceneLoader.CanLoad(ANIMATED_LESSON_REFERENCE_SCENE))
            Fail(Outcome.FAILED_TO_GET_REFERENCE_SCENE);
        else
            yield return Wait.For(RunReadingMenuData(loading));
    }

    private IEnumerator<Wait> RunReadingMenuData(SceneObject loading)
    {
        if (!SceneLoader.IsOpen(ANIMATED_LESSON_REFERENCE_SCENE))
            yield return SceneLoader.LoadBeside(ANIMATED_LESSON_REFERENCE_SCENE);
        if (!loading.Exists())
            yield break;
        if (Finder.First<AnimatedLessonMenuDataReference>()?.menuData is not { } data)
        {
            GameLog.Debug("Data is null!!!");
            Fail(Outcome.DATA_NOT_FOUND_IN_REFERENCE_SCENE);
            yield break;
        }

        loading.Hide();
        onGetDataCompleteCallback?.Invoke(data);
    }

    private static void ShowProgressOf(AssetBundleDownloaderV2 downloader, SceneObject loading)
    {
        AnimatedLessonLoadingProgressBar? bar = null;
        downloader.OnAnimatedLessonDownloadBeginCallback = () =>
            bar = loading.Exists() ? AnimatedLessonLoadingProgressBar.CreateProgressBar(ProgressDepth) : null;
        downloader.OnAnimatedLessonDuringDownloadCallback = progress => Shown()?.SetProgress(progress);
        downloader.OnAnimatedLessonDownloadCompleteCallback = () => Shown()?.DestroyProgressBar();

        AnimatedLessonLoadingProgressBar? Shown() => bar.Exists() ? bar : null;
    }

    private void Fail(Outcome outcome) => ShowErrorMessageBox(AnimatedLessonMessage.GetUserFriendlyMessageWithErrorCode(outcome));
}
