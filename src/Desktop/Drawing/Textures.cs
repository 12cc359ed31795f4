using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework.Graphics;
using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>
/// Keeps each picture as a texture, painted as sharp as it is drawn. What has no texture yet is painted before the frame
/// goes on, on all cores at once. What only fits badly (the window grew, a tween ended) is painted again beside the game,
/// while the old texture stays in use. So is a large picture that grows or shows up enlarged in the middle of a scene: at first it is coarse.
/// </summary>
internal sealed class Textures(GraphicsDevice device) : IDisposable
{
    /// <summary>A texture stays for so many drawn frames after its use. All older ones together may take the bytes of so many stages.</summary>
    private const int Recent = 150, Spare = 3;

    /// <summary>Freed bytes that are worth telling the system.</summary>
    private const long Much = 2_000_000;

    /// <summary>Pixels that a frame takes of what was painted beside the game, for that, too, needs time. A single picture may have more.</summary>
    private const int MostTaken = 500_000;

    private readonly ConditionalWeakTable<Picture, PaintedPicture> painted = [];
    private readonly List<PaintedPicture> all = [];
    private readonly List<(PaintedPicture Entry, float Scale)> missing = [];
    private readonly ConcurrentQueue<(PaintedPicture Entry, Pixels Pixels)> ready = new();
    private readonly uint[] ferry = new uint[128 * 1024];
    private int frame;

    /// <summary>A new scene may take its time, and is sharp at once.</summary>
    public bool IsNewScene { get; set; }

    /// <summary>Says that this frame draws a picture at so many pixels a unit. Call it for all before <see cref="Prepare"/>.</summary>
    /// <param name="distance">From the view, in stages.</param>
    public PaintedPicture Want(Picture picture, float scale, float distance)
    {
        if (!painted.TryGetValue(picture, out var entry))
        {
            entry = new(picture);
            painted.Add(picture, entry);
            all.Add(entry);
        }
        entry.Want(frame, scale, distance);
        return entry;
    }

    /// <summary>Makes every wanted picture ready to be drawn.</summary>
    /// <param name="exact">Paints everything to fit at once, for a picture that is kept or a screen that stands still.</param>
    public void Prepare(StageView view, bool exact)
    {
        TakeReady(exact ? int.MaxValue : MostTaken);
        foreach (var entry in all)
        {
            if (entry.LastSeen != frame)
                continue;
            if (entry.Texture == null && entry.Painting)
                // It may be among what waits to be taken.
                TakeReady(int.MaxValue);
            if (entry.Texture == null || exact && !entry.Fits)
                missing.Add((entry, exact ? entry.Wanted : IsNewScene ? First(entry) : entry.QuickScale(First(entry), view.Scale)));
        }
        PaintMissing();
        // What is waited for has had all cores.
        foreach (var entry in all)
            if (!exact && entry.LastNear == frame && !entry.Painting && (entry.Texture == null ? First(entry) : entry.BetterScale(frame)) is { } scale)
                PaintBeside(entry, scale);
        if (++frame % 60 == 0 && Free(Recent, Spare * view.Bytes) > Much)
            SpareMemory.GiveBackPictures();

        // What shows up smaller than its natural size will mostly grow to it.
        float First(PaintedPicture entry) => Math.Max(entry.Wanted, Math.Min(view.Scale, entry.Sharpest));
    }

    /// <summary>Frees all that the last frame didn't use.</summary>
    public void ForgetUnseen() => Free(2, 0);

    private void PaintMissing()
    {
        if (missing.Count == 0)
            return;
        if (missing.Count > 1)
            Parallel.ForEach(Partitioner.Create(missing, EnumerablePartitionerOptions.NoBuffering), m => Paint(m.Entry, m.Scale));
        else
            missing.ForEach(m => Paint(m.Entry, m.Scale));
        missing.Clear();
        TakeReady(int.MaxValue);
    }

    private void PaintBeside(PaintedPicture entry, float scale)
    {
        entry.Painting = true;
        ThreadPool.QueueUserWorkItem(_ => Paint(entry, scale));
    }

    private void Paint(PaintedPicture entry, float scale)
    {
        if (entry.Picture is { } picture)
            ready.Enqueue((entry, Painter.Paint(picture, scale, entry.Shrinks(scale))));
    }

    private void TakeReady(int most)
    {
        for (var taken = 0; ready.TryPeek(out var done) && (taken == 0 || taken + done.Pixels.Data.Length <= most); taken += done.Pixels.Data.Length)
        {
            ready.TryDequeue(out _);
            done.Entry.Take(device, done.Pixels, ferry);
            done.Pixels.Dispose();
        }
    }

    /// <summary>Frees what hasn't been used for so many frames, the oldest first, until the rest fits into the room. Returns the bytes freed.</summary>
    private long Free(int recent, long room)
    {
        var freed = 0L;
        all.Sort(static (one, other) => other.LastNear - one.LastNear);
        all.RemoveAll(entry =>
        {
            var picture = entry.Picture;
            if (picture != null && (frame - entry.LastNear < recent || (room -= entry.Size) > 0))
                return false;
            freed += entry.Size;
            if (picture != null)
                painted.Remove(picture);
            entry.Dispose();
            return true;
        });
        return freed;
    }

    public void Dispose()
    {
        all.ForEach(p => p.Dispose());
        all.Clear();
        painted.Clear();
    }
}
