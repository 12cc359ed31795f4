using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>It follows the recipe. Its mistake is to overlook the last apple when it counts.</summary>
sealed class PiePlayer : GamePlayer<PieGame>
{
    protected override void Answer(PieGame game, IHand hand, bool rightly)
    {
        while (true)
        {
            hand.Until(() => game.IsOpen && (game.IsPart2 || !game.Step.Adds || game.dispenser.Apple is not null), "an apple to move");
            if (game.IsPart2)
                break;
            hand.Seconds(0.3f);
            if (game.ApplesToMove == game.Step.Apples)
                hand.Moment(game.Step.Adds ? "adding" : "removing");
            if (game.Step.Adds)
                hand.Drag(game.dispenser.Apple!.Object, game.container.Object);
            else
                hand.Drag(game.container.Apples.First().Object, game.wish.arrowOut);
        }
        var apples = game.container.Apples.ToArray();
        foreach (var (i, apple) in apples.Index())
            if (apple.IsHighlighted != (rightly || i < apples.Length - 1))
                hand.Tap(apple.Object);
        hand.Seconds(0.4f).Moment("counting").Tap(game.button_Submit.Object);
    }
}
