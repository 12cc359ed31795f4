/*
 * Paints rooms and rows of houses: walls, wall patterns, floors, lamps and beams. The methods use
 * the land's own coordinates, from 0 to Width with Floor as the usual foot of a wall, so they
 * belong outside At and Put. Each paints over what is there, so a wall comes first, then its
 * pattern or wainscot, then the floor and the lamps. Many fills go to the canvas without Lit, so
 * the haze set by Far does not reach them. Tiles and Town also draw on the shared dice.
 */
namespace Tolvik.Engine;

public sealed partial class Land
{
    /// <summary>The colour of walls at this hour.</summary>
    public Color Plaster => Light.Sky.Shade(0.3f);

    /// <summary>The colour of floors at this hour; the dark ones are lightened.</summary>
    public Color Flooring => Light.Ground.Shade(Light.Ground.G > 0.8f ? 0 : 0.26f);

    /// <summary>A room's wall, with more light in its middle.</summary>
    public void Wall()
    {
        Band(0, Floor, Light.Sky.Shade(0.12f), Plaster, Light.Sky.Shade(0.5f));
        Canvas.Glow(Width / 2, Floor * 0.7f, Width * 0.62f, Floor * 0.5f, Light.Air.Shade(0.6f).WithAlpha(0.7f));
    }

    /// <summary>Faint stripes on a wall.</summary>
    public void Wallpaper()
    {
        for (var x = 30f; x < Width; x += 120)
            Shape($"M{x} 0h60V{Floor}h-60Z", 0x24FFFFFF);
    }

    /// <summary>Faint joints on a wall: tiles where they are square, else bricks.</summary>
    public void Joints(float wide, float high)
    {
        using var joint = Brush.Fill(0x48FFFFFF);
        // Rows count upwards from the Floor, and the test looks at a row's lower edge, so a row
        // cut by the top is still drawn. With Floor 1000 and high 300, y is 700, 400, 100 and
        // -200. Both sizes must be above zero or the loops do not end.
        for (var row = 1; Floor - (row - 1) * high > 0; row++)
        {
            var y = Floor - row * high;
            Canvas.DrawRect(0, y, Width, 4, joint);
            // Bricks shift odd rows by half: at wide 120 they start at 60, even rows at 0. The
            // uprights begin below the 4 high line, as translucent paint would show brighter where
            // it overlaps.
            for (var x = wide == high ? 0 : row % 2 * wide / 2; x < Width; x += wide)
                Canvas.DrawRect(x, y + 4, 4, high - 4, joint);
        }
    }

    /// <summary>The lower part of a wall in a colour of its own, below a rail.</summary>
    public void Wainscot(float high, Color color)
    {
        // Band takes colours as they are, so they are lit here; Box lights its own.
        Band(Floor - high, Floor, Lit(color).Shade(0.2f), Lit(color));
        // The rails run 20 past both sides to keep their rounded ends out of sight.
        Box(-20, Floor - high - 12, Width + 20, Floor - high + 10, 0xFFFFFF);
        Box(-20, Floor - 26, Width + 20, Floor + 2, 0xFFFFFF);
    }

    /// <summary>Floor of squares that run towards the eye.</summary>
    public void Chequers(Color color, Color other)
    {
        Ground(Floor, color.Shade(0.2f), color);
        // Rows deepen towards the eye: they begin 0, 63, 148 and 255 below the Floor.
        float Y(int row) => Floor + row * (52 + row * 11);
        // Columns are 110 wide at the Floor and widen evenly with depth, so their edges are
        // straight lines that would meet about 647 above it.
        float X(int column, int row) => Width / 2 + column * (110 + (Y(row) - Floor) * 0.17f);
        // Only every second square is painted, starting one column later in odd rows; the base
        // colour serves as the others.
        for (var row = 0; Y(row) < Height; row++)
            for (var i = -8 + row % 2; i < 8; i += 2)
                Shape($"M{X(i, row)} {Y(row)}H{X(i + 1, row)}L{X(i + 1, row + 1)} {Y(row + 1)}H{X(i, row + 1)}Z", other);
        Band(Floor, Floor + 60, Sketch.Deepen(color).WithAlpha(0.3f), Sketch.Deepen(color).WithAlpha(0));
    }

    /// <summary>Wall of square tiles, each a little different.</summary>
    public void Tiles(float top, float bottom, float size, Color color, Color joint)
    {
        using var paint = Brush.Vertical(top, bottom, joint, joint);
        Canvas.DrawRect(0, top, Width, bottom - top, paint);
        for (var y = top; y < bottom; y += size)
            for (var x = 0f; x < Width; x += size)
            {
                using var tile = Brush.Fill(color.Shade(Roll(-0.035f, 0.05f)));
                // The joint colour shows through the gap of 6 between tiles. The last row is cut
                // to what is left: size 100 over a height of 250 gives tiles 94, 94 and 44 high.
                Canvas.DrawRoundRect(x + 3, y + 3, size - 6, Math.Min(size, bottom - y) - 6, 9, 9, tile);
            }
        Canvas.Glow(Width / 2, (top + bottom) / 2, Width * 0.75f, (bottom - top) * 0.6f, Color.White.WithAlpha(0.15f));
    }

    /// <summary>Floor of boards that run towards the eye.</summary>
    public void Boards(float top, Color color)
    {
        Ground(top, color.Shade(0.18f), color, color.Shade(-0.04f));
        using var joint = Brush.Stroke(Sketch.Deepen(color).WithAlpha(0.25f), 4);
        // Joints spread from 0.09 to 0.2 of Width apart: at Width 1000, the one for i = 1 runs
        // from x 590 to 700.
        for (var i = -12; i <= 12; i++)
            Canvas.DrawLine(Width / 2 + i * Width * 0.09f, top, Width / 2 + i * Width * 0.2f, Height, joint);
        Band(top, top + 60, Sketch.Deepen(color).WithAlpha(0.4f), Sketch.Deepen(color).WithAlpha(0));
    }

    /// <summary>Hanging lamp with its cone of light.</summary>
    public void Lamp(float x, float length, Color color)
    {
        // The length reaches to the shade's lower rim. The shade is painted last, so it hides the
        // cord's end and the upper half of the bulb.
        using (var cone = Brush.Vertical(length, length + 620, 0x60FFF3C0, Color.White.WithAlpha(0)))
        using (var beam = Brush.Path($"M{x - 44} {length}H{x + 44}L{x + 240} {length + 620}H{x - 240}Z"))
            Canvas.DrawPath(beam, cone);
        using (var cord = Brush.Stroke(Sketch.Deepen(color).WithAlpha(0.7f), 6))
            Canvas.DrawLine(x, 0, x, length - 60, cord);
        Canvas.Glow(x, length, 90, 60, 0xC0FFF0B0);
        Canvas.Clay(Brush.Oval(x, length, 24, 18), 0xFFF3B0);
        Canvas.Clay(Brush.Path($"M{x - 16} {length - 70}H{x + 16}C{x + 22} {length - 40} {x + 64} {length - 40} {x + 70} {length}H{x - 70}C{x - 64} {length - 40} {x - 22} {length - 40} {x - 16} {length - 70}Z"), color);
    }

    /// <summary>Thin beam of light between two small lamps.</summary>
    public void Beam(float x, float y, float endX, float endY, Color color)
    {
        // The strokes lie on one another, so opacity builds up to about a half in the core and
        // falls off outwards.
        foreach (var (thick, strength) in new[] { (18f, 0.08f), (9f, 0.14f), (3f, 0.38f) })
        {
            using var pen = Brush.Stroke(color.WithAlpha(strength), thick);
            Canvas.DrawLine(x, y, endX, endY, pen);
        }
        Canvas.Clay(Brush.Oval(x, y, 15, 15), color);
        Canvas.Clay(Brush.Oval(endX, endY, 15, 15), color);
    }

    /// <summary>Row of houses with lit windows.</summary>
    public void Town(float ground, float low, float high, Color wall, Color light, float lit)
    {
        for (var x = Roll(-60, 0); x < Width;)
        {
            // Widths run from 120 to 222 in steps of 34, the spacing of windows, so each house
            // holds 3 to 6 whole columns.
            var (width, top) = (MathF.Round(Roll(3, 6)) * 34 + 18, ground - Roll(low, high));
            // The body reaches down to Height, past the ground line, so the ground has to be
            // painted afterwards.
            using (var body = Brush.Vertical(top, ground, wall.Shade(0.12f), wall))
                Canvas.DrawRoundRect(x, top, width, Height - top, 8, 8, body);
            if (Roll(0, 1) < 0.35f)
                Canvas.Limb($"M{x + width / 2} {top}V{top - 54}", 7, wall.Shade(0.1f));
            using var window = Brush.Fill(light);
            for (var y = top + 26; y < ground - 20; y += 44)
                for (var column = x + 15; column < x + width - 22; column += 34)
                {
                    // At 0 no window is lit, at 1 all are. A lit one takes a second roll, so
                    // changing this share also shifts every later roll.
                    window.Color = (Roll(0, 1) < lit ? light.Shade(Roll(-0.15f, 0.3f)) : wall.Shade(-0.25f)).ToSkia();
                    Canvas.DrawRoundRect(column, y, 20, 26, 4, 4, window);
                }
            x += width + Roll(4, 16);
        }
    }
}
