using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>Fills the slots from the left. A wrong answer has another number in it.</summary>
sealed class DiscPlayer : GamePlayer<GameManager_P328_AL>
{
    protected override void Answer(GameManager_P328_AL game, IHand hand, bool rightly)
    {
        var ui = game.gameUI;
        foreach (var (slot, token) in ui.dropSlots.Zip(ui.Asked!.Tokens))
        {
            var isNumber = char.IsAsciiDigit(token[0]);
            var disc = ui.dataDiscs.First(disc =>
                rightly || !isNumber ? disc.variable == token : char.IsAsciiDigit(disc.variable[0]) && disc.variable != token);
            if (slot == ui.dropSlots[^1])
                hand.Moment("two slots filled");
            hand.Put(disc.piece!, slot);
        }
    }
}
