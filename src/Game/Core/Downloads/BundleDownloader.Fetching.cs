using Tolvik.Engine;

namespace Tolvik.Game.Core;

// The way of every bundle from its address into the cache.
public abstract partial class BundleDownloader<T>
{
    /// <summary>A bundle to be fetched, and what came of it.</summary>
    protected sealed class Fetch(string address, int version)
    {
        public string Address => address;
        public int Version => version;

        /// <summary>The transfer, where somebody else has begun it.</summary>
        public BundleLoad? Load { get; init; }

        /// <summary>It lies in the cache.</summary>
        public bool IsHere { get; set; }

        /// <summary>The transfer was given up.</summary>
        public bool IsUnfinished { get; set; }

        /// <summary>Open; null when nothing came.</summary>
        public ContentBundle? Bundle { get; set; }
    }

    /// <summary>A bar for a download that is about to begin; the one that shows already stays.</summary>
    protected void ShowDownload(string header, int panelDepth, bool useCamera)
    {
        if (!loadingProgressBarComponent.Exists())
            CreateLoadingProgressBar(panelDepth, useCamera);
        loadingProgressBarComponent?.SetHeaderLabel(Localized(header));
        loadingProgressBarComponent?.SetDescriptionLabel(Localized("Please wait, we are gathering zivoreros..."));
    }

    /// <summary>Runs until the bundle is here or no longer comes nearer.</summary>
    protected IEnumerator<Wait> RunFetching(Fetch fetch, Action<float>? onProgress = null)
    {
        var load = fetch.Load ?? BundleCache.Load(fetch.Address, fetch.Version);
        (lastDownloadProgressValue, lastDownloadProgressUpdateTime) = (0, GameClock.Time);
        while (true)
        {
            var progress = load.Progress;
            if (loadingProgressBarComponent.Exists())
                loadingProgressBarComponent.SetProgress(progress);
            (onProgress ?? onDownloadingPremiumContentProgressUpdated)?.Invoke(progress);
            if (progress > lastDownloadProgressValue)
                (lastDownloadProgressValue, lastDownloadProgressUpdateTime) = (progress, GameClock.Time);
            if (load.IsDone || GameClock.Time - lastDownloadProgressUpdateTime > processingTimeOut)
                break;
            yield return Wait.Frame;
        }
        fetch.IsUnfinished = !load.IsDone;
        load.Abort();
        fetch.Bundle = load.Bundle;
        fetch.IsHere = BundleCache.Has(fetch.Address, fetch.Version);
    }

    /// <summary>Says why a transfer was given up.</summary>
    private void SetErrorOfUnfinishedTransfer()
    {
        if (!GameSetting.isOnline)
            SetError(ErrorMessageType.OFFLINE, "503");
        else if (GameClock.Time - lastDownloadProgressUpdateTime > processingTimeOut)
            SetError(ErrorMessageType.TIME_OUT, "502");
        else
            SetError(ErrorMessageType.TECHNICAL_ERROR, "404");
    }

    /// <summary>The end of a voice pack's or a font's download.</summary>
    private void EndDownload(Fetch fetch, string what)
    {
        if (fetch.IsUnfinished)
            SetErrorOfUnfinishedTransfer();
        RemoveLoadingProgressBar();
        if (fetch.IsHere && showMessageForSuccess)
        {
            // A font's download runs in English; its language returns while this box is open.
            var (title, message) = ("Download Successful", $"The {what} has been downloaded successfully.");
            RememberBox(ShowBox(title, message).FollowLanguage(title, message));
        }
        else if (!fetch.IsHere && showMessageForFailed)
            ShowBox("Download Failed", $"The {what} downloading was unsuccessful. Please try again.");
        GameLog.Debug("onDownloadingPremiumContentCompleted = " + fetch.IsHere);
        onDownloadingPremiumContentCompleted?.Invoke(fetch.IsHere, fetch.IsHere ? "" : GetCurrentErrorMessageAndCode());
    }
}
