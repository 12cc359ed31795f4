using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Accounts;

/// <summary>
/// Shows the login of the edition that the setting "edition" names. The other editions' logins
/// also have scene names of their own, for tests and tools.
/// </summary>
[Scene(GameSetting.SCENE_OF_PLAYER_LOGIN)]
sealed class EditionScene : SceneDesign
{
    protected override void Build() => BuildAs(Installation.Edition switch
    {
        "hub" => new HubLoginScene(),
        "single-grade" => new SingleGradeScene(),
        "kindergarten" => new TitleScene(),
        _ => new LoginScene(),
    });
}
