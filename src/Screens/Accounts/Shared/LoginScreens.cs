using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>What the logins of all editions do alike.</summary>
public static class LoginScreens
{
    /// <summary>Notes an event. Never put a login name into the label: it is a game code, and labels are logged.</summary>
    public static void Track(string action, string label) => TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.NEW_LOGIN, action, label);

    /// <summary>Behind the loading panel, since keys would still be heard while the curtain closes.</summary>
    public static void LeaveBehind(SceneObject loading, string scene)
    {
        loading.Show();
        SceneTransition.Instance.LoadScene(scene);
    }

    /// <summary>The service has lost all players, whose cards and kept logins would open nothing. PLAY goes on as on a new device.</summary>
    public static void StartOver()
    {
        DeviceProfiles.Retire();
        StudentSession.ForgetLastLogin();
        StudentSession.OldGameCode.Delete();
        SappLogin.ForgetAccount();
        Finder.First<ProfileLogin>()?.Reload();
        Finder.First<LoginManagerStudent>()?.checkIsReturnUser();
    }
}
