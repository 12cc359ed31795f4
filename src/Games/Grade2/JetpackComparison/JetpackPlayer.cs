using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JetpackComparison;

/// <summary>Holds the jetpack's button until the zone is reached, and then goes over to GO. Its mistake is the next zone.</summary>
sealed class JetpackPlayer : GamePlayer<JetpackGame>
{
    protected override void Answer(JetpackGame game, IHand hand, bool rightly)
    {
        var zone = (Relation)(((int)game.Comparison.Answer + (rightly ? 0 : 1)) % Relations.All.Count);
        if (zone != Relation.Less)
            hand.Press(game.flybutton.Object).Until(() => game.character.Height > Zones.MiddleOf(zone) - 60, "the zone").Release();
        hand.Seconds(0.3f).Moment("in the zone").Tap(game.go.Object);
    }
}
