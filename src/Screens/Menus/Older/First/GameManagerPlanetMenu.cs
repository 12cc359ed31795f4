using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Startup.Older.FirstGeneration;

namespace Tolvik.Screens.Menus;

/// <summary>The first planet menu: a panel of planets for each system, one shown at a time.</summary>
public sealed class GameManagerPlanetMenu : Behaviour, IPlaysOffline
{
    /// <summary>The last has no panel here.</summary>
    public enum ExpoMenu
    {
        SYSTEM_ADDSUB, SYSTEM_MULTIPLICATION, SYSTEM_GEOMETRY, SYSTEM_MEASUREMENT, SYSTEM_ANGLE, SYSTEM_DIVISION, SYSTEM_RATIO,
        SYSTEM_FRACTION, SYSTEM_EXPRESSION, SYSTEM_COORDINATES, SYSTEM_TIME, SYSTEM_PRESCHOOL, SYSTEM_NEWGAME, SYSTEM_AREA51, SYSTEM_VESSA,
    }

    public const int Systems = (int)ExpoMenu.SYSTEM_VESSA;

    /// <summary>One for each system, by its number; and the list in each.</summary>
    public SceneObject[] planetPanels;
    public ScrollView[] planetPanelScrollViews;

    /// <summary>The mark of each system's sign.</summary>
    public SceneObject[] signMarks;

    /// <summary>The planets of all panels.</summary>
    public PanelStarScript[] planetsArr;

    /// <summary>Lies behind the panels. A drag on it scrolls the one that is shown.</summary>
    public SceneObject outlinerObj;

    public SceneObject feedbackButtonObject;

    /// <summary>What the service knows; null until it has answered, and without it.</summary>
    [NotCopied] public JsonResponsePlanetMenu00? sPlanetResponse { get; private set; }

    [NotCopied] public ExpoMenu systemStatus { get; private set; }

    private bool isAnswered;

    private DragScroll currentScrollview => outlinerObj.Need<DragScroll>();

    /// <summary>For the signs, once they have picked a system.</summary>
    public void ShowPickedSystem() => ShowSystem(SystemPicker.systemMenuStatus);

    public void OffAllPlanetPanels()
    {
        foreach (var panel in planetPanels)
            panel.Hide();
    }

    /// <summary>Draws the stars that the service has sent.</summary>
    public void UpdateTheStars()
    {
        var stars = sPlanetResponse!.data!.SelectMany(system => system.planets ?? [])
            .GroupBy(planet => planet.planet_id ?? "").ToDictionary(planet => planet.Key, planet => planet.Max(entry => entry.star));
        foreach (var planet in ShownPlanets)
            planet.setStar(stars.GetValueOrDefault(planet.planetID));
    }

    /// <summary>Draws the stars from the levels that the device has saved.</summary>
    public void UpdateTheStarsOffline()
    {
        foreach (var planet in ShownPlanets)
        {
            var stars = (int.TryParse(GameSetting.GetPlanetDiff(planet.planetID), out var level) ? level : 1) - 1;
            GameLog.Debug($"convertedInt: {stars}");
            planet.setStar(stars);
        }
    }

    protected override void OnCreated()
    {
        // In practice mode the form stays out of sight, but would still stop the clock.
        feedbackButtonObject.Active = GameSetting.isOnline && UserProfileManager.currentPlayerLoginMode != UserProfileManager.PlayerLoginMode.PRACTISE_MODE;
        ShowSystem(ExpoMenu.SYSTEM_AREA51);
    }

    protected override void Start() => StartRoutine(RunAsking());

    private IEnumerable<PanelStarScript> ShownPlanets => planetsArr.Where(planet => planet.Object.ActiveInHierarchy);

    private void ShowSystem(ExpoMenu system)
    {
        systemStatus = system;
        OffAllPlanetPanels();
        planetPanels[(int)system].Show();
        currentScrollview.View = planetPanelScrollViews[(int)system];
        foreach (var (i, mark) in signMarks.Index())
            mark.Active = i == (int)system;
        if (isAnswered)
            DrawStars();
    }

    private IEnumerator<Wait> RunAsking()
    {
        var request = FirstMap.Ask();
        yield return request;
        (sPlanetResponse, isAnswered) = (FirstMap.Read(request), true);
        DrawStars();
    }

    private void DrawStars()
    {
        if (sPlanetResponse is null)
            UpdateTheStarsOffline();
        else
            UpdateTheStars();
    }
}
