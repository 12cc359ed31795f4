using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus;
using static Tolvik.Game.Core.GameSetup;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>What all panels of the day's missions do: grow out of their small screen, show two planets and start their games.</summary>
public abstract class MissionPanel : Behaviour
{
    /// <summary>A smaller number means no mission.</summary>
    protected const int LowestPlanet = 100;

    private const int SparePlanetA = 501, SparePlanetB = 505;

    /// <summary>Shown only while the panel is open.</summary>
    public SceneObject blocker, buttons;

    public SceneObject popUp, popUpHolder, loadingPage;
    public ScaleTween wholepanelscale;
    public PositionTween wholepanelmove;
    public Collider nextbuttoncoll, closebuttoncoll;
    public Sprite planetA, planetB;

    public PlanetListing gradek = Listing(0), grade1 = Listing(1), grade2 = Listing(2), grade3 = Listing(3);
    public PlanetListing grade4 = Listing(4), grade5 = Listing(5), grade6 = Listing(6);

    protected int pid1, pid2, iscompleted1, iscompleted2;

    private string missionscene1 = "", missionscene2 = "";
    private SceneObject oldParent;

    private IEnumerable<(GameGrade Grade, PlanetData Planet)> Listed =>
        from listing in (PlanetListing[])[gradek, grade1, grade2, grade3, grade4, grade5, grade6]
        from planet in listing.listPlanetData
        select (listing.planetGrade, planet);

    /// <summary>The first two of a user map; what it lacks is no mission.</summary>
    public static (UserMap.DailyMission First, UserMap.DailyMission Second) Today =>
        UserMap.currentUserMapResponse?.data?.profile?.daily_missions is [{ } first, { } second, ..] ? (first, second) : (new(), new());

    public abstract void SetPlanet(int planetid1, int completed1, string gamename1, int planetid2, int completed2, string gamename2);

    public void ShowToday()
    {
        var (first, second) = Today;
        SetPlanet(first.planet_id, first.is_completed, first.Term, second.planet_id, second.is_completed, second.Term);
    }

    public void openpanel() => StartRoutine(openpanel_IEnum());

    public void closepanel() => StartRoutine(closepanel_IEnum());

    /// <summary>
    /// Starts the game of the first mission that is still to be done. The lock is held only while that game is on its way.
    /// </summary>
    public void nextplanet()
    {
        GameLog.Debug($"isAnimating: {isAnimating}");
        if (!TryLock())
            return;
        if (!TakesNext())
            isAnimating = false;
        else if (iscompleted1 == 1)
            Launch(pid2, missionscene2);
        else
            Launch(pid1, missionscene1);
    }

    public void setplanetA() => missionscene1 = ShowPlanet(planetA, pid1) ?? missionscene1;

    public void setplanetB() => missionscene2 = ShowPlanet(planetB, pid2) ?? missionscene2;

    /// <summary>Whether this press of next starts a game.</summary>
    protected abstract bool TakesNext();

    /// <summary>Shows what is new, once the panel has grown.</summary>
    protected abstract IEnumerator<Wait> RunNews();

    /// <summary>The lock was free, and the panel is about to grow.</summary>
    protected virtual void OnOpening() { }

    /// <summary>Looks a planet up. If several listings have it, the last one counts.</summary>
    protected virtual PlanetData? Search(int id) => Listed.LastOrDefault(entry => entry.Planet.planetID == id).Planet;

    protected override void Start()
    {
        blocker.Active = buttons.Active = false;
        oldParent = popUp.Parent!;
        wholepanelscale.Reset();
        wholepanelmove.Reset().Duration = wholepanelscale.Duration;
    }

    private static PlanetListing Listing(int grade) =>
        PlanetCatalog.Listings.FirstOrDefault(listing => listing.planetGrade == GradeContent.GradeOf(PlanetTree.NameOfGrade(grade))) ?? new();

    private string? ShowPlanet(Sprite picture, int id)
    {
        var planet = Search(id);
        picture.Picture = planet is null ? null : PlanetArt.Of(planet.planetSpriteFileName, picture.Width);
        picture.Object.Active = planet is not null;
        return planet?.planetSceneName;
    }

    private IEnumerator<Wait> openpanel_IEnum()
    {
        GameLog.Debug("open mission panel");
        (pid1, pid2) = (pid1 < LowestPlanet ? SparePlanetA : pid1, pid2 < LowestPlanet ? SparePlanetB : pid2);
        setplanetA();
        setplanetB();
        if (isGuidedTutorial || !TryLock())
            yield break;
        OnOpening();
        blocker.Active = buttons.Active = true;
        wholepanelmove.From = new(popUp.MiddleOnStage, 0);
        PutUnder(popUpHolder, blocker.Get<Panel>().Depth + 1);
        popUp.LocalPosition = wholepanelmove.From;
        wholepanelmove.Forward();
        yield return wholepanelscale.Forward();

        closebuttoncoll.Enabled = nextbuttoncoll.Enabled = false;
        yield return Wait.For(RunNews());
        closebuttoncoll.Enabled = nextbuttoncoll.Enabled = true;
        isAnimating = false;
    }

    private IEnumerator<Wait> closepanel_IEnum()
    {
        if (!TryLock())
            yield break;
        wholepanelmove.Reverse();
        yield return wholepanelscale.Reverse();
        PutUnder(oldParent, 1);
        popUp.LocalPosition = default;
        blocker.Active = buttons.Active = isAnimating = false;
    }

    private void PutUnder(SceneObject parent, int depth)
    {
        popUp.SetParent(parent, Keep.Local);
        popUp.Get<Panel>().Depth = depth;
    }

    private void Launch(int id, string scene)
    {
        if (scene == "")
        {
            isAnimating = false;
            TolvikGameUtility.ShowGameMessageBox("Oops!", "This mission can't be played here. New ones come tomorrow!", true);
            return;
        }

        PlanetMenu.HandOver(ChosenDifficulty.NextLevelOf($"{id}"), GameSetting.SceneOfMenu);
        (DataManager.fromSceneInDailyMission, DataManager.selectedGameMode) = (GameSetting.SCENE_OF_HUB, DataManager.GameMode.NORMAL);
        DataManager.ResetIsPlayingAssignedGameFromPlaylist();
        StoredSettings.Commit();
        GameLog.Debug("Loading scene: " + scene);
        AssetBundleDownloaderV2.Instance!.OpenGame(Listed.Last(entry => entry.Planet.planetID == id).Grade, scene, loadingPage, () =>
        {
            isAnimating = false;
            DataManager.EndMission();
        });
    }
}
