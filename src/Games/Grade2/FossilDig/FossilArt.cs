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
            using var line = Brush.Stroke(Color.White.WithAlpha(0.75f), 5);
            for (var column = 1; column < columns; column++)
                canvas.DrawLine(column * Square, 5, column * Square, height - 5, line);
            for (var row = 1; row < rows; row++)
                canvas.DrawLine(5, row * Square, width - 5, row * Square, line);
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
            (_, 1) => Ammonite,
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
        canvas.Limb("M50 50H150", 9, Bone);
        for (var rib = 0; rib < 5; rib++)
            canvas.Limb($"M{78 + rib * 15} {24 + rib * 4}Q{88 + rib * 15} 50 {78 + rib * 15} {76 - rib * 4}", 7, Bone);
        canvas.Clay(Brush.Path("M64 18Q20 22 14 52Q22 80 64 82Q74 50 64 18Z"), Bone, 6);
        canvas.Clay(Brush.Path("M144 50L186 18Q174 50 186 82Z"), Bone, 5);
        Hole(canvas, 42, 42, 8);
    }

    private static void Fern(SKCanvas canvas)
    {
        canvas.Limb("M16 58Q100 34 184 50", 8, Bone);
        for (var leaf = 0; leaf < 7; leaf++)
        {
            var (x, length) = (40 + leaf * 20, 34 - Math.Abs(leaf - 2) * 4);
            canvas.Limb($"M{x} 50q10-{length / 2} 18-{length}M{x} 52q12 {length / 2} 20 {length}", 10, Bone);
        }
    }

    private static void Skull(SKCanvas canvas)
    {
        canvas.Clay(Brush.Path("M30 96C22 40 84 14 140 26C196 30 268 56 278 96Q284 122 256 122L60 124Q34 124 30 96Z"), Bone, 10);
        canvas.Clay(Brush.Path("M56 138L244 132Q262 134 256 152Q214 184 120 178Q52 176 46 152Z"), Bone, 8);
        for (var tooth = 0; tooth < 8; tooth++)
            canvas.Clay(Brush.Path($"M{98 + tooth * 20} 118h16l-8 24Z"), 0xFFFFFF, 2);
        Hole(canvas, 96, 72, 26);
        Hole(canvas, 166, 76, 14);
        Hole(canvas, 250, 82, 8);
    }

    private static void Ammonite(SKCanvas canvas)
    {
        const string shell = "M150 14C232 14 272 54 276 104C280 150 262 184 232 182Q214 178 222 154"
            + "C214 176 186 188 150 188C74 188 26 150 26 100C26 50 74 14 150 14Z";
        canvas.Clay(Brush.Path(shell), Bone, 12);
        using var groove = Brush.Stroke(Hollow, 9);
        canvas.Draw("M222 152C240 96 204 50 146 50C92 50 66 80 70 112C74 142 108 156 140 150"
            + "C172 146 186 120 176 100C166 82 134 80 126 98C120 112 132 122 144 118", groove);
        using var ridge = Brush.Stroke(Hollow.WithAlpha(0.45f), 6);
        canvas.Draw("M98 26L106 52M150 18V46M204 28L194 58M250 62L224 82M42 70L72 86M40 130L72 124M80 170L98 148M136 184L138 154", ridge);
    }

    private static void Trilobite(SKCanvas canvas)
    {
        for (var segment = 6; segment >= 0; segment--)
        {
            var (x, half) = (104 + segment * 25, 78 - segment * 8);
            canvas.Clay(Brush.Rounded(x, 100 - half, x + 34, 100 + half, 16), Bone, 5);
        }
        canvas.Clay(Brush.Path("M120 12C60 8 20 50 20 100C20 150 60 192 120 188Q104 100 120 12Z"), Bone, 10);
        canvas.Limb("M70 100H272", 22, Bone);
        Hole(canvas, 66, 62, 11);
        Hole(canvas, 66, 138, 11);
    }

    public static void Sauropod(SKCanvas canvas)
    {
        canvas.Limb("M12 150C40 96 92 76 150 74C200 72 244 84 276 92C306 96 322 62 336 40", 14, Bone);
        for (var rib = 0; rib < 6; rib++)
            canvas.Limb($"M{156 + rib * 19} {78 + rib}q16 26 2 {50 - Math.Abs(rib - 2) * 5}", 8, Bone);
        foreach (var x in new[] { 146, 262 })
        {
            canvas.Limb($"M{x} 88Q{x - 16} 116 {x} 138L{x - 6} 178", 15, Bone);
            canvas.Limb($"M{x - 8} 180H{x + 14}", 13, Bone);
        }
        canvas.Clay(Brush.Path("M318 44C312 18 344 10 366 22Q392 28 388 44Q380 58 350 56Q324 58 318 44Z"), Bone, 6);
        Hole(canvas, 346, 32, 6);
    }

    private static void Hole(SKCanvas canvas, float x, float y, float radius)
    {
        using var dark = Brush.Fill(Hollow);
        canvas.DrawCircle(x, y, radius, dark);
    }
}
