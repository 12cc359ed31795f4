using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

// The aids of the development build. No other has their controls.
public sealed partial class ConfirmationCodeGameManager
{
    private const int TapsBeforeConsole = 50, TapsBeforeProbe = 10;

    public Tween? panelDeveloperConsole;
    public InputField? txtDomainName, txtDomainNamePwd;
    public Label? lblDomainNameChanged, lblServername;
    public int devConsoleCounter, devServerTriggerCounter;
    public bool isResetButtonOn;

    public void clickedTriggerDeveloperConsole()
    {
        if (++devConsoleCounter <= TapsBeforeConsole)
            return;
        devConsoleCounter = 0;
        panelDeveloperConsole?.Forward();
    }

    public void closeDeveloperConsole()
    {
        panelDeveloperConsole?.Reverse();
        lblDomainNameChanged?.Object.Get<ScaleTween>().Reverse();
    }

    public void ChangeDomainName()
    {
        lblDomainNameChanged?.Text = txtDomainNamePwd?.Value != Installation.ConsolePassword ? "Access Denied !"
            : GameSetting.ChangeDomainName(txtDomainName!.Value) ? "Success ! " + GameSetting.DOMAIN_NAME
            : GameSetting.RefusedRoot;
        lblDomainNameChanged?.Object.Get<ScaleTween>().Restart();
    }

    public void clickedTriggerGetServerName()
    {
        if (++devServerTriggerCounter <= TapsBeforeProbe || lblServername is null)
            return;
        devServerTriggerCounter = 0;
        lblServername.Text = "loading...";
        StartRoutine(wwwCheckServerAvailability(WebRequest.Get(Installation.Website.TrimEnd('/') + "/api/version"), lblServername));
    }

    public static void ResetGameCode()
    {
        StoredSettings.SetInt("ForceSnapInt", 0);
        StoredSettings.SetText("bool_Tutorial_ToMenu", "false");
        Forget("Keys deleteted. Please restart the scene.", "X-game-code", AvatarKey);
    }

    public static void DeleteAllProfiles()
    {
        StoredSettings.SetInt("ForceSnapInt", 0);
        GameUtilTolv.deleteAllProfile();
        Forget("AllProfile deleteted.");
    }

    public static void ResetLanguage() =>
        Forget("selectedLanguage & GeoLocationFirstTime deleted.", GameUtilTolv.SelectedLanguageKey, "GeoLocationFirstTime");

    private static void Forget(string note, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
            StoredSettings.Delete(key);
        StoredSettings.Commit();
        GameLog.Debug(note);
    }

    private static IEnumerator<Wait> wwwCheckServerAvailability(WebRequest www, Label result)
    {
        var end = GameClock.Time + GameCodeRequests.Patience;
        yield return Wait.Until(() => www.IsDone || GameClock.Time >= end);
        if (www.IsDone)
            result.Text = www.Error is null ? www.Text : "Failed " + www.Text;
        else
            GameLog.Debug("The web site did not tell its version");
        www.Abort();
        yield return 10f;
        result.Text = "";
    }
}

/// <summary>Forces a game code on its scene, in the development build.</summary>
public sealed class SetTheXGameCode : Behaviour
{
    /// <summary>The development game code, unless the scene names another.</summary>
    public string? xGameCode;

    protected override void Start()
    {
        if (Installation.IsDevelopment)
            UserProfileManager.SetCurrentLoggedInGameCode(xGameCode ?? GameSetting.DEV_GAMECODE);
    }
}
