using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ShapeMagician;

/// <summary>Its mistake is a first shape in a set where it doesn't belong.</summary>
sealed class MagicianPlayer : GamePlayer<MagicianGame>
{
    protected override void Answer(MagicianGame game, IHand hand, bool rightly)
    {
        foreach (var (i, piece) in game.optionObjectArray.Index())
        {
            var region = game.RegionOf(piece);
            if (i == 0 && !rightly)
                region = region == Region.Left ? Region.Right : Region.Left;
            if (region != Region.Neither)
                hand.Put(piece, game.SlotsOf(region)[i]);
        }
        hand.Moment("sorted").Tap(Finder.First<GoButton>()!.Object);
    }
}
