using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

// What only the hub's login has: two sides, and a button for developers.
public sealed partial class LoginManagerGeneral
{
    internal const string TestScene = "P30_CountingSnake_300_AL";

    private const float SwitchSeconds = 0.25f, OffStage = -1400;

    /// <summary>The children's side, which makes way for the parents'.</summary>
    public SceneObject? pivot;

    public void switchToParent() => pivot?.MoveTo(OffStage, 0, SwitchSeconds, Ease.InOut);

    public void switchToStudent() => pivot?.MoveTo(0, 0, SwitchSeconds, Ease.InOut);

    public void ResetScene() => Leave(GameSetting.SCENE_OF_PLAYER_LOGIN);

    public void Testgame()
    {
        if (GameSetting.DOMAIN_NAME.Contains("www", StringComparison.Ordinal))
            UserProfileManager.SetCurrentLoggedInGameCode(Installation.TestGameCode);
        if (GameSetting.DOMAIN_NAME.Contains("develop", StringComparison.Ordinal))
            UserProfileManager.SetCurrentLoggedInGameCode(Installation.DevelopmentTestGameCode);
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
        Leave(TestScene);
    }

    public void Leave(string scene) => LoginScreens.LeaveBehind(panelHTTPLoading, scene);
}
