using Tolvik.Desktop.Tests;

namespace Tolvik.Bench;

/// <summary>Starts the built program on a virtual screen and measures it from outside.</summary>
internal static class Window
{
    public static void Measure()
    {
        using var screen = new VirtualScreen();
        var starts = Enumerable.Range(0, 6).Select(_ =>
        {
            using var program = new PlayedProgram(screen);
            program.UntilPainted();
            return program.Age;
        }).ToArray();
        // The first start also fetches the files from the disk.
        Report.Line("First picture", Report.Median(starts[1..]), "s", 0.5);

        using var still = new PlayedProgram(screen);
        still.UntilPainted();
        Thread.Sleep(8000);
        var before = still.ProcessorTime;
        Thread.Sleep(5000);
        Report.Line("Still screen", (still.ProcessorTime - before) / 5 * 100, "% of a core", 3);
        Report.Line("Memory in the menus", still.Memory / 1e6, "MB", 180);
    }
}
