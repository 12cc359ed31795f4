using Tolvik.Engine;

namespace Tolvik.Games.Shared;

static class AnswerKnobArt
{
    /// <summary>After a step the next ridge stands where the last one was, so the face never jumps.</summary>
    public const int Ridges = 6;

    public static Picture Face(float size, Tint tint) => Look.Paint($"{tint.Name} answer knob", size, size, canvas =>
    {
        canvas.Scale(size / 200);
        canvas.Clay(Brush.Polygon(100, 100, 100, Ridges, 0.84f, 0.3f), tint.Lower, 8);
        using var cap = Brush.Fill(tint.Upper);
        canvas.DrawCircle(100, 100, 56, cap);
        using var dimple = Brush.Fill(tint.Lower.Shade(-0.08f));
        for (var i = 0; i < Ridges; i++, canvas.RotateDegrees(360f / Ridges, 100, 100))
            canvas.DrawCircle(100, 66, 8, dimple);
    });
}
