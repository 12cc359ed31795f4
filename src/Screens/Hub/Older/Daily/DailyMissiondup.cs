/*
 * Shows the two missions of the day as a chain of planets that moves down past a window, with a
 * plate below for the name or the praise. SetPlanet works out from the state where the chain
 * starts and where it should go, and RunNews plays that move. TakesNext sets the next stretch by
 * hand when the button is pressed. All three go through Aim, which only sets the two ends of the
 * tween.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

/// <summary>An older panel: the planets hang in a chain that moves down past a window.</summary>
public sealed class DailyMissiondup : MissionPanel
{
    /// <summary>Where the chain stands while each is in the window.</summary>
    public const int AtFirst = 860, AtSecond = 140, AtGoal = -444;

    public PositionTween planetchainmove;
    public Label planetgamename;

    /// <summary>Played forward they go away.</summary>
    public ScaleTween missionpanelscale, completedpanelscale;

    private string game2 = "";
    private int i;

    public override void SetPlanet(int planetid1, int completed1, string gamename1, int planetid2, int completed2, string gamename2)
    {
        (pid1, pid2, iscompleted1, iscompleted2, game2) = (planetid1, planetid2, OlderMissions.Shown(1), OlderMissions.Shown(2), gamename2);
        setplanetA();
        setplanetB();
        planetgamename.ShowTerm(gamename1);
        // A new completion aims from its own planet to the next stop and sets its mark by hand, as
        // Shown has not counted it. In the other states both ends are the same, which RunNews
        // takes as no news.
        switch (OlderMissions.StateOf(completed1, completed2))
        {
            case MissionState.FirstNew:
                iscompleted1 = 1;
                Aim(AtFirst, AtSecond);
                break;
            case MissionState.SecondNew:
                (iscompleted2, nextbuttoncoll.Enabled) = (1, false);
                planetgamename.ShowTerm(game2);
                Aim(AtSecond, AtGoal);
                break;
            case MissionState.AllDone:
                (missionpanelscale.Object.Active, completedpanelscale.Object.Active) = (false, true);
                Aim(AtGoal, AtGoal);
                break;
            default:
                Aim(AtFirst, AtFirst);
                break;
        }

        // Comes after the switch, so that the tween is reset with the ends just set.
        planetchainmove.Reset();
    }

    protected override PlanetData? Search(int id) => OlderMissions.Logged(base.Search(id));

    protected override bool TakesNext()
    {
        // The first press aims from 860 to 140, the second from 140 to -444, and from the third on
        // the answer is no.
        if (++i > OlderMissions.Presses)
            return false;
        Aim(i == 1 ? AtFirst : AtSecond, i == 1 ? AtSecond : AtGoal);
        return true;
    }

    protected override IEnumerator<Wait> RunNews()
    {
        // Nothing to play if the chain has no way to go or has already arrived.
        if (planetchainmove.From == planetchainmove.To || planetchainmove.Value == planetchainmove.To)
            yield break;
        missionpanelscale.Forward();
        yield return 0.5f;
        // The name changes while the plate is away, and only when the second planet is the one
        // coming in.
        if (planetchainmove.To.Y == AtSecond)
            planetgamename.ShowTerm(game2);
        planetchainmove.Restart();
        // A little longer than the 2 seconds that the chain takes, so the plate returns when it
        // stands still.
        yield return 2.2f;

        var panel = iscompleted1 == 1 && iscompleted2 == 1 ? completedpanelscale : missionpanelscale;
        panel.Object.Show();
        // Jumps to the end, where the plate is gone, so that the reverse lets it grow from
        // nothing. The plate of praise may never have been played forward before.
        panel.Forward().Finish();
        panel.Reverse();
    }

    private void Aim(int from, int to) => (planetchainmove.From, planetchainmove.To) = (new(0, from, 0), new(0, to, 0));
}
