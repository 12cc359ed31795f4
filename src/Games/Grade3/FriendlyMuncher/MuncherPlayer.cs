using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>Its mistake is a child's: it feeds a fruit that it doesn't need, and no other.</summary>
sealed class MuncherPlayer : GamePlayer<GameManager_FriendlyMuncher>
{
    protected override void Answer(GameManager_FriendlyMuncher game, IHand hand, bool rightly)
    {
        var meal = game.Meal;
        var wanted = rightly ? meal.Multipliers.ToList()
            : [game.objectFood.First(food => meal.After([food.Multiplier]) != meal.Target).Multiplier];
        foreach (var food in game.objectFood.Where(food => food.IsEaten && !wanted.Remove(food.Multiplier)).ToArray())
            Tap(food); // Its plate is empty, and gets it back.
        foreach (var multiplier in wanted)
            Tap(game.objectFood.First(food => !food.IsEaten && food.Multiplier == multiplier));
        hand.Moment("fed").Tap(Finder.First<GoButton>()!.Object);

        void Tap(Food food) => hand.Tap(food.Object).Until(() => game.IsOpen, "the muncher to be ready");
    }
}
