using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

static class GridArt
{
    /// <summary>Room around a plane for its numbers and the heads of its axes.</summary>
    private const float Margin = 24;

    /// <summary>Where the axes cross: at zero, or as near to it as the plane reaches.</summary>
    public static Cell OriginOf(CellLayout layout) => layout.Nearest(layout.PlaceOf(default(Cell)));

    public static Picture Squares(CellLayout layout) => Paint("grid squares", layout, 0, canvas =>
    {
        var half = layout.Pitch / 2 - 3;
        using var light = Brush.Fill(0xE4E8FB);
        using var dark = Brush.Fill(0xD2D8F5);
        using var rim = Brush.Stroke(0xADB4E5, 3);
        foreach (var cell in layout.Cells)
        {
            var place = layout.PlaceOf(cell);
            var square = new SKRoundRect(new(place.X - half, place.Y - half, place.X + half, place.Y + half), half * 0.36f);
            canvas.DrawRoundRect(square, (cell.Column + cell.Row) % 2 == 0 ? light : dark);
            canvas.DrawRoundRect(square, rim);
        }
    });

    /// <param name="isNight">Light lines, for a dark card.</param>
    public static Picture Plane(CellLayout layout, bool isNight = false) => Paint($"grid plane {isNight}", layout, Margin, canvas =>
    {
        var reach = (layout.Size - new Vector2(layout.Pitch)) / 2;
        using var line = Brush.Stroke(isNight ? 0x9298E0u : 0xB9C0ECu, 4);
        for (var column = 0; column < layout.Columns; column++)
            canvas.DrawLine(column * layout.Pitch - reach.X, -reach.Y, column * layout.Pitch - reach.X, reach.Y, line);
        for (var row = 0; row < layout.Rows; row++)
            canvas.DrawLine(-reach.X, row * layout.Pitch - reach.Y, reach.X, row * layout.Pitch - reach.Y, line);
        var (origin, tip) = (layout.PlaceOf(OriginOf(layout)), layout.Size / 2);
        using var axis = Brush.Stroke(isNight ? Color.White : Tint.White.Ink, 8);
        canvas.Translate(0, origin.Y);
        Arrow(-reach.X, tip.X);
        canvas.Translate(origin.X, -origin.Y);
        canvas.RotateDegrees(layout.RowsRunDown ? -90 : 90);
        Arrow(-reach.Y, tip.Y);

        void Arrow(float from, float to)
        {
            canvas.DrawLine(from, 0, to, 0, axis);
            canvas.DrawLine(to - 18, -15, to, 0, axis);
            canvas.DrawLine(to - 18, 15, to, 0, axis);
        }
    });

    /// <summary>The brush paints in the grid's own units.</summary>
    private static Picture Paint(string name, CellLayout layout, float margin, Action<SKCanvas> brush)
    {
        var size = layout.Size + new Vector2(margin * 2);
        return Look.Paint($"{name} {layout.Pitch} {layout.First} {layout.RowsRunDown}", size.X, size.Y, canvas =>
        {
            canvas.Translate(size.X / 2, size.Y / 2);
            canvas.Scale(1, -1);
            brush(canvas);
        });
    }
}
