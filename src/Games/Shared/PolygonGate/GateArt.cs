using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>What all gates have. Each game paints its own frame around the opening.</summary>
public static class GateArt
{
    /// <summary>Of a frame, with its opening in the middle below.</summary>
    public const int Width = 700, Height = 880, DoorWidth = 480, DoorHeight = 730;

    public const int Post = (Width - DoorWidth) / 2, Lintel = Height - DoorHeight;

    private static readonly Color Brass = 0xF2B84B;

    /// <summary>A door of slats that rolls up.</summary>
    public static Picture Door(Color color) => Look.Paint($"gate door {color}", DoorWidth, DoorHeight, canvas =>
    {
        const int slats = 8;
        const float height = (float)DoorHeight / slats;
        for (var i = 0; i < slats; i++)
            canvas.Clay(Brush.Rounded(0, i * height, DoorWidth, (i + 1) * height - 3, 12), color, 10, strength: 0.7f);
        canvas.Clay(Brush.Rounded(DoorWidth / 2 - 90, DoorHeight - 52, DoorWidth / 2 + 90, DoorHeight - 26, 13), Brass, 6);
    });

    /// <summary>The polygon as a figure of stars, where it lies on the plane.</summary>
    public static Picture Stars(CoordinatePolygon polygon) => Look.Paint($"polygon stars {polygon.Write()}", DoorWidth, DoorWidth, canvas =>
    {
        const int pitch = 40, middle = DoorWidth / 2;
        (int X, int Y)[] corners = [.. CoordinatePolygon.Around(polygon.Corners).Select(
            corner => (middle + corner.Column * pitch, middle - corner.Row * pitch))];
        using var outline = Brush.Path($"M{string.Join('L', corners.Select(corner => $"{corner.X} {corner.Y}"))}Z");
        using var glow = Brush.Stroke(0x50FFE27A, 26);
        using var line = Brush.Stroke(0xFFF0B0, 9);
        canvas.DrawPath(outline, glow);
        canvas.DrawPath(outline, line);
        foreach (var corner in corners)
            canvas.Clay(Brush.Polygon(corner.X, corner.Y, 28, 5, 0.58f, 0.3f), 0xFFD23F, 5);
    });

    /// <summary>From the lower edge of the stage up to the screens.</summary>
    public static Picture Desk(Color color, float width, float height) => Look.Paint($"polygon desk {color}", width, height, canvas =>
    {
        const int inset = 44;
        canvas.Clay(Brush.Rounded(6, 0, width - 6, height + 60, 60), color, 20, strength: 0.6f);
        foreach (var x in new[] { inset, width - inset })
            foreach (var y in new[] { inset, height * 0.5f, height - 280 })
                canvas.Clay(Brush.Oval(x, y, 13, 13), Brass, 5);
    }, sharpest: 1);

    /// <summary>A piston with a soft stamp on its left end.</summary>
    public static Picture Arm => Look.Paint("polygon arm", 350, 150, canvas =>
    {
        canvas.Clay(Brush.Rounded(50, 52, 390, 98, 16), 0x9AA4D6, 10);
        canvas.Clay(Brush.Rounded(40, 30, 78, 120, 14), Brass, 8);
        canvas.Clay(Brush.Rounded(4, 8, 52, 142, 22), 0xE8574B, 10);
    });
}
