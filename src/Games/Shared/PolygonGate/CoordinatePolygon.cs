namespace Tolvik.Games.Shared;

/// <summary>The names are those of the question records. A pentagon is a house: its roof points where it says.</summary>
public enum PolygonKind { Square, Rectangle, Triangle, RightAngle, PentagonUp, PentagonDown, PentagonLeft, PentagonRight }

/// <summary>A polygon on a plane of four quadrants, of which a child is told all corners, or some with width and height.</summary>
/// <param name="Corners">
/// A pentagon's tip comes first, then the others as one reads: the upper ones from left to right, then the lower ones. A right
/// triangle begins above its right angle, another triangle at its tip.
/// </param>
public sealed record CoordinatePolygon(PolygonKind Kind, IReadOnlyList<Cell> Corners)
{
    /// <summary>Both axes run from minus this to this.</summary>
    public const int Reach = 5;

    public int Width => Kind switch
    {
        PolygonKind.Square or PolygonKind.Rectangle => Across(2, 3),
        PolygonKind.PentagonLeft => Across(0, 4),
        PolygonKind.PentagonRight => Across(0, 3),
        _ => Across(1, 2),
    };

    public int Height => Kind switch
    {
        PolygonKind.PentagonUp => Upwards(0, 3),
        PolygonKind.PentagonDown => Upwards(0, 1),
        PolygonKind.PentagonLeft or PolygonKind.PentagonRight => Upwards(1, 3),
        _ => Upwards(0, 2),
    };

    /// <summary>A term.</summary>
    public string Name => Kind switch
    {
        PolygonKind.RightAngle => "Right triangle",
        >= PolygonKind.PentagonUp => "Pentagon",
        _ => $"{Kind}",
    };

    /// <summary>A term.</summary>
    public string Task => $"Build the {Name.ToLowerInvariant()}";

    /// <summary>How many corners are told, from the first on.</summary>
    public int TellsCorners(int level) => level switch { 1 => Corners.Count, 2 => 2, _ => 1 };

    public static bool TellsWidth(int level) => level >= 2;

    public static bool TellsHeight(int level) => level >= 3;

    public static int CountCorners(PolygonKind kind) => kind switch
    {
        PolygonKind.Triangle or PolygonKind.RightAngle => 3,
        PolygonKind.Square or PolygonKind.Rectangle => 4,
        _ => 5,
    };

    /// <summary>With its lower left end at (0, 0). A pentagon has a square below its roof.</summary>
    public static CoordinatePolygon Make(PolygonKind kind, int width, int height) => new(kind, kind switch
    {
        PolygonKind.Square or PolygonKind.Rectangle => [new(0, height), new(width, height), new(0, 0), new(width, 0)],
        PolygonKind.Triangle => [new(width / 2, height), new(0, 0), new(width, 0)],
        PolygonKind.RightAngle => [new(0, height), new(0, 0), new(width, 0)],
        PolygonKind.PentagonUp => [new(width / 2, height), new(0, width), new(width, width), new(0, 0), new(width, 0)],
        PolygonKind.PentagonDown =>
            [new(width / 2, 0), new(0, height), new(width, height), new(0, height - width), new(width, height - width)],
        PolygonKind.PentagonLeft =>
            [new(0, height / 2), new(width - height, height), new(width, height), new(width - height, 0), new(width, 0)],
        _ => [new(width, height / 2), new(0, height), new(height, height), new(0, 0), new(height, 0)],
    });

    public CoordinatePolygon Moved(int columns, int rows) =>
        this with { Corners = [.. Corners.Select(corner => new Cell(corner.Column + columns, corner.Row + rows))] };

    /// <summary>Reads "(1,3);(1,-1);(4,-1)". Throws over a polygon that can't be laid; the host then leads back with a kind word.</summary>
    public static CoordinatePolygon Read(string? corners, string? kind)
    {
        Cell[] places = [.. (corners ?? "").Split(';').Select(Cell.Read)];
        if (!Enum.TryParse<PolygonKind>(kind, out var known) || !Enum.IsDefined(known)
            || places.Length != CountCorners(known) || places.Distinct().Count() != places.Length
            || places.Any(place => Math.Max(Math.Abs(place.Column), Math.Abs(place.Row)) > Reach))
            throw new FormatException($"\"{corners}\" is no {kind}");
        return new(known, places);
    }

    /// <summary>As <see cref="Read"/> takes it.</summary>
    public string Write() => string.Join(';', Corners.Select(corner => $"({corner.Write()})"));

    /// <summary>Clockwise round their middle, beginning just after straight down: an outline that doesn't cross itself.</summary>
    public static Cell[] Around(IReadOnlyCollection<Cell> points)
    {
        var (x, y) = (points.Average(point => point.Column), points.Average(point => point.Row));
        return [.. points.OrderBy(point => Math.Atan2(point.Column - x, point.Row - y))];
    }

    private int Across(int one, int other) => Math.Abs(Corners[one].Column - Corners[other].Column);

    private int Upwards(int one, int other) => Math.Abs(Corners[one].Row - Corners[other].Row);
}
