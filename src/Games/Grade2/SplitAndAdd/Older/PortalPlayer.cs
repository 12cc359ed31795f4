using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>Its mistake is a sum that is one too high; the counts are right.</summary>
sealed class PortalPlayer : GamePlayer<RecompManager>
{
    protected override void Answer(RecompManager game, IHand hand, bool rightly)
    {
        var hall = game.hall;
        for (var i = 0; i < game.Asked.Numbers.Count; i++)
            hand.Tap(hall.robots[i].Object);
        hand.Moment("parts");
        for (var i = 0; i < game.Asked.Numbers.Count; i++)
            hand.Put(hall.tensParts[i], hall.TensPortal).Put(hall.onesParts[i], hall.OnesPortal);
        Count(hall.Tens, game.Asked.Tens);
        hand.Moment("counted");
        Count(hall.Ones, game.Asked.Ones);
        hand.Until(() => game.IsSecondStage && game.IsOpen, "the totals");
        hand.Put(hall.secondstagetens, hall.FinalPortal).Moment("totals").Put(hall.secondstageones, hall.FinalPortal);
        hand.Turn(hall.wheels, game.Asked.Total + (rightly ? 0 : 1)).Moment("dialled");
        hand.Tap(hall.go.Object);

        void Count(Counter counter, int value) => hand.Step(counter.stepper, value).Tap(counter.submit.Object);
    }
}
