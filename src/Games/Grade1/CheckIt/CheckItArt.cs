using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>What the statements are shown on.</summary>
public static class CheckItArt
{
    public const int DotsWidth = 420, DotsHeight = 270;

    /// <summary>So many dots of a group have the first colour, and all further ones the second.</summary>
    public const int DotsAlike = 5;

    public static readonly Color LaterDots = Velvet;

    private const uint Wood = 0xC98349, Brass = 0xFFC93D, Velvet = 0xB8487A, Steel = 0x8E9BD8;

    private static readonly uint[] AmberColors = [0xFFA010, 0xFF8620, 0xFFB818];

    public static int Ambers => AmberColors.Length;

    public static Picture Shelf(int places, int gap) => Look.Paint("keepsake shelf", places * gap + 50, 130, canvas =>
    {
        var width = places * gap + 50;
        canvas.Shadow(width / 2f, 112, width);
        foreach (var x in new[] { 70, width - 70 })
            canvas.Clay(Brush.Rounded(x - 22, 60, x + 22, 116, 12), 0x9A5F33);
        canvas.Clay(Brush.Rounded(2, 46, width - 2, 88, 18), Wood);
        for (var x = 25 + gap / 2; x < width - gap / 2; x += gap)
            canvas.Clay(Brush.Oval(x, 46, 54, 20), Velvet);
    });

    /// <summary>A glass chamber between a cap and a foot.</summary>
    public static Picture Scanner => Look.Paint("shape scanner", 700, 780, canvas =>
    {
        canvas.Shadow(350, 752, 720);
        using var glass = Brush.Vertical(100, 660, 0xFFFFFF, 0xDDF1FF);
        canvas.DrawRoundRect(new SKRect(50, 90, 650, 670), 40, 40, glass);
        using var grid = Brush.Stroke(0x305FBCF0, 3);
        for (var step = 110; step < 650; step += 60)
            canvas.Draw($"M{step} 100V660M50 {step + 30}H650", grid);
        foreach (var x in new[] { 22, 634 })
            canvas.Clay(Brush.Rounded(x, 90, x + 44, 680, 20), Steel);
        canvas.Clay(Brush.Oval(350, 44, 56, 42), Brass);
        canvas.Shine(332, 24, 30, 14);
        canvas.Clay(Brush.Rounded(4, 44, 696, 124, 38), Tint.Red.Lower);
        canvas.Clay(Brush.Rounded(2, 644, 698, 758, 44), Tint.Red.Lower);
        for (var x = 130; x < 600; x += 110)
            canvas.Clay(Brush.Oval(x, 696, 19, 19), x % 220 == 130 ? Brass : 0xFFF6E4);
    });

    public static Picture ScannerBeam => Look.Paint("scanner beam", 660, 70, canvas =>
    {
        using var light = Brush.Vertical(0, 70, 0x0040D8FF, 0xC040D8FF, 0x0040D8FF);
        canvas.DrawRect(30, 0, 600, 70, light);
        canvas.Clay(Brush.Rounded(2, 8, 62, 62, 18), Brass);
        canvas.Clay(Brush.Rounded(598, 8, 658, 62, 18), Brass);
    });

    /// <summary>The head of a tower, with a niche for the clock.</summary>
    public static Picture Tower(Tint roof) => Look.Paint($"clock tower {roof.Name}", 740, 890, canvas =>
    {
        canvas.Shadow(370, 864, 760);
        canvas.Clay(Brush.Rounded(44, 170, 696, 850, 24), 0xF7D9A8, strength: 0.6f);
        foreach (var top in new[] { 236, 296, 706, 766 })
        {
            var length = top is 236 or 766 ? 104 : 64;
            canvas.Clay(Brush.Rounded(38, top, 38 + length, top + 52, 12), 0xE59A6A);
            canvas.Clay(Brush.Rounded(702 - length, top, 702, top + 52, 12), 0xE59A6A);
        }
        using var niche = Brush.Vertical(240, 800, 0xC98F58, 0xEBC48C);
        canvas.DrawCircle(370, 522, 274, niche);
        canvas.Clay(Brush.Rounded(14, 820, 726, 872, 22), Wood);
        canvas.Clay(Brush.Path("M20 200Q220 160 370 34Q520 160 720 200Z"), roof.Lower);
        canvas.Clay(Brush.Rounded(2, 182, 738, 226, 22), roof.Lip);
        canvas.Clay(Brush.Oval(370, 28, 26, 26), Brass);
        canvas.Clay(Brush.Path("M334 166Q346 150 346 128Q348 104 370 104Q392 104 394 128Q394 150 406 166Z"), Brass);
    });

    /// <summary>A cut stone. A leaf and bubbles are caught near its rim; its flat middle is left for the statement.</summary>
    public static Picture Amber(int cut) => Look.Paint($"amber {cut}", 860, 420, canvas =>
    {
        var (color, corner) = ((Color)AmberColors[cut], 130 + 30 * cut);
        SKPoint[] rim = [new(corner, 4), new(860 - corner, 4), new(856, 140), new(856, 280), new(860 - corner, 416), new(corner, 416),
            new(4, 280), new(4, 140)];
        var table = Array.ConvertAll(rim, point => new SKPoint(430 + (point.X - 430) * 0.91f, 210 + (point.Y - 210) * 0.68f));
        float[] lights = [0.45f, 0.15f, -0.08f, -0.24f, -0.14f, -0.04f, 0.2f, 0.6f];
        using var edge = Brush.Stroke(0xA0FFF3C4, 4);
        for (var side = 0; side < rim.Length; side++)
        {
            var next = (side + 1) % rim.Length;
            using var facet = Brush.Fill(color.Shade(lights[side]));
            Facet([rim[side], rim[next], table[next], table[side]], facet);
        }
        using var face = Brush.Vertical(70, 350, 0xFFF0B0, color.Shade(0.45f));
        Facet(table, face);
        using var caught = Brush.Fill(0x70A85A10);
        canvas.Draw("M580 340Q596 286 676 292Q662 348 580 340Z", caught);
        using var bubble = Brush.Stroke(0xC0FFFFFF, 4);
        foreach (var (x, y, radius) in new[] { (220, 316, 15), (256, 332, 8), (640, 104, 12), (606, 92, 7) })
            canvas.DrawCircle(x, y, radius, bubble);

        void Facet(SKPoint[] corners, SKPaint paint)
        {
            var outline = $"M{string.Join('L', corners.Select(point => $"{(int)point.X} {(int)point.Y}"))}Z";
            canvas.Draw(outline, paint);
            canvas.Draw(outline, edge);
        }
    });

    /// <summary>
    /// Each group lies on a strip of its own: a row, or a column where there are more groups than dots in one. Five of a group have
    /// one colour, so that they needn't be counted one by one.
    /// </summary>
    public static Picture Dots(int groups, int each)
    {
        const int largest = 100;
        var areRows = groups <= each;
        var (columns, rows) = areRows ? (each, groups) : (groups, each);
        var pitch = Math.Min(largest, Math.Min(DotsWidth / columns, DotsHeight / rows));
        return Look.Paint($"{groups} groups of {each} dots", columns * pitch, rows * pitch, canvas =>
        {
            using var strip = Brush.Fill(0xFFBFDDF8);
            for (var group = 0; group < groups; group++)
            {
                var (start, end, round) = ((group + 0.06f) * pitch, (group + 0.94f) * pitch, pitch * 0.4f);
                canvas.DrawRoundRect(
                    areRows ? new SKRect(0, start, each * pitch, end) : new SKRect(start, 0, end, each * pitch), round, round, strip);
                for (var dot = 0; dot < each; dot++)
                {
                    var (along, across) = ((dot + 0.5f) * pitch, (group + 0.5f) * pitch);
                    canvas.Clay(Brush.Oval(areRows ? along : across, areRows ? across : along, pitch * 0.36f, pitch * 0.36f),
                        dot < DotsAlike ? AmberColors[0] : LaterDots, pitch * 0.06f);
                }
            }
        });
    }

    /// <summary>Six dots, all in pairs, and below them seven, of which one is left over.</summary>
    public static Picture EvenAndOdd => Look.Paint("even and odd", 540, 580, canvas =>
    {
        const int pitch = 135;
        PaintPairs(6, top: 0);
        PaintPairs(7, top: 580 - 2 * pitch);

        void PaintPairs(int count, int top)
        {
            for (var i = 0; i < count; i++)
            {
                var (left, row, isAlone) = (i / 2 * pitch, i % 2, i % 2 == 0 && i == count - 1);
                using var ring = Brush.Fill(isAlone ? 0xFFFFC98A : 0xFFBFDDF8);
                if (row == 0)
                    canvas.DrawRoundRect(left + 4, top, pitch - 8, isAlone ? pitch : 2 * pitch, 54, 54, ring);
                canvas.Clay(Brush.Oval(left + pitch / 2f, top + (row + 0.5f) * pitch, 50, 50), isAlone ? LaterDots : AmberColors[0], 8);
            }
        }
    });

    /// <summary>An open case on a column. Its dark lining makes the amber shine.</summary>
    public static Picture Showcase => Look.Paint("amber showcase", 1000, 860, canvas =>
    {
        canvas.Shadow(500, 832, 620);
        canvas.Clay(Brush.Path("M380 540H620Q580 680 640 800H360Q420 680 380 540Z"), 0x9A5F33);
        canvas.Clay(Brush.Rounded(290, 782, 710, 840, 26), Wood);
        canvas.Clay(Brush.Rounded(2, 2, 998, 578, 90), Wood);
        using var lining = Brush.Radial(500, 290, 560, 0x9A4A9C, 0x45245F);
        canvas.DrawRoundRect(new SKRect(30, 30, 970, 550), 66, 66, lining);
        foreach (var (x, y) in new[] { (76, 76), (924, 76), (76, 504), (924, 504) })
            canvas.Clay(Brush.Oval(x, y, 15, 15), Brass);
    });

    /// <summary>A wide reading glass. Its lens lies in the picture's middle.</summary>
    public static Picture Glass => Look.Paint("reading glass", 1060, 960, canvas =>
    {
        canvas.Clay(Brush.Thick("M210 700L170 760", 40), Brass);
        canvas.Clay(Brush.Thick("M170 760L80 912", 70), Tint.Teal.Lip);
        using var lens = Brush.Fill(0x14FFFFFF);
        canvas.DrawRoundRect(new SKRect(60, 236, 1000, 724), 220, 220, lens);
        canvas.Clay(Brush.Thick("M280 236H780A220 244 0 0 1 780 724H280A220 244 0 0 1 280 236Z", 28), Tint.Teal.Lower, 8);
        using var gleam = Brush.Stroke(0xA0FFFFFF, 14);
        canvas.Draw("M116 400Q140 310 226 286", gleam);
    });

    public static Picture Easel => Look.Paint("picture easel", 940, 940, canvas =>
    {
        canvas.Shadow(470, 912, 760, 0.25f);
        foreach (var leg in new[] { "M440 30L200 900", "M500 30L740 900" })
            canvas.Clay(Brush.Thick(leg, 46), 0x9A5F33);
        canvas.Clay(Brush.Rounded(20, 64, 920, 730, 50), Wood);
        canvas.Clay(Brush.Rounded(56, 100, 884, 696, 30), 0x9A5F33, strength: 0.3f);
        canvas.Clay(Brush.Rounded(2, 716, 938, 766, 24), Wood);
    });
}
