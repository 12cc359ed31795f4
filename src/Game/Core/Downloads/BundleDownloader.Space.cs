/*
 * Keeps at most one progress bar in loadingProgressBarComponent and checks the free disk space
 * against the size in currentInfoResponse. That size has to be fetched before the check is made.
 * When room is lacking, the bar is taken away, the reason goes into the out parameters, and
 * listeners are told whether or not a box is shown.
 */
using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

// The one progress bar, and the look for room before a download.
public abstract partial class BundleDownloader<T>
{
    protected const int DepthOfGames = 15, DepthOfPacks = 1000;

    /// <summary>
    /// Replaces a bar that is already there. If the template can't be made, the field stays null,
    /// so users of the bar have to allow for that.
    /// </summary>
    public void CreateLoadingProgressBar(int panelDepth, bool useLoadingProgressBarCamera)
    {
        RemoveLoadingProgressBar();
        if (Templates.Make<LoadingProgressBar>("Prefabs/LoadingProgressBar", Finder.First<InterfaceRoot>()?.Object) is not { } bar)
            return;
        loadingProgressBarComponent = bar;
        bar.SetHeaderLabel(Localized("Checking For Updates"));
        bar.SetDescriptionLabel("");
        if (useLoadingProgressBarCamera)
            bar.UseLoadingProgressBarCameraToRender();
        bar.Object.Get<Panel>().Depth = panelDepth;
    }

    protected void RemoveLoadingProgressBar()
    {
        if (loadingProgressBarComponent.Exists())
            loadingProgressBarComponent.Object.Destroy();
        // Emptied even if the bar's object was already gone, so that later calls through the field
        // are skipped.
        loadingProgressBarComponent = null;
    }

    /// <summary>
    /// Whether there is room for the bundle of <see cref="currentInfoResponse"/>. If not, the child is told how much is
    /// needed, as <see cref="showMessageForWarning"/> says.
    /// </summary>
    /// <param name="needToShowInsufficientStorageMessage">Changes nothing.</param>
    public bool HasEnoughSpaceToDownloadAsset(
        string assetName, bool needToShowInsufficientStorageMessage, out string insufficientStorageTitle, out string insufficientStorageMessage,
        float extraSizeInMB, float extraSizeMultiplier, bool needToCleanCache)
    {
        // The size is divided by a million to get megabytes. For a font of 50,000,000 with
        // multiplier 2 and extra 0, this asks for 100 MB. An unknown size counts as 0, which
        // leaves only the extra.
        var required = (float)((currentInfoResponse?.FileSize ?? 0) / 1e6) * extraSizeMultiplier + extraSizeInMB;
        var free = Engine.Device.FreeDiskMegabytes;
        GameLog.Debug(string.Create(CultureInfo.InvariantCulture, $"Required Space = {required} MB"));
        GameLog.Debug($"Available Space = {free} MB");
        (insufficientStorageTitle, insufficientStorageMessage) = ("", "");
        if (free >= required)
        {
            // Reached only once the room suffices: what the cache holds isn't counted as free, and
            // a failed check leaves the cache alone.
            if (needToCleanCache)
            {
                GameLog.Debug("Has Cleaned Cache = " + BundleCache.Clear());
                GameLog.Debug($"New Available Space = {free} MB");
            }
            return true;
        }
        // No download follows, so the bar must not stay behind the warning.
        RemoveLoadingProgressBar();
        insufficientStorageTitle = Localized("Insufficient Storage");
        // The asset's name is part of the text that is looked up, so each name makes a term of its
        // own. The amount is filled in separately, as "100.00" for 100.
        insufficientStorageMessage = Localized($"You do not have enough free storage to download the {assetName}.")
            + "\n" + Localiser.Translate("It needs {0} MB.", required.ToString("0.00", CultureInfo.InvariantCulture));
        if (showMessageForWarning)
            ShowBox(insufficientStorageTitle, insufficientStorageMessage, localize: false);
        // Runs even when showMessageForWarning is off, so a listener can show the warning in its
        // own way.
        onInsufficientStorageWarningShown?.Invoke(insufficientStorageTitle, insufficientStorageMessage);
        return false;
    }

    /// <inheritdoc cref="HasEnoughSpaceToDownloadAsset(string, bool, out string, out string, float, float, bool)"/>
    public bool HasEnoughSpaceToDownloadAsset(
        string assetName, out string insufficientStorageTitle, out string insufficientStorageMessage,
        float extraSizeInMB, float extraSizeMultiplier, bool needToCleanCache) =>
        HasEnoughSpaceToDownloadAsset(
            assetName, true, out insufficientStorageTitle, out insufficientStorageMessage, extraSizeInMB, extraSizeMultiplier, needToCleanCache);

    /// <inheritdoc cref="HasEnoughSpaceToDownloadAsset(string, bool, out string, out string, float, float, bool)"/>
    public bool HasEnoughSpaceToDownloadAsset(
        string assetName, bool needToShowInsufficientStorageMessage, float extraSizeInMB, float extraSizeMultiplier, bool needToCleanCache) =>
        HasEnoughSpaceToDownloadAsset(assetName, needToShowInsufficientStorageMessage, out _, out _, extraSizeInMB, extraSizeMultiplier, needToCleanCache);
}
