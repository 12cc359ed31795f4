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
        for (var window = Conversion.Windows - 1; window >= 0; window--, number /= 10)
            hand.Turn(game.listAnswerKnob[window], number % 10 - game.Digits[window]);
        hand.Moment("dialled").Pull(game.machine.lever);
    }
}
