using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>
/// Takes corners from stage units to pixels, and from parts of a picture to parts of its texture. What is upright, in its
/// painted size and at rest is moved by up to half a pixel, so that its pixels fall on the window's: letters are crisp
/// then. What moves is left where it is, or it would jerk from pixel to pixel.
/// </summary>
internal sealed class PixelGrid
{
    private Vertex[] placed = new Vertex[1024];
    private HashSet<(Picture, float, float)> now = [], before = [];

    /// <summary>The corners to be drawn. The next call overwrites them.</summary>
    /// <param name="still">Nothing moves: everything counts as at rest.</param>
    public Vertex[] Place(DrawList list, ReadOnlySpan<PaintedPicture?> pictures, StageView view, bool still)
    {
        if (placed.Length < list.VertexCount)
            placed = new Vertex[list.Vertices.Length];
        (now, before) = (before, now);
        now.Clear();
        var batches = list.Batches;
        for (var i = 0; i < batches.Length; i++)
        {
            var corners = list.Indices.AsSpan(batches[i].FirstIndex, batches[i].IndexCount);
            Place(list.Vertices, corners, pictures[i], view);
            if (pictures[i] is { } painted && Math.Abs(batches[i].Sharpness * view.Scale - painted.Scale) < painted.Scale * 0.01f)
                for (var first = 0; first < corners.Length; first += 3)
                    Settle(list.Vertices, corners.Slice(first, 3), batches[i].Picture!, painted, view, still);
        }
        return placed;
    }

    private void Place(Vertex[] vertices, ReadOnlySpan<int> corners, PaintedPicture? painted, StageView view)
    {
        var (scale, centre) = (view.Scale, view.Centre);
        var (coverX, coverY) = painted?.Texture is { } texture ? (painted.Width / texture.Width, painted.Height / texture.Height) : (1, 1);
        foreach (var index in corners)
        {
            ref var corner = ref vertices[index];
            placed[index] = new(centre.X + corner.X * scale, centre.Y - corner.Y * scale, corner.U * coverX, corner.V * coverY, corner.Color);
        }
    }

    private void Settle(Vertex[] vertices, ReadOnlySpan<int> triangle, Picture picture, PaintedPicture painted, StageView view, bool still)
    {
        var (left, top) = Origin(vertices[triangle[0]], painted, view);
        for (var i = 1; i < 3; i++)
        {
            // One texel to one pixel: then all three agree on where the picture's first pixel lies.
            var (x, y) = Origin(vertices[triangle[i]], painted, view);
            if (Math.Abs(x - left) > 0.05f || Math.Abs(y - top) > 0.05f)
                return;
        }
        var place = (picture, MathF.Round(left, 2), MathF.Round(top, 2));
        now.Add(place);
        if (!still && !before.Contains(place))
            return;
        var (right, down) = (MathF.Floor(left + 0.5f) - left, MathF.Floor(top + 0.5f) - top);
        foreach (var index in triangle)
        {
            ref var corner = ref vertices[index];
            placed[index].X = view.Centre.X + corner.X * view.Scale + right;
            placed[index].Y = view.Centre.Y - corner.Y * view.Scale + down;
        }
    }

    private static (float X, float Y) Origin(in Vertex corner, PaintedPicture painted, StageView view) =>
        (view.Centre.X + corner.X * view.Scale - corner.U * painted.Width, view.Centre.Y - corner.Y * view.Scale - corner.V * painted.Height);
}
