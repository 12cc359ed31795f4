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

    /// <summary>The button of a card that waits for a tap.</summary>
    protected override SceneObject? InTheWay(GameManager_Template game) => Finder.Named("next");
}
