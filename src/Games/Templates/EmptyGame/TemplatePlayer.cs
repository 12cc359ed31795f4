using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.EmptyGame;

sealed class TemplatePlayer : GamePlayer<GameManager_Template>
{
    protected override void Answer(GameManager_Template game, IHand hand, bool rightly)
    {
        var digit = (int.Parse(game.Question.answer!) + (rightly ? 0 : 1)) % 10;
        hand.Tap(Finder.Named($"digit {digit}")!).Tap(Finder.Named("submit")!);
    }
}
