using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>What lies under the sand. Every fossil is painted on its slab of stone, with a line between any two squares.</summary>
static class FossilArt
{
    /// <summary>How many pictures there are of each size.</summary>
    public const int Kinds = 3;

    /// <summary>The pictures are drawn with squares of this size.</summary>
    private const float Square = 100;

    private static readonly Color Bone = 0xFFF0D2, Slab = 0x8A5A42, Hollow = 0x6E4434;

    /// <summary>As it lies when it isn't upright.</summary>
    /// <param name="hasSquares">Without them the picture tells what to look for, but not how large it is.</param>
    public static Picture Of(Fossil fossil, int kind, float pitch, bool hasSquares = true)
    {
        var (columns, rows) = fossil.Size;
        return Look.Paint($"fossil {fossil.Area} {kind} {pitch} {hasSquares}", columns * pitch, rows * pitch, canvas =>
        {
            canvas.Scale(pitch / Square);
            var (width, height) = (columns * Square, rows * Square);
            canvas.Clay(Brush.Rounded(3, 3, width - 3, height - 3, 22), Slab, 6, strength: 0.6f);
            canvas.Save();
            if (fossil.Area == 24)
                canvas.Scale(2);
            Paint(canvas, fossil.Area, kind);
            canvas.Restore();
            if (!hasSquares)
                return;
            // The dark edge shows the line on bones too.
            using var edge = Brush.Stroke(Hollow, 8);
            using var line = Brush.Stroke(Color.White, 4);
            foreach (var pen in new[] { edge, line })
            {
                for (var column = 1; column < columns; column++)
                    canvas.DrawLine(column * Square, 8, column * Square, height - 8, pen);
                for (var row = 1; row < rows; row++)
                    canvas.DrawLine(8, row * Square, width - 8, row * Square, pen);
            }
        });
    }

    private static void Paint(SKCanvas canvas, int area, int kind)
    {
        Action<SKCanvas> fossil = (area, kind) switch
        {
            (2, 0) => Thighbone,
            (2, 1) => Fish,
            (2, _) => Fern,
            (8, _) => Sauropod,
            (_, 0) => Skull,
            (_, 1) => Ammonites,
            _ => Trilobite,
        };
        fossil(canvas);
    }

    private static void Thighbone(SKCanvas canvas)
    {
        foreach (var (x, y) in new[] { (36, 34), (36, 66), (164, 34), (164, 66) })
            canvas.Clay(Brush.Oval(x, y, 21, 20), Bone, 5);
        canvas.Limb("M42 50H158", 30, Bone);
    }

    private static void Fish(SKCanvas canvas)
    {
        canvas.Limb("M50 50H150", 12, Bone);
        for (var rib = 0; rib < 5; rib++)
            canvas.Limb($"M{76 + rib * 15} {18 + rib * 3}Q{90 + rib * 15} 50 {76 + rib * 15} {82 - rib * 3}", 9, Bone);
        canvas.Clay(Brush.Path("M64 14Q18 20 11 52Q20 82 64 86Q74 50 64 14Z"), Bone, 6);
        canvas.Clay(Brush.Path("M138 50Q158 18 190 13Q174 50 190 87Q158 82 138 50Z"), Bone, 5);
        Hole(canvas, 42, 42, 8);
    }

    private static void Fern(SKCanvas canvas)
    {
        canvas.Limb("M20 54Q100 40 186 50", 10, Bone);
        for (var leaf = 0; leaf < 7; leaf++)
        {
            var (x, length) = (36 + leaf * 21, 36 - Math.Abs(leaf - 2) * 3);
            canvas.Limb($"M{x} 50q10-{length / 2} 18-{length}M{x} 52q12 {length / 2} 20 {length}", 14, Bone);
        }
    }

    private static void Skull(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M12 88C10 24 40 10 92 10C150 10 180 44 236 52Q290 60 290 98 290 122 262 122H46Q14 122 12 88Z"), Bone, 10);
        canvas.Clay(Brush.Path("M30 138L262 134Q290 134 288 156Q282 190 236 190L52 190Q14 190 12 160Q12 140 30 138Z"), Bone, 8);
        for (var tooth = 0; tooth < 8; tooth++)
            canvas.Clay(Brush.Path($"M{110 + tooth * 20} 118h16l-8 24Z"), 0xFFFFFF, 2);
        Hole(canvas, 100, 64, 25);
        Hole(canvas, 172, 76, 14);
        Hole(canvas, 260, 82, 8);
        Leaf(canvas, 193, 24, 4);
    }

    /// <summary>A large one with two young ones.</summary>
    private static void Ammonites(SKCanvas canvas)
    {
        const float size = 95, halfTurn = 0.71f;
        foreach (var (x, y, scale) in new[] { (100, 100, 1f), (248, 52, 0.47f), (248, 148, 0.47f) })
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(scale);
            canvas.Clay(Brush.Path("M0-95C70-95 95-70 95 0S70 95 0 95S-95 70-95 0S-70-95 0-95Z"), Bone, 12);
            using var groove = Brush.Stroke(Hollow, 7);
            canvas.Draw("M92 0A79 79 0 0 0-66 0A57 57 0 0 0 48 0A41 41 0 0 0-34 0A29 29 0 0 0 24 0A20 20 0 0 0-16 0", groove);
            // From each turn of the groove to the next one around it.
            using var ridge = Brush.Stroke(Hollow.WithAlpha(0.4f), 5);
            for (var angle = 2.2f; angle < 9; angle += 0.36f)
            {
                var inner = size * MathF.Pow(halfTurn, angle / MathF.PI);
                var outer = Math.Min(size, inner / halfTurn / halfTurn);
                var (sin, cos) = MathF.SinCos(-angle);
                canvas.DrawLine(cos * (inner + 9), sin * (inner + 9), cos * (outer - 9), sin * (outer - 9), ridge);
            }
            canvas.Restore();
        }
    }

    private static void Trilobite(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M66 14C22 14 10 46 10 100C10 154 22 186 66 186Q90 100 66 14Z"), Bone, 8);
        for (var rib = 0; rib < 6; rib++)
        {
            var (x, half) = (84 + rib * 22, 74 + rib);
            canvas.Limb($"M{x - 16} {100 - half}Q{x + 8} {110 - half} {x + 8} 100Q{x + 8} {90 + half} {x - 16} {100 + half}", 18, Bone);
        }
        canvas.Clay(Brush.Path("M150 8C284-1 291 34 291 100C291 166 284 201 150 192Q208 164 208 100Q208 36 150 8Z"), Bone, 10);
        canvas.Limb("M50 100H236", 40, Bone);
        Hole(canvas, 240, 52, 10);
        Hole(canvas, 240, 148, 10);
    }

    /// <summary>Between two small ferns.</summary>
    public static void Sauropod(SKCanvas canvas)
    {
        canvas.Limb("M82 182C30 190 6 172 30 138C56 100 100 62 150 54C200 48 244 60 274 78C306 96 320 68 334 44", 24, Bone);
        for (var rib = 0; rib < 5; rib++)
            canvas.Limb($"M{160 + rib * 20} {58 + rib * 3}q20 36 2 {70 - Math.Abs(rib - 2) * 5}", 12, Bone);
        foreach (var x in new[] { 142, 266 })
        {
            canvas.Limb($"M{x} 78Q{x - 16} 112 {x} 140L{x - 6} 178", 20, Bone);
            canvas.Limb($"M{x - 8} 182H{x + 20}", 16, Bone);
        }
        canvas.Clay(Brush.Path("M312 44C306 14 340 6 364 20Q392 28 388 46Q380 62 350 60Q318 64 312 44Z"), Bone, 6);
        Hole(canvas, 344, 32, 6);
        Leaf(canvas, 7, 80, -38);
        Leaf(canvas, 308, 186, -44);
    }

    /// <summary>A small fern beside a larger fossil. Its stalk begins here.</summary>
    private static void Leaf(SKCanvas canvas, float x, float y, float turned)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(turned);
        canvas.Scale(0.52f);
        canvas.Translate(0, -50);
        Fern(canvas);
        canvas.Restore();
    }

    private static void Hole(SKCanvas canvas, float x, float y, float radius)
    {
        using var dark = Brush.Fill(Hollow);
        canvas.DrawCircle(x, y, radius, dark);
    }
}
