namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>By their ids: cube, cuboid, pyramid, cylinder, square, rectangle, triangle, circle.</summary>
public enum ShapeType { BX, LBX, PR, CL, S, R, T, C }

public static class ShapeTypes
{
    public static IReadOnlyList<ShapeType> All { get; } = Enum.GetValues<ShapeType>();

    /// <summary>Throws over anything but the exact id.</summary>
    public static ShapeType Read(string? id) =>
        All.Cast<ShapeType?>().FirstOrDefault(shape => $"{shape}" == id) ?? throw new FormatException($"\"{id}\" is no shape id");

    public static bool IsSolid(this ShapeType shape) => shape <= ShapeType.CL;

    /// <summary>What a customer calls it.</summary>
    public static string Word(this ShapeType shape) => shape.Facts().Word;

    public static int Corners(this ShapeType shape) => shape.Facts().Corners;

    /// <summary>Only the straight ones. Those of a flat shape are its sides.</summary>
    public static int Edges(this ShapeType shape) => shape.Facts().Edges;

    /// <summary>A square is a rectangle too, and a cube a cuboid.</summary>
    public static bool IsA(this ShapeType shape, ShapeType kind) =>
        shape == kind || (shape, kind) is (ShapeType.S, ShapeType.R) or (ShapeType.BX, ShapeType.LBX);

    private static (string Word, int Corners, int Edges) Facts(this ShapeType shape) => shape switch
    {
        ShapeType.BX => ("cube", 8, 12),
        ShapeType.LBX => ("cuboid", 8, 12),
        ShapeType.PR => ("pyramid", 5, 8),
        ShapeType.CL => ("cylinder", 0, 0),
        ShapeType.S => ("square", 4, 4),
        ShapeType.R => ("rectangle", 4, 4),
        ShapeType.T => ("triangle", 3, 3),
        _ => ("circle", 0, 0),
    };
}
