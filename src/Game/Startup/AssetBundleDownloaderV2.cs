using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Startup;

/// <summary>Opens the scenes of games. Those of all grades are packed with the program.</summary>
public sealed class AssetBundleDownloaderV2 : Singleton<AssetBundleDownloaderV2>
{
    /// <summary>Told that a scene can't be opened, and why.</summary>
    public Action<bool, string>? onLastSelectedSceneNameLoaded;

    public void LoadSceneFromPremiumContent(GameSetup.GameGrade selectedGrade, string sceneName, SceneObject? loadingObject, bool useLoadingProgressBarCamera)
    {
        if (SceneLoader.CanLoad(sceneName))
            SceneTransition.Instance.LoadScene(sceneName);
        else
            onLastSelectedSceneNameLoaded?.Invoke(false, "Unable to load the last selected scene from cache.");
    }
}
