using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Lessons;
using Tolvik.Screens.Menus;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Accounts;

/// <summary>What a login scene does first: nobody is signed in, the version is checked, and the language gets its letters.</summary>
public sealed partial class LoginManagerGeneral : Behaviour
{
    public SceneObject panelHTTPLoading, exitGamePanelObject;
    public Label lblAppVersion;

    private SceneObject? labelObjectOfUpdatingFont;

    private static FontAssetBundleManager Fonts => FontAssetBundleManager.Instance!;

    protected override void OnCreated()
    {
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NONE);
        PlanetMenu.EndSession();
        AnimatedLessonGuidedStep.ShareOldMark();
        OfflineWarningIndicator.Instance?.HideAll();
        OfflineChecker.Instance?.DestroyInGameOfflineMessageBoxObject();
        AudioSettingManager.SetUpAllToFollowAudioSettings();
        lblAppVersion.Text = GameSetting.GAMEVERSION;
        ForceUpdateVersionChecker.onCompleteCallback = OnForceUpdateVersionCheckerComplete;
        ForceUpdateVersionChecker.CheckRequirementGameVersion();
    }

    public void ClickToExitGame() => RunningGame.Current.Quit();

    public void ClickToCloseExitGamePanel() => exitGamePanelObject.Hide();

    private void OnForceUpdateVersionCheckerComplete(bool needToUpdate)
    {
        if (!this.Exists())
            return;
        if (needToUpdate)
            AssetBundleDownloader.Instance?.InterruptCheckingForLatestPremiumContent();
        else if (!FontAssetBundleManager.IsChineseSelected)
            checkExistingUserWithGameCode();
        else
        {
            labelObjectOfUpdatingFont = Templates.Make("Prefabs/Label_UpdatingFont", panelHTTPLoading);
            panelHTTPLoading.Show();
            Fonts.Initialize(OnFontInitialized);
        }
    }

    private void OnFontInitialized(bool success)
    {
        if (!this.Exists())
            return;
        labelObjectOfUpdatingFont?.Destroy();
        panelHTTPLoading.Hide();
        if (success)
            OnFontDownloaded(true);
        else
            Fonts.DownloadChineseFont(OnFontDownloaded);
    }

    private static void OnFontDownloaded(bool success)
    {
        Fonts.WriteWithWhatHasCome(success);
        checkExistingUserWithGameCode();
    }

    /// <summary>Once on a device: a parent can claim a child who played here before there was a login.</summary>
    private static void checkExistingUserWithGameCode()
    {
        var done = new KeptText("isShowAnnouncementBefore");
        if (done.Value == "true")
            return;
        if (StoredSettings.GetText(UserProfileManager.GameCodeKey) is not "" and var code && !StudentSession.OldGameCode.IsSet)
            StudentSession.OldGameCode.Set(code);
        done.Set("true");
    }
}
