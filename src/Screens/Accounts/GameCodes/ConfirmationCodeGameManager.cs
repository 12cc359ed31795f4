using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Menus;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Accounts;

/// <summary>Sees to it that the device plays under a game code: a new guest's, the stored one, or one that is typed in.</summary>
public sealed partial class ConfirmationCodeGameManager : Behaviour
{
    internal const string AvatarKey = "AvatarID";

    public SceneObject btnStart, flashObject, panelLoading;
    public SceneObject[] welcomeUserArr;
    public PanelMultipleProfileScript panelMultipleProfile;
    public singleProfileScript welcomeBackSingleProfile;
    public Label lblVersionNumber;
    public string levelLoad = "";

    private static FontAssetBundleManager Fonts => FontAssetBundleManager.Instance!;

    protected override void Start()
    {
        PlanetMenu.EndSession();
        // In the single-grade edition the deleted player is still the one who was picked.
        if (B2C_SeparatedAppsManager.currentSelectedProfile is not null)
            B2C_SeparatedAppsManager.SetCurrentSelectedProfile(null);
        MobileServicesManager.Instance?.LogEventAppOpen();
        checkPlayerStatus();
        lblVersionNumber.Text = GameSetting.GAMEVERSION;
        var waitingResults = new ServerRequest();
        waitingResults.Callback_POST += postStackReturned;
        StartRoutine(waitingResults.PostStackedPendingResult());
        AssetBundleDownloader.Instance?.onDownloadingPremiumContentCompleted = OnFontDownloaded;
        panelLoading.Show();
        Fonts.Initialize(OnFontInitialized);
    }

    public void toTopicMenu()
    {
        btnStart.Hide();
        flashObject.Show();
        StartRoutine(loadScene());
    }

    public void onOffPanel(SceneObject onTarget)
    {
        if (!onTarget.Active)
        {
            onTarget.Show();
            onTarget.Alpha = 0;
        }
        onTarget.FadeTo(1, 0.5f);
    }

    public void ClickToSelectLanguageOfChinese() => Fonts.SelectLanguageOfChinese(OnFontInitialized, Fonts.WriteWithWhatHasCome);

    public void showWelcomePanel(int i)
    {
        if (i < welcomeUserArr.Length)
            welcomeUserArr[i].Show();
        else
            GameLog.Debug("Error Welcome, check here");
    }

    private void checkPlayerStatus()
    {
        btnStart.Hide();
        var menu = Installation.Edition == "" ? "PlanetSelectionMenuV3" : GameSetting.SceneOfMenu;
        levelLoad = StoredSettings.GetText(AvatarKey) == "" ? GameUtilTolv.SceneAvatar : menu;
        if (UserProfileManager.GetCurrentLoggedInGameCode() == GameSetting.DEV_GAMECODE)
            getAnonymousCode();
        else if (GameSetting.isOnline)
            StartRoutine(RunGettingAnnouncement());
        else
            WelcomeWithoutService();
    }

    private void WelcomeWithoutService()
    {
        showWelcomePanel(0);
        btnStart.Show();
    }

    private IEnumerator<Wait> loadScene()
    {
        yield return 1.5f;
        GameLog.Debug("Loading levelLoad : " + levelLoad);
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
        SceneTransition.Instance.LoadScene(levelLoad);
    }

    private void OnFontInitialized(bool success)
    {
        panelLoading.Hide();
        if (success)
            Fonts.RefreshAllLocalizedText();
        else
            Fonts.DownloadChineseFont(Fonts.WriteWithWhatHasCome);
    }

    private static void OnFontDownloaded(bool success, string message)
    {
        if (!success)
            return;
        AssetBundleDownloader.Instance?.onDownloadingPremiumContentCompleted = null;
        Fonts.RefreshAllLocalizedText();
    }

    private static void postStackReturned(string jsonStr) => GameLog.Debug(jsonStr);
}
