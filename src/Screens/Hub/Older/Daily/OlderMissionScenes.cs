/*
 * Builds two scenes for trying the older mission panels, one with a route and one with a chain of
 * planets. The shared base makes the player, the calls, the panel and its surroundings, and asks
 * the scene for the board that fills in the panel's fields. OlderMissionStart then fetches the
 * missions, has the panel lay them out and opens it.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Hub;

/// <summary>For the development list: an older panel with the player's missions of today.</summary>
abstract class OlderMissionScene<T> : HubDesign where T : MissionPanel, new()
{
    protected abstract MissionBoard<T> BoardOf(T panel);

    protected override void Build()
    {
        Part<DemoPlayer>("player");
        Part<Hub_GetAPI>("calls");
        Sprite("wall", StationArt.Wall());
        IconButton("back", -440, BarY, Icon.Back, 140)
            .Calls(() => SceneTransition.Instance.LoadScene(GameSetting.SCENE_OF_PLANET_SELECTION_MENU));
        // The assignment has the type of the field, MissionPanel, and not T, which is why the
        // panel is cast back for its board.
        var panel = Part<OlderMissionStart>("start").panel = Part<T>("panel");
        (panel.popUpHolder, panel.loadingPage) = (Group("pop-ups"), LoadingPanel());
        using (Inside(Group("mission stand", 0, GroundY - 40)))
            BuildAs(BoardOf((T)panel));
    }
}

/// <summary>Fetches the missions and opens the panel.</summary>
public sealed class OlderMissionStart : Behaviour
{
    public MissionPanel panel;

    protected override void Start() => StartRoutine(Run());

    private IEnumerator<Wait> Run()
    {
        // Up while the missions are fetched and laid out, and down again before the panel opens.
        Hub_SceneManager.isAnimating = true;
        Hub_GetAPI.GetUserMap();
        // ShowToday needs the fetched map, so it has to come after this wait.
        yield return Hub_GetAPI.UntilReady();
        panel.ShowToday();
        Hub_SceneManager.isAnimating = false;
        panel.openpanel();
    }
}

[Scene("DailyMissionv2")]
sealed class OlderRouteScene : OlderMissionScene<DailyMissionv2>
{
    protected override MissionBoard<DailyMissionv2> BoardOf(DailyMissionv2 panel) => new Board(panel);

    /// <summary>
    /// The board gets the same time per line that the panel uses in RunNews, so the two cannot
    /// drift apart.
    /// </summary>
    private sealed class Board(DailyMissionv2 panel) : RouteBoard<DailyMissionv2>(panel, DailyMissionv2.SegmentTime)
    {
        protected override void BuildPlanets()
        {
            using (Inside(Route()))
                Missions.tickscale = TickAt(Goal);
        }
    }
}

[Scene("DailyMissiondup")]
sealed class OlderChainScene : OlderMissionScene<DailyMissiondup>
{
    protected override MissionBoard<DailyMissiondup> BoardOf(DailyMissiondup panel) => new Board(panel);

    private sealed class Board(DailyMissiondup panel) : MissionBoard<DailyMissiondup>(panel)
    {
        protected override void BuildPlanets()
        {
            // Above the panel itself, also when that is open.
            var window = Panel("window", PopUpDepth + 2).At(0, SkyY);
            // Cuts off whatever part of the chain hangs outside, so the planets come and go at the
            // edges.
            window.ClipSize = new(DailyArt.SkyWidth, SkyHeight);
            using (Inside(window))
            {
                Halo(0, 0, 620);
                // The field is set before Chain runs, and Chain relies on that when it sets the
                // duration.
                using (Inside(Missions.planetchainmove = Part<PositionTween>("chain", 0, DailyMissiondup.AtFirst)))
                    Chain();
                Missions.missionpanelscale = Plate("mission", Tint.Blue, "", out Missions.planetgamename);
                // Both plates have the same place, so this one stays hidden until the panel swaps
                // them.
                Missions.completedpanelscale = Plate("completed", Tint.Green, "Well done!", out _).Hidden();
            }
        }

        private void Chain()
        {
            // Each place is the negative of where the chain stands for it, so the two add up to 0,
            // the middle of the window. The second planet lies at -140, and with the chain at 140
            // it is in view.
            const int first = -DailyMissiondup.AtFirst, second = -DailyMissiondup.AtSecond, goal = -DailyMissiondup.AtGoal;
            (Missions.planetchainmove.Duration, Missions.planetchainmove.Method) = (2, Ease.InOut);
            // From -860 to 444 the line is 1304 long with its middle at -208. It is drawn lying
            // down and turned upright.
            Sprite("way", Look.DashedLine(goal - first, 16), 0, (first + goal) / 2f).Turned(90);
            (Missions.planetA, Missions.planetB) = (Planet(0, first), Planet(0, second));
            Chest(0, goal);
        }

        private ScaleTween Plate(string name, Tint tint, string words, out Label label)
        {
            using var _ = Inside(Card(name, 0, -330, 700, 150, tint));
            label = Text("words", words, 0, 6, Letters.Title with { Size = 68 }, 620);
            // Forward runs from full size to nothing, as the panel expects when it sends a plate
            // away.
            return Scales(Here, 1, 0);
        }
    }
}
