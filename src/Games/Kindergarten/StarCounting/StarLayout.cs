using System.Numerics;

namespace Tolvik.Games.Kindergarten.StarCounting;

public enum Pattern { Scatter, Line, Circle, Rectangle, Special }

/// <summary>Where the stars of one question come to rest, from the middle of the sky, and how large they can be there.</summary>
public sealed class StarLayout
{
    /// <summary>The room for the stars' middles.</summary>
    public const int Width = 840, Height = 700;

    private const float BoxSpacing = 1.25f, DistMultiplier = 1.2f;
    private const int GridSide = 5, MostInNewerRows = 15, MostInNewerRectangle = 12;

    /// <summary>More would be too small for a finger. Longer lines lie down, and what the ring doesn't hold is strewn.</summary>
    private const int MostUpright = 6, MostOnRing = 15;

    /// <summary>Columns and rows for 1 to 10 stars: dot, pair, triangle, diamond, plus, arrow, H, ring, anchor, heart.</summary>
    private static readonly IReadOnlyList<string> Figures =
    [
        "22", "32 12", "21 33 13", "23 32 12 21", "24 42 22 02 20", "42 32 22 13 11 02", "33 13 32 22 12 31 11",
        "33 23 13 32 12 31 21 11", "24 23 22 21 41 30 20 10 01", "34 14 43 23 03 42 02 31 11 20",
    ];

    private readonly List<Vector2> places = [];
    private readonly int count, wantedSize;
    private readonly bool isNewer;
    private readonly Random dice;

    /// <param name="isNewer">The newer build has shorter rows, and strews what they don't hold.</param>
    public StarLayout(Pattern pattern, int count, bool isNewer, Random dice)
    {
        (this.count, this.isNewer, this.dice) = (count, isNewer, dice);
        wantedSize = count switch { <= 8 => 200, <= 12 => 175, <= 15 => 160, _ => 150 };
        places.AddRange(pattern switch
        {
            Pattern.Line when count >= 2 => Pattern_Line(),
            Pattern.Circle => Pattern_Circle(),
            Pattern.Rectangle when count >= 4 => Pattern_Rectangle(),
            Pattern.Special => Pattern_Special(),
            _ => Pattern_Scatter(),
        });
        while (places.Count < count)
            places.Add(FreePlace(places, BoxDistance, BoxSpacing * DistMultiplier, tries: 1000));
        Size = (int)MathF.Round(places.Select((place, i) => Room(place, places[..i], Vector2.Distance)).Append(wantedSize).Min());
    }

    public IReadOnlyList<Vector2> Places => places;

    /// <summary>No star lies over another at this size.</summary>
    public int Size { get; }

    private List<Vector2> Pattern_Scatter()
    {
        var strewn = new List<Vector2>();
        while (strewn.Count < count)
            strewn.Add(isNewer ? FreePlace(strewn, Vector2.Distance, DistMultiplier, tries: 2000)
                : strewn.Count == 0 ? Vector2.Zero
                : FreePlace(strewn, BoxDistance, BoxSpacing, tries: 1000));
        return strewn;
    }

    /// <summary>From right to left, and back in a second row.</summary>
    private IEnumerable<Vector2> Pattern_Line()
    {
        var row = isNewer ? 8 : 10;
        return Each(InPattern(MostInNewerRows), i =>
            count <= row ? new(Along(Width, i, count), 0)
            : i < row ? new(Along(Width, i, row), Height / 6)
            : new(Along(Width, 2 * row - 1 - i, row), -Height / 6));
    }

    private IEnumerable<Vector2> Pattern_Circle()
    {
        var onCircle = Math.Min(count, MostOnRing);
        return Each(onCircle, i => Height / 2f * new Vector2(MathF.Cos(i * MathF.Tau / onCircle), MathF.Sin(i * MathF.Tau / onCircle)));
    }

    /// <summary>Two lines side by side, upright or lying.</summary>
    private IEnumerable<Vector2> Pattern_Rectangle()
    {
        var (inLines, aside) = (InPattern(MostInNewerRectangle), wantedSize / 2 * 1.5f);
        var isUpright = dice.Next(2) == 1 && inLines <= 2 * MostUpright;
        return Line((inLines + 1) / 2, aside).Concat(Line(inLines / 2, -aside));

        IEnumerable<Vector2> Line(int stars, float side) =>
            Each(stars, i => isUpright ? new(side, Along(Height, i, stars)) : new(Along(Width, i, stars), side));
    }

    private IEnumerable<Vector2> Pattern_Special() => Figures.ElementAtOrDefault(count - 1) is { } figure
        ? figure.Split(' ').Select(cell => Cell(cell[0] - '0', cell[1] - '0'))
        : Each(count, i => Cell(i % GridSide, i / GridSide));

    private int InPattern(int mostInNewer) => isNewer ? Math.Min(count, mostInNewer) : count;

    /// <summary>The first place drawn that is so many star sizes from all others; in a crowded sky the one with the most room.</summary>
    private Vector2 FreePlace(List<Vector2> others, Func<Vector2, Vector2, float> distance, float spacing, int tries)
    {
        var best = (Place: Vector2.Zero, Room: -1f);
        for (var i = 0; i < tries; i++)
        {
            var place = new Vector2((dice.NextSingle() - 0.5f) * Width, (dice.NextSingle() - 0.5f) * Height);
            if (Room(place, others, distance) >= spacing * wantedSize)
                return place;
            if (Room(place, others, Vector2.Distance) is var room && room > best.Room)
                best = (place, room);
        }
        return best.Place;
    }

    private static float Room(Vector2 place, List<Vector2> others, Func<Vector2, Vector2, float> distance)
    {
        var room = float.MaxValue;
        foreach (var other in others)
            room = MathF.Min(room, distance(place, other));
        return room;
    }

    private static float BoxDistance(Vector2 one, Vector2 other) => MathF.Max(MathF.Abs(one.X - other.X), MathF.Abs(one.Y - other.Y));

    private static float Along(float length, int index, int stars) => length / 2 - index * length / (stars - 1);

    private static Vector2 Cell(int column, int row) => new Vector2(column, row) * Height / (GridSide - 1) - new Vector2(Height / 2f);

    private static IEnumerable<Vector2> Each(int stars, Func<int, Vector2> place) => Enumerable.Range(0, stars).Select(place);
}
