using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>A wrong answer has the right boundaries, and the last ray leads the wrong way.</summary>
sealed class InequalityPlayer : GamePlayer<GameManager_P331_AL>
{
    protected override void Answer(GameManager_P331_AL game, IHand hand, bool rightly)
    {
        var ui = game.gameUI;
        foreach (var (scroller, asked) in ui.Scrollers.Zip(ui.Asked))
        {
            hand.Turn(scroller.line, asked.Boundary);
            var isGreater = asked.IsGreater == (rightly || asked != ui.Asked[^1]);
            if (scroller.isToggledGreater != isGreater)
                hand.Tap(scroller.arrowToggler.Object).Seconds(0.3f);
        }
        hand.Moment("set").Tap(ui.submitButton.Object);
    }
}
