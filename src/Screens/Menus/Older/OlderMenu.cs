using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus;

/// <summary>
/// How the older menus open a game. The game's way back leads to the menu, and a game that was left out
/// of the program is fetched first.
/// </summary>
static class OlderMenu
{
    /// <summary>At the level that its planet has reached.</summary>
    public static void Open(string scene, GameSetup.GameGrade grade, SceneObject loadingPage)
    {
        ChosenDifficulty.ChooseNone();
        OpenAtChosenLevel(scene, grade, loadingPage, static scene => SceneLoader.Load(scene));
    }

    /// <param name="leave">The menu's own way to a game that is here.</param>
    /// <param name="stays">What the menu does where the game can't be fetched.</param>
    public static void OpenAtChosenLevel(string scene, GameSetup.GameGrade grade, SceneObject loadingPage, Action<string> leave, Action? stays = null)
    {
        DataManager.OpenGameFrom(SceneLoader.ActiveName);
        DataManager.selectedGameMode = DataManager.GameMode.NORMAL;
        DataManager.ResetIsPlayingAssignedGameFromPlaylist();
        StoredSettings.SetInt(PlanetMenu.NewStarKey, 1);
        StoredSettings.Commit();
        // It knows which games still have to be fetched.
        var downloader = AssetBundleDownloaderV2.Instance!;
        if (!SceneLoader.CanLoad(scene))
        {
            downloader.OpenGame(grade, scene, loadingPage, stays);
            return;
        }
        loadingPage.Show();
        leave(scene);
    }
}
