using System.Runtime.InteropServices;
using SkiaSharp;
using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>A painted picture, premultiplied, with its smaller copies behind it where it shrinks.</summary>
/// <remarks>It lies outside the runtime's heap, which would keep the room of a whole scene's pictures long after their use.</remarks>
internal sealed unsafe class Pixels(int count, int width, int height, float scale, bool shrinks) : IDisposable
{
    public uint* First { get; } = (uint*)NativeMemory.AllocZeroed((nuint)count, sizeof(uint));
    public Span<uint> Data => new(First, count);
    public int Width => width;
    public int Height => height;
    public float Scale => scale;
    public bool Shrinks => shrinks;

    public void Dispose() => NativeMemory.Free(First);
}

/// <summary>Turns pictures into pixels. Works on any thread.</summary>
internal static class Painter
{
    /// <summary>No side of a texture is longer; every graphics card that can run the game takes this.</summary>
    private const int LongestSide = 4096;

    /// <param name="scale">Pixels per unit of the picture.</param>
    /// <param name="shrinks">Adds half, quarter and smaller copies, for pictures that are drawn much smaller than painted.</param>
    public static Pixels Paint(Picture picture, float scale, bool shrinks)
    {
        var width = Side(picture.Width * scale);
        var height = Side(picture.Height * scale);
        var pixels = new Pixels(Count(width, height, shrinks), width, height, scale, shrinks);
        try
        {
            Fill(picture, pixels);
        }
        catch (Exception broken) when (broken is not OutOfMemoryException)
        {
            GameLog.Warning($"Picture {picture.Name} can't be painted: {broken.Message}");
            pixels.Data.Clear();
        }
        if (shrinks)
            AddSmallerCopies(pixels.Data, width, height);
        return pixels;
    }

    /// <summary>The most pixels per unit for a picture: more would show nothing new, or make the texture too large.</summary>
    public static float SharpestScale(Picture picture) =>
        Math.Min(picture.SharpestScale, LongestSide / Math.Max(1, Math.Max(picture.Width, picture.Height)));

    private static int Count(int width, int height, bool shrinks)
    {
        var count = width * height;
        while (shrinks && (width > 1 || height > 1))
            count += (width = Math.Max(1, width / 2)) * (height = Math.Max(1, height / 2));
        return count;
    }

    private static int Side(float pixels) => Math.Clamp((int)MathF.Ceiling(pixels - 0.01f), 1, LongestSide);

    private static unsafe void Fill(Picture picture, Pixels pixels)
    {
        var form = new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(form, (nint)pixels.First, form.RowBytes);
        surface.Canvas.Scale(pixels.Scale);
        picture.Paint(surface.Canvas);
        surface.Flush();
    }

    private static void AddSmallerCopies(Span<uint> data, int width, int height)
    {
        var from = 0;
        while (width > 1 || height > 1)
        {
            var to = from + width * height;
            var (halfWidth, halfHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            var (right, down) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
            for (var y = 0; y < halfHeight; y++)
                for (var x = 0; x < halfWidth; x++)
                {
                    var at = from + (height > 1 ? y * 2 * width : 0) + (width > 1 ? x * 2 : 0);
                    data[to + y * halfWidth + x] = Average(data[at], data[at + right], data[at + down], data[at + right + down]);
                }
            (from, width, height) = (to, halfWidth, halfHeight);
        }
    }

    private static uint Average(uint a, uint b, uint c, uint d)
    {
        const uint Mask = 0x00FF00FF, Half = 0x00020002;
        var even = (a & Mask) + (b & Mask) + (c & Mask) + (d & Mask) + Half >> 2 & Mask;
        var odd = (a >> 8 & Mask) + (b >> 8 & Mask) + (c >> 8 & Mask) + (d >> 8 & Mask) + Half >> 2 & Mask;
        return even | odd << 8;
    }
}
