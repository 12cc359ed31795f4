using Tolvik.Engine;

namespace Tolvik.Games.Shared;

static class LeverArt
{
    public static Picture Rod() => Look.Paint("lever rod", 36, Lever.Arm, canvas => canvas.Limb($"M18 0V{Lever.Arm}", 32, Tint.Grey.Upper));

    public static Picture Ball(Tint tint) => Look.Paint($"{tint.Name} lever ball", 146, 146, canvas =>
    {
        canvas.Clay(Brush.Oval(73, 73, 72, 72), tint.Lower.Shade(0.1f));
        canvas.Shine(50, 40, 44, 24);
    });

    public static Picture Funnel() => Look.Paint("machine funnel", 360, 150, canvas =>
    {
        canvas.Clay(Brush.Path("M24 30H336L256 150H104Z"), Tint.Grey.Upper);
        canvas.Clay(Brush.Rounded(2, 2, 358, 50, 24), Tint.Yellow.Lower);
    });

    public static Picture Body(float width, float height, Tint tint) => Look.Paint($"{tint.Name} machine", width, height, canvas =>
    {
        const float bolt = 52;
        canvas.Clay(Brush.Rounded(0, 0, width, height, 80), Color.Lerp(tint.Upper, tint.Lower, 0.6f), 22);
        foreach (var x in (ReadOnlySpan<float>)[bolt, width - bolt])
            foreach (var y in (ReadOnlySpan<float>)[bolt, height - bolt])
                canvas.Clay(Brush.Oval(x, y, 14, 14), Tint.White.Lower);
    });
}
