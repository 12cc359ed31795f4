using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.GameSetup;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

/// <summary>
/// Opens the games of every grade for the menus: at once when their content is here, else after fetching the grade's
/// bundle. It also fetches the animated lessons and the Chinese letters.
/// </summary>
public sealed partial class AssetBundleDownloaderV2 : BundleDownloader<AssetBundleDownloaderV2>
{
    private const string GamesAreGathered = "The {0} games for grade {1} has been successfully downloaded.";

    /// <summary>The end of opening a scene that had to wait for its content, with what went wrong.</summary>
    public Action<bool, string>? onLastSelectedSceneNameLoaded;

    public GameGrade currentSelectedGrade = GameGrade.NONE;
    public string currentPremiumContentAssetBundleName = "";

    protected override string VoiceOverGameVersion => VoiceOverVersion;

    protected override string EnglishIsBuiltIn => "The VO of the default language (en-us) is built into the app.";

    /// <summary>Opens a game's scene. The outcome is another scene or <see cref="onLastSelectedSceneNameLoaded"/>.</summary>
    public void LoadSceneFromPremiumContent(GameGrade selectedGrade, string sceneName, SceneObject? loadingObject, bool useLoadingProgressBarCamera = false)
    {
        BeginInForeground(loadingObject, useLoadingProgressBarCamera);
        // A grade that comes with the program can't be downloaded. If its scene is missing, the transition leads back.
        if (SceneLoader.CanLoad(sceneName) || GradeContent.ComesWithProgram(selectedGrade))
        {
            GameLog.Debug("Premium Content exists!");
            lastSelectedSceneName = "";
            SceneTransition.Instance.LoadScene(sceneName);
            return;
        }
        GameLog.Debug("Need to download Premium Content.");
        Select(selectedGrade);
        lastSelectedSceneName = sceneName;
        onDownloadingPremiumContentCompleted = LoadLastSelectedSceneName;
        DownloadPremiumContent(true);
    }

    /// <summary>
    /// Opens a game for a screen that waits behind its loading page. Where the game can't be fetched, the page goes, the child is
    /// told, and the game can be asked for again.
    /// </summary>
    /// <param name="stays">Called when the game can't be fetched, so the screen stays.</param>
    public void OpenGame(GameGrade grade, string sceneName, SceneObject loadingPage, Action? stays = null)
    {
        loadingPage.Show();
        onLastSelectedSceneNameLoaded = (success, _) =>
        {
            onLastSelectedSceneNameLoaded = null;
            if (success || !loadingPage.Exists())
                return;
            loadingPage.Hide();
            stays?.Invoke();
            if (!GameMessageBox.HasMessageBox())
                TolvikGameUtility.ShowGameMessageBox("Download Failed", "The premium content downloading was unsuccessful. Please try again.", true);
        };
        LoadSceneFromPremiumContent(grade, sceneName, loadingPage, useLoadingProgressBarCamera: true);
    }

    /// <summary>Looks for newer games of a grade and offers to download them.</summary>
    public void CheckForLatestPremiumContent(GameGrade selectedGrade, bool runInBackground, bool useLoadingProgressBarCamera = false)
    {
        GameLog.Debug("CheckForLatestPremiumContent");
        BeginAnew();
        Select(selectedGrade);
        isCheckingForLatestPremiumContent = runInBackground;
        isCheckingForLatestPremiumContentInterrupted = false;
        isUsingLoadingProgressBarCameraForDownloadingPremiumContent = useLoadingProgressBarCamera;
        lastSelectedSceneName = "";
        // A grade that comes with the program needs no update.
        if (!GradeContent.ComesWithProgram(selectedGrade))
            DownloadPremiumContent(true);
    }

    public void GetSelectedGradeStringAndNumberOfPremiumGames(out string grade, out int numberOfGames) =>
        (grade, numberOfGames) = (GradeContent.NameOf(currentSelectedGrade), GradeContent.CountGames(currentSelectedGrade));

    public void PostToGetLatestPremiumContentInfo(string assetBundleVersion, Action<bool, PremiumContentInfoResponse?>? onCompleteCallback) => AskForVersion(new()
    {
        ["game_version"] = assetBundleVersion,
        ["bundle_type"] = "premium_content",
        ["app_id"] = GameSetting.PREMIUM_CONTENT_BUNDLE_ID,
    }, onCompleteCallback);

    public void PostToGetAssetFileSize(string assetName, string assetVersion, string assetPath, Action<bool, PremiumContentInfoResponse?>? onCompleteCallback) =>
        AskForSize(assetName, new() { ["game_version"] = assetVersion, ["asset_path"] = assetPath }, onCompleteCallback);

    public override void ShowGameMessageBoxToDownloadPremiumContent() => TolvikGameUtility.ShowGameMessageBox(
        Localized("Download Required"),
        isForLesson ? Localized("Please download the latest animated lesson content online.") : WithGames("We are going to download {0} games for grade {1}."),
        false, ProceedToDownloadPremiumContent);

    public override void ProceedToDownloadPremiumContent(GameMessageBox? messageBox)
    {
        // The player agreed to this download, so its progress is shown.
        isCheckingForLatestPremiumContent = false;
        if (!loadingProgressBarComponent.Exists())
            CreateLoadingProgressBar(DepthOfGames, isUsingLoadingProgressBarCameraForDownloadingPremiumContent);
        var address = currentInfoResponse is { } info ? BundleOf(info)?.Address ?? "" : "";
        PostToGetAssetFileSize("premium content", VersionName, WithoutHost(address), OnPostingToGetPremiumContentAssetBundleFileSizeComplete);
    }

    public void OnPostingToGetPremiumContentAssetBundleFileSizeComplete(bool success, PremiumContentInfoResponse? infoResponse)
    {
        if (!success)
        {
            RemoveLoadingProgressBar();
            onDownloadingPremiumContentCompleted?.Invoke(false, "");
            return;
        }
        currentInfoResponse = infoResponse;
        if (HasEnoughSpaceToDownloadAsset("premium content", out var title, out var message, 1, 1, false))
            StartRoutine(RunDownloadingPremiumContent(infoResponse));
        else if (HasWaitingScene)
            LoadWhatIsKept();
        else if (!showMessageForWarning)
            ShowBox(title, message, localize: false);
    }

    public IEnumerator<Wait> RunDownloadingPremiumContent(PremiumContentInfoResponse? infoResponse)
    {
        ShowDownload(
            isForLesson ? "Downloading Animated Lesson Content" : "Downloading Premium Games", DepthOfGames, isUsingLoadingProgressBarCameraForDownloadingPremiumContent);
        var bundle = infoResponse is not null ? BundleOf(infoResponse) ?? default : default;
        var fetch = new Fetch(bundle.Address ?? "", bundle.Version);
        yield return Wait.For(RunFetching(fetch));
        RemoveLoadingProgressBar();
        if (fetch.IsHere)
            Remember(bundle);
        if (!fetch.IsHere)
            ShowFailure($"The {(isForLesson ? "animated lesson" : "premium")} content downloading was unsuccessful. Please try again.", infoResponse);
        else if (isForLesson)
            lastGameMessageBox = ShowBox("Download Successful", LessonsAreHere);
        else
            ShowBox(Localized("Download Successful"), WithGames(GamesAreGathered), localize: false);
        onDownloadingPremiumContentCompleted?.Invoke(fetch.IsHere, "");
    }

    public override void LoadLastSelectedSceneName(bool success, string message)
    {
        onDownloadingPremiumContentCompleted = null;
        var scene = lastSelectedSceneName;
        lastSelectedSceneName = "";
        if (success && scene.Length > 0)
        {
            GameMessageBox.DestroyLastMessageBox();
            SceneTransition.Instance.LoadScene(scene);
        }
        onLastSelectedSceneNameLoaded?.Invoke(success, message);
    }

    public static int GetPremiumContentFileVersionByGrade(PremiumContentInfoResponse infoResponse, GameGrade grade) =>
        GameJson.Read<PremiumContentFileVersion>(infoResponse.data?.file_version ?? "{}") is not { } versions ? 0 : grade switch
        {
            GameGrade.KINDERGARTEN => versions.grade_k,
            GameGrade.ONE => versions.grade_1,
            GameGrade.TWO => versions.grade_2,
            GameGrade.THREE => versions.grade_3,
            GameGrade.FOUR => versions.grade_4,
            GameGrade.FIVE => versions.grade_5,
            GameGrade.SIX => versions.grade_6,
            _ => 0,
        };

    protected override void OnAwake()
    {
        GradeContent.Withhold();
        // Files that the first versions kept can't be read any more.
        if (StoredSettings.Has(GameVersionKey) && Version.TryParse(StoredSettings.GetText(GameVersionKey).Replace("v", ""), out var version) && version < new Version(4, 1, 1))
        {
            GameLog.Debug("Deleted all from cache: " + BundleCache.Clear());
            StoredSettings.SetText(GameVersionKey, GameSetting.GAMEVERSION);
        }
    }

    protected override string DescribeRefusal(ResponseStatusType status) =>
        UserProfileManager.currentPlayerLoginMode == UserProfileManager.PlayerLoginMode.PRACTISE_MODE
            ? Localized("We couldn't load your premium content. Please reconnect to the internet to download the files needed.")
            : base.DescribeRefusal(status);

    protected override Dictionary<string, string> FontFields(string path) => new()
    {
        ["game_version"] = GameSetting.ASSET_BUNBLE_VERSION_FOR_CHINESE_FONT,
        ["bundle_type"] = "font",
        ["app_id"] = GameSetting.PREMIUM_CONTENT_BUNDLE_ID,
        ["asset_path"] = path,
    };

    protected override void AskForLatestPremiumContent() => PostToGetLatestPremiumContentInfo(VersionName, OnPostingToGetLatestPremiumContentInfoComplete);

    protected override BundleKey? BundleOf(PremiumContentInfoResponse info)
    {
        try
        {
            var patch = GetPremiumContentFileVersionByGrade(info, currentSelectedGrade);
            return patch > 0 ? new(GetPremiumContentAssetBundleFilePath(VersionName, patch, currentPremiumContentAssetBundleName), patch) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    protected override void OnNothingKept()
    {
        if (isForLesson)
            DownloadAnimatedLessonContentCompleted(false, "");
        else if (HasWaitingScene)
            LoadLastSelectedSceneName(false, "Unable to download the premium content and load the last selected scene from cache.");
    }

    protected override void OnLookedInCache(ContentBundle? bundle)
    {
        if (isForLesson)
            StartRoutine(RunEndingLessonFromCache(bundle is not null));
        else if (HasWaitingScene)
            LoadLastSelectedSceneName(bundle is not null, bundle is not null ? "" : "Unable to load the last selected scene from cache.");
    }

    private void Select(GameGrade grade) =>
        (currentSelectedGrade, currentPremiumContentAssetBundleName, isForLesson) = (grade, GetPremiumContentAssetBundleFileName(grade), false);

    private string WithGames(string text)
    {
        GetSelectedGradeStringAndNumberOfPremiumGames(out var grade, out var games);
        return Localized(text).Replace("{0}", Text(games)).Replace("{1}", grade);
    }
}
