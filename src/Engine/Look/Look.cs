using System.Collections.Concurrent;
using System.Reflection;
using SkiaSharp;

namespace Tolvik.Engine;

/// <summary>
/// The game's painted art. Every call returns a picture that is ready to be shown; the same call returns the same
/// object for as long as somebody holds it, so nothing is painted twice. Sizes are interface units and count the
/// lip below a piece. What is stretched on screen can be sliced at <see cref="Picture.Border"/>; what stays as it is looks
/// best when asked for at its exact size.
/// </summary>
public static partial class Look
{
    // Pictures are immutable, so all running games may share them. Held weakly: a backdrop's texture is 8 MB.
    [SameForAllGames]
    private static readonly ConcurrentDictionary<(MethodInfo Painter, string Name, float Width, float Height), WeakReference<Picture>> Painted = new();

    /// <summary>
    /// A picture painted by the caller in a few lines. The brush paints into (0, 0) – (width, height), y down, and may
    /// run at any scale and on any thread. The name tells apart the pictures of one size that the same brush paints. Other
    /// brushes may use the same name. If the brush itself calls what its caller handed over, put the caller's name into it too.
    /// </summary>
    /// <param name="sharpest">Pixels per unit beyond which nothing is gained: low for what is soft and large.</param>
    public static Picture Paint(string name, float width, float height, Action<SKCanvas> brush, Edges border = default, float sharpest = float.PositiveInfinity)
    {
        var key = (brush.Method, name, width, height);
        if (Painted.TryGetValue(key, out var held) && held.TryGetTarget(out var known))
            return known;
        lock (Painted)
        {
            if (Painted.TryGetValue(key, out held) && held.TryGetTarget(out known))
                return known;
            var picture = new PaintedPicture(name, width, height, brush, sharpest) { Border = Within(border, width, height) };
            Painted[key] = new(picture);
            return picture;
        }
    }

    /// <summary>Round ends meet in the middle: something must be left there to be stretched.</summary>
    private static Edges Within(Edges edges, float width, float height)
    {
        var across = Math.Min(1, (width - 2) / Math.Max(1, edges.Left + edges.Right));
        var along = Math.Min(1, (height - 2) / Math.Max(1, edges.Bottom + edges.Top));
        return new(edges.Left * across, edges.Bottom * along, edges.Right * across, edges.Top * along);
    }

    private sealed class PaintedPicture(string name, float width, float height, Action<SKCanvas> brush, float sharpest) : Picture(name, width, height)
    {
        public override float SharpestScale => sharpest;

        public override void Paint(SKCanvas canvas) => brush(canvas);
    }
}
