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
    /// <summary>Drawn frames without use after which a texture is freed. Where there are plenty, large ones go sooner.</summary>
    private const int Forgotten = 1800, ForgottenInPlenty = 90;

    /// <summary>Bytes freed within a second that are worth telling the system.</summary>
    private const long Much = 2_000_000;

    /// <summary>Pixels after which a frame takes no more of what was painted beside the game: that, too, needs time.</summary>
    private const int MostTaken = 1_000_000;

    /// <summary>The bytes of six whole stages, at a pixel to the unit.</summary>
    private const float Plenty = 6 * 1080 * 1920 * 4;

    private readonly ConditionalWeakTable<Picture, PaintedPicture> painted = [];
    private readonly List<PaintedPicture> all = [];
    private readonly List<(PaintedPicture Entry, float Scale)> missing = [];
    private readonly ConcurrentQueue<(PaintedPicture Entry, Pixels Pixels)> ready = new();
    private readonly uint[] ferry = new uint[128 * 1024];
    private int frame;
    private long sizeBefore;
    private bool arePlenty;

    /// <summary>A new scene may take its time, and is sharp at once.</summary>
    public bool IsNewScene { get; set; }

    /// <summary>Says that this frame draws a picture at so many pixels a unit. Call it for all before <see cref="Prepare"/>.</summary>
    public PaintedPicture Want(Picture picture, float scale, Nearness nearness)
    {
        if (!painted.TryGetValue(picture, out var entry))
        {
            entry = new(picture);
            painted.Add(picture, entry);
            all.Add(entry);
        }
        entry.Want(frame, scale, nearness);
        return entry;
    }

    /// <summary>Makes every wanted picture ready to be drawn.</summary>
    /// <param name="natural">Pixels per stage unit: what shows up smaller than its natural size will mostly grow to it.</param>
    /// <param name="exact">Paints everything to fit at once, for a picture that is kept or a screen that stands still.</param>
    public void Prepare(float natural, bool exact)
    {
        TakeReady(exact ? int.MaxValue : MostTaken);
        var size = 0L;
        foreach (var entry in all)
        {
            size += entry.Size;
            if (entry.LastFrame != frame)
                continue;
            if (entry.LastNear != frame && (arePlenty || entry.IsLetGo))
            {
                entry.LetGo();
                continue;
            }
            if (entry.Texture == null && entry.Painting && entry.LastSeen == frame)
                // It may be among what waits to be taken.
                TakeReady(int.MaxValue);
            var first = exact ? entry.Wanted : Math.Max(entry.Wanted, Math.Min(natural, entry.Sharpest));
            if (entry.LastSeen == frame && (entry.Texture == null || exact && !entry.Fits))
                missing.Add((entry, exact || IsNewScene ? first : entry.QuickScale(first, natural)));
            else if (!exact && !entry.Painting && (entry.Texture == null ? first : entry.BetterScale(frame)) is { } scale)
                PaintBeside(entry, scale);
        }
        PaintMissing();
        arePlenty = size > Plenty * natural * natural;
        if (++frame % 60 != 0)
            return;
        if (size < sizeBefore - Much)
            SpareMemory.GiveBackPictures();
        sizeBefore = size;
        Sweep(entry => arePlenty && entry.IsLarge ? ForgottenInPlenty : Forgotten);
    }

    /// <summary>Frees all that the last frame didn't draw.</summary>
    public void ForgetUnseen() => Sweep(static _ => 2);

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
        for (var taken = 0; taken < most && ready.TryDequeue(out var done); taken += done.Pixels.Width * done.Pixels.Height)
        {
            done.Entry.Take(device, done.Pixels, ferry);
            done.Pixels.Dispose();
        }
    }

    private void Sweep(Func<PaintedPicture, int> unusedFrames) => all.RemoveAll(entry =>
    {
        var picture = entry.Picture;
        if (picture != null && frame - entry.LastFrame < unusedFrames(entry))
            return false;
        if (picture != null)
            painted.Remove(picture);
        entry.Dispose();
        return true;
    });

    public void Dispose()
    {
        all.ForEach(p => p.Dispose());
        all.Clear();
        painted.Clear();
    }
}
