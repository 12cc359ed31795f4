using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>Drags the right card into the machine. Its mistake is one more, or one less than the highest.</summary>
sealed class ClonePlayer : GamePlayer<CloneGame>
{
    protected override void Answer(CloneGame game, IHand hand, bool rightly)
    {
        var right = game.Order.PerBox;
        var number = rightly ? right : right < CloneOrder.Cards ? right + 1 : right - 1;
        hand.Put(game.cards.Pieces.First(card => card.Value == $"{number}"), game.machine.slot);
    }
}
