using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>
/// Fetches content that doesn't come with the program: asks the service which version is current and how large it is, looks
/// for room, shows how far it is, and keeps what has come in the <see cref="BundleCache"/>.
/// <para>
/// There are two downloaders, kept across scenes, each with fields of its own. A caller sets the callbacks that it needs
/// before it starts something, and clears them when its scene ends. One download runs at a time: who begins another takes
/// over the fields of the first.
/// </para>
/// </summary>
public abstract partial class BundleDownloader<T> : Singleton<T> where T : BundleDownloader<T>, new()
{
    protected const string GameVersionKey = "AssetBundleGameVersion";

    /// <summary>The last box that told of a success.</summary>
    public GameMessageBox? lastGameMessageBox;

    /// <summary>A download is given up after so many game seconds without progress.</summary>
    public float processingTimeOut = 10;

    /// <summary>Takes files from the content delivery network.</summary>
    public bool useCdnLink = true;

    /// <summary>Each frame of a download, 0 to 1.</summary>
    public Action<float>? onDownloadingPremiumContentProgressUpdated;

    /// <summary>The end of a download or of a question that failed, with what went wrong.</summary>
    public Action<bool, string>? onDownloadingPremiumContentCompleted;

    /// <summary>Called when a box of this downloader is closed.</summary>
    public GameMessageBox.OnClickCallback? onGameMessageBoxClicked;

    /// <summary>A check in the background found something newer. Calling what it hands over downloads it.</summary>
    public Action<GameMessageBox.OnClickCallback>? onLatestVersionWarningShown;

    /// <summary>Title and message of a warning that there is no room.</summary>
    public Action<string, string>? onInsufficientStorageWarningShown;

    public LoadingProgressBar? loadingProgressBarComponent;

    /// <summary>The scene that waits for its content; empty when none does.</summary>
    public string lastSelectedSceneName = "";

    /// <summary>The caller's own sign of waiting, hidden once this downloader shows its own.</summary>
    public SceneObject? loadingObject;

    public float lastDownloadProgressValue, lastDownloadProgressUpdateTime;

    /// <summary>The running check shows nothing unless it finds something.</summary>
    public bool isCheckingForLatestPremiumContent;

    /// <summary>Nobody waits for the running check any more: it ends without a word.</summary>
    public bool isCheckingForLatestPremiumContentInterrupted;

    /// <summary>The reply that the next step works with.</summary>
    public PremiumContentInfoResponse? currentInfoResponse;

    public bool isUsingLoadingProgressBarCameraForDownloadingPremiumContent;

    public bool showMessageForSuccess = true, showMessageForFailed = true, showMessageForWarning = true;

    /// <summary>While this is true, menus stay: the back key does nothing.</summary>
    public bool IsBackButtonDisabled() => loadingProgressBarComponent.Exists() || GameMessageBox.HasMessageBox() || MessageBoxForZEza.HasMessageBox();

    /// <summary>A menu is left: what it asked for in the background no longer matters.</summary>
    public void InterruptCheckingForLatestPremiumContent() => isCheckingForLatestPremiumContentInterrupted = true;

    public bool GetIsCheckingForLatestPremiumContentInterrupted() => isCheckingForLatestPremiumContentInterrupted;

    /// <summary>A box that tells whoever waits for it when it is closed.</summary>
    protected GameMessageBox ShowBox(string title, string message, bool localize = true) =>
        TolvikGameUtility.ShowGameMessageBox(title, message, localize, onGameMessageBoxClicked);

    /// <summary>The older downloader keeps the box of a success, to take it away when the game opens.</summary>
    protected virtual void RememberBox(GameMessageBox box) { }

    protected static string Localized(string text) => GameSetting.GetLocalizedString(text);

    private void HideLoadingObject()
    {
        if (loadingObject.Exists())
            loadingObject.Hide();
    }
}
