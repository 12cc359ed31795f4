namespace Tolvik.Desktop.Tests;

// How a test gets a window. The bench opens its own.
public sealed partial class RealWindow
{
    /// <param name="scene">Null starts the program as a child does.</param>
    /// <param name="prepare">Gets the data folder before the program does.</param>
    /// <param name="pace">Above 1 the game's time runs faster than the real one.</param>
    public static void Play(string? scene, Action<RealWindow> test, Action<TemporaryFolder>? prepare = null, double pace = 1)
    {
        Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
        OwnProcess.Run(() =>
        {
            using var folder = new TemporaryFolder();
            SetEnvironment("ALSOFT_DRIVERS", "null");
            prepare?.Invoke(folder);
            // Small, since the processor has to draw every pixel.
            using var window = new RealWindow(new(800, 640), folder.Path, scene, pace);
            test(window);
        });
    }
}
