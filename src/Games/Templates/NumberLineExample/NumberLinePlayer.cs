using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

sealed class NumberLinePlayer : GamePlayer<GameManager_Example>
{
    protected override void Answer(GameManager_Example game, IHand hand, bool rightly)
    {
        var mark = int.Parse(game.Question.answer!) - (rightly ? 0 : 1);
        // Past the mark and back: a shorter way would be a tap.
        hand.Press(game.ufo).MoveTo(game.ufo.MiddleOnStage + new Vector2(100, 0))
            .MoveTo(game.ufo.MiddleOnStage with { X = game.startPosX + mark * game.unitBase }).Release().Seconds(0.3f).Tap(game.btnSubmit.Object);
    }
}
