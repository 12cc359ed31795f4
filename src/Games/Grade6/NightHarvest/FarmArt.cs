using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>The field, and the shapes that lie on it.</summary>
static partial class FarmArt
{
    public static readonly Color Ink = 0x3A2A5C;

    /// <summary>Of a shape that lay there from the beginning.</summary>
    public static readonly Color GivenColor = 0xCFC6DC;

    private const int Rim = 22;

    private static readonly Color Wood = 0xB9763F, Soil = 0x6B4630, Furrow = 0x845A3D, Leaf = 0x57A05A;

    /// <summary>White, to be coloured. It shows the cells of its box, so that it can be measured.</summary>
    /// <param name="takesBox">For the field, where nothing else can lie in its box: that shines through.</param>
    public static Picture Shape(FarmShape shape, float pitch, bool takesBox = false)
    {
        const float gap = 6;
        return Look.Paint($"farm shape {shape} {takesBox}", shape.Width * pitch - gap, shape.Height * pitch - gap, canvas =>
        {
            if (takesBox)
                canvas.DrawColor(0x60FFFFFF);
            canvas.Translate(-gap / 2, -gap / 2);
            Shape(canvas, shape, pitch, Color.White);
        });
    }

    /// <summary>The same for a button, in its box.</summary>
    public static Picture Icon(FarmShape shape, Tint tint)
    {
        const float width = 214, height = 138, largest = 62, margin = 4;
        var pitch = MathF.Min(largest, MathF.Min(width / shape.Width, height / shape.Height));
        return Look.Paint($"farm icon {shape} {tint.Name}", shape.Width * pitch + margin * 2, shape.Height * pitch + margin * 2, canvas =>
        {
            canvas.Translate(margin, margin);
            using var box = Brush.Fill(0xE4DCF0);
            canvas.DrawRoundRect(-margin, -margin, shape.Width * pitch + margin * 2, shape.Height * pitch + margin * 2, 8, 8, box);
            Lines(canvas, shape, pitch, 0xB9AED0);
            Shape(canvas, shape, pitch, tint.Lower);
        });
    }

    /// <summary>The wooden frame around the field.</summary>
    public static Picture Bed => Look.Paint("farm bed", FarmGame.FieldSize + Rim * 2, FarmGame.FieldSize + Rim * 2 + 14, canvas =>
    {
        const float size = FarmGame.FieldSize + Rim * 2;
        canvas.Clay(Brush.Rounded(0, 0, size, size + 14, 34), Wood, 12, 0.8f);
        canvas.Clay(Brush.Rounded(Rim - 8, Rim - 8, size - Rim + 8, size - Rim + 8, 22), 0x4A3024, 5, 0.4f);
    }, sharpest: 1);

    /// <summary>A bed of earth for each cell, with a seedling.</summary>
    public static Picture Plots(int side, FarmCrop crop)
    {
        const int size = FarmGame.FieldSize;
        return Look.Paint($"farm plots {side} {crop}", size, size, canvas => Plots(canvas, side, crop), sharpest: 1.5f);
    }

    /// <summary>The cover over the field between two questions.</summary>
    public static Picture Cover => Look.Paint("farm cover", FarmGame.FieldSize + Rim * 2, FarmGame.FieldSize + Rim * 2, canvas =>
    {
        const float size = FarmGame.FieldSize + Rim * 2;
        canvas.Clay(Brush.Rounded(0, 0, size, size, 40), 0x3B3F86, 16, 0.6f);
        using var fold = Brush.Stroke(0x30FFFFFF, 8);
        for (var x = 130; x < size; x += 130)
            canvas.DrawLine(x, 24, x, size - 24, fold);
        canvas.Glow(size / 2, size / 2, 260, 260, 0x40FFE9A0);
        canvas.Translate(size / 2, size / 2);
        canvas.Clay(Brush.Path("M30-130A130 130 0 1 0 130 60A110 110 0 0 1 30-130Z"), 0xFFE9A0, 10);
    }, sharpest: 1);

    private static void Plots(SKCanvas canvas, int side, FarmCrop crop)
    {
        const float gap = 5;
        var pitch = (float)FarmGame.FieldSize / side;
        using var soil = Brush.Fill(Soil);
        using var furrow = Brush.Stroke(Furrow, pitch * 0.07f);
        for (var row = 0; row < side; row++)
            for (var column = 0; column < side; column++)
            {
                canvas.Save();
                canvas.Translate(column * pitch, row * pitch);
                canvas.DrawRoundRect(gap / 2, gap / 2, pitch - gap, pitch - gap, pitch * 0.14f, pitch * 0.14f, soil);
                canvas.Scale(pitch / 100);
                canvas.Draw("M16 30H84M16 54H84", furrow);
                Planted(canvas, crop);
                canvas.Draw("M16 78H84", furrow);
                canvas.Restore();
            }
    }

    private static void Shape(SKCanvas canvas, FarmShape shape, float pitch, Color color)
    {
        const float inset = 4;
        var (top, width, height) = (shape.Top, shape.Width * pitch, shape.Height * pitch);
        canvas.Save();
        canvas.Translate(inset, inset);
        canvas.Scale((width - inset * 2) / width, (height - inset * 2) / height);
        string outline = $"M{top.Left * pitch} 0H{top.Right * pitch}L{(float)shape.Base * pitch} {height}H0Z";
        canvas.Clay(Brush.Path(outline), color, 9, 0.7f);
        using (var clip = Brush.Path(outline))
            canvas.ClipPath(clip, antialias: true);
        Lines(canvas, shape, pitch, 0x4A2A1F4A);
        canvas.Restore();
    }

    private static void Lines(SKCanvas canvas, FarmShape shape, float pitch, Color color)
    {
        using var line = Brush.Stroke(color, 3);
        for (var column = 1; column < shape.Width; column++)
            canvas.DrawLine(column * pitch, 0, column * pitch, shape.Height * pitch, line);
        for (var row = 1; row < shape.Height; row++)
            canvas.DrawLine(0, row * pitch, shape.Width * pitch, row * pitch, line);
    }
}
