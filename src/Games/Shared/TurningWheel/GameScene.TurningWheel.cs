using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A valve's wheel. A wheel with rules of its own is a <c>Control&lt;…&gt;</c> around the same <see cref="WheelFace"/>.</summary>
    protected WheelRotate TurningWheel(string name, float x, float y, int size = 460, Tint? tint = null)
    {
        var wheel = Control<WheelRotate>(name, x, y, size, size);
        using (Inside(wheel))
            wheel.face = Sprite("face", WheelFace(size, tint ?? Tint.Red)).Object;
        return wheel;
    }

    /// <summary>A rim with five spokes and one bright grip, by which a turn can be followed.</summary>
    protected static Picture WheelFace(float size, Tint tint) => Look.Paint($"{tint.Name} wheel", size, size, canvas =>
    {
        const int spokes = 5;
        canvas.Scale(size / 400);
        canvas.Translate(200, 200);
        var metal = Color.Lerp(tint.Upper, tint.Lower, 0.6f);
        for (var spoke = 0; spoke < spokes; spoke++, canvas.RotateDegrees(360f / spokes))
            canvas.Limb("M0 0V-160", 34, Tint.Grey.Upper);
        using var rim = Brush.Stroke(tint.Lip, 58);
        using var ring = Brush.Stroke(metal, 44);
        using var light = Brush.Stroke(tint.Upper, 12);
        canvas.DrawCircle(0, 0, 166, rim);
        canvas.DrawCircle(0, 0, 166, ring);
        canvas.DrawCircle(0, 0, 174, light);
        canvas.Clay(Brush.Oval(0, 0, 54, 54), metal);
        canvas.Clay(Brush.Oval(0, -166, 32, 32), Tint.Yellow.Upper);
    });
}
