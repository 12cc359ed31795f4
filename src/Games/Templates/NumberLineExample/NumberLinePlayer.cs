using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>Its mistake is a child's: it counts the 0 as a step, and stops one mark short.</summary>
sealed class NumberLinePlayer : GamePlayer<GameManager_Example>
{
    protected override void Answer(GameManager_Example game, IHand hand, bool rightly)
    {
        var number = Rescue.Read(game.Question).Number;
        hand.Slide(game.ufo.marker, rightly ? number : number - 1).Moment("flown").Tap(game.btnSubmit.Object);
    }
}
