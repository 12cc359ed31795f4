using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

sealed class NumberLinePlayer : GamePlayer<GameManager_Example>
{
    protected override void Answer(GameManager_Example game, IHand hand, bool rightly)
    {
        var mark = int.Parse(game.Question.answer!) - (rightly ? 0 : 1);
        hand.Slide(game.marker, mark).Tap(game.btnSubmit.Object);
    }
}
