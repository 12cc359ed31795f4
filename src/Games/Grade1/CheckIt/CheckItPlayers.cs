using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CheckIt;

sealed class CollectorPlayer : GamePlayer<CollectorGame>
{
    protected override void Answer(CollectorGame game, IHand hand, bool rightly) =>
        hand.Tap(game.buttons.For(game.Question.answer == Verdict.True == rightly));
}

sealed class PicturePlayer : GamePlayer<GameManagerP03_i>
{
    protected override void Answer(GameManagerP03_i game, IHand hand, bool rightly) =>
        hand.Tap(game.buttons.For(game.Question.answer == Verdict.True == rightly));
}
