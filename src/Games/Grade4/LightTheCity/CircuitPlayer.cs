using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>Its mistake is a child's: it mixes up two names.</summary>
sealed class CircuitPlayer : GamePlayer<CircuitGame>
{
    protected override void Answer(CircuitGame game, IHand hand, bool rightly)
    {
        var drawn = rightly ? game.Task : game.Task with { Figure = MixedUp(game.Task.Figure) };
        hand.Draw(game.Circuit, drawn.Solution).Moment("drawn").Tap(Finder.First<GoButton>()!.Object);
    }

    private static Figure MixedUp(Figure figure) => figure switch
    {
        Figure.LineSegment => Figure.Ray,
        Figure.Line or Figure.Ray or Figure.Parallel => Figure.LineSegment,
        Figure.RightAngle => Figure.AcuteAngle,
        _ => Figure.RightAngle,
    };
}

public static class CircuitMoves
{
    public static IHand Draw(this IHand hand, Circuit circuit, params IEnumerable<Stroke> strokes)
    {
        foreach (var stroke in strokes)
            hand.Join(circuit.lines, circuit.Along(stroke));
        return hand;
    }
}
