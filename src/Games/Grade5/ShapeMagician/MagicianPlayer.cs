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
            var slot = game.SlotOf(piece);
            if (i == 0 && !rightly)
                slot = slot == game.leftSide ? game.rightSide : game.leftSide;
            if (slot is not null)
                hand.Put(piece, slot);
        }
        hand.Moment("sorted").Tap(Finder.First<GoButton>()!.Object);
    }
}
