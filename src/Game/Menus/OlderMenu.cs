using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Startup;

namespace Tolvik.Game.Menus;

/// <summary>How the older menus open a game: at the level that its planet has reached, and with themselves as the way back.</summary>
static class OlderMenu
{
    /// <param name="grade">Whose content holds the game, where that has to be fetched first.</param>
    public static void Open(string scene, GameSetup.GameGrade grade, SceneObject loadingPanel)
    {
        DataManager.OpenGameFrom(SceneLoader.ActiveName);
        DataManager.selectedGameMode = DataManager.GameMode.NORMAL;
        DataManager.ResetIsPlayingAssignedGameFromPlaylist();
        ChosenDifficulty.ChooseNone();
        StoredSettings.Commit();
        loadingPanel.Show();
        if (SceneLoader.CanLoad(scene))
        {
            SceneLoader.Load(scene);
            return;
        }
        var downloader = AssetBundleDownloaderV2.Instance!;
        downloader.onLastSelectedSceneNameLoaded = (success, _) =>
        {
            downloader.onLastSelectedSceneNameLoaded = null;
            if (!success && loadingPanel.Exists())
                loadingPanel.Hide();
        };
        downloader.LoadSceneFromPremiumContent(grade, scene, loadingPanel);
    }
}
