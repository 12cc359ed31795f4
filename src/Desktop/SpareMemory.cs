using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tolvik.Desktop;

/// <summary>
/// Opening a scene leaves memory behind that neither the runtime nor the C library gives back unasked. Asking takes a
/// frame's time or two, so it waits for a change of scene or a screen on which nothing moves.
/// </summary>
public sealed partial class SpareMemory
{
    /// <summary>Bytes taken since the last time that make it worth the while within a scene.</summary>
    private const long Worthwhile = 8_000_000;

    /// <summary>The C library's names for the size from which a block is mapped by itself, and for the most heaps that threads get.</summary>
    private const int MappedFrom = -3, MostHeaps = -8;

    private long takenBefore;

    /// <summary>
    /// Tells the C library to keep little freed memory. Otherwise each thread that paints gets a heap of its own, in
    /// which the room of freed pictures stays taken. Call it before any thread starts.
    /// </summary>
    public static void KeepLittle() => TellLibrary(static () =>
    {
        // Any less would map the compiler's small blocks too, and slow the start.
        SetOption(MappedFrom, 256 * 1024);
        SetOption(MostHeaps, 8);
    });

    /// <param name="afterScene">A whole scene's objects have just been left.</param>
    internal void GiveBack(bool afterScene)
    {
        if (afterScene || GC.GetTotalAllocatedBytes() - takenBefore >= Worthwhile)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            takenBefore = GC.GetTotalAllocatedBytes();
        }
        GiveBackPictures();
    }

    /// <summary>Gives back only the memory of freed pictures, on another thread.</summary>
    internal static void GiveBackPictures() => ThreadPool.QueueUserWorkItem(static _ =>
    {
        SKGraphics.PurgeResourceCache();
        TellLibrary(static () =>
        {
            // The start is over: from now on small pictures, too, go back as soon as they are freed.
            SetOption(MappedFrom, 64 * 1024);
            Trim(0);
        });
    });

    private static void TellLibrary(Action call)
    {
        try
        {
            if (OperatingSystem.IsLinux())
                call();
        }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException)
        {
            // Not every C library can do it.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
