using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Startup;
using Tolvik.Game.UiKit;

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
        // It knows which games still have to be fetched.
        var downloader = AssetBundleDownloaderV2.Instance!;
        if (SceneLoader.CanLoad(scene))
        {
            SceneLoader.Load(scene);
            return;
        }
        downloader.onLastSelectedSceneNameLoaded = (success, _) =>
        {
            downloader.onLastSelectedSceneNameLoaded = null;
            if (success || !loadingPanel.Exists())
                return;
            loadingPanel.Hide();
            if (!GameMessageBox.HasMessageBox())
                TolvikGameUtility.ShowGameMessageBox("Download Failed", "The premium content downloading was unsuccessful. Please try again.", true);
        };
        downloader.LoadSceneFromPremiumContent(grade, scene, loadingPanel);
    }
}
