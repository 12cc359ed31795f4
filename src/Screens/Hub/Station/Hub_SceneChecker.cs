using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

/// <summary>Outlives all scenes and notes where the child was last, so that the hub can let them arrive from there.</summary>
public sealed class Hub_SceneChecker : Behaviour
{
    private static readonly Shared<Hub_SceneChecker?> Only = new(() => null);

    private string open = "";

    public static Hub_SceneChecker? _this => Only.Value;

    public static void SeeToIt()
    {
        if (_this is not null)
            return;
        var checker = Only.Value = new SceneObject("scene checker").Add<Hub_SceneChecker>();
        checker.open = SceneLoader.ActiveName;
        SceneLoader.KeepAcrossScenes(checker.Object);
        GameLog.Debug("Added function to check between scenes");
    }

    public static void SaveLastScene(string scene)
    {
        var hasNobodyPlayed = UserMap.currentUserMapResponse is null && Hub_FastTravel.lastScene is null;
        if (hasNobodyPlayed || scene is GameSetting.SCENE_OF_HUB or "TransitionScene" or Hub_SceneManager.AvatarScene)
            return;
        Hub_FastTravel.lastScene = scene;
        GameLog.Debug($"////////// {scene} //////////");
    }

    protected override void OnSceneLoaded(string sceneName)
    {
        if (open != SceneLoader.ActiveName)
            SaveLastScene(open);
        open = SceneLoader.ActiveName;
    }
}
