using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public static class Strokes
{
    /// <summary>Places on a finger's way, the last one included: a quick finger leaps far in one frame, and nothing may be missed.</summary>
    public static IEnumerable<Vector2> Along(Vector2 from, Vector2 to, float gap)
    {
        var count = Math.Max(1, (int)MathF.Ceiling(Vector2.Distance(from, to) / gap));
        for (var i = 1; i <= count; i++)
            yield return Vector2.Lerp(from, to, i / (float)count);
    }

    /// <summary>Presses on the first place of the stage, goes straight through the others and lets go.</summary>
    public static IHand Trace(this IHand hand, IEnumerable<Vector2> places)
    {
        var way = places.ToArray();
        hand.Press(way[0]);
        foreach (var place in way[1..])
            hand.MoveTo(place);
        return hand.Release();
    }
}
