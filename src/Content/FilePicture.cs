using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>A picture from a file (WebP, PNG or JPEG). One pixel is one interface unit. It is decoded only while it is painted.</summary>
public sealed class FilePicture(string name, float width, float height, Func<byte[]?> read, Action<string> log) : Picture(name, width, height)
{
    private int complained;

    public override float SharpestScale => 1;

    public override void Paint(SKCanvas canvas)
    {
        using var image = read() is { } file ? SKImage.FromEncodedData(file) : null;
        if (image != null)
        {
            canvas.DrawImage(image, SKRect.Create(Width, Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            return;
        }
        if (Interlocked.Exchange(ref complained, 1) == 0)
            log($"The picture \"{Name}\" can't be read; a painted one stands in.");
        StandInPicture.Paint(canvas, Name, Width, Height);
    }

    /// <summary>The size that a file's header tells; null when it is no picture.</summary>
    public static (int Width, int Height)? Measure(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return codec is { Info: { Width: > 0, Height: > 0 } info } ? (info.Width, info.Height) : null;
    }
}

/// <summary>Stands in for a picture that could not be had: a bright toy block, so that a game can still be played.</summary>
public sealed class StandInPicture(string name, float width, float height) : Picture(name, width, height)
{
    public override void Paint(SKCanvas canvas) => Paint(canvas, Name, Width, Height);

    /// <summary>The same name always gets the same colour and shape, so things that differ look different.</summary>
    public static void Paint(SKCanvas canvas, string name, float width, float height)
    {
        var number = 0u;
        foreach (var letter in name)
            number = number * 31 + letter;
        var color = Color.FromHsv(number % 12 / 12f, 0.65f, 0.95f);
        var size = Math.Min(width, height);
        var middle = new SKPoint(width / 2, height / 2);

        using var paint = new SKPaint { IsAntialias = true, Color = color.Shade(-0.3f).ToSkia() };
        var block = SKRect.Create(middle.X - size * 0.44f, middle.Y - size * 0.44f, size * 0.88f, size * 0.88f);
        canvas.DrawRoundRect(block, size * 0.2f, size * 0.2f, paint);
        block.Bottom -= size * 0.06f;
        using var light = SKShader.CreateLinearGradient(new(0, block.Top), new(0, block.Bottom),
            [color.Shade(0.35f).ToSkia(), color.ToSkia()], SKShaderTileMode.Clamp);
        paint.Shader = light;
        canvas.DrawRoundRect(block, size * 0.2f, size * 0.2f, paint);

        paint.Shader = null;
        paint.Color = SKColors.White.WithAlpha(230);
        var corners = 2 + number / 12 % 5;
        var radius = size * 0.25f;
        if (corners == 2)
        {
            canvas.DrawCircle(middle, radius, paint);
            return;
        }
        using var shape = new SKPathBuilder();
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            var corner = new SKPoint(middle.X + radius * sin, middle.Y - radius * cos);
            if (i == 0)
                shape.MoveTo(corner);
            else
                shape.LineTo(corner);
        }
        shape.Close();
        using var path = shape.Detach();
        canvas.DrawPath(path, paint);
    }
}
