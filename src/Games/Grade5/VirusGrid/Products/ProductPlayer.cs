using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>Sets the numerator and the point. Its mistake is to leave the point one place too far to the right.</summary>
sealed class ProductPlayer : GamePlayer<ProductGame>
{
    protected override void Answer(ProductGame game, IHand hand, bool rightly)
    {
        var viruses = game.Asked.Viruses;
        while (game.UserNumerator != viruses)
            hand.Tap(game.ButtonToViruses);
        hand.Moment("numerator").PutPoint(game.draggedObjectScript, game.RowOf(viruses).RightPoint + (rightly ? 0 : 1))
            .Seconds(0.3f).Moment("point").Tap(Finder.First<GoButton>()!.Object);
    }
}
