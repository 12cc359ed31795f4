using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>Sets each hidden term. Its mistake is another value for the last of them.</summary>
sealed class PanelPlayer : GamePlayer<PanelGame>
{
    protected override void Answer(PanelGame game, IHand hand, bool rightly)
    {
        var live = game.LiveKnobs.ToArray();
        foreach (var knob in live)
            hand.Turn(knob.wheel, rightly || knob != live[^1] ? knob.RightPlace : 0);
        hand.Moment("set").Tap(Finder.First<GoButton>()!.Object);
    }
}
