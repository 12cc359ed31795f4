using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>Carries a word to the machine's tray. Its mistake is "size" or "height", which may be half true.</summary>
sealed class MatterPlayer : GamePlayer<MatterGame>
{
    protected override void Answer(MatterGame game, IHand hand, bool rightly)
    {
        var button = game.Offered.Last(button => button.measure == game.Experiment.Measure == rightly);
        hand.Put(button.piece, game.machine.slotin).Seconds(2).Moment("ray").Seconds(2.4f).Moment("result");
    }
}
