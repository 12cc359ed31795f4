using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

// Voice packs: one for each language but English, which comes with the program.
public abstract partial class BundleDownloader<T>
{
    protected const string VoiceOverVersion = GameSetting.ASSET_BUNBLE_VERSION_FOR_VOICE_OVER;

    /// <summary>The first answer told of a newer pack, and the service was asked about that one.</summary>
    private bool hasReceivedLatestVoiceOverVersion;

    /// <summary>The version name that the service is asked with.</summary>
    protected abstract string VoiceOverGameVersion { get; }

    protected abstract string EnglishIsBuiltIn { get; }

    /// <summary>Downloads the voice pack of the chosen language unless it is here. In the background it only tells of it.</summary>
    public void DownloadVoiceOverFromServer(bool runInBackground, bool showMessageForSuccess, bool showMessageForFailed, bool showMessageForWarning)
    {
        (this.showMessageForSuccess, this.showMessageForFailed, this.showMessageForWarning) = (showMessageForSuccess, showMessageForFailed, showMessageForWarning);
        if (GameUtilTolv.GetSelectedLanguageCode() == GameSetting.DEFAULT_LANGUAGE_CODE)
        {
            onDownloadingPremiumContentCompleted?.Invoke(true, EnglishIsBuiltIn);
            return;
        }
        BeginQuietly(runInBackground);
        if (!runInBackground)
            CreateLoadingProgressBar(DepthOfPacks, false);
        PostToGetLatestVoiceOverInfo(WithoutHost(GetVoiceOverAssetBundlePath(1)));
    }

    /// <param name="onCompleteCallback">Never called: the answer goes to <see cref="OnPostingToGetLatestVoiceOverInfoComplete"/>.</param>
    public void PostToGetLatestVoiceOverInfo(string filePath, Action<bool, PremiumContentInfoResponse?>? onCompleteCallback = null) =>
        AskForVersion(VoiceOverFields(filePath), OnPostingToGetLatestVoiceOverInfoComplete);

    /// <summary>Whether a voice was recorded for the chosen language at all. It is no failure that there is none, so nobody is told.</summary>
    public void AskForVoiceOver(Action<bool> answer) => WWWProcessor.ProcessCallingAPI(new(
        GameSetting.DOMAIN_NAME + "game/premium-assets", VoiceOverFields(WithoutHost(GetVoiceOverAssetBundlePath(1))), null,
        WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(WWWProcessor.RequestMethodType.POST),
        onCompleteCallback: (status, _) => answer(status == WWWProcessor.ResponseStatusType.SUCCESS)));

    private Dictionary<string, string> VoiceOverFields(string filePath) => new()
    {
        ["game_version"] = VoiceOverGameVersion,
        ["bundle_type"] = "voice_over",
        ["app_id"] = GameSetting.PREMIUM_CONTENT_BUNDLE_ID,
        ["asset_path"] = filePath,
    };

    public void OnPostingToGetLatestVoiceOverInfoComplete(bool success, PremiumContentInfoResponse? infoResponse)
    {
        if (!success || infoResponse?.FileVersion is not { } version)
        {
            RemoveLoadingProgressBar();
            if (!isCheckingForLatestPremiumContent)
                onDownloadingPremiumContentCompleted?.Invoke(false, GetCurrentErrorMessageAndCode());
            return;
        }
        var saved = VoiceOverAssetBundleManager.GetVoiceOverPackVersion(GameUtilTolv.GetSelectedLanguageCode());
        if (version == saved && BundleCache.Has(GetVoiceOverAssetBundlePath(version), version))
            RemoveLoadingProgressBar();
        else if (saved < version && version > 1 && !hasReceivedLatestVoiceOverVersion)
        {
            hasReceivedLatestVoiceOverVersion = true;
            PostToGetLatestVoiceOverInfo(WithoutHost(GetVoiceOverAssetBundlePath(version)));
        }
        else
            Offer(infoResponse, "Please download the latest voice pack online.", ProceedToDownloadVoiceOver);
    }

    public void ProceedToDownloadVoiceOver(GameMessageBox? messageBox)
    {
        if (HasEnoughSpaceToDownloadAsset("voice pack", true, 0, 2, false))
            StartRoutine(RunDownloadingVoiceOver(currentInfoResponse));
    }

    public IEnumerator<Wait> RunDownloadingVoiceOver(PremiumContentInfoResponse? infoResponse)
    {
        var version = infoResponse?.FileVersion ?? 0;
        var language = GameUtilTolv.GetSelectedLanguageCode();
        ShowDownload("Downloading Voice Pack", DepthOfPacks, false);
        var fetch = new Fetch(GetVoiceOverAssetBundlePath(version), version);
        yield return Wait.For(RunFetching(fetch));
        fetch.Bundle?.Unload();
        if (fetch.IsHere)
            VoiceOverAssetBundleManager.OnVoiceOverPackDownloadComplete(language, version);
        EndDownload(fetch, "voice pack");
    }

    /// <summary>Hands over the clips of the chosen language's voice pack; null when there is none.</summary>
    public void DownloadVoiceOverFromCache(Action<IReadOnlyList<AudioClip>?> onCompleteCallback) =>
        StartRoutine(RunLoadingVoiceOverFromCache(onCompleteCallback));

    public IEnumerator<Wait> RunLoadingVoiceOverFromCache(Action<IReadOnlyList<AudioClip>?> onCompleteCallback)
    {
        var language = GameUtilTolv.GetSelectedLanguageCode();
        // A pack may also come with the program.
        if (PackedClips(language) is { Count: > 0 } packed)
        {
            onCompleteCallback(packed);
            yield break;
        }
        var version = VoiceOverAssetBundleManager.GetVoiceOverPackVersion(language);
        IReadOnlyList<AudioClip>? clips = null;
        if (version > 0)
        {
            // By its name alone, so it is never fetched: a game waits for this.
            var load = BundleCache.Load(VoicePackName, version);
            yield return load;
            GameLog.Debug("Done!");
            if (load.Bundle is { } bundle)
            {
                clips = PackedClips(language);
                bundle.Unload();
                VoiceOverAssetBundleManager.OnVoiceOverPackDownloadComplete(language, version);
            }
        }
        onCompleteCallback(clips);
    }

    /// <summary>Whether a voice pack of this version is here and needs no download.</summary>
    public static bool HoldsVoiceOver(string languageCode, int version) => version >= 0 &&
        (BundleCache.Has("vo_" + GameUtilTolv.GetPackLanguageCode(languageCode), version) || Resources.Names(VoiceFolder(languageCode)).Count > 0);

    private static List<AudioClip> PackedClips(string language) => [.. Resources.Names(VoiceFolder(language)).Select(Resources.Sound).OfType<AudioClip>()];

    private static string VoiceFolder(string language) => "VoiceOver/" + GameUtilTolv.GetPackLanguageCode(language);

    private void BeginQuietly(bool runInBackground)
    {
        BeginAnew();
        isCheckingForLatestPremiumContentInterrupted = hasReceivedLatestVoiceOverVersion = false;
        isCheckingForLatestPremiumContent = runInBackground;
        HideLoadingObject();
    }

    /// <summary>Goes on at once, or in the background says that there is something to download.</summary>
    private void Offer(PremiumContentInfoResponse infoResponse, string invitation, GameMessageBox.OnClickCallback proceed)
    {
        currentInfoResponse = infoResponse;
        if (!isCheckingForLatestPremiumContent)
        {
            proceed(null!);
            return;
        }
        if (showMessageForWarning)
            TolvikGameUtility.ShowGameMessageBox("Download Required", invitation, true, proceed);
        onLatestVersionWarningShown?.Invoke(proceed);
    }
}
