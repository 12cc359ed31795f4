/*
 * Paints the stage pictures of the solids game in code and gives each kind of solid its colour and
 * its 3D shape. Workshop, Projector, Hologram and Lid each hand Look.Paint a name, a size and a
 * drawing routine; Workshop leaves its round window and its four shelves to helpers. Coordinates
 * start at a picture's upper left corner, with y down. Some numbers are shared: the beam's foot
 * has the lens's radii, and the shelves pair Toys with CombineSolidsRules.Solids by index.
 */
using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CombineSolids;

/// <summary>The toy workshop at night, its projector, and the colours of the solids.</summary>
static class CombineSolidsArt
{
    /// <summary>All solids of light look alike: only the shape tells which one is asked for.</summary>
    public static readonly Color Ghost = 0xE02A62C4, LitGhost = 0xF08FE6FF, GhostLines = 0xB8F6FF;
    /// <summary>
    /// Tints for the white Hologram: the game sets Beam before a question and fades to one of the
    /// other two once the answer is judged.
    /// </summary>
    public static readonly Color Beam = 0x5FD8FF, HappyBeam = 0xB4FF8A, SadBeam = 0xB79CFF;

    /// <summary>Cone, cube, cuboid and cylinder as flat toys that stand on (0, 0).</summary>
    private static readonly string[] Toys =
    [
        "M0-92L42-10A42 12 0 0 1-42-10Z", "M-44 0V-64L-24-82H42V-18L22 0Z", "M-66 0V-40L-46-58H66V-18L46 0Z", "M-34-76A34 11 0 0 1 34-76V-10A34 11 0 0 1-34-10Z",
    ];

    /// <summary>
    /// The last arm serves CYLINDER, so a further ShapeType would come out yellow here and as a box
    /// in Shape.
    /// </summary>
    public static Color ColorOf(ShapeType solid) => solid switch
    {
        ShapeType.CONE => 0xFFA53D,
        ShapeType.CUBE => 0xFF6FA8,
        ShapeType.CUBOID => 0x62DB62,
        _ => 0xFFDD45,
    };

    /// <summary>
    /// Cones and cylinders take only X and Y from the size; Z counts for cube and cuboid alone.
    /// </summary>
    public static SolidShape Shape(ShapeType solid, Vector3 size) => solid switch
    {
        ShapeType.CONE => SolidShape.Cone(size.X, size.Y),
        ShapeType.CYLINDER => SolidShape.Cylinder(size.X, size.Y),
        _ => SolidShape.Cuboid(size.X, size.Y, size.Z),
    };

    public static Picture Workshop => Look.Paint("toy workshop", 1080, 1920, canvas =>
    {
        using (var wall = Brush.Vertical(0, 1300, 0x1B1650, 0x2C2478, 0x46339C))
            canvas.DrawRect(0, 0, 1080, 1920, wall);
        Window(canvas);
        foreach (var (i, (x, y)) in new (float, float)[] { (-30, 560), (910, 640), (-30, 820), (910, 900) }.Index())
            Shelf(canvas, x, y, i);
        // The curve's middle lies halfway between its ends at 1270 and its control point at 1210,
        // so at 1240, where this gradient starts.
        using (var floor = Brush.Vertical(1240, 1920, 0x6A48C4, 0x7A3FA8, 0x5A2C88))
            canvas.Draw("M0 1270Q540 1210 1080 1270V1920H0Z", floor);
        using (var edge = Brush.Stroke(0x70C7A8FF, 8))
            canvas.Draw("M0 1270Q540 1210 1080 1270", edge);
        canvas.Glow(540, 1330, 560, 130, 0x505FD8FF);
    }, sharpest: 1.5f);

    public static Picture Projector => Look.Paint("solids projector", 620, 200, canvas =>
    {
        canvas.Shadow(310, 170, 600);
        canvas.Clay(Brush.Path("M30 66V118A280 62 0 0 0 590 118V66Z"), 0x8C94D8, 16);
        canvas.Clay(Brush.Oval(310, 66, 280, 60), 0xE4E8FF, 12);
        using (var lens = Brush.Radial(310, 64, 240, 0xFFFFFF, 0x8DEEFF, 0x2F8FE0))
            canvas.DrawOval(310, 64, 232, 42, lens);
        // One lamp for each solid, 90 apart: four of them run from 175 to 445, centred on 310. The
        // middle two sit 6 lower to follow the bulge of the front.
        foreach (var (i, solid) in CombineSolidsRules.Solids.Index())
            canvas.Clay(Brush.Oval(175 + i * 90, i is 1 or 2 ? 152 : 146, 15, 13), ColorOf(solid));
    });

    /// <summary>White, to be tinted; it rises from the lens at its lower edge.</summary>
    public static Picture Hologram => Look.Paint("projector beam", 900, 940, canvas =>
    {
        // The foot is the lower half of an oval around (450, 898) with the lens's radii, 232 by
        // 42, so it ends at 940, the picture's lower edge.
        using var beam = Brush.Path("M10 0H890L682 898A232 42 0 0 1 218 898Z");
        using var light = Brush.Vertical(0, 940, Color.Clear, 0x20FFFFFF, 0x30FFFFFF, 0x80FFFFFF);
        canvas.DrawPath(beam, light);
        using var rim = Brush.Vertical(0, 900, Color.Clear, 0xC0FFFFFF).Stroked(5);
        canvas.Draw("M10 0L218 898M890 0L682 898", rim);
        // Clipping waits until the rim is drawn, as it would cut off the outer half of that
        // stroke; the curved lines below need it, since they run the full width.
        canvas.ClipPath(beam, antialias: true);
        using var line = Brush.Vertical(0, 940, Color.Clear, 0x24FFFFFF).Stroked(4);
        for (var y = 20; y < 900; y += 30)
            canvas.Draw($"M0 {y}Q450 {y + 110} 900 {y}", line);
    }, sharpest: 1);

    /// <summary>A round lid, wide enough for the stage's corners, with toys all over it.</summary>
    public static Picture Lid => Look.Paint("workshop lid", 2300, 2300, canvas =>
    {
        // The radius of 1150 exceeds half the diagonal of a 1080 by 1920 stage, about 1102.
        using var disc = Brush.Oval(1150, 1150, 1150, 1150);
        canvas.ClipPath(disc, antialias: true);
        using var dark = Brush.Radial(1150, 1150, 1150, 0x2A2270, 0x120E38);
        canvas.DrawPath(disc, dark);
        using var toy = Brush.Fill(0x22B9A8FF);
        for (var i = 0; i < 121; i++)
        {
            canvas.Save();
            // Eleven rows of eleven, each odd row half a column to the left: toy 12 is in column 1
            // of row 1, at x 230 - 115 = 115 and y 220.
            canvas.Translate(i % 11 * 230 - i / 11 % 2 * 115, i / 11 * 220);
            // Tilts run from -25 to 24 degrees and are the same at each painting: toy 1 gets 37 -
            // 25 = 12.
            canvas.RotateDegrees(i * 37 % 50 - 25);
            canvas.Draw(Toys[i % Toys.Length], toy);
            canvas.Restore();
        }
    }, sharpest: 0.5f);

    private static void Window(SKCanvas canvas)
    {
        canvas.Clay(Brush.Oval(540, 820, 424, 424), 0x453AA6, 14);
        using (var night = Brush.Vertical(420, 1220, 0x0E0C34, 0x1B1A5E))
            canvas.DrawCircle(540, 820, 396, night);
        using var star = Brush.Fill(0x90FFFFFF);
        for (var i = 1; i < 46; i++)
        {
            // Turning 2.4 radians, close to the golden angle, keeps the stars from lining up in
            // spokes; the square root below spreads them evenly over the disc.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var far = 380 * MathF.Sqrt(i / 46f);
            canvas.DrawCircle(540 + cos * far, 820 + sin * far, 1.5f + i % 3, star);
        }
    }

    /// <summary>Its toys stand in the dusk, so that no child takes them for pieces.</summary>
    private static void Shelf(SKCanvas canvas, float x, float y, int index)
    {
        canvas.Save();
        // Centres the toy on the part of the shelf inside the picture: the left plank shows from 0
        // to 134 and its toy stands at 66, the right one from 946 to 1080 with its toy at 1014.
        canvas.Translate(x + (x < 0 ? 96 : 104), y);
        canvas.Scale(0.85f);
        canvas.Clay(Brush.Path(Toys[index]), Color.Lerp(ColorOf(CombineSolidsRules.Solids[index]), 0x3A2E90, 0.68f));
        canvas.Restore();
        canvas.Clay(Brush.Rounded(x + (x < 0 ? 0 : 36), y, x + (x < 0 ? 164 : 200), y + 20, 10), 0x5A4AB8);
    }
}
