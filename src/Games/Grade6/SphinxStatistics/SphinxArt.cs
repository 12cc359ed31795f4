using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>A stone sphinx with a striped cloth on its head. Its eyes and mouth move, so they are pictures of their own.</summary>
static class SphinxArt
{
    public const int HeadWidth = 960, HeadHeight = 770, EyeGap = 230, EyesHeight = 170, MouthWidth = 360, MouthHeight = 190;

    private const int EyesWidth = 440, EyeSize = 66;

    private static readonly Color Stone = 0xF2B878, Gold = 0xFFCB3D, Lapis = 0x3550B8, Dark = 0x2A1F4A;

    public static Picture Head => Look.Paint("sphinx head", HeadWidth, HeadHeight, canvas =>
    {
        const string cloth = "M480 8C650 8 760 84 796 220C826 380 920 560 952 762H8C40 560 134 380 164 220C200 84 310 8 480 8Z";
        canvas.Clay(Brush.Path(cloth), Gold, 22);
        canvas.Save();
        using (var edge = Brush.Path(cloth))
            canvas.ClipPath(edge, antialias: true);
        using (var stripe = Brush.Stroke(Lapis.WithAlpha(0.9f), 30))
            for (var y = 130; y < 900; y += 76)
                canvas.Draw($"M-20 {y + 60}Q480 {y - 150} 980 {y + 60}", stripe);
        canvas.Restore();
        const string ear = "M262 330C190 300 176 390 214 440C232 466 262 452 268 430Z";
        canvas.BothSides(() => canvas.Clay(Brush.Path(ear), Stone.Shade(-0.06f), 10), middle: 480);
        const string face = "M250 210Q480 130 710 210C742 400 740 560 660 660Q580 748 480 748Q380 748 300 660C220 560 218 400 250 210Z";
        canvas.Clay(Brush.Path(face), Stone, 26);
        canvas.Clay(Brush.Path("M236 250Q480 150 724 250L732 200Q480 90 228 200Z"), Lapis, 8);
        canvas.Clay(Brush.Path("M446 424Q480 408 514 424Q520 462 480 474Q440 462 446 424Z"), Stone.Shade(-0.16f), 8);
    });

    /// <summary>White, with the long dark line of the old pictures. The pupils lie over them.</summary>
    public static Picture EyeWhites => Eyes("whites", canvas => canvas.BothSides(() =>
    {
        using var white = Brush.Fill(Color.White);
        canvas.DrawOval(105, 85, EyeSize, EyeSize * 0.96f, white);
    }, EyesWidth / 2f));

    public static Picture Pupils => Look.Paint("sphinx pupils", EyeGap + 80, 80, canvas =>
    {
        using var ink = Brush.Fill(Dark);
        using var light = Brush.Fill(Color.White);
        foreach (var x in new[] { 40, EyeGap + 40 })
        {
            canvas.DrawCircle(x, 40, 36, ink);
            canvas.DrawCircle(x - 12, 27, 11, light);
        }
    });

    /// <summary>Lies over eyes and pupils.</summary>
    public static Picture Lids(Mood mood) => Eyes($"{mood}", canvas =>
    {
        using (var skin = Brush.Fill(Stone))
            foreach (var x in new[] { 105, EyesWidth - 105 })
                canvas.DrawOval(x, 85, EyeSize + 3, EyeSize + 3, skin);
        canvas.Eyes(EyesWidth / 2f, 88, EyeGap, 56, mood);
    });

    public static Picture Mouth => Look.Paint("sphinx mouth", MouthWidth, MouthHeight, canvas =>
    {
        const string lips = "M8 40Q180-10 352 40Q350 184 180 184Q10 184 8 40Z";
        canvas.Clay(Brush.Path(lips), 0x7A1F4A, 12);
        canvas.Save();
        using (var edge = Brush.Path(lips))
            canvas.ClipPath(edge, antialias: true);
        canvas.Clay(Brush.Oval(180, 196, 120, 56), 0xF0708C, 10);
        canvas.BothSides(() => canvas.Clay(Brush.Path("M74 8H124L99 62Z"), 0xFFFFFF, 4), MouthWidth / 2f);
        canvas.Restore();
    });

    /// <summary>For the number on its brow.</summary>
    public static Picture BrowPlate => Look.Paint("sphinx brow plate", 400, 170, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 396, 166, 70), Gold, 12);
        canvas.Clay(Brush.Rounded(22, 20, 378, 148, 56), 0xFFF8EA, 5);
    });

    /// <summary>The stone that it holds in its paws.</summary>
    public static Picture Slab => Look.Paint("sphinx slab", 1040, 190, canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 1036, 186, 40), 0xC98A58, 14);
        canvas.Clay(Brush.Rounded(22, 20, 1018, 166, 30), 0xA86C44, 8);
    });

    public static Picture Paw => Look.Paint("sphinx paw", 200, 110, canvas =>
    {
        canvas.Clay(Brush.Path("M10 60Q10 6 70 6H130Q190 6 190 60Q190 104 150 104H50Q10 104 10 60Z"), Stone, 14);
        using var toe = Brush.Stroke(Stone.Shade(-0.3f), 7);
        canvas.Draw("M72 66V98M128 66V98", toe);
    });

    private static Picture Eyes(string name, Action<SKCanvas> paint) => Look.Paint($"sphinx eyes {name}", EyesWidth, EyesHeight, canvas =>
    {
        canvas.BothSides(() =>
        {
            using var kohl = Brush.Stroke(Dark, 13);
            canvas.Draw("M176 92Q104-22 36 78L4 96", kohl);
        }, EyesWidth / 2f);
        paint(canvas);
    });
}
