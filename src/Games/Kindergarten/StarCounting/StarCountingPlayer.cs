using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>Its mistake is to overlook the last star.</summary>
sealed class StarCountingPlayer : GamePlayer<StarCountingGame>
{
    protected override void Answer(StarCountingGame game, IHand hand, bool rightly)
    {
        var wanted = game.Stars.Length - (rightly ? 0 : 1);
        while (game.Counter > wanted)
            hand.Seconds(SkyStar.SparkleTime).Tap(game.takeBack.FirstOrDefault() ?? game.Stars.First(star => star.badge.Number > 0).Object);
        foreach (var star in game.Stars.Where(star => star.badge.Number == 0 && game.Counter < wanted))
        {
            hand.Tap(star.Object);
            if (game.Counter == (wanted + 1) / 2)
                hand.Seconds(SkyStar.SparkleTime).Moment("counting");
        }
        hand.Tap(game.button_Submit.Object);
    }
}
