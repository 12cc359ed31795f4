using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>A wrong answer leaves the last pip one cell beside its place.</summary>
sealed class BoxPlayer : GamePlayer<GameManager_P335_AL>
{
    protected override void Answer(GameManager_P335_AL game, IHand hand, bool rightly)
    {
        var ui = game.gameUI;
        var pips = ui.boxPlotController.pips;
        int[] goals = [.. game.Five.Cells];
        if (!rightly)
        {
            // On both sides there is room, but GO waits for a pip that stands wrongly already.
            var last = (int)game.Five.Asked[^1];
            goals[last] += pips[last].Index == goals[last] + 1 || goals[last] == FiveNumbers.LastCell ? -1 : 1;
        }
        // First those that go right, from the right, then the others from the left: so none stands in another's way.
        foreach (var pip in (P335_BoxPlotPip[])[.. pips.Reverse().Where(pip => WayOf(pip) > 0), .. pips.Where(pip => WayOf(pip) < 0)])
        {
            var handle = pip.onPip.Object.MiddleOnStage;
            var way = WayOf(pip) * P335_BoxPlotController.Spacing;
            hand.Press(handle).MoveTo(handle + new Vector2(way, 0)).Moment("carried").Release().Seconds(0.3f);
        }
        hand.Moment("set").Tap(ui.submitButton.Object);

        int WayOf(P335_BoxPlotPip pip) => goals[(int)pip.type] - pip.Index;
    }
}
