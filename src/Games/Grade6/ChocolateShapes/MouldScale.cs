using System.Numerics;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>Draws a mould to the measures that are written on it, in the room that it takes up in the list.</summary>
public static class MouldScale
{
    /// <param name="sizeOf">In centimetres. Without all sizes the mould stays as it is.</param>
    public static Mould DrawnTo(this Mould mould, Func<Measure, int?> sizeOf)
    {
        if (mould.Lines.Any(line => sizeOf(line.Measure) is not > 0))
            return mould;
        var spans = mould.Lines.ToLookup(line => line.From.Y == line.To.Y);
        var across = Measured([.. mould.Corners.Select(corner => corner.X)],
            [.. spans[true].Select(line => (line.From.X, line.To.X, sizeOf(line.Measure)!.Value))]);
        var up = Measured([.. mould.Corners.Select(corner => corner.Y)],
            [.. spans[false].Select(line => (line.From.Y, line.To.Y, sizeOf(line.Measure)!.Value))]);
        var scale = MathF.Min(Length(across.Keys) / Length(across.Values), Length(up.Keys) / Length(up.Values));
        return new(mould.Kind, [.. mould.Corners.Select(Place)],
            [.. mould.Lines.Select(line => new MeasureLine(line.Measure, Place(line.From), Place(line.To), Place(line.Label)))]);

        Vector2 Place(Vector2 old) => new(Along(across, old.X, scale), Along(up, old.Y, scale));
    }

    /// <summary>Up to where such a share of all chocolate reaches, between the lowest and the highest edge of the picture.</summary>
    public static float LevelOf(this Mould mould, float share)
    {
        var (low, high) = (mould.Corners.Min(corner => corner.Y), mould.Corners.Max(corner => corner.Y));
        var wanted = share * mould.AreaBelow(high);
        for (var halvings = 0; halvings < 12; halvings++)
        {
            var middle = (low + high) / 2;
            (low, high) = mould.AreaBelow(middle) < wanted ? (middle, high) : (low, middle);
        }
        return high / Mould.Height + 0.5f;
    }

    private static float AreaBelow(this Mould mould, float level)
    {
        var area = 0f;
        foreach (var (i, from) in mould.Corners.Index())
        {
            var to = mould.Corners[(i + 1) % mould.Corners.Length];
            if (from.Y == to.Y)
                continue;
            var (start, end) = (MathF.Min(from.Y, level), MathF.Min(to.Y, level));
            area += (end - start) * (X(start) + X(end)) / 2;

            float X(float y) => float.Lerp(from.X, to.X, (y - from.Y) / (to.Y - from.Y));
        }
        return MathF.Abs(area);
    }

    /// <summary>Where the corners lie along one axis: by their old places, in centimetres from the first.</summary>
    private static SortedList<float, float> Measured(float[] corners, List<(float From, float To, int Size)> spans)
    {
        SortedList<float, float> places = new() { [corners.Min()] = 0 };
        while (spans.Count > 0)
        {
            // A span that hangs on no known place keeps its middle.
            var next = Math.Max(0, spans.FindIndex(span => places.ContainsKey(span.From) || places.ContainsKey(span.To)));
            var (from, to, size) = spans[next];
            var start = places.TryGetValue(from, out var known) ? known
                : places.TryGetValue(to, out known) ? known - size
                : Between(places, (from + to) / 2) - size / 2f;
            (places[from], places[to]) = (start, start + size);
            spans.RemoveAt(next);
        }
        foreach (var (corner, place) in corners.Except(places.Keys).Select(corner => (corner, Between(places, corner))).ToList())
            places[corner] = place;
        return places;
    }

    private static float Between(SortedList<float, float> places, float old)
    {
        var next = Math.Clamp(places.Keys.Count(key => key < old), 1, places.Count - 1);
        var (from, to) = (places.GetKeyAtIndex(next - 1), places.GetKeyAtIndex(next));
        return float.Lerp(places[from], places[to], (old - from) / (to - from));
    }

    /// <summary>Where a point comes to lie along one axis. What lies outside the mould keeps its distance to it.</summary>
    private static float Along(SortedList<float, float> places, float old, float scale)
    {
        var inside = Math.Clamp(old, places.Keys[0], places.Keys[^1]);
        var middle = (places.Keys[0] + places.Keys[^1]) / 2;
        return middle + (Between(places, inside) - (places.Values[0] + places.Values[^1]) / 2) * scale + old - inside;
    }

    private static float Length(IList<float> places) => places[^1] - places[0];
}
