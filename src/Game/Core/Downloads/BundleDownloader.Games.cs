using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

// Games whose content is fetched when a child opens one. The two downloaders differ in what makes up a bundle.
public abstract partial class BundleDownloader<T>
{
    /// <summary>Where a bundle lies, and under which number it is kept.</summary>
    protected readonly record struct BundleKey(string Address, int Version);

    /// <summary>The next look for games may not download anything.</summary>
    protected bool onlyLoadPremiumContentFromCache;

    /// <summary>A bundle of the version that the game wants was downloaded before.</summary>
    protected abstract bool HasDownloadedPremiumContent { get; }

    /// <summary>The bundle that was downloaded last, as the stored settings remember it.</summary>
    protected abstract BundleKey StoredBundle { get; }

    /// <summary>The number under which a bundle was downloaded last, if it was this one.</summary>
    protected abstract int StoredVersionOf(BundleKey bundle);

    /// <summary>The bundle that a reply speaks of; null when the reply makes no sense.</summary>
    protected abstract BundleKey? BundleOf(PremiumContentInfoResponse info);

    /// <summary>Asks for the current version; the answer goes to <see cref="OnPostingToGetLatestPremiumContentInfoComplete"/>.</summary>
    protected abstract void AskForLatestPremiumContent();

    /// <summary>Invites to a download. Closing the box begins it.</summary>
    public abstract void ShowGameMessageBoxToDownloadPremiumContent();

    /// <summary>Looks how large the bundle of <see cref="currentInfoResponse"/> is, and fetches it.</summary>
    public abstract void ProceedToDownloadPremiumContent(GameMessageBox? messageBox);

    /// <summary>The content of the waiting scene was looked for, with or without success.</summary>
    public abstract void LoadLastSelectedSceneName(bool success, string message);

    /// <summary>Nothing was downloaded before, and nothing may be now.</summary>
    protected abstract void OnNothingKept();

    protected bool HasWaitingScene => lastSelectedSceneName.Length > 0;

    /// <summary>A child waits for a scene. A check that still runs in the background must not open its box over that scene.</summary>
    protected void BeginInForeground(SceneObject? loadingObject, bool useLoadingProgressBarCamera)
    {
        BeginAnew();
        this.loadingObject = loadingObject;
        isUsingLoadingProgressBarCameraForDownloadingPremiumContent = useLoadingProgressBarCamera;
        (isCheckingForLatestPremiumContent, isCheckingForLatestPremiumContentInterrupted) = (false, true);
    }

    public void DownloadPremiumContent(bool checkForUpdate)
    {
        GameLog.Debug($"Download Premium Content ( check for update = {checkForUpdate} )");
        var onlyKept = onlyLoadPremiumContentFromCache;
        onlyLoadPremiumContentFromCache = false;
        if (!checkForUpdate && HasDownloadedPremiumContent)
            StartRoutine(RunLoadingPremiumContentFromCache());
        else if (!checkForUpdate && onlyKept)
            OnNothingKept();
        else if (!checkForUpdate && HasWaitingScene)
            ShowGameMessageBoxToDownloadPremiumContent();
        else
        {
            HideLoadingObject();
            if (!isCheckingForLatestPremiumContent)
                CreateLoadingProgressBar(DepthOfGames, isUsingLoadingProgressBarCameraForDownloadingPremiumContent);
            AskForLatestPremiumContent();
        }
    }

    public void OnPostingToGetLatestPremiumContentInfoComplete(bool success, PremiumContentInfoResponse? infoResponse)
    {
        currentInfoResponse = infoResponse;
        var bundle = success && infoResponse is not null ? BundleOf(infoResponse) : null;
        if (bundle is not { } current)
        {
            RemoveLoadingProgressBar();
            // A refusal was told already; a reply that makes no sense was not.
            if (success && !isCheckingForLatestPremiumContent && showMessageForFailed)
                ShowBox("Download Failed", "The premium content downloading was unsuccessful. Please try again.");
            if (HasWaitingScene)
                LoadWhatIsKept();
        }
        else if (StoredVersionOf(current) != current.Version || !BundleCache.Has(current.Address, current.Version))
        {
            if (HasWaitingScene)
                ProceedToDownloadPremiumContent(null);
            else
                ShowGameMessageBoxToDownloadPremiumContent();
        }
        else
        {
            RemoveLoadingProgressBar();
            if (HasWaitingScene)
                DownloadPremiumContent(false);
        }
    }

    public IEnumerator<Wait> RunLoadingPremiumContentFromCache()
    {
        var (address, version) = StoredBundle;
        var load = BundleCache.Load(OnHostOfNow(address), version);
        yield return load;
        if (load.Bundle is not null)
            GameLog.Debug("Scene is loaded from cache.");
        OnLookedInCache(load.Bundle);
    }

    protected abstract void OnLookedInCache(ContentBundle? bundle);

    /// <summary>Opens the waiting scene with content that was downloaded before, without asking the service.</summary>
    protected void LoadWhatIsKept()
    {
        onlyLoadPremiumContentFromCache = true;
        DownloadPremiumContent(false);
    }

    /// <summary>Tells of a download that failed, with the code of the service's own complaint if there was one.</summary>
    protected void ShowFailure(string message, PremiumContentInfoResponse? info)
    {
        currentErrorMessage = message;
        if (string.IsNullOrEmpty(info?.message))
        {
            ShowBox("Download Failed", message);
            return;
        }
        currentErrorCode = GetErrorCode(info.message);
        ShowBox(Localized("Download Failed"), GetCurrentErrorMessageAndCode(), localize: false);
    }
}
