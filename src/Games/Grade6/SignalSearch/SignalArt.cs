using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>An open-air cinema: the screen, what is seen on it, and the receiver below.</summary>
static class SignalArt
{
    public const int ScreenWidth = 600, ScreenHeight = 386, Rim = 26, ReceiverWidth = 1056, ReceiverHeight = 742;

    private static readonly Color Steel = 0x3F4F96, Dark = 0x1C2454;

    public static Cast.Creature Viewer => Animals.Rabbit with { Name = "film lover", Suit = 0xE8604C };

    public static Cast.Creature Star => (Animals.Frog with { Name = "film pirate", Suit = 0x7A3FB8 }).Wearing(Hat.Pirate);

    public static Picture Frame => Look.Paint("cinema frame", ScreenWidth + 2 * Rim, ScreenHeight + 2 * Rim + 60, canvas =>
    {
        foreach (var x in new[] { 110, ScreenWidth + 2 * Rim - 110 })
            canvas.Clay(Brush.Rounded(x - 20, ScreenHeight, x + 20, ScreenHeight + 2 * Rim + 60, 8), Dark, 6);
        canvas.Clay(Brush.Rounded(2, 2, ScreenWidth + 2 * Rim - 2, ScreenHeight + 2 * Rim - 2, 40), Steel, 12);
        canvas.Clay(Brush.Rounded(Rim - 6, Rim - 6, ScreenWidth + Rim + 6, ScreenHeight + Rim + 6, 24), Dark, 4, 0.4f);
    });

    /// <summary>The screen while the receiver still searches.</summary>
    public static Picture Searching => Screen("searching", canvas =>
    {
        using (var night = Brush.Vertical(0, ScreenHeight, 0x27408C, 0x3F6FC0))
            canvas.DrawRect(0, 0, ScreenWidth, ScreenHeight, night);
        using var wave = Brush.Stroke(0x8FC4FF, 16);
        const float x = ScreenWidth / 2f, y = ScreenHeight / 2f;
        foreach (var radius in new[] { 60f, 110f, 160f })
        {
            var (high, wide) = (radius * 0.7f, radius * 0.7f);
            canvas.Draw($"M{x - wide} {y - high}A{radius} {radius} 0 0 0 {x - wide} {y + high}", wave);
            canvas.Draw($"M{x + wide} {y - high}A{radius} {radius} 0 0 1 {x + wide} {y + high}", wave);
        }
        canvas.Clay(Brush.Oval(x, y, 26, 26), 0xFFC93D, 8);
    });

    public static Picture Sea => Screen("sea", canvas =>
    {
        using (var sky = Brush.Vertical(0, ScreenHeight, 0x69D2F2, 0xFFF0B8))
            canvas.DrawRect(0, 0, ScreenWidth, ScreenHeight, sky);
        canvas.Clay(Brush.Oval(480, 100, 50, 50), 0xFFD23E, 10);
        canvas.Clay(Brush.Path("M-20 270Q60 230 140 270T300 270T460 270T640 270V430H-20Z"), 0x2F9BD8, 8, 0.6f);
    });

    public static Picture Boat => Look.Paint("cinema boat", 420, 100, canvas =>
        canvas.Clay(Brush.Path("M4 6H416Q396 96 210 96Q24 96 4 6Z"), 0xA8683A, 12));

    public static Picture Snow(int moment) => Screen($"snow {moment}", canvas =>
    {
        const int grain = 20;
        var random = new Random(moment);
        for (var y = 0; y < ScreenHeight; y += grain)
            for (var x = 0; x < ScreenWidth; x += grain)
            {
                var light = 0.35f + 0.4f * random.NextSingle();
                using var grey = Brush.Fill(new(light, light, light * 1.1f));
                canvas.DrawRect(x, y, grain, grain, grey);
            }
    });

    public static Picture Receiver => Look.Paint("cinema receiver", ReceiverWidth, ReceiverHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, ReceiverWidth - 2, ReceiverHeight - 2, 48), Steel, 14);
        canvas.Clay(Brush.Rounded(18, 18, ReceiverWidth - 18, ReceiverHeight - 22, 36), Dark, 4, 0.4f);
    });

    private static Picture Screen(string name, Action<SKCanvas> paint) => Look.Paint($"cinema {name}", ScreenWidth, ScreenHeight, canvas =>
    {
        using var glass = Brush.Rounded(0, 0, ScreenWidth, ScreenHeight, 20);
        canvas.ClipPath(glass, antialias: true);
        paint(canvas);
    });
}
