using System.Runtime.InteropServices;

namespace Tolvik.Engine;

/// <summary>A corner: place in stage units (origin in the centre, y up), place in the picture (0 to 1, y down), premultiplied colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(float x, float y, float u, float v, uint color)
{
    public float X = x, Y = y, U = u, V = v;
    public uint Color = color;
}

/// <summary>An upright rectangle in stage units.</summary>
public readonly record struct Area(float Left, float Bottom, float Right, float Top)
{
    public static readonly Area Everything = new(-1e6f, -1e6f, 1e6f, 1e6f);

    public float Width => Right - Left;
    public float Height => Top - Bottom;
    public bool IsEmpty => Right <= Left || Top <= Bottom;

    public bool Contains(float x, float y) => x >= Left && x <= Right && y >= Bottom && y <= Top;

    public Area Cut(Area other) => new(Math.Max(Left, other.Left), Math.Max(Bottom, other.Bottom), Math.Min(Right, other.Right), Math.Min(Top, other.Top));
}

/// <summary>Triangles that share a picture and a clipping area. A null picture is plain white.</summary>
/// <param name="Sharpness">Stage units that one unit of the picture covers: 2 means drawn at twice its natural size.</param>
public readonly record struct Batch(Picture? Picture, float Sharpness, Area Clip, int FirstIndex, int IndexCount);

/// <summary>
/// One frame, ready to be drawn: triangles from back to front. Whoever draws needs to know nothing else about the game.
/// Its memory is used again from frame to frame.
/// </summary>
public sealed class DrawList
{
    private Vertex[] vertices = new Vertex[1024];
    private int[] indices = new int[2048];
    private Batch[] batches = new Batch[128];

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }
    public int BatchCount { get; private set; }

    public Vertex[] Vertices => vertices;
    public int[] Indices => indices;
    public ReadOnlySpan<Batch> Batches => batches.AsSpan(0, BatchCount);

    /// <summary>Colour behind everything.</summary>
    public Color Background { get; set; } = Color.Black;

    public void Clear() => VertexCount = IndexCount = BatchCount = 0;

    /// <summary>Starts or goes on with triangles of this picture; follow with <see cref="Corner"/> and <see cref="Triangle"/>.</summary>
    public void Use(Picture? picture, float sharpness, Area clip)
    {
        if (BatchCount > 0)
        {
            ref var last = ref batches[BatchCount - 1];
            if (ReferenceEquals(last.Picture, picture) && last.Clip == clip)
            {
                if (sharpness > last.Sharpness)
                    last = last with { Sharpness = sharpness };
                return;
            }
        }
        if (BatchCount == batches.Length)
            Array.Resize(ref batches, batches.Length * 2);
        batches[BatchCount++] = new(picture, sharpness, clip, IndexCount, 0);
    }

    /// <summary>Adds a corner and returns its index.</summary>
    public int Corner(float x, float y, float u, float v, uint color)
    {
        if (VertexCount == vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        vertices[VertexCount] = new(x, y, u, v, color);
        return VertexCount++;
    }

    public void Triangle(int a, int b, int c)
    {
        if (IndexCount + 3 > indices.Length)
            Array.Resize(ref indices, indices.Length * 2);
        indices[IndexCount++] = a;
        indices[IndexCount++] = b;
        indices[IndexCount++] = c;
        ref var batch = ref batches[BatchCount - 1];
        batch = batch with { IndexCount = batch.IndexCount + 3 };
    }

    /// <summary>Four corners in order around the shape.</summary>
    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>What a batch's triangles cover, without regard to its clipping area.</summary>
    public Area PlaceOf(in Batch batch)
    {
        var (left, bottom, right, top) = (float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        foreach (var index in indices.AsSpan(batch.FirstIndex, batch.IndexCount))
        {
            ref var corner = ref vertices[index];
            (left, right) = (Math.Min(left, corner.X), Math.Max(right, corner.X));
            (bottom, top) = (Math.Min(bottom, corner.Y), Math.Max(top, corner.Y));
        }
        return new(left, bottom, right, top);
    }

    /// <summary>True when both would look the same: then the last picture on screen can stay.</summary>
    public bool SameAs(DrawList other) =>
        VertexCount == other.VertexCount && IndexCount == other.IndexCount && BatchCount == other.BatchCount && Background == other.Background
        && MemoryMarshal.AsBytes(vertices.AsSpan(0, VertexCount)).SequenceEqual(MemoryMarshal.AsBytes(other.vertices.AsSpan(0, VertexCount)))
        && indices.AsSpan(0, IndexCount).SequenceEqual(other.indices.AsSpan(0, IndexCount))
        && Batches.SequenceEqual(other.Batches);
}
