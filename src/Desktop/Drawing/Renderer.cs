/*
 * Turns a frame's two draw lists into draw calls: first the game's own, cut to the view's edges,
 * then the surround's, cut to the window. All pictures are first reported to Textures with their
 * scale and distance, then Prepare runs, and only then are corners placed and drawn, because
 * PixelGrid needs the painted sizes. Both lists share one pair of buffers, filled anew for each.
 * The device belongs to the caller.
 */
using Microsoft.Xna.Framework.Graphics;
using Tolvik.Engine;
using XnaColor = Microsoft.Xna.Framework.Color;

namespace Tolvik.Desktop;

/// <summary>Draws a frame's triangles: into the window or, for a picture to keep, into a texture.</summary>
internal sealed class Renderer : IDisposable
{
    /// <summary>Samples a pixel that make slanted edges smooth.</summary>
    public const int SmoothEdges = 4;

    /// <summary>
    /// SetData copies corners as they lie in memory, so offsets and order must match Vertex: 8
    /// bytes of place, 8 of texture place and 4 of colour.
    /// </summary>
    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0));

    private static readonly RasterizerState Clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    /// <summary>Smooth, and cheap where a picture has no smaller copies or doesn't need them.</summary>
    private static readonly SamplerState Smooth = new()
    {
        Filter = TextureFilter.LinearMipPoint,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
    };

    private readonly GraphicsDevice device;
    private readonly SpriteEffect effect;
    /// <summary>
    /// Bound where a batch has no texture: multiplied by white, the corners' own colour stays as it
    /// is.
    /// </summary>
    private readonly Texture2D white;
    private readonly Surround surround = new();
    private readonly DrawList around = new();
    /// <summary>
    /// Each grid remembers where pictures stood at its last call. With one for both lists, each
    /// would be compared with the other, and nothing would seem at rest.
    /// </summary>
    private readonly PixelGrid grid = new(), gridAround = new();
    /// <summary>
    /// One entry for each batch: the game's list first, the surround's from onStage on.
    /// </summary>
    private PaintedPicture?[] pictures = new PaintedPicture?[128];
    private DynamicVertexBuffer? corners;
    private DynamicIndexBuffer? indices;

    public Renderer(GraphicsDevice device)
    {
        this.device = device;
        effect = new(device);
        white = new(device, 1, 1);
        white.SetData([XnaColor.White]);
        Textures = new(device);
    }

    public Textures Textures { get; }

    /// <param name="exact">Paints every picture to fit first, for a frame that stays.</param>
    public void Draw(DrawList list, StageView view, bool exact = false)
    {
        around.Clear();
        surround.Draw(around, view);
        var (onStage, all) = (list.BatchCount, list.BatchCount + around.BatchCount);
        if (pictures.Length < all)
            pictures = new PaintedPicture?[all * 2];
        Want(list, view, view.Edges, pictures);
        Want(around, view, view.Window, pictures.AsSpan(onStage));
        Textures.Prepare(view, exact);

        // The background is made opaque whatever its alpha, since nothing lies behind it.
        var background = list.Background.ToPremultiplied() | 0xFF000000;
        device.Clear(new XnaColor(background));
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = Clipped;
        device.SamplerStates[0] = Smooth;
        Draw(list, view, view.Edges, pictures, grid, exact);
        Draw(around, view, view.Window, pictures.AsSpan(onStage), gridAround, exact);
        // Otherwise the array would hold on to painted pictures that Textures has dropped.
        Array.Clear(pictures, 0, all);
    }

    private void Want(DrawList list, StageView view, Area visible, Span<PaintedPicture?> wanted)
    {
        var batches = list.Batches;
        for (var i = 0; i < batches.Length; i++)
            wanted[i] = batches[i].Picture is { } picture
                ? Textures.Want(picture, batches[i].Sharpness * view.Scale, Distance(list.PlaceOf(batches[i]), visible))
                : null;
    }

    private void Draw(DrawList list, StageView view, Area visible, ReadOnlySpan<PaintedPicture?> painted, PixelGrid pixels, bool exact)
    {
        var batches = list.Batches;
        if (list.IndexCount == 0)
            return;
        Upload(list, pixels.Place(list, painted, view, exact));

        // The sprite effect takes corners in pixels of the viewport, y down, which is how
        // PixelGrid places them.
        effect.CurrentTechnique.Passes[0].Apply();
        for (var i = 0; i < batches.Length; i++)
        {
            // A clip outside the view comes out with no width or a negative one, and its batch is
            // skipped.
            var clip = Pixels(batches[i].Clip.Cut(visible), view);
            if (clip.Width <= 0 || clip.Height <= 0 || batches[i].IndexCount == 0)
                continue;
            device.ScissorRectangle = clip;
            device.Textures[0] = painted[i]?.Texture ?? white;
            device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, batches[i].FirstIndex, batches[i].IndexCount / 3);
        }
    }

    /// <summary>How many stages lie between a place and the view. What still has to grow from nothing, or is only announced, is near.</summary>
    private static float Distance(Area place, Area view) => place.IsEmpty ? PaintedPicture.Near : Math.Max(
        Math.Max(place.Left - view.Right, view.Left - place.Right) / view.Width,
        Math.Max(place.Bottom - view.Top, view.Bottom - place.Top) / view.Height);

    /// <summary>
    /// Buffers only grow, and to the length of the whole array instead of the part in use, so a
    /// list that gains a few corners each frame seldom needs new ones.
    /// </summary>
    private void Upload(DrawList list, Vertex[] placed)
    {
        if (corners == null || corners.VertexCount < list.VertexCount)
        {
            corners?.Dispose();
            corners = new(device, Layout, placed.Length, BufferUsage.WriteOnly);
        }
        if (indices == null || indices.IndexCount < list.IndexCount)
        {
            indices?.Dispose();
            indices = new(device, IndexElementSize.ThirtyTwoBits, list.Indices.Length, BufferUsage.WriteOnly);
        }
        // Discard hands out fresh memory: the graphics card may still be drawing the list that was
        // uploaded just before.
        corners.SetData(placed, 0, list.VertexCount, SetDataOptions.Discard);
        indices.SetData(list.Indices, 0, list.IndexCount, SetDataOptions.Discard);
        device.SetVertexBuffer(corners);
        device.Indices = indices;
    }

    /// <summary>
    /// Edges are rounded, not sizes, so neighbours meet without a gap: from 10.4 to 20.6 becomes 10
    /// to 21, and an area that begins at 20.6 starts at 21. The result is cut to the window.
    /// </summary>
    private static Microsoft.Xna.Framework.Rectangle Pixels(Area area, StageView view)
    {
        var topLeft = view.ToPixels(new(area.Left, area.Top));
        var bottomRight = view.ToPixels(new(area.Right, area.Bottom));
        var (left, top) = (Math.Max(0, Round(topLeft.X)), Math.Max(0, Round(topLeft.Y)));
        return new(left, top, Math.Min(view.Width, Round(bottomRight.X)) - left, Math.Min(view.Height, Round(bottomRight.Y)) - top);
    }

    /// <summary>
    /// Halves go up, as in PixelGrid: 2.5 gives 3, where MathF.Round would give 2.
    /// </summary>
    private static int Round(float pixel) => (int)MathF.Floor(pixel + 0.5f);

    public void Dispose()
    {
        Textures.Dispose();
        corners?.Dispose();
        indices?.Dispose();
        white.Dispose();
        effect.Dispose();
    }
}
