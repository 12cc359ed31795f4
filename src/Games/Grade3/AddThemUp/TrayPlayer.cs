using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>Its mistake is to count a food too many.</summary>
sealed class TrayPlayer : GamePlayer<P09_ScriptManager>
{
    protected override void Answer(P09_ScriptManager game, IHand hand, bool rightly)
    {
        var total = game.Tray.Total;
        var chosen = rightly ? game.customers.First(customer => customer.Number == total)
            : game.customers.Where(customer => customer.Number > total).MinBy(customer => customer.Number)!;
        hand.Tap(chosen.pad).Seconds(1.2f).Moment("the lid");
    }
}
