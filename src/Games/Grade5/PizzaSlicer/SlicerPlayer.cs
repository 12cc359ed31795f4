using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>Its mistake is a child's: it leaves the last pizza in larger pieces than the others.</summary>
sealed class SlicerPlayer : GamePlayer<SlicerGame>
{
    protected override void Answer(SlicerGame game, IHand hand, bool rightly)
    {
        var guests = game.Share.Guests;
        var pizzas = game.Pizzas.Where(pizza => !pizza.IsPreCut).ToArray();
        foreach (var pizza in pizzas)
            Cut(pizza, guests);
        if (!rightly)
            Cut(pizzas[^1], Enumerable.Range(1, PizzaShare.MostSlices).First(slices => slices % guests != 0));
        hand.Moment("cut").Tap(Finder.First<GoButton>()!.Object);

        void Cut(Pizza_P310 pizza, int slices)
        {
            while (pizza.divisor != slices)
                hand.Tap(pizza.disc.Object).Until(() => game.IsOpen, "the pizza to be cut");
        }
    }
}
