using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.FactorBurger;

static class FactorArt
{
    public const int CounterHeight = 1190, BoxWidth = 512, BoxHeight = 500, CoinWidth = 312, CoinHeight = 150;

    public static Cast.Creature Cook { get; } = Animals.Frog.Wearing(Hat.Chef) with { Name = "burger cook" };

    /// <summary>Seen from above, so that all of the game lies on it.</summary>
    public static Picture Counter => Look.Paint("factor counter", 1080, CounterHeight, canvas =>
    {
        Color wood = 0xB9713F;
        using (var top = Brush.Vertical(0, CounterHeight, wood.Shade(0.16f), wood.Shade(-0.16f)))
            canvas.DrawRect(0, 20, 1080, CounterHeight - 20, top);
        using (var joint = Brush.Stroke(wood.Shade(-0.24f).WithAlpha(0.5f), 6))
            foreach (var (near, far) in new[] { (-150, 180), (210, 360), (540, 540), (870, 720), (1230, 900) })
                canvas.DrawLine(far, 40, near, CounterHeight, joint);
        canvas.Clay(Brush.Rounded(-30, 0, 1110, 46, 20), 0xF6D9A8, 10);
    });

    /// <summary>Its mouth is a slot for coins; below it there is room for factor pairs.</summary>
    public static Picture Box(Tint tint) => Look.Paint($"{tint.Name} factor box", BoxWidth, BoxHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, BoxWidth - 2, BoxHeight - 2, 46), tint.Lower, 16);
        using (var inside = Brush.Fill(tint.Lip.WithAlpha(0.55f)))
            canvas.DrawRoundRect(14, 206, BoxWidth - 28, BoxHeight - 226, 34, 34, inside);
        using var slit = Brush.Fill(0x2B1B33);
        canvas.DrawRoundRect(14, 184, 348, 20, 10, 10, slit);
    });

    /// <summary>Stands on the counter behind a box.</summary>
    public static Picture Sign(Tint tint) => Look.Paint($"{tint.Name} factor sign", 300, 350, canvas =>
    {
        canvas.Limb("M80 300V346M220 300V346", 22, tint.Lip);
        canvas.Clay(Brush.Rounded(2, 2, 298, 318, 50), tint.Lower, 12);
        canvas.Clay(Brush.Rounded(20, 18, 280, 296, 36), 0xFFF8E8, 5);
    });

    public static Picture Coin => Look.Paint("factor coin", CoinWidth, CoinHeight, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, CoinWidth - 2, CoinHeight - 2, 64), 0xFFC02E, 12);
        canvas.Clay(Brush.Rounded(20, 16, CoinWidth - 20, CoinHeight - 24, 50), 0xFFF4D0, 4);
    });

    /// <summary>Seen from above like the counter; the burgers stand on it in two rows.</summary>
    public static Picture ServingTray => Look.Paint("burger tray", 1050, 760, canvas =>
    {
        canvas.Clay(Brush.Rounded(2, 2, 1048, 756, 90), 0x2E8C96, 14);
        canvas.Clay(Brush.Rounded(34, 30, 1016, 716, 64), 0x8FD3CF, 5);
    });

    public static Picture Plate => Look.Paint("burger plate", 300, 80, canvas =>
    {
        canvas.Clay(Brush.Oval(150, 42, 148, 36), 0xE8F0FA, 8);
        canvas.Clay(Brush.Oval(150, 34, 110, 22), 0xFFFFFF, 3);
    });
}
