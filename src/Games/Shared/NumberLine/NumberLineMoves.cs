using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public static class NumberLineMoves
{
    /// <summary>Drags the marker to the mark with this value and waits until it lies still.</summary>
    public static IHand Slide(this IHand hand, LineMarker marker, Fraction value)
    {
        var line = marker.line;
        var mark = line.Scale.MarkOf(value) ?? throw new ArgumentException($"{line.Name} has no mark at {value}", nameof(value));
        var start = marker.Object.MiddleOnStage;
        return hand.Drag(start, start with { X = line.TickAt(mark).Object.MiddleOnStage.X }).Seconds(Feel.GlideTime);
    }
}
