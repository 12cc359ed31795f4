using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Multiplayer;

/// <summary>The lobby behind the hub's arena door.</summary>
public sealed class Hub_Multiplayer : RoomLobby
{
    public const string Scene = "Hub_Multiplayer";

    /// <summary>The ship that brings the child back.</summary>
    public SceneObject loadingscreenship;
    public TolvikMulti_ZivoreroParts pilot;

    protected override float SearchTime => 30;

    protected override IEnumerator<Wait> LeaveFor(string scene)
    {
        yield return menu.circle!.Reverse();
        SceneTransition.LoadOrGoBack(scene);
    }

    protected override IEnumerator<Wait> Quit()
    {
        // A lobby that couldn't be opened is left at once.
        if (Outfit is not null)
        {
            pilot.Wear(Outfit);
            loadingscreenship.Show();
            yield return 1;
        }
        SceneTransition.LoadOrGoBack(GameSetting.SCENE_OF_HUB);
    }
}
