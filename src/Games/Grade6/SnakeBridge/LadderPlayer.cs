using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>
/// Draws the line, rolls the dice, sets the deviation. Its mistake is a line too high, and then one die or, where the mean is odd, a tenth
/// too much.
/// </summary>
sealed class LadderPlayer : GamePlayer<GameManager_VedodiVavUvovuzo>
{
    protected override void Answer(GameManager_VedodiVavUvovuzo game, IHand hand, bool rightly)
    {
        var data = DataRow.Read(game.Question);
        var missesDie = !rightly && data.Mean % 2 == 0;
        // Somebody may have begun before.
        if (game.dragArea.Object.Active && !rightly)
            hand.DrawLine(game, data.Mean + 1).Seconds(0.7f).Moment("too high").Until(() => game.IsOpen, "the second try");
        if (game.dragArea.Object.Active)
            hand.DrawLine(game, data.Mean).Until(() => game.IsOpen, "the dice").Moment("dice");
        if (game.IsRolling)
        {
            var first = (data.Distances[0] + (missesDie ? 1 : 0)) % (Dice_VedodiVavUvovuzo.MaxDiceNumber + 1);
            hand.Roll(game, [first, .. data.Distances.Skip(1)]).Until(() => game.smallDevice.IsIn, "the button").Moment("rolled");
            hand.Tap(game.distancesButton.Object);
            if (missesDie)
                return;
            hand.Until(() => game.IsOpen, "the stepper").Moment("deviation");
        }
        hand.Step(game.deviation, rightly ? data.Deviation : data.Deviation + 1);
        hand.Tap(game.deviationButton.Object);
    }
}
