using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

sealed class CarsPlayer : BreakingTensPlayer<GameManager_P218>
{
    protected override void Answer(GameManager_P218 game, IHand hand, bool rightly)
    {
        for (var i = 0; i < game.Layout.CarsToPark; i++)
            hand.Drag(game.Waiting.First().Object.MiddleOnStage, game.fixedcarpos[i]);
        hand.Seconds(1.5f);
        // "?" is no number until a button was tapped.
        hand.Tap(game.decreasecollider.Object);
        for (var i = 0; i < Pieces(game.Layout.Expected, rightly); i++)
            hand.Tap(game.increasecollider.Object);
        hand.Seconds(0.6f).Moment("number set").Tap(game.finishcollider.Object);
    }
}
