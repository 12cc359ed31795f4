using System.Numerics;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>Where apples lie in the dish: packed like a honeycomb, none over another, and the larger the fewer they are.</summary>
public sealed class DishLayout
{
    public const float Radius = 292, LargestApple = 200;

    private const int Reach = 4;
    private static readonly float RowPitch = MathF.Sqrt(3) / 2;

    public DishLayout(int apples)
    {
        // The dish's middle may lie on an apple, between two or between three.
        Vector2[] middles = [new(0, 0), new(0.5f, 0), new(0.5f, RowPitch / 3)];
        var tightest = middles.Select(middle => Nearest(middle, Math.Max(1, apples))).MinBy(Spread)!;
        Size = Math.Min(LargestApple, Radius / (Spread(tightest) + 0.5f));
        Places = [.. tightest.Select(place => place * Size).OrderBy(place => MathF.Round(place.Y)).ThenByDescending(place => place.X)];
    }

    /// <summary>From the bottom row up.</summary>
    public IReadOnlyList<Vector2> Places { get; }

    /// <summary>An apple's width.</summary>
    public float Size { get; }

    private static Vector2[] Nearest(Vector2 middle, int count)
    {
        var steps = Enumerable.Range(-Reach, 2 * Reach + 1).ToArray();
        var comb = from row in steps from column in steps select new Vector2(column + (row & 1) / 2f, row * RowPitch) - middle;
        var nearest = comb.OrderBy(place => place.Length()).Take(count).ToArray();
        var centre = (nearest.Aggregate(Vector2.Min) + nearest.Aggregate(Vector2.Max)) / 2;
        return Array.ConvertAll(nearest, place => place - centre);
    }

    private static float Spread(Vector2[] places) => places.Max(place => place.Length());
}
