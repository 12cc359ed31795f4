using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>Its mistake is the right parts in each other's places.</summary>
sealed class ToyPlayer : GamePlayer<ToyGame>
{
    protected override void Answer(ToyGame game, IHand hand, bool rightly)
    {
        var (first, second) = rightly ? (0, 1) : (1, 0);
        hand.Put(game.tray.pieces[first], game.machine.First.slot).Moment("one part")
            .Put(game.tray.pieces[second], game.machine.Second.slot).Moment("both parts").Tap(Finder.First<GoButton>()!.Object);
    }
}
