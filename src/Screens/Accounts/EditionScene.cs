using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Accounts;

/// <summary>
/// Where the login's name leads, by the setting "edition". Another edition's login also has a scene name of its own, under
/// which it is checked and drawn.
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
