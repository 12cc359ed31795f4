using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

sealed class BatteryPlayer : GamePlayer<BatteryGame>
{
    protected override void Answer(BatteryGame game, IHand hand, bool rightly)
    {
        var option = game.options.First(option => game.IsRight(option.Fraction) == rightly);
        hand.Put(option.Object.Get<SnapPiece>(), game.slots[game.Sum.Missing]);
    }
}
