using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>Swaps each tablet into its place. A wrong answer is the row as it came.</summary>
sealed class TreasureDoorPlayer : GamePlayer<GameManager_P211>
{
    protected override void Answer(GameManager_P211 game, IHand hand, bool rightly)
    {
        var (row, order) = (game.Row.ToArray(), game.Asked.Expression);
        for (var i = 0; rightly && i < order.Length; i++)
        {
            if (row[i].tablet.Sign == order[i])
                continue;
            hand.Tap(row[i].Object).Moment("chosen").Tap(row[Array.FindIndex(row, i, each => each.tablet.Sign == order[i])].Object);
            hand.Until(() => game.IsOpen, "the tablets to change places");
        }
        hand.Moment("laid out").Tap(game.button_Submit.Object);
    }
}
