using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>Its mistake is a child's: it feeds a fruit that it doesn't need, and no other.</summary>
sealed class MuncherPlayer : GamePlayer<GameManager_FriendlyMuncher>
{
    protected override void Answer(GameManager_FriendlyMuncher game, IHand hand, bool rightly)
    {
        var meal = game.Meal;
        if (game.foodConsumed > 0)
            hand.Tap(game.reset.Object).Until(() => game.IsOpen, "the new start");
        if (rightly)
            foreach (var multiplier in meal.Multipliers)
                Feed(food => food.Multiplier == multiplier);
        else
            Feed(food => meal.After([food.Multiplier]) != meal.Target);
        hand.Moment("fed").Tap(Finder.First<GoButton>()!.Object);

        void Feed(Func<Food, bool> isWanted) =>
            hand.Tap(game.objectFood.First(food => !food.IsEaten && isWanted(food)).Object)
                .Until(() => game.IsOpen, "the muncher to swallow");
    }
}
