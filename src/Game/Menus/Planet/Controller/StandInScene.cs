using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.GameSetting;

namespace Tolvik.Game.Menus;

/// <summary>The planet menu under the name of every screen that has no scene of its own.</summary>
[Scene(SCENE_OF_MULTIPLAYER_MENU)]
sealed class StandInScene : PlanetMenuScene
{
    /// <summary>The screen of this name is in the program, so a button may lead there.</summary>
    public static bool IsNotNeededFor(string scene) => Catalog.Scenes.TryGetValue(scene, out var entry) && entry.Type != typeof(StandInScene);

    protected override void Build()
    {
        base.Build();
        // As a login would, it lets somebody play, also without the service.
        Part<DemoPlayer>("player");
        Menu.makesDoWithKeptMap = true;
    }
}

/// <summary>Sees to it that somebody plays: the demo player, where nobody has signed in.</summary>
public sealed class DemoPlayer : Behaviour
{
    protected override void OnCreated()
    {
        UserProfileManager.SetCurrentLoggedInGameCode(GetGameCode());
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
    }
}
