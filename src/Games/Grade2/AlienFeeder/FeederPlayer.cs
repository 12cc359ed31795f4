using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>Waits for a food that fits, or for one that doesn't, until it is well in sight.</summary>
sealed class FeederPlayer : GamePlayer<FeederGame>
{
    private const float InSight = 220;

    protected override void Answer(FeederGame game, IHand hand, bool rightly)
    {
        for (var bite = 0; bite < (rightly ? 1 : game.wrongPassInt); bite++)
        {
            Food? wanted = null;
            hand.Until(() => (wanted = game.Riding.FirstOrDefault(IsWanted)) is not null, "such a food").Moment("riding");
            hand.Tap(wanted!.Object);
        }

        bool IsWanted(Food food) => game.Appetite.Accepts(food.Text) == rightly && MathF.Abs(food.Object.MiddleOnStage.X) < InSight;
    }
}
