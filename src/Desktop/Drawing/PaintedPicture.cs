using Microsoft.Xna.Framework.Graphics;
using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>One picture's texture, and how sharp it has to be.</summary>
internal sealed class PaintedPicture(Picture picture) : IDisposable
{
    /// <summary>
    /// How far outside the view, in stages, it is painted ahead: a running child takes more than half a second to come from there.
    /// </summary>
    public const float Near = 0.5f;

    /// <summary>
    /// How much larger than painted a picture may be drawn for a moment, as a beating button is. One that grows on is painted as much
    /// sharper than needed, so that it isn't painted again in every frame.
    /// </summary>
    private const float Stretch = 1.15f;

    /// <summary>
    /// A picture that was painted so many times larger than it is drawn gets painted again, even if its size never settles.
    /// </summary>
    private const float Wasteful = 1.5f;

    /// <summary>Pixels that take an old computer longer to paint than a frame lasts.</summary>
    private const float Many = 100_000;

    /// <summary>Drawn frames after which a size counts as settled and is painted to fit exactly.</summary>
    private const int Settled = 12;

    /// <summary>Drawn frames that a picture may stay too large before it is painted again: what pops in has grown by then.</summary>
    private const int Lasting = 60;

    private readonly WeakReference<Picture> source = new(picture);
    private readonly float naturalWidth = picture.Width, naturalHeight = picture.Height;
    private float least, steady;
    private int lastFrame = -1, steadySince, tooLargeFor;
    private bool dropped;

    /// <summary>Null once the game has let go of it.</summary>
    public Picture? Picture => source.TryGetTarget(out var picture) ? picture : null;

    public Texture2D? Texture { get; private set; }

    /// <summary>Bytes held on the graphics card.</summary>
    public long Size => Texture is null ? 0 : Texture.Width * Texture.Height * 4L;

    /// <summary>Pixels per unit of the picture, as painted.</summary>
    public float Scale { get; private set; }

    /// <summary>The largest scale at which the last frame drew it; 0 if nothing of it could be seen.</summary>
    public float Wanted { get; private set; }

    /// <summary>The largest scale that shows anything new.</summary>
    public float Sharpest { get; } = Painter.SharpestScale(picture);

    /// <summary>Size in texels: seldom whole, and so a little less than the texture's.</summary>
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>The last frame in which it was in view, and the last in which it was at least near the view.</summary>
    public int LastSeen { get; private set; }
    public int LastNear { get; private set; }

    public bool Painting { get; set; }

    public bool Fits => Math.Abs(Scale - Wanted) <= Wanted * 0.001f && (Texture!.LevelCount > 1 || !Shrinks(Scale));

    /// <summary>Whether it is drawn so much smaller than painted that it needs smaller copies of itself to look smooth.</summary>
    public bool Shrinks(float scale) => least < scale * 0.6f;

    public void Want(int frame, float scale, float distance)
    {
        if (distance <= 0)
            LastSeen = frame;
        if (distance <= Near)
            LastNear = frame;
        scale = Math.Min(scale, Sharpest);
        if (lastFrame != frame)
            (Wanted, least, lastFrame) = (0, float.MaxValue, frame);
        if (scale > 0)
            (Wanted, least) = (Math.Max(Wanted, scale), Math.Min(least, scale));
    }

    /// <summary>
    /// The scale at which to paint it while the frame waits. Where that makes many pixels, it is the natural one at most, and half of
    /// that for a picture that is still small and growing.
    /// </summary>
    public float QuickScale(float scale, float natural) =>
        naturalWidth * naturalHeight * scale * scale > Many ? Math.Min(scale, Math.Clamp(Wanted, natural / 2, natural)) : scale;

    /// <summary>The scale at which to paint it again; null while it is good enough.</summary>
    public float? BetterScale(int frame)
    {
        if (Wanted == 0)
            return null;
        // A figure that breathes changes by less than this from frame to frame, so the first frame counts and not the last.
        if (Math.Abs(Wanted - steady) > Wanted * 0.00001f)
            (steady, steadySince) = (Wanted, frame);
        if (frame - steadySince >= Settled && !Fits)
            return Wanted;
        tooLargeFor = Scale > Wanted * Wasteful ? tooLargeFor + 1 : 0;
        return tooLargeFor >= Lasting || Wanted > Scale * Stretch ? Math.Min(Wanted * Stretch, Sharpest) : null;
    }

    /// <param name="ferry">Carries the pixels over, some rows at a time.</param>
    public void Take(GraphicsDevice device, Pixels pixels, uint[] ferry)
    {
        Painting = false;
        tooLargeFor = 0;
        // One that was asked for earlier may come after a sharper one.
        if (dropped || pixels.Scale < Math.Min(Scale, Wanted))
            return;
        if (Texture == null || Texture.Width != pixels.Width || Texture.Height != pixels.Height || Texture.LevelCount > 1 != pixels.Shrinks)
        {
            Texture?.Dispose();
            Texture = new(device, pixels.Width, pixels.Height, pixels.Shrinks, SurfaceFormat.Color);
        }
        var (from, width, height) = (0, pixels.Width, pixels.Height);
        for (var level = 0; level < Texture.LevelCount; level++)
        {
            for (int top = 0, rows; top < height; top += rows)
            {
                rows = Math.Min(height - top, ferry.Length / width);
                pixels.Data.Slice(from + top * width, rows * width).CopyTo(ferry);
                Texture.SetData(level, new(0, top, width, rows), ferry, 0, rows * width);
            }
            (from, width, height) = (from + width * height, Math.Max(1, width / 2), Math.Max(1, height / 2));
        }
        Scale = pixels.Scale;
        Width = naturalWidth * Scale;
        Height = naturalHeight * Scale;
    }

    public void Dispose()
    {
        Texture?.Dispose();
        // This very frame may still draw it, far outside the view.
        (Texture, dropped) = (null, true);
    }
}
