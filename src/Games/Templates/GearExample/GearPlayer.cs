using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.GearExample;

sealed class GearPlayer : GamePlayer<GameManager_Example2>
{
    protected override void Answer(GameManager_Example2 game, IHand hand, bool rightly) =>
        hand.Drag(game.btnP07Arr.First(gear => gear.symbol == game.Question.answers!.answer == rightly).Object, game.userAnswerSlot);
}
