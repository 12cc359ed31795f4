using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>Its mistake is a child's: it takes the height for one cube more or less than it is.</summary>
sealed class PrismPlayer : GamePlayer<PrismGame>
{
    protected override void Answer(PrismGame game, IHand hand, bool rightly)
    {
        var edges = game.Asked.Prism.Edges;
        if (!rightly)
            edges[^1] += edges[^1] > 1 ? -1 : 1;
        foreach (var (slider, edge) in game.sliders.Zip(edges))
            hand.Slide(slider, edge);
        hand.Moment("planned").Tap(Finder.First<GoButton>()!.Object);
    }
}
