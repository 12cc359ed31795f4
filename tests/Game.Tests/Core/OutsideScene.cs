using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Tests.Core;

/// <summary>Stands for the menu and the login, to which games and boxes lead back.</summary>
[Scene(GameSetting.SCENE_OF_PLANET_SELECTION_MENU), Scene(GameSetting.SCENE_OF_PLAYER_LOGIN)]
sealed class OutsideScene : SceneDesign
{
    protected override void Build()
    {
    }
}
