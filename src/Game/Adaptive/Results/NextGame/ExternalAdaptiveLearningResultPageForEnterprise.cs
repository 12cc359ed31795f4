using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Startup;

namespace Tolvik.Game.Adaptive;

/// <summary>Lets the result page open games, also those whose content has to be fetched first.</summary>
public sealed class ExternalAdaptiveLearningResultPageForEnterprise : Behaviour
{
    public AdaptiveLearningResultPageForEnterprise adaptiveLearningResultPageForEnterpriseRef;

    protected override void Start() => adaptiveLearningResultPageForEnterpriseRef.onNextGameSelectedCallback = OnNextGameSelected;

    public void OnNextGameSelected(GameSetup.GameGrade selectedGrade, string sceneName, SceneObject loadingObject)
    {
        if (AssetBundleDownloaderV2.Instance is { } downloader)
        {
            downloader.onLastSelectedSceneNameLoaded = OnLastSelectedSceneNameLoadedComplete;
            downloader.LoadSceneFromPremiumContent(selectedGrade, sceneName, loadingObject, true);
        }
        // The menus bring the downloader. Without it only what is here can be opened.
        else if (SceneLoader.CanLoad(sceneName))
            SceneTransition.Instance.LoadScene(sceneName);
        else
            OnLastSelectedSceneNameLoadedComplete(false, $"There is no scene \"{sceneName}\".");
    }

    public void OnLastSelectedSceneNameLoadedComplete(bool success, string message)
    {
        GameLog.Debug($"OnLastSelectedSceneNameLoadedComplete = {success}, {message}");
        AssetBundleDownloaderV2.Instance?.onLastSelectedSceneNameLoaded = null;
        if (!success)
            adaptiveLearningResultPageForEnterpriseRef.OnNextGameFailed();
    }
}
