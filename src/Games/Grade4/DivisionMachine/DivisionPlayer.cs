using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>Its mistake is one part too many on the last wheel that turns.</summary>
sealed class DivisionPlayer : GamePlayer<DivisionGame>
{
    protected override void Answer(DivisionGame game, IHand hand, bool rightly)
    {
        if (game is GameManager_P306_AL adaptive)
        {
            Answer(adaptive, hand, rightly);
            return;
        }
        var places = Enumerable.Range(0, game.slots.Length).Where(game.IsTurnable).ToArray();
        foreach (var place in places)
            Set(game, hand, place, rightly || place != places[^1]);
        hand.Moment("set").Tap(Finder.First<GoButton>()!.Object);
    }

    private static void Answer(GameManager_P306_AL game, IHand hand, bool rightly)
    {
        for (var place = game.slotInt; place < game.slots.Length; place++)
        {
            hand.Until(() => !game.slots[place].wheel.IsLocked, "the next slot");
            Set(game, hand, place, rightly || place < game.slots.Length - 1);
            if (place == 1)
                hand.Moment("set");
            hand.Tap(game.buttons[place].Object);
        }
    }

    private static void Set(DivisionGame game, IHand hand, int place, bool rightly)
    {
        var (wheel, product) = (game.slots[place].wheel, game.Asked.Product(place));
        hand.Turn(wheel, rightly ? product : product < wheel.Highest ? product + wheel.Step : product - wheel.Step);
    }
}
