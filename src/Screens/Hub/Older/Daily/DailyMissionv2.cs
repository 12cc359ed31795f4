/*
 * Shows the two missions of the day as a route whose lines fill up, with a tick at the end once
 * both are done. SetPlanet lays the route out for the state and sets the rewards that start
 * differently, and RunNews fills each line that is due and then brings out the reward behind it.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

/// <summary>An older route: without stars and coins, and with one tick at its end.</summary>
public sealed class DailyMissionv2 : MissionRoute
{
    public const float SegmentTime = 0.5f;

    public ScaleTween tickscale;

    private int i;

    public override void SetPlanet(int planetid1, int completed1, string gamename1, int planetid2, int completed2, string gamename2)
    {
        (pid1, pid2, iscompleted1, iscompleted2) = (planetid1, planetid2, OlderMissions.Shown(1), OlderMissions.Shown(2));
        var state = OlderMissions.StateOf(completed1, completed2);
        Lay(state, gamename1, gamename2);
        Put(tickscale, state == MissionState.AllDone);
        if (state == MissionState.FirstNew)
            reward1scale.Reverse();
        if (state != MissionState.SecondNew)
            return;
        reward2scale.Reverse();
        nextbuttoncoll.Enabled = false;
    }

    protected override void Start()
    {
        base.Start();
        tickscale.Reset();
    }

    protected override PlanetData? Search(int id) => OlderMissions.Logged(base.Search(id));

    /// <summary>
    /// The first two presses are taken; the count goes on, so every later one is refused.
    /// </summary>
    protected override bool TakesNext() => ++i <= OlderMissions.Presses;

    protected override IEnumerator<Wait> RunNews()
    {
        yield return Breath;
        if (IsRoute1Due)
        {
            // Waits until the line is full, so that the reward appears only when the line has
            // reached it.
            yield return Wait.For(Fill(route1, SegmentTime));
            reward2scale.Forward();
        }

        if (IsRoute2Due)
        {
            yield return Wait.For(Fill(route2, SegmentTime));
            reward3scale.Forward();
        }

        if (iscompleted2 == 1)
            tickscale.Forward();
    }
}
