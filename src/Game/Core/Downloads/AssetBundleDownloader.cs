using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>
/// The first downloader. Scenes take their voice packs from it; the games of all grades are one bundle here.
/// </summary>
public sealed class AssetBundleDownloader : BundleDownloader<AssetBundleDownloader>
{
    private const string GamesVersionKey = "PremiumContentVersion", AddressKey = "CachedPremiumContentAssetBundlePath", VersionKey = "CachedPremiumContentAssetBundleVersion";
    private const string GamesName = "premium_content_" + GameSetting.GAMEVERSION;

    /// <summary>Games are fetched by name, through <see cref="BundleManager"/>.</summary>
    public bool isUsingAssetBundleManager = true;

    public bool voiceOverForAndroid, voiceOverForIOS, voiceOverForWindows, voiceOverForMac;

    private readonly BundleManager manager = new();

    public bool IsVoiceOverEnabled => voiceOverForAndroid;

    protected override string VoiceOverGameVersion => GameSetting.GAMEVERSION;

    protected override string EnglishIsBuiltIn => "English VO is built into the app.";

    protected override bool ShowsMissingSize => !isCheckingForLatestPremiumContent;

    public string GetPremiumContentURL() => GetAssetBundleServerURL() + "premium_content/";

    public string GetPremiumContentAssetBundlePath() => $"{GetPremiumContentURL()}{PlatformFolder}/{GamesName}";

    public override string GetVoiceOverURL() => GetAssetBundleServerURL() + "voice_over/";

    public override string GetVoiceOverAssetBundlePath(int version) =>
        $"{GetVoiceOverURL()}{GameSetting.PREMIUM_CONTENT_BUNDLE_ID}/{GameSetting.GAMEVERSION}/v{Text(version)}/{PlatformFolder}/{VoicePackName}";

    public void LoadSceneFromPremiumContent(string sceneName, SceneObject? loadingObject)
    {
        BeginInForeground(loadingObject, false);
        if (SceneLoader.CanLoad(sceneName))
        {
            GameLog.Debug("Premium Content exists!");
            SceneTransition.Instance.LoadScene(sceneName);
            return;
        }
        GameLog.Debug("Need to download Premium Content.");
        lastSelectedSceneName = sceneName;
        onDownloadingPremiumContentCompleted = LoadLastSelectedSceneName;
        DownloadPremiumContent(true);
    }

    public void CheckForLatestPremiumContent(bool runInBackground)
    {
        BeginAnew();
        isCheckingForLatestPremiumContent = runInBackground;
        isCheckingForLatestPremiumContentInterrupted = false;
        DownloadPremiumContent(true);
    }

    public bool HasPremiumContentInCache() => manager.Get(GamesName, out _) is not null;

    public void PostToGetLatestPremiumContentInfo(string gameVersion, string filePath, Action<bool, PremiumContentInfoResponse?>? onCompleteCallback) => AskForVersion(new()
    {
        ["game_version"] = gameVersion,
        ["bundle_type"] = "premium_content",
        ["app_id"] = GameSetting.PREMIUM_CONTENT_BUNDLE_ID,
        ["asset_path"] = filePath,
    }, onCompleteCallback);

    public override void ShowGameMessageBoxToDownloadPremiumContent() => TolvikGameUtility.ShowGameMessageBox(
        "Download Required", "Please download the latest premium content online.", true, ProceedToDownloadPremiumContent);

    public override void ProceedToDownloadPremiumContent(GameMessageBox? messageBox)
    {
        if (HasEnoughSpaceToDownloadAsset("premium content", true, 1, 1, false))
            StartRoutine(RunDownloadingPremiumContent(currentInfoResponse));
        else if (HasWaitingScene)
            LoadWhatIsKept();
    }

    public IEnumerator<Wait> RunDownloadingPremiumContent(PremiumContentInfoResponse? infoResponse)
    {
        if (!loadingProgressBarComponent.Exists())
            CreateLoadingProgressBar(DepthOfGames, false);
        var fetch = new Fetch(GetPremiumContentAssetBundlePath(), infoResponse?.FileVersion ?? 0);
        if (isUsingAssetBundleManager)
        {
            yield return Wait.For(Initialize());
            fetch = new(manager.AddressOf(GamesName), manager.VersionOf(GamesName)) { Load = manager.StartLoading(GamesName) };
        }
        else
            ShowDownload("Downloading Premium Games", DepthOfGames, false);
        yield return Wait.For(RunFetching(fetch));
        RemoveLoadingProgressBar();
        var error = "";
        if (isUsingAssetBundleManager)
            manager.Get(GamesName, out error);
        if (fetch.IsHere)
        {
            StoredSettings.SetText(AddressKey, fetch.Address);
            StoredSettings.SetInt(VersionKey, fetch.Version);
            StoredSettings.SetText(GamesVersionKey, GameSetting.GAMEVERSION);
            StoredSettings.Commit();
            RememberBox(ShowBox("Download Successful", "The premium content has been downloaded successfully."));
        }
        else
            ShowFailure("The premium content downloading was unsuccessful. Please try again.", infoResponse);
        onDownloadingPremiumContentCompleted?.Invoke(fetch.IsHere, error);
    }

    /// <summary>Learns which bundles there are.</summary>
    public IEnumerator<Wait> Initialize()
    {
        manager.SourceAddress = $"{GetPremiumContentURL()}{PlatformFolder}/";
        return manager.Initialize();
    }

    public override void LoadLastSelectedSceneName(bool success, string message)
    {
        onDownloadingPremiumContentCompleted = null;
        var scene = lastSelectedSceneName;
        lastSelectedSceneName = "";
        if (!success || scene.Length == 0)
            return;
        if (lastGameMessageBox.Exists())
            GameMessageBox.DestroyMessageBox(lastGameMessageBox);
        SceneTransition.Instance.LoadScene(scene);
    }

    protected override void OnAwake()
    {
        if (StoredSettings.GetText(GameVersionKey) == GameSetting.GAMEVERSION)
            return;
        // Only its own: lessons, letters and grades in the cache belong to others.
        BundleCache.Remove(name => name.StartsWith("premium_content_", StringComparison.Ordinal));
        StoredSettings.SetText(GameVersionKey, GameSetting.GAMEVERSION);
    }

    protected override void RememberBox(GameMessageBox box) => lastGameMessageBox = box;

    protected override Dictionary<string, string> FontFields(string path) => new() { ["game_version"] = GameSetting.GAMEVERSION, ["asset_path"] = path };

    protected override bool HasDownloadedPremiumContent => StoredSettings.GetText(GamesVersionKey) == GameSetting.GAMEVERSION;

    protected override BundleKey StoredBundle => new(StoredSettings.GetText(AddressKey), StoredSettings.GetInt(VersionKey));

    protected override int StoredVersionOf(BundleKey bundle) => StoredSettings.GetInt(VersionKey);

    protected override BundleKey? BundleOf(PremiumContentInfoResponse info) => info is { FileVersion: { } version, FileSize: not null } ? new(GetPremiumContentAssetBundlePath(), version) : null;

    protected override void AskForLatestPremiumContent() =>
        PostToGetLatestPremiumContentInfo(GameSetting.GAMEVERSION, WithoutHost(GetPremiumContentAssetBundlePath()), OnPostingToGetLatestPremiumContentInfoComplete);

    protected override void OnNothingKept() => lastSelectedSceneName = "";

    protected override void OnLookedInCache(ContentBundle? bundle) => LoadLastSelectedSceneName(bundle is not null, "");
}
