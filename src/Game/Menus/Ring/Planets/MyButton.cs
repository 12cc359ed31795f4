using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Startup;

namespace Tolvik.Game.Menus.Ring;

/// <summary>PLAY: opens the game of the planet in front. While it is held the ring stands still.</summary>
public sealed class MyButton : RingPiece, IPressed
{
    private const float UntilSoundIsHeard = 0.3f;

    public SceneObject loadingPage;

    private bool isLeaving;

    public void OnPress(bool isPressed) => objr.planetsRing.Get<SmoothTouchRotation>().Enabled = !isPressed;

    public void OnClick()
    {
        if (isLeaving || objr.sceneToLoadStr.Length == 0)
            return;
        isLeaving = true;
        Sounds?.PlayConfirmClip();
        if (Sounds?.isPlayingClip == true)
            After(UntilSoundIsHeard, LoadScene);
        else
            LoadScene();
    }

    public void LoadScene()
    {
        objr.t2Btn?.SavePlanetRotationVal(objr.planetsRing.LocalAngles.Y);
        DataManager.OpenGameFrom(SceneLoader.ActiveName);
        StoredSettings.SetInt("flashNewStar", 1);
        var scene = objr.sceneToLoadStr;
        if (SceneLoader.CanLoad(scene) || AssetBundleDownloaderV2.Instance is not { } downloader)
        {
            RingRoad.Open(scene);
            return;
        }
        // The games of this grade are still to be downloaded.
        loadingPage.Show();
        downloader.onLastSelectedSceneNameLoaded = (isOpen, _) =>
        {
            downloader.onLastSelectedSceneNameLoaded = null;
            if (isOpen || !this.Exists())
                return;
            isLeaving = false;
            loadingPage.Hide();
        };
        downloader.LoadSceneFromPremiumContent(GradeContent.GradeOf(PlanetTable.Find(objr.planetID_UI2)?.Place.Grade ?? ""), scene, loadingPage);
    }
}

/// <summary>The way from the ring menus to another scene.</summary>
static class RingRoad
{
    public const string SceneToLoadKey = "SceneToLoad";

    /// <summary>It goes with the player when the code changes, and when the player is deleted.</summary>
    public static string PlayersKey(string name) => $"{StoredSettings.GetText(UserProfileManager.GameCodeKey)}_{name}";

    public static void Open(string scene)
    {
        StoredSettings.SetText(SceneToLoadKey, scene);
        StoredSettings.SetText(SceneTransition.NextSceneKey, scene);
        StoredSettings.Commit();
        // Where it can't be opened, the child comes back here.
        SceneTransition.lastScene = SceneLoader.ActiveName;
        SceneLoader.Load("TransitionScene");
    }

    /// <summary>The plain build plays the level that was chosen, so it goes first. Empty for a planet whose game isn't in the program.</summary>
    public static string SceneOf(string planetID)
    {
        var builds = PlanetCatalog.BuildsOf(planetID).ToArray();
        return (builds.FirstOrDefault(scene => scene.Build == GameBuild.Plain) ?? builds.FirstOrDefault())?.Name ?? "";
    }
}
