using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>Its mistake is a child's: it adds the two numbers.</summary>
sealed class CustomersPlayer : GamePlayer<CustomersGame>
{
    protected override void Answer(CustomersGame game, IHand hand, bool rightly)
    {
        if (!game.IsCut)
        {
            while (game.division != game.Serving.Slices)
                hand.Tap(game.addline.Object);
            hand.Moment("marked").Tap(game.check.Object).Until(() => game is { IsOpen: true, IsCut: true }, "the cut pizzas");
        }
        hand.Step(game.lastanswer, rightly ? game.Serving.Customers : game.Serving.Pizzas + game.Serving.Slices);
        hand.Moment("counted").Tap(game.submit.Object);
    }
}
