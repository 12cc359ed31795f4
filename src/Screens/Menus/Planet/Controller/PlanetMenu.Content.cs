using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Startup;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Screens.Menus;

// The language, its letters, and the look for newer games.
public abstract partial class PlanetMenu
{
    private const float BetweenLooksForQuiet = 0.5f;

    public bool isDownloadingChineseFont;

    private static FontAssetBundleManager Fonts => FontAssetBundleManager.Instance!;

    /// <summary>Takes up the stored language: the same in another region will do, and else English.</summary>
    public static void ResetCheckLanguage()
    {
        var code = StoredSettings.GetText(GameUtilTolv.SelectedLanguageKey, "us") is var stored and not "us" ? stored : LANGUAGE_CODE_OF_ENGLISH_US;
        GameLog.Debug("reset check language is : " + code);
        var offered = Localiser.Has(code) ? code : Localiser.Languages.FirstOrDefault(each => each.Split('-')[0] == code.Split('-')[0]);
        if (offered is null)
            GameLog.Debug("error in reset check language");
        GameUtilTolv.SetSelectedLanguageCode(offered ?? LANGUAGE_CODE_OF_ENGLISH_US);
    }

    public void OnFontInitialized(bool success)
    {
        GameLog.Debug("On Font Initialized: " + success);
        if (!this.Exists())
            return;
        loadingPage.Hide();
        if (success)
            Rewrite(hasLetters: true);
        else
            Fonts.DownloadChineseFont(OnFontDownloaded);
    }

    public void OnFontDownloaded(bool success)
    {
        GameLog.Debug("On Font Downloaded: " + success);
        Rewrite(success);
    }

    public void ChangeLanguageToChineseAndResetScene() => ResetScene();

    public GameGrade GetCurrentSelectedGrade() =>
        intLastGrade is >= 0 and < PlanetTree.Grades ? GameGrade.KINDERGARTEN + intLastGrade : GameGrade.NONE;

    public void CallToCheckForLatestPremiumContent()
    {
        GameLog.Debug("isDownloadingChineseFont = " + isDownloadingChineseFont);
        if (isDownloadingChineseFont)
            StartRoutine(DelayToCheckForLatestPremiumContent());
        else
            ProcessCheckingForLatestPremiumContent();
    }

    public IEnumerator<Wait> DelayToCheckForLatestPremiumContent()
    {
        do
            yield return BetweenLooksForQuiet;
        while (isDownloadingChineseFont || Downloader.IsBackButtonDisabled());
        // The downloader's own mark of an interruption is still set from the last visit's way out.
        if (!IsLeaving)
            ProcessCheckingForLatestPremiumContent();
    }

    public void ProcessCheckingForLatestPremiumContent() => ProcessCheckingForLatestPremiumContent(GetCurrentSelectedGrade());

    public static void ProcessCheckingForLatestPremiumContent(GameGrade selectedGrade)
    {
        if (!IsPractising || GameSetting.isOnline)
            Downloader.CheckForLatestPremiumContent(selectedGrade, runInBackground: true);
    }

    private void PrepareChineseFont()
    {
        if (GameUtilTolv.GetSelectedLanguageCode() != LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE)
            return;
        isDownloadingChineseFont = true;
        loadingPage.Show();
        Fonts.Initialize(OnFontInitialized);
    }

    protected virtual void Rewrite(bool hasLetters)
    {
        Fonts.WriteWithWhatHasCome(hasLetters);
        isDownloadingChineseFont = false;
    }
}
