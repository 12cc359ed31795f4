using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// Something flat that can be drawn: a file, a painted shape, a line of letters. It knows how to paint itself at any
/// sharpness; whoever draws keeps the painted result as a texture for as long as the picture lives.
/// Two calls that ask for the same picture should get the same object, for the texture is kept per object.
/// </summary>
public abstract class Picture(string name, float width, float height)
{
    public string Name { get; } = name;

    /// <summary>Natural size in interface units.</summary>
    public float Width { get; } = width;
    public float Height { get; } = height;

    /// <summary>Edges, in interface units, that keep their size when the picture is stretched as a sliced sprite.</summary>
    public Edges Border { get; init; }

    /// <summary>Pixels per interface unit beyond which more pixels show nothing new; a file has so many and no more.</summary>
    public virtual float SharpestScale => float.PositiveInfinity;

    /// <summary>
    /// Paints into (0, 0) – (Width, Height), y down, on a clear canvas that is already scaled. May be called again at
    /// another scale, also beside the game's thread: it reads nothing that changes.
    /// </summary>
    public abstract void Paint(SKCanvas canvas);

    /// <summary>The picture as a JPEG file, a pixel for each interface unit.</summary>
    /// <param name="quality">0 to 100.</param>
    public byte[] ToJpeg(int quality) => ToFile(SKEncodedImageFormat.Jpeg, quality);

    /// <summary>The picture as a PNG file.</summary>
    public byte[] ToPng() => ToFile(SKEncodedImageFormat.Png, 100);

    private byte[] ToFile(SKEncodedImageFormat kind, int quality)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Width), (int)MathF.Ceiling(Height), SKColorType.Rgba8888, SKAlphaType.Opaque));
        Paint(surface.Canvas);
        using var image = surface.Snapshot();
        return image.Encode(kind, quality).ToArray();
    }
}

/// <summary>Distances from the four sides inwards, in interface units.</summary>
public readonly record struct Edges(float Left, float Bottom, float Right, float Top)
{
    public static Edges All(float size) => new(size, size, size, size);

    public bool IsEmpty => this == default;
}
