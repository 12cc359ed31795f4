using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>Puts the products into their cells. Its mistake is one that belongs nowhere.</summary>
sealed class OnePanelPlayer : GamePlayer<P53_GameManager_259>
{
    protected override void Answer(P53_GameManager_259 game, IHand hand, bool rightly)
    {
        // The last free cell hands the answer in: what lies wrongly is exchanged before.
        foreach (var (cell, slot) in game.slots.Index().OrderBy(static each => each.Item.Piece is null))
        {
            if (cell == AreaGrid.Cells - 1)
                hand.Moment("nearly full");
            // Two products may be the same number.
            var product = game.optionObjectArray[rightly || cell > 0 ? cell : AreaGrid.Cells].Value;
            if (slot.Piece?.Value != product)
                hand.Put(game.optionObjectArray.Where(piece => piece.Value == product).MinBy(static piece => piece.Slot is not null)!, slot);
        }
    }
}
