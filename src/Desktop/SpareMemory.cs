using System.Runtime.InteropServices;

namespace Tolvik.Desktop;

/// <summary>
/// Opening a scene leaves memory behind that neither the runtime nor the C library gives back unasked. Asking takes a
/// frame's time or two, so it waits for a screen on which nothing moves.
/// </summary>
internal sealed partial class SpareMemory
{
    /// <summary>Bytes taken since the last time that make it worth the while.</summary>
    private const long Worthwhile = 16_000_000;

    private long takenBefore;

    public void GiveBack()
    {
        if (GC.GetTotalAllocatedBytes() - takenBefore < Worthwhile)
            return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        takenBefore = GC.GetTotalAllocatedBytes();
        if (OperatingSystem.IsLinux())
            TrimNative();
    }

    private static void TrimNative()
    {
        try
        {
            Trim(0);
        }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException)
        {
            // Not every C library can do it.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
