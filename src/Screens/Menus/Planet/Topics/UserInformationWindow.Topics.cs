using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

// The grades, their boxes, and the group whose planets are shown.
public sealed partial class UserInformationWindow
{
    private const float BoxStep = 716;

    public ScrollView systemBoxScrollView;

    /// <summary>The boxes of all grades hang in it.</summary>
    public CenterOnChild boxes;

    public GradeButtonExpand[] gradeButtons;

    /// <summary>The subsystem whose planets are shown; −1 for none.</summary>
    public int currentSystem = -1, currentSubsystem = -1;

    /// <summary>The boxes of the grade shown.</summary>
    public List<SubsystemSelectModifier> list_CurrentSubsystem = [];

    /// <summary>The development build lists planets that the map disables.</summary>
    public bool ignorePlanetIsEnabled = true;

    public float planetScale = 1, planetScaleAdjustRate = 3;

    private readonly List<SubsystemSelectModifier>[] topicsByGrade =
        [.. Enumerable.Range(0, PlanetTree.Grades).Select(_ => new List<SubsystemSelectModifier>())];
    private HashSet<int> inProgram = [];

    private List<UserMap.SystemsData> Systems => Map?.system_planet ?? [];

    private SubsystemSelectModifier? MiddleBox => boxes.Centered?.Find<SubsystemSelectModifier>();

    /// <summary>Shows a grade's topics, for the grade's button.</summary>
    public void CreateTopicListGrade(int grade)
    {
        if (topicsByGrade[grade].Count == 0)
        {
            PlaySound(clipError);
            return;
        }
        StoredSettings.SetInt(Key("_lastSelectedGrade"), grade);
        if (grade != intLastGrade)
            TweenScrolling();
        CreateTopicList(grade);
        ProcessCheckingForLatestPremiumContent();
    }

    /// <summary>Shows a grade's boxes, the first in the middle.</summary>
    public void CreateTopicList(int grade)
    {
        if (grade == intLastGrade || grade is < 0 or >= PlanetTree.Grades)
            return;
        foreach (var box in list_CurrentSubsystem)
            box.Object.Hide();
        (intLastGrade, displayGrade, list_CurrentSubsystem) = (grade, grade, topicsByGrade[grade]);
        foreach (var box in list_CurrentSubsystem)
            box.Object.Show();
        ScrollToSystem(grade);
    }

    /// <summary>Brings a group's planets to the ring, and its box to the middle: gliding with <paramref name="useAutoscroll"/>, else at once.</summary>
    public void SubsystemSelected(int system, int subsystem, bool doNotPlaySound, bool useAutoscroll)
    {
        GameLog.Debug($"Subsystem loaded. ID: {system}-{subsystem}");
        if (system < 0 || subsystem < 0 || IsLeaving)
            return;
        if ((system, subsystem) == (currentSystem, currentSubsystem))
        {
            PlaySound(clipError);
            return;
        }
        if (system >= Systems.Count || subsystem >= Systems[system].subsystem!.Count)
        {
            var which = system >= Systems.Count ? "System" : "Subsystem";
            GameLog.Error($"ERROR. {which} number argument is out of range. The planet list will remain cleared.");
            ClosePlanets();
            return;
        }
        CreateTopicList(Systems[system].Grade());
        if (BoxOf(system) is { } box)
            BringToMiddle(box, useAutoscroll);
        (currentSystem, currentSubsystem) = (selectedSystemNumber, selectedSubsystemNumber) = (system, subsystem);
        (displayingPlanets, planetScale) = (true, 0);
        if (!doNotPlaySound)
            PlaySound(clipSwitchSubsystem);
        planetManager.planetInformationList = [.. Listed(system, subsystem).Select(PlanetInfo.EntryOf)];
        planetManager.ShowGroup((PlanetGroup)subsystem);
        planetManager.CreatePlanets();
    }

    /// <summary>The planets of a group that get a place on the ring; none where the map has no such group.</summary>
    private List<UserMap.SystemPlanets> Listed(int system, int subsystem) =>
        Systems.ElementAtOrDefault(system)?.subsystem!.ElementAtOrDefault(subsystem)?.planet!.FindAll(IsListed) ?? [];

    private bool IsListed(UserMap.SystemPlanets planet) =>
        (planet.enable == 1 || ignorePlanetIsEnabled && Installation.IsDevelopment) && inProgram.Contains(int.Parse(planet.planet_id!));

    private SubsystemSelectModifier? BoxOf(int system) =>
        topicsByGrade.SelectMany(topics => topics).FirstOrDefault(box => box.systemNumber == system);

    /// <summary>A box for each topic that has a planet; those of an earlier map go.</summary>
    private void BuildTopics()
    {
        ClosePlanets();
        foreach (var topics in topicsByGrade)
        {
            topics.ForEach(box => box.Object.DestroyNow());
            topics.Clear();
        }
        (intLastGrade, inProgram) = (-1, [.. planetList.SelectMany(listing => listing.listPlanetData).Select(planet => planet.planetID)]);
        foreach (var (number, system) in Systems.Index())
        {
            var filled = Enum.GetValues<PlanetGroup>().Select(group => Listed(number, (int)group).Count > 0).ToArray();
            if (topicsByGrade.ElementAtOrDefault(system.Grade()) is not { } topics || !filled.Contains(true) || isGuided && topics.Count > 0)
                continue;
            var box = Templates.Make<SubsystemSelectModifier>(SystemBoxTemplate.Path, boxes.Object)!.At(topics.Count * BoxStep, 0).Hidden();
            box.SetUp(this, number, system, filled);
            topics.Add(box);
        }
        foreach (var button in gradeButtons)
            button.HasTopics = topicsByGrade[button.thisGrade].Count > 0;
    }

    /// <summary>The box in the middle always has a group open, unless a finger holds the strip.</summary>
    private void FollowStrip()
    {
        if (getPlanetsInSelectedSubsystem)
        {
            getPlanetsInSelectedSubsystem = false;
            SubsystemSelected(selectedSystemNumber, selectedSubsystemNumber, false, false);
        }
        if (!IsLeaving && !systemBoxScrollView.IsDragging && !isScrolledByGrade
            && MiddleBox is { Destroyed: false } box && box.systemNumber != currentSystem)
            SubsystemSelected(box.systemNumber, box.FirstGroup, false, true);
        ShowCurrentGrade(!IsLeaving && !displayingPlanets && intLastGrade >= 0);
        SetUpSubsystemMoveButtons();
    }

    private void ClosePlanets()
    {
        displayingPlanets = false;
        currentSystem = currentSubsystem = selectedSystemNumber = selectedSubsystemNumber = -1;
    }

    private void FadePlanets()
    {
        planetScale = Kit.MoveTowards(planetScale, displayingPlanets ? 1 : 0, planetScaleAdjustRate * GameClock.FrameTime);
        planetManager.Presence = planetScale;
        if (!displayingPlanets && planetScale == 0 && planetManager.objectPlanetList.Count > 0)
            planetManager.ResetPlanetList();
    }
}
