using System.Runtime.InteropServices;

namespace Tolvik.Desktop;

/// <summary>
/// Opening a scene leaves memory behind that neither the runtime nor the C library gives back unasked. Asking takes a
/// frame's time or two, so it waits for a change of scene or a screen on which nothing moves.
/// </summary>
internal sealed partial class SpareMemory
{
    /// <summary>Bytes taken since the last time that make it worth the while.</summary>
    private const long Worthwhile = 8_000_000;

    /// <summary>The C library's name for the size from which a block is mapped by itself, and so returns to the system when it is freed.</summary>
    private const int MappedFrom = -3;

    private long takenBefore;

    /// <summary>Left alone, the C library raises that size with each picture that is freed, and then keeps their room in every thread.</summary>
    public SpareMemory() => TellLibrary(static () => SetOption(MappedFrom, 64 * 1024));

    public void GiveBack()
    {
        if (GC.GetTotalAllocatedBytes() - takenBefore >= Worthwhile)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            takenBefore = GC.GetTotalAllocatedBytes();
        }
        TellLibrary(static () => Trim(0));
    }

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
