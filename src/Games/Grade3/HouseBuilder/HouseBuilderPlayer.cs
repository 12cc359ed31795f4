using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>Its mistake is a child's: it counts one too few, or one too many.</summary>
sealed class HouseBuilderPlayer : GamePlayer<HouseBuilderGame>
{
    protected override void Answer(HouseBuilderGame game, IHand hand, bool rightly)
    {
        var answer = game.Plan!.Answer;
        hand.Turn(game.wheels, rightly ? answer : answer > 1 ? answer - 1 : 2).Moment("dialled").Tap(Finder.First<GoButton>()!.Object);
    }
}
