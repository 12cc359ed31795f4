using System.Globalization;
using System.Text.Json;
using Tolvik.Engine;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

using LessonAnswer = Action<bool, AnimatedLessonMessage.Type, ContentBundle?>;

// The animated lessons: one bundle for all grades. It is fetched again when the service has a newer one, or when it is gone.
public sealed partial class AssetBundleDownloaderV2
{
    internal const string LessonPathKey = "animated_lesson_path", LessonPatchKey = "animated_lesson_patch_number", LessonSizeKey = "animated_lesson_file_size";

    public LessonAnswer? onAnimatedLessonCompleteCallback;

    /// <summary>The caller's sign of waiting: shown while this looks around, hidden while it downloads and afterwards.</summary>
    public SceneObject? animatedLessonLoadingObject;

    public AnimatedLessonMessage.Type animatedLessonMessageType;

    public Action? OnAnimatedLessonDownloadBeginCallback, OnAnimatedLessonDownloadCompleteCallback;
    public Action<float>? OnAnimatedLessonDuringDownloadCallback;

    public float ANIMATED_LESSON_TIME_OUT => processingTimeOut;

    /// <summary>Brings the lessons' bundle, open, whatever it takes. The answer comes exactly once.</summary>
    public void DownloadAnimatedLessonContent(LessonAnswer? onCompleteCallback, SceneObject? loadingObject)
    {
        checkAndInitializePathAndPatchNumber();
        animatedLessonMessageType = AnimatedLessonMessage.Type.NONE;
        (onAnimatedLessonCompleteCallback, animatedLessonLoadingObject) = (onCompleteCallback, loadingObject);
        ShowLessonLoading(true);
        postToGetLatestAnimatedLessonInfo();
    }

    public bool isDeviceHasEnoughSpaceForAnimatedLesson(long fileSize, out float requiredSpace, float extraSizeInMB, float extraSizeMultiplier)
    {
        requiredSpace = (float)(fileSize / 1e6) * extraSizeMultiplier + extraSizeInMB;
        return requiredSpace <= Engine.Device.FreeDiskMegabytes;
    }

    public void checkAndInitializePathAndPatchNumber()
    {
        if (StoredSettings.Has(LessonPathKey) && StoredSettings.Has(LessonPatchKey))
            return;
        StoredSettings.SetText(LessonPathKey, "");
        StoredSettings.SetInt(LessonPatchKey, 0);
    }

    public void postToGetLatestAnimatedLessonInfo() => AskOfLessons("game/premium-assets", new()
    {
        ["game_version"] = LessonVersion,
        ["bundle_type"] = "animated_lesson",
        ["app_id"] = LessonApp,
    }, WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.POST), requestAnimatedLessonVersionFromServerComplete);

    public void postToGetLatestAnimatedLessonFileSize(string assetPath) => AskOfLessons("game/premium-assets/size", new()
    {
        ["game_version"] = LessonVersion,
        ["asset_path"] = assetPath,
    }, WWWProcessorManager.GetApiRequestHeaders(RequestMethodType.POST), requestAnimatedLessonFileSizeFromServerComplete);

    /// <param name="paramterObject">The next step.</param>
    public void onPostToGetAnimatedLessonInfoComplete(ResponseStatusType statusType, string jsonString, object? paramterObject)
    {
        PremiumContentInfoResponse? info = null;
        if (statusType == ResponseStatusType.SUCCESS)
            try
            {
                info = GameJson.Read<PremiumContentInfoResponse>(jsonString);
            }
            catch (JsonException exception)
            {
                GameLog.Debug("[Animated Lesson Get info Deserialize Failed] : " + exception.Message);
            }
        else
            animatedLessonMessageType = statusType switch
            {
                ResponseStatusType.FAILED_WITH_OFFLINE => AnimatedLessonMessage.Type.OFFLINE,
                ResponseStatusType.FAILED_WITH_TIME_OUT => AnimatedLessonMessage.Type.TIME_OUT,
                ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE => AnimatedLessonMessage.Type.TECHNICAL_ERROR,
                _ => AnimatedLessonMessage.Type.FAILED,
            };
        (paramterObject as Action<bool, PremiumContentInfoResponse?>)?.Invoke(info is not null, info);
    }

    public void requestAnimatedLessonVersionFromServerComplete(bool status, PremiumContentInfoResponse? info)
    {
        if (status && info is not null)
            checkAnimatedLessonLatestVersion(info);
        else
            StartRoutine(runLoadAnimatedLessonFromCache(animatedLessonProcessComplete));
    }

    public void checkAnimatedLessonLatestVersion(PremiumContentInfoResponse info)
    {
        var kept = StoredSettings.GetInt(LessonPatchKey);
        // A bundle that left the cache is fetched again, though the service has no newer one.
        if (info.FileVersion is { } patch && (patch > kept || patch == kept && patch > 0 && !BundleCache.Has(StoredSettings.GetText(LessonPathKey), kept)))
            postToGetLatestAnimatedLessonFileSize(WithoutHost(GetAnimatedLessonAssetBundlePath(LessonVersion, patch, LessonFile)));
        else
            StartRoutine(runLoadAnimatedLessonFromCache(animatedLessonProcessComplete));
    }

    public void requestAnimatedLessonFileSizeFromServerComplete(bool status, PremiumContentInfoResponse? info)
    {
        if (status && info is { FileSize: not null, FileVersion: not null })
            checkDeviceStorageForAnimatedLesson(info);
        else
            StartRoutine(runLoadAnimatedLessonFromCache(animatedLessonProcessComplete));
    }

    public void checkDeviceStorageForAnimatedLesson(PremiumContentInfoResponse info)
    {
        var hasRoom = isDeviceHasEnoughSpaceForAnimatedLesson(info.FileSize ?? 0, out var required, 1, 1);
        StoredSettings.SetText(LessonSizeKey, required.ToString("0.00", CultureInfo.InvariantCulture));
        if (hasRoom)
            StartRoutine(runDownloadAnimatedLessonAssetBundle(info));
        else
            animatedLessonProcessComplete(false, animatedLessonMessageType = AnimatedLessonMessage.Type.INSUFFICIENT_STORAGE, null);
    }

    public IEnumerator<Wait> runDownloadAnimatedLessonAssetBundle(PremiumContentInfoResponse info)
    {
        var patch = info.FileVersion ?? 0;
        ShowLessonLoading(false);
        OnAnimatedLessonDownloadBeginCallback?.Invoke();
        var fetch = new Fetch(GetAnimatedLessonAssetBundlePath(LessonVersion, patch, LessonFile), patch);
        yield return Wait.For(RunFetching(fetch, progress => OnAnimatedLessonDuringDownloadCallback?.Invoke(progress)));
        fetch.Bundle?.Unload();
        if (fetch.IsHere)
        {
            StoredSettings.SetText(LessonPathKey, fetch.Address);
            StoredSettings.SetInt(LessonPatchKey, patch);
            StoredSettings.Commit();
        }
        OnAnimatedLessonDownloadCompleteCallback?.Invoke();
        ShowLessonLoading(true);
        if (fetch.IsHere)
            StartRoutine(runLoadAnimatedLessonFromCache(animatedLessonProcessComplete));
        else
            animatedLessonProcessComplete(false, animatedLessonMessageType = AnimatedLessonMessage.Type.FAILED_TO_DOWNLOAD, null);
    }

    public IEnumerator<Wait> runLoadAnimatedLessonFromCache(LessonAnswer onCompleteCallback)
    {
        var load = BundleCache.Load(OnHostOfNow(StoredSettings.GetText(LessonPathKey)), StoredSettings.GetInt(LessonPatchKey, -1));
        yield return load;
        if (load.Bundle is not null)
            animatedLessonMessageType = AnimatedLessonMessage.Type.SUCCESS;
        else if (animatedLessonMessageType == AnimatedLessonMessage.Type.NONE)
            animatedLessonMessageType = AnimatedLessonMessage.Type.FAILED_TO_LOAD_FROM_CACHE;
        onCompleteCallback(load.Bundle is not null, animatedLessonMessageType, load.Bundle);
    }

    public void animatedLessonProcessComplete(bool status, AnimatedLessonMessage.Type messageType, ContentBundle? assetBundle)
    {
        var callback = onAnimatedLessonCompleteCallback;
        onAnimatedLessonCompleteCallback = null;
        ShowLessonLoading(false);
        callback?.Invoke(status, messageType, assetBundle);
    }

    private void AskOfLessons(string path, Dictionary<string, string> fields, Dictionary<string, string> headers, Action<bool, PremiumContentInfoResponse?> next) =>
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + path, fields, headers, onPostToGetAnimatedLessonInfoComplete, null, RequestTimeOut)
            .SetParameterObject(next);

    private void ShowLessonLoading(bool shown)
    {
        if (animatedLessonLoadingObject.Exists())
            animatedLessonLoadingObject.Active = shown;
    }
}
