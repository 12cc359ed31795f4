using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>PLAY: opens the game of the planet in front.</summary>
public sealed class MyButton : RingBrake
{
    private const float UntilSoundIsHeard = 0.3f;

    public SceneObject loadingPage;

    private string scene = "", planet = "";

    public void OnClick()
    {
        if (objr.isLeaving || objr.sceneToLoadStr.Length == 0)
            return;
        objr.isLeaving = true;
        // Until the sound is over the ring may turn on, or a child tap another topic.
        (scene, planet) = (objr.sceneToLoadStr, objr.planetID_UI2);
        objr.t2Btn?.SavePlanetRotationVal(objr.planetsRing.LocalAngles.Y);
        Sounds?.PlayConfirmClip();
        if (Sounds?.isPlayingClip == true)
            After(UntilSoundIsHeard, LoadScene);
        else
            LoadScene();
    }

    private void LoadScene() =>
        OlderMenu.OpenAtChosenLevel(scene, RingRoad.GradeOf(planet), loadingPage, RingRoad.Open, () => objr.isLeaving = false);
}

/// <summary>The way from the ring menus to another scene.</summary>
static class RingRoad
{
    public const string SceneToLoadKey = "SceneToLoad";

    /// <summary>
    /// The key under which a setting of this player is stored. It changes with the player's code, and is
    /// deleted with the player.
    /// </summary>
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

    /// <summary>
    /// The scene of a planet's game; empty if it isn't in the program. The plain build comes first,
    /// since it plays the level that was chosen.
    /// </summary>
    public static string SceneOf(string planetID)
    {
        var builds = PlanetCatalog.BuildsOf(planetID).ToArray();
        return (builds.FirstOrDefault(scene => scene.Build == GameBuild.Plain) ?? builds.FirstOrDefault())?.Name ?? "";
    }

    /// <summary>The grade whose content holds a planet's game. A topic of another grade may show that planet too.</summary>
    public static GameSetup.GameGrade GradeOf(string planetID) => GradeContent.GradeOf(PlanetCatalog.Find(planetID)?.Grade ?? "");
}
