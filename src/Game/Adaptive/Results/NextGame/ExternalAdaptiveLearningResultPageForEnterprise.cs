using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Adaptive;

/// <summary>Lets the result page open games, also those whose content has to be fetched first.</summary>
public sealed class ExternalAdaptiveLearningResultPageForEnterprise : Behaviour
{
    public AdaptiveLearningResultPageForEnterprise adaptiveLearningResultPageForEnterpriseRef;

    protected override void Start() => adaptiveLearningResultPageForEnterpriseRef.onNextGameSelectedCallback = OnNextGameSelected;

    public void OnNextGameSelected(GameSetup.GameGrade selectedGrade, string sceneName, SceneObject loadingObject)
    {
        // A game that the service names and this version doesn't list: no download would bring it.
        if (sceneName.Length == 0 || AssetBundleDownloaderV2.Instance is not { } downloader)
        {
            OnLastSelectedSceneNameLoadedComplete(false, "The game has no scene.");
            return;
        }
        downloader.onLastSelectedSceneNameLoaded = OnLastSelectedSceneNameLoadedComplete;
        downloader.LoadSceneFromPremiumContent(selectedGrade, sceneName, loadingObject, true);
    }

    public void OnLastSelectedSceneNameLoadedComplete(bool success, string message)
    {
        GameLog.Debug($"OnLastSelectedSceneNameLoadedComplete = {success}, {message}");
        AssetBundleDownloaderV2.Instance?.onLastSelectedSceneNameLoaded = null;
        if (!success)
            adaptiveLearningResultPageForEnterpriseRef.OnNextGameFailed();
    }
}
