using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

static class CinemaArt
{
    public const int PosterWidth = 540, PosterHeight = 680;

    /// <summary>Drawn aside, below a scalloped valance.</summary>
    public static Picture Curtains(int width = 1080) => Look.Paint($"cinema curtains {width}", width, 1920, canvas =>
    {
        canvas.BothSides(() =>
        {
            for (var fold = 3; fold >= 0; fold--)
            {
                var (high, tied, low) = (70 + fold * 70, 22 + fold * 16, 36 + fold * 30);
                canvas.Clay(Brush.Path($"M-40 0H{high}Q{high} 800 {tied} 1200Q{low} 1500 {low} 1960H-40Z"), fold % 2 == 0 ? 0xC42638u : 0xE03A48u, 24);
            }

            canvas.Limb("M-10 1215L72 1190", 30, Tint.Yellow.Lower);
        }, width / 2f);
        using var gold = Brush.Stroke(Tint.Yellow.Lower, 12);
        for (var x = 0; x < width; x += 180)
        {
            canvas.Clay(Brush.Path($"M{x} -40h180V170q-90 100 -180 0Z"), 0xB81F33, 26);
            canvas.Draw($"M{x} 170q90 100 180 0", gold);
        }
    }, sharpest: 1);

    public static Picture Marquee() => Look.Paint("cinema marquee", 580, 200, static canvas =>
    {
        canvas.Clay(Brush.Rounded(4, 4, 576, 196, 60), Tint.Orange.Lower, 12);
        canvas.Clay(Brush.Rounded(38, 38, 542, 162, 34), Tint.Navy.Lip, 8);
        for (var x = 65; x < 540; x += 50)
            foreach (var y in new[] { 21, 179 })
            {
                canvas.Glow(x, y, 22, 22, 0xC0FFF3B0);
                canvas.Clay(Brush.Oval(x, y, 10, 10), 0xFFFBE0);
            }
    });

    public static Picture Ticket() => Look.Paint("cinema ticket", 260, 400, static canvas =>
    {
        canvas.Clay(Brush.Path("M40 4H95a35 35 0 0 0 70 0H220Q256 4 256 40V360Q256 396 220 396H40Q4 396 4 360V40Q4 4 40 4Z"), 0xFFF1D0, 10);
        using var ink = Brush.Stroke(Tint.Red.Lower, 9);
        canvas.DrawRoundRect(34, 70, 192, 220, 22, 22, ink);
        for (var x = 30; x < 230; x += 36)
            canvas.DrawLine(x, 330, x + 16, 330, ink);
        canvas.Clay(Brush.Polygon(130, 184, 80, 5, 0.5f), Tint.Red.Lower);
    });

    public static Picture BlankPoster() => Poster("blank", Tint.Night, static _ => { });

    /// <summary>A sheet with a white margin, lit from its middle.</summary>
    public static Picture Poster(string name, Tint sky, Action<SKCanvas> idea) => Look.Paint($"poster {name}", PosterWidth, PosterHeight, canvas =>
    {
        using var margin = Brush.Fill(Color.White);
        using var ground = Brush.Radial(PosterWidth / 2, PosterHeight / 2, 460, sky.Upper.Shade(0.6f), sky.Upper);
        using var sheet = Brush.Rounded(18, 18, PosterWidth - 18, PosterHeight - 18, 28);
        canvas.DrawRoundRect(0, 0, PosterWidth, PosterHeight, 42, 42, margin);
        canvas.Save();
        canvas.ClipPath(sheet, antialias: true);
        canvas.DrawPath(sheet, ground);
        idea(canvas);
        canvas.Restore();
    });
}
