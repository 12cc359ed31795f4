using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>What the logins of all editions do alike.</summary>
static class LoginScreens
{
    /// <summary>A label names nobody: it goes to the log, and a login name is a game code.</summary>
    public static void Track(string action, string label) => TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.NEW_LOGIN, action, label);

    /// <summary>Behind the loading panel, since keys would still be heard while the curtain closes.</summary>
    public static void LeaveBehind(SceneObject loading, string scene)
    {
        loading.Show();
        SceneTransition.Instance.LoadScene(scene);
    }
}
