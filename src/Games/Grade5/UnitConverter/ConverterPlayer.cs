using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>Dials digit by digit. A wrong answer is one off.</summary>
sealed class ConverterPlayer : GamePlayer<ConverterGame>
{
    protected override void Answer(ConverterGame game, IHand hand, bool rightly)
    {
        var number = game.Asked.Answer + (rightly ? 0 : game.Asked.Answer % 10 == 9 ? -1 : 1);
        foreach (var (knob, steps) in game.TurnsTo(number))
            hand.Turn(knob, steps);
        hand.Moment("dialled").Pull(game.machine.lever);
    }
}
