using SkiaSharp;

namespace Tolvik.Engine;

// White where a tint should colour them.
public static partial class Look
{
    /// <summary>Darker edges around a scene, to be laid over a dark backdrop.</summary>
    public static Picture Vignette(float width = 1080, float height = 1920) => Paint("vignette", width, height, canvas =>
    {
        canvas.Scale(width / 100, height / 100);
        using var paint = Brush.Shaded(
            SKShader.CreateRadialGradient(new(50, 46), 76, [new(10, 4, 40, 0), new(10, 4, 40, 0), new(10, 4, 40, 150)], [0, 0.55f, 1], SKShaderTileMode.Clamp));
        canvas.DrawRect(0, 0, 100, 100, paint);
    }, sharpest: 0.25f);

    /// <summary>Rays from a middle, fading outwards; turn it slowly behind what is celebrated.</summary>
    public static Picture Rays(float size, int count = 14) => Paint($"rays {count}", size, size, canvas =>
    {
        var middle = size / 2;
        using var paint = Brush.Radial(middle, middle, middle, Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0.28f), Color.White.WithAlpha(0));
        for (var i = 0; i < count; i++)
        {
            var (left, right) = (i * MathF.Tau / count, (i + 0.5f) * MathF.Tau / count);
            canvas.Draw($"M{middle} {middle}L{middle + MathF.Sin(left) * size} {middle - MathF.Cos(left) * size}L{middle + MathF.Sin(right) * size} {middle - MathF.Cos(right) * size}Z", paint);
        }
    }, sharpest: 1);

    /// <summary>Soft round light.</summary>
    public static Picture Glow(float size) => Paint("glow", size, size, canvas => canvas.Glow(size / 2, size / 2, size / 2, size / 2, Color.White), sharpest: 0.5f);

    /// <summary>Soft dark edge to lie below a card or a piece; give it about 60 units more than the piece has.</summary>
    public static Picture SoftShadow(float width, float height) => Paint("soft shadow", width, height, canvas =>
    {
        using var paint = Brush.Fill(new Color(0.05f, 0.02f, 0.18f, 0.5f)).Blurred(12);
        canvas.DrawRoundRect(30, 30, width - 60, height - 60, 36, 36, paint);
    }, Edges.All(80), sharpest: 0.5f);

    /// <summary>Small pieces for particles: thrown, blown and falling.</summary>
    public static Picture Particle(Bit bit, float size = 48) => Paint($"bit {bit}", size, size, canvas =>
    {
        canvas.Scale(size / 48);
        using var white = Brush.Fill(Color.White);
        switch (bit)
        {
            case Bit.Spark:
                canvas.Glow(24, 24, 24, 24, Color.White.WithAlpha(0.6f));
                canvas.Draw("M24 0Q26 22 48 24Q26 26 24 48Q22 26 0 24Q22 22 24 0Z", white);
                break;
            case Bit.Star:
                using (var star = Brush.Polygon(24, 25, 24, 5, 0.52f, 0.24f))
                    canvas.DrawPath(star, white);
                break;
            case Bit.Confetti:
                using (var paper = Brush.Vertical(8, 40, Color.White, 0xD0D0D8))
                    canvas.DrawRoundRect(14, 6, 20, 36, 4, 4, paper);
                break;
            case Bit.Smoke:
                foreach (var (x, y, radius) in new[] { (17f, 27f, 17f), (30f, 28f, 17f), (24f, 18f, 17f) })
                    canvas.Glow(x, y, radius, radius, Color.White.WithAlpha(0.75f));
                break;
            case Bit.Bubble:
                using (var skin = Brush.Radial(24, 24, 23, 0x08FFFFFF, 0x18FFFFFF, 0x90FFFFFF))
                    canvas.DrawCircle(24, 24, 23, skin);
                canvas.Shine(16, 14, 12, 7, 0.95f);
                break;
            case Bit.Drop:
                canvas.Draw("M24 3C30 16 39 22 39 32A15 15 0 0 1 9 32C9 22 18 16 24 3Z", white);
                break;
        }
    });
}

/// <summary>Kinds of small pieces that particles are made of.</summary>
public enum Bit { Spark, Star, Confetti, Smoke, Bubble, Drop }
