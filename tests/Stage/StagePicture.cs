using System.Runtime.CompilerServices;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>Draws what a scene looks like now, without a window: not as smooth as the real one, and good enough for the eye.</summary>
public static class StagePicture
{
    private static readonly ConditionalWeakTable<Picture, Dictionary<float, SKShader>> Painted = [];

    /// <summary>Writes the whole stage as a PNG file.</summary>
    public static PlayStage Picture(this PlayStage stage, string path, float pixelsPerUnit = 0.5f)
    {
        stage.Game.Enter();
        var list = new DrawList();
        stage.Game.Draw(list);
        var size = stage.Game.StageSize;
        using var surface = SKSurface.Create(new SKImageInfo((int)(size.X * pixelsPerUnit), (int)(size.Y * pixelsPerUnit)));
        var canvas = surface.Canvas;
        canvas.Clear(list.Background.ToSkia());
        canvas.Scale(pixelsPerUnit, -pixelsPerUnit);
        canvas.Translate(size.X / 2, -size.Y / 2);
        foreach (var batch in list.Batches.ToArray().Where(batch => batch.IndexCount > 0))
            Draw(canvas, list, batch, pixelsPerUnit);
        using var data = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, data.ToArray());
        return stage;
    }

    private static void Draw(SKCanvas canvas, DrawList list, Batch batch, float pixelsPerUnit)
    {
        var picture = batch.Picture;
        var sharpness = Math.Min(batch.Sharpness * pixelsPerUnit, picture?.SharpestScale ?? 1);
        var (places, texture, colors) = (new SKPoint[batch.IndexCount], new SKPoint[batch.IndexCount], new SKColor[batch.IndexCount]);
        for (var i = 0; i < batch.IndexCount; i++)
        {
            var corner = list.Vertices[list.Indices[batch.FirstIndex + i]];
            places[i] = new(corner.X, corner.Y);
            texture[i] = new(corner.U * (picture?.Width ?? 1) * sharpness, corner.V * (picture?.Height ?? 1) * sharpness);
            colors[i] = Plain(corner.Color);
        }
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, places, picture is null ? null : texture, colors);
        using var paint = new SKPaint { Shader = picture is null ? null : Shader(picture, sharpness) };
        canvas.Save();
        canvas.ClipRect(new(batch.Clip.Left, batch.Clip.Bottom, batch.Clip.Right, batch.Clip.Top));
        canvas.DrawVertices(vertices, picture is null ? SKBlendMode.Dst : SKBlendMode.Modulate, paint);
        canvas.Restore();
    }

    private static SKShader Shader(Picture picture, float scale)
    {
        var known = Painted.GetOrCreateValue(picture);
        if (known.TryGetValue(scale, out var shader))
            return shader;
        using var surface = SKSurface.Create(new SKImageInfo(Pixels(picture.Width * scale), Pixels(picture.Height * scale)));
        surface.Canvas.Scale(scale);
        picture.Paint(surface.Canvas);
        using var image = surface.Snapshot();
        return known[scale] = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
    }

    private static int Pixels(float length) => Math.Max(1, (int)MathF.Ceiling(length));

    /// <summary>Vertices carry premultiplied bytes, red first.</summary>
    private static SKColor Plain(uint color)
    {
        var alpha = color >> 24;
        return alpha == 0 ? SKColors.Transparent : new(Part(color), Part(color >> 8), Part(color >> 16), (byte)alpha);

        byte Part(uint part) => (byte)Math.Min(255, (part & 255) * 255 / alpha);
    }
}
