using System.Runtime.InteropServices;
using Tolvik.Engine;

namespace Tolvik.Stage;

public static class FrameMark
{
    /// <summary>
    /// A number for what the screen shows now, to the last corner: two runs that look the same have the same. It holds within
    /// one process.
    /// </summary>
    public static int Mark(this PlayStage stage, DrawList list)
    {
        stage.Game.Draw(list);
        var mark = new HashCode();
        mark.AddBytes(MemoryMarshal.AsBytes(list.Vertices.AsSpan(0, list.VertexCount)));
        mark.AddBytes(MemoryMarshal.AsBytes(list.Indices.AsSpan(0, list.IndexCount)));
        foreach (var batch in list.Batches)
        {
            // A label paints its own letters anew in each run; what they look like is the same.
            mark.Add(HashCode.Combine(batch.Picture?.Name, batch.Picture?.Width, batch.Picture?.Height));
            mark.Add(batch with { Picture = null });
        }
        return mark.ToHashCode();
    }
}
