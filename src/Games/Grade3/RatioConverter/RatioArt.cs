using Tolvik.Engine;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>The machine, which has a face, and the shutter before its hall.</summary>
static class RatioArt
{
    /// <summary>Sizes of the machine. Heights are measured from its feet.</summary>
    public const int Height = 600, Width = 480, BellyY = 156, BellyWidth = 350, BellyHeight = 176, LightsY = 274;

    public static readonly Tint LeftTint = Tint.Orange, RightTint = Tint.Blue;

    private const uint Brass = 0xFFC24A, Steel = 0xC3CDEC, Screen = 0x2B2F6E, Glow = 0x9FF0FF;

    public static Picture Machine(Mood mood, float height) => Look.Paint($"converter {mood}", height * Width / Height, height, canvas =>
    {
        canvas.Scale(height / Height);
        canvas.BothSides(() =>
        {
            canvas.Clay(Brush.Rounded(96, 8, 150, 90, 12), Steel);
            canvas.Clay(Brush.Rounded(84, 0, 162, 28, 12), Brass);
            canvas.Clay(Brush.Rounded(70, 540, 180, 590, 18), Steel);
            canvas.Clay(Brush.Rounded(2, 440, 74, 566, 22), Brass);
        }, Width / 2);
        canvas.Clay(Brush.Rounded(30, 56, 450, 566, 74), 0xF07A4A, 26);
        canvas.Clay(Brush.Rounded(76, 92, 404, 264, 60), Steel, 12);
        canvas.Clay(Brush.Rounded(92, 106, 388, 250, 48), Screen, 8);
        canvas.Eyes(Width / 2, 162, 120, 28, mood, Glow);
        canvas.Mouth(Width / 2, 216, 64, mood, Glow);
        canvas.Clay(Brush.Rounded(56, 322, 424, 518, 40), Steel, 12);
        canvas.Clay(Brush.Rounded(66, 332, 414, 508, 32), 0xFFF3DC, 6);
    });

    /// <summary>A tile of two halves in the colours of the two sides.</summary>
    public static Picture Tile(int width, int height) => Look.Paint("ratio tile", width, height, canvas =>
    {
        foreach (var (tint, from) in new[] { (LeftTint, 0), (RightTint, width / 2) })
        {
            canvas.Save();
            canvas.ClipRect(SkiaSharp.SKRect.Create(from, 0, width / 2f, height));
            Look.Tile(tint).Up(width, height).Paint(canvas);
            canvas.Restore();
        }
    });

    public static Picture Shutter => Look.Paint("converter shutter", 1080, 1920, canvas =>
    {
        const int slat = 120;
        using var paint = Brush.Vertical(0, slat, 0x5C6CC0, 0x4A58A8, 0x3B4690);
        canvas.Save();
        for (var y = 0; y < 1920; y += slat)
        {
            canvas.DrawRect(0, 0, 1080, slat + 2, paint);
            canvas.Translate(0, slat);
        }
        canvas.Restore();
        canvas.Clay(Brush.Oval(540, 900, 330, 330), 0xFFE9B8);
        canvas.Translate(540 - Width / 2, 900 - Height / 2);
        canvas.Scale(0.8f, 0.8f, Width / 2, Height / 2);
        Machine(Mood.Happy, Height).Paint(canvas);
    }, sharpest: 0.7f);
}
