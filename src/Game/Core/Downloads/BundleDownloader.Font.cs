using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>A typeface that came with a bundle: its name, such as "NotoSansCJKsc-Bold", and the folder where it lies.</summary>
public sealed record BundledFont(string Name, string Folder)
{
    /// <summary>
    /// Every typeface of a bundle. Letters are read from their file when they are first needed, so the bundle need not stay
    /// open.
    /// </summary>
    public static IReadOnlyList<BundledFont> In(ContentBundle bundle) =>
        [.. Directory.EnumerateFiles(bundle.Folder, "*.ttf", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(file => new BundledFont(Path.GetFileNameWithoutExtension(file), Path.GetDirectoryName(file)!))];
}

// Letters that are too large to come with the program.
public abstract partial class BundleDownloader<T>
{
    /// <summary>The font bundle in work, below the content address.</summary>
    private string currentFontAssetBundlePath = "";

    /// <summary>The version that the last font download brought: with it the font is found in the cache again.</summary>
    public int LastFontVersion { get; private set; }

    /// <summary>Downloads a font. In the background it only tells that there is one.</summary>
    public void DownloadFontFromServer(
        string fontAssetBundlePath, bool runInBackground, bool showMessageForSuccess, bool showMessageForFailed, bool showMessageForWarning)
    {
        currentFontAssetBundlePath = fontAssetBundlePath;
        (this.showMessageForSuccess, this.showMessageForFailed, this.showMessageForWarning) = (showMessageForSuccess, showMessageForFailed, showMessageForWarning);
        BeginQuietly(runInBackground);
        if (!runInBackground)
            CreateLoadingProgressBar(DepthOfPacks, true);
        AskForSize("font", FontFields(fontAssetBundlePath), OnPostingToGetFontInfoComplete);
    }

    protected abstract Dictionary<string, string> FontFields(string path);

    public void OnPostingToGetFontInfoComplete(bool success, PremiumContentInfoResponse? infoResponse)
    {
        if (success && infoResponse?.FileVersion is not null)
        {
            Offer(infoResponse, "Please download the latest font online.", ProceedToDownloadFont);
            return;
        }
        RemoveLoadingProgressBar();
        if (!isCheckingForLatestPremiumContent)
            onDownloadingPremiumContentCompleted?.Invoke(false, GetCurrentErrorMessageAndCode());
    }

    public void ProceedToDownloadFont(GameMessageBox? messageBox)
    {
        if (HasEnoughSpaceToDownloadAsset("font", true, out _, out var message, 0, 2, false))
            StartRoutine(RunDownloadingFont(currentInfoResponse));
        else
            // Somebody may wait behind a loading sign, so the failure is told.
            onDownloadingPremiumContentCompleted?.Invoke(false, message);
    }

    public IEnumerator<Wait> RunDownloadingFont(PremiumContentInfoResponse? infoResponse)
    {
        var version = infoResponse?.FileVersion ?? 0;
        ShowDownload("Downloading Font", DepthOfPacks, true);
        var fetch = new Fetch(GetAssetBundleServerURL() + currentFontAssetBundlePath, version);
        yield return Wait.For(RunFetching(fetch));
        fetch.Bundle?.Unload();
        LastFontVersion = version;
        EndDownload(fetch, "font");
    }

    /// <summary>Hands over the fonts of a bundle that was downloaded before; null when it is no longer here.</summary>
    public void LoadFontFromCache(string downloadedFontPath, int downloadedFontVersion, Action<IReadOnlyList<BundledFont>?> onCompleteCallback) =>
        StartRoutine(RunLoadingFontFromCache(downloadedFontPath, downloadedFontVersion, onCompleteCallback));

    public IEnumerator<Wait> RunLoadingFontFromCache(
        string downloadedFontPath, int downloadedFontVersion, Action<IReadOnlyList<BundledFont>?> onCompleteCallback)
    {
        var load = BundleCache.Load(downloadedFontPath, downloadedFontVersion);
        yield return load;
        GameLog.Debug("Done!");
        load.Bundle?.Unload();
        onCompleteCallback(load.Bundle is { } bundle ? BundledFont.In(bundle) : null);
    }
}
