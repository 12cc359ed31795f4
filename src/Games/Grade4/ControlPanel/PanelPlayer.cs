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
            hand.Turn(knob.wheel, PlaceOf(knob, isRight: rightly || knob != live[^1]));
        hand.Moment("set").Tap(Finder.First<GoButton>()!.Object);
    }

    private static int PlaceOf(AnswerKnob_P268 knob, bool isRight) =>
        Enumerable.Range(0, NumberSequence.Options).First(place => knob.wheel.write!(place) == $"{knob.Term}" == isRight);
}
