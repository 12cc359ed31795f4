using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Startup;

/// <summary>
/// Makes the letters of simplified Chinese available, which are too many to come with the program: from the cache, or by a
/// download. Screens ask <see cref="Initialize"/>, download when it says so, and then refresh their texts.
/// </summary>
public sealed class FontAssetBundleManager : Singleton<FontAssetBundleManager>
{
    public const string CHINESE_FONT_ASSET_BUNDLE_URL = "font_file/chinese_font/{platform}/chinese_font_v1";
    public const string CHINESE_FONT_NAME = "NotoSansCJKsc-Bold";
    public const string DOWNLOADED_CHINESE_FONT_PATH_KEY = "DownloadedChineseFontPathKey";
    public const string DOWNLOADED_CHINESE_FONT_VERSION_KEY = "DownloadedChineseFontPathVersion";

    public BundledFont? chineseFont;
    public string currentDownloadingFontPath = "";
    public int currentDownloadingFontVersion;
    public bool isDownloading;
    public Action<bool>? onInitializationCompleteCallback, onDownloadCompleteCallback;

    private Routine? fetchingForText;

    public bool HasChineseFont() => chineseFont is not null;

    /// <summary>Answers true when nothing is missing for the chosen language, false when the letters must be downloaded.</summary>
    public void Initialize(Action<bool>? onInitializationCompleteCallback)
    {
        this.onInitializationCompleteCallback = onInitializationCompleteCallback;
        if (HasChineseFont() || !IsChineseSelected)
            onInitializationCompleteCallback?.Invoke(true);
        else if (!LoadChineseFontFromCache())
            onInitializationCompleteCallback?.Invoke(false);
    }

    /// <summary>
    /// Names and a teacher's words may be Chinese in any language, or hold a sign such as "▲" that only these letters have: they are
    /// brought without a word, and the screen is written anew.
    /// </summary>
    /// <returns>To wait for them; null when none are needed.</returns>
    public static Routine? BringLettersFor(string text)
    {
        if (!text.Any(IsMissing) || IsChineseSelected
            || Instance is not { chineseFont: null } fonts || AssetBundleDownloaderV2.Instance is not { } downloader)
            return null;
        if (fonts.fetchingForText is not { Running: true })
            fonts.fetchingForText = fonts.StartRoutine(fonts.RunFetchingForText(downloader.GetAssetBundleServerURL()));
        return fonts.fetchingForText;
    }

    /// <summary>The ranges hold the signs and letters of Chinese. Other scripts and nearly all emojis lie outside: nothing here writes them.</summary>
    private static bool IsMissing(char letter) =>
        letter is >= '\u01CD' and <= '\u02FF' or >= '\u2010' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFE10' && !Font.IsOwn(letter);

    private IEnumerator<Wait> RunFetchingForText(string root)
    {
        var version = StoredSettings.GetInt(DOWNLOADED_CHINESE_FONT_VERSION_KEY, 1);
        var load = BundleCache.Load(root + FontPath, version);
        yield return load;
        if (load.Bundle is not { } bundle)
            yield break;
        bundle.Unload();
        KeepDownloaded(FontPath, version);
        TakeChineseFont(BundledFont.In(bundle));
        RefreshAllLocalizedText();
    }

    /// <summary>False when no font was ever downloaded; else the answer follows.</summary>
    public bool LoadChineseFontFromCache()
    {
        GameLog.Debug("Load Chinese Font From Cache");
        if (!StoredSettings.Has(DOWNLOADED_CHINESE_FONT_PATH_KEY) || !StoredSettings.Has(DOWNLOADED_CHINESE_FONT_VERSION_KEY))
            return false;
        GameLog.Debug("Downloaded");
        AssetBundleDownloaderV2.Instance?.LoadFontFromCache(
            StoredSettings.GetText(DOWNLOADED_CHINESE_FONT_PATH_KEY), StoredSettings.GetInt(DOWNLOADED_CHINESE_FONT_VERSION_KEY),
            OnFontAssetBundleLoadedFromCacheComplete);
        return true;
    }

    /// <summary>Answers true once the letters can be written. What went wrong is told by the downloader.</summary>
    public void DownloadChineseFont(Action<bool>? onDownloadCompleteCallback)
    {
        this.onDownloadCompleteCallback = onDownloadCompleteCallback;
        if (AssetBundleDownloaderV2.Instance is not { } downloader)
            return;
        isDownloading = true;
        // The screen, and the boxes of this download, can't be written in the letters that it is about to bring.
        if (IsChineseSelected && !HasChineseFont())
            WriteWithWhatHasCome(false);
        currentDownloadingFontPath = FontPath;
        downloader.onDownloadingPremiumContentCompleted = OnFontAssetBundleDownloadComplete;
        downloader.DownloadFontFromServer(currentDownloadingFontPath, false, true, true, true);
    }

    public void OnFontAssetBundleDownloadComplete(bool success, string message)
    {
        if (AssetBundleDownloaderV2.Instance is { } downloader)
        {
            downloader.onDownloadingPremiumContentCompleted = null;
            currentDownloadingFontVersion = downloader.LastFontVersion;
        }
        if (success)
        {
            KeepDownloaded(currentDownloadingFontPath, currentDownloadingFontVersion);
            LoadChineseFontFromCache();
            return;
        }
        isDownloading = false;
        onDownloadCompleteCallback?.Invoke(false);
    }

    /// <param name="request">The fonts of the bundle; null when it isn't in the cache.</param>
    public void OnFontAssetBundleLoadedFromCacheComplete(IReadOnlyList<BundledFont>? request)
    {
        TakeChineseFont(request ?? []);
        GameLog.Debug(request is null ? "Font loaded failed." : "Font loaded successfully!");
        var answer = isDownloading ? onDownloadCompleteCallback : onInitializationCompleteCallback;
        isDownloading = false;
        answer?.Invoke(request is not null);
    }

    /// <summary>Writes everything on screen anew, in the language and with the letters of now.</summary>
    public void RefreshAllLocalizedText()
    {
        foreach (var root in Finder.All<InterfaceRoot>().ToArray())
            foreach (var label in root.Object.AllInChildren<Label>(hiddenToo: true))
                label.Refresh();
        GameLog.Debug("Refreshed all the localized text!");
    }

    /// <summary>Where the letters are missing, English for now is better than empty boxes; the stored choice stays.</summary>
    public void WriteWithWhatHasCome(bool hasLetters)
    {
        if (!hasLetters)
            Localiser.Language = Localiser.TermLanguage;
        RefreshAllLocalizedText();
    }

    /// <summary>Switches to Chinese and brings its letters. With the letters here already, the screen is written anew at once.</summary>
    public void SelectLanguageOfChinese(Action<bool>? onInitializationCompleteCallback, Action<bool>? onDownloadCompleteCallback)
    {
        if (!IsChineseSelected)
            GameUtilTolv.SetSelectedLanguageCode(GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE);
        if (HasChineseFont())
        {
            RefreshAllLocalizedText();
            return;
        }
        this.onInitializationCompleteCallback = onInitializationCompleteCallback;
        if (!LoadChineseFontFromCache())
            DownloadChineseFont(onDownloadCompleteCallback);
    }

    private static void KeepDownloaded(string path, int version)
    {
        StoredSettings.SetText(DOWNLOADED_CHINESE_FONT_PATH_KEY, path);
        StoredSettings.SetInt(DOWNLOADED_CHINESE_FONT_VERSION_KEY, version);
        StoredSettings.Commit();
    }

    private void TakeChineseFont(IReadOnlyList<BundledFont> fonts)
    {
        if (HasChineseFont() || fonts.LastOrDefault(font => font.Name == CHINESE_FONT_NAME) is not { } found)
            return;
        chineseFont = found;
        // Behind the game's own letters: only what those lack is written with it.
        MAIN_LANGUAGE_SOURCE.Add(found.Folder, found.Name[..found.Name.LastIndexOf('-')]);
        if (IsChineseSelected)
            Localiser.Language = GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE;
    }

    private static string FontPath => CHINESE_FONT_ASSET_BUNDLE_URL.Replace("{platform}", AssetBundleDownloaderV2.PlatformFolder);

    /// <summary>The letters that every translated text is written with.</summary>
    private static Font MAIN_LANGUAGE_SOURCE => Font.Default;

    /// <summary>It is the child's choice, though English may be written until the letters are here.</summary>
    internal static bool IsChineseSelected => TolvikGameUtility.GetSelectedLanguageCode() == GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE;
}
