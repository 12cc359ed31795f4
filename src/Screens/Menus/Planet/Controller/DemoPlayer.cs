using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.GameSetting;

namespace Tolvik.Screens.Menus;

/// <summary>Sees to it that somebody plays: the demo player, where nobody has signed in.</summary>
public sealed class DemoPlayer : Behaviour
{
    protected override void OnCreated()
    {
        UserProfileManager.SetCurrentLoggedInGameCode(GetGameCode());
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
    }
}
