using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>
/// Five makes of ship, all flying to the right. Each colour has a mark of its own, and is lighter or darker than the others, for a
/// child who can't tell them apart.
/// </summary>
static class ShipArt
{
    public const int Width = 240, Height = 124;

    /// <summary>At this scale a ship fills a narrow lane.</summary>
    public const float OnRoad = 0.65f;

    private static readonly Color[] Paints = [0x62DB72, 0x45B4FF, 0x7A30E0, 0xC81828, 0xFFDC26];

    private static readonly Make[] Makes =
    [
        // A rocket, a saucer, a van, a ringed ball and a dart.
        new("M40 38Q150-2 230 62Q150 126 40 86Z", "M100 36Q70 4 30 8L48 50V74L30 116Q70 120 100 88Z", new(152, 60), new(92, 62)),
        new("M30 78C30 44 232 44 232 78C232 122 30 122 30 78Z", "M78 62C78-10 186-10 186 62Z", new(132, 36), new(132, 88)),
        new("M66 22H160Q214 26 228 78Q230 102 200 102H66Q42 102 42 78V46Q42 22 66 22Z",
            "M66 8H130V30H66ZM58 96H116V116H58ZM146 96H204V116H146Z", new(166, 56), new(92, 62)),
        new("M54 62C54 -2 208 -2 208 62S54 126 54 62Z", "M40 82C30 56 230 16 236 44S50 110 40 82Z", new(162, 56), new(100, 64)),
        new("M34 18Q176-14 236 64Q176 138 34 108Q56 62 34 18Z",
            "M120 30L20 4L44 62L20 120L120 96Z", new(166, 56), new(90, 64), Face: 1.35f),
    ];

    public static Picture Ship(int make, ShipColor color) => Look.Paint($"highway ship {make} {color}", Width, Height, canvas =>
    {
        var ((hull, fins, window, mark, face), paint) = (Makes[make - 1], Paints[(int)color]);
        canvas.Clay(Brush.Path("M62 50Q24 48 2 68Q24 88 62 84Z"), 0xFFF3D0);
        using var edge = Brush.Stroke(Tint.Night.Lower, 10);
        canvas.Draw(fins, edge);
        canvas.Draw(hull, edge);
        canvas.Clay(Brush.Path(fins), Sketch.Deepen(paint), 6);
        canvas.Clay(Brush.Path(hull), paint, 12);
        canvas.Clay(Brush.Oval(window.X, window.Y, 28 * face, 26 * face), Color.White, 4);
        canvas.Eyes(window.X + 2, window.Y, gap: 22 * face, radius: 11 * face, Mood.Happy);
        using var ink = Brush.Fill(paint.Luminance > 0.3f ? Tint.Night.Lower : Color.White);
        using var shape = Mark(color);
        canvas.Translate(mark);
        canvas.Scale(face);
        canvas.DrawPath(shape, ink);
    });

    private static SKPath Mark(ShipColor color) => color switch
    {
        ShipColor.Green => Brush.Polygon(0, 3, 22, 3),
        ShipColor.Blue => Brush.Oval(0, 0, 15, 15),
        ShipColor.Purple => Brush.Polygon(0, 0, 20, 4),
        ShipColor.Red => Brush.Path("M0 17c-38-24-10-46 0-25c10-21 38 1 0 25Z"),
        _ => Brush.Polygon(0, 0, 21, 5, inner: 0.5f),
    };

    /// <param name="Face">How large its eyes and its mark are. The last make flies in the narrowest lanes.</param>
    private sealed record Make(string Hull, string Fins, SKPoint Window, SKPoint Mark, float Face = 1);
}
