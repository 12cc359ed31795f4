using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>Opens a wooden box and looks at what is in it, then takes a number from the belt. Its mistake is one close by.</summary>
sealed class PowerPlayer : GamePlayer<PowerTrainGame>
{
    private const float AllFactors = 1.6f;

    protected override void Answer(PowerTrainGame game, IHand hand, bool rightly)
    {
        if (rightly && game.Missing != Missing.Exponent)
            hand.Tap(game.currentTrain.powerBox.box.Object).Seconds(AllFactors).Moment("opened");
        var box = game.answerBoxList.First(box => box.Object.Active && box.Value == game.correct_answer == rightly);
        hand.Catch(box.Object).MoveTo(game.currentTrain.Targets[0].Object).Moment("held").Release();
    }
}
