using Tolvik.Engine;

namespace Tolvik.Games.Shared;

static class KnobArt
{
    /// <summary>Parts of the plate's radius: where the cap ends, and where the numbers stand.</summary>
    public const float Cap = 0.52f, Numbers = 0.82f;

    /// <summary>A mark for each detent, a strong one wherever a number stands. Degrees go clockwise from the top.</summary>
    public static Picture Scale(float size, int count, float first, float degrees, int every, bool hasNumbers) =>
        Look.Paint($"knob scale {count} {first} {hasNumbers}", size, size, canvas =>
        {
            var radius = size / 2;
            var inner = radius * (hasNumbers ? 0.6f : 0.81f);
            using var strong = Brush.Stroke(Tint.White.Ink, 9);
            using var fine = Brush.Stroke(0x8C96DC, count > 50 ? 3 : 6);
            canvas.Translate(radius, radius);
            canvas.RotateDegrees(first);
            for (var detent = 0; detent < count; detent++, canvas.RotateDegrees(degrees))
                if (detent % every == 0)
                    canvas.DrawLine(0, -inner, 0, -inner - radius * 0.06f, strong);
                else if (count <= 121)
                    canvas.DrawLine(0, -inner, 0, -inner - radius * 0.035f, fine);
        });

    /// <summary>What turns with the finger: ridges to hold, and a nose that points up. It has no light of its own.</summary>
    public static Picture Pointer(float size, Tint tint) => Look.Paint($"{tint.Name} knob pointer", size, size, canvas =>
    {
        canvas.Scale(size / 200);
        canvas.Translate(100, 100);
        using var ridge = Brush.Stroke(tint.Ink.WithAlpha(0.4f), 4.5f);
        for (var i = 0; i < 18; i++, canvas.RotateDegrees(20))
            if (i is > 1 and < 17)
                canvas.DrawLine(0, -66, 0, -77, ridge);
        const string nose = "M0 -95L17 -62Q0 -66 -17 -62Z";
        using var rim = Brush.Stroke(tint.Ink, 7);
        using var face = Brush.Fill(Color.White);
        canvas.Draw(nose, rim);
        canvas.Draw(nose, face);
    });
}
