using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.GearExample;

sealed class GearPlayer : GamePlayer<GameManager_Example2>
{
    protected override void Answer(GameManager_Example2 game, IHand hand, bool rightly) =>
        hand.Fit(game.walk.rack, game.Question.answers!.answer, rightly);
}
