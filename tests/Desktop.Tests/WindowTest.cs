using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

static class WindowTest
{
    extension(RealWindow)
    {
        /// <summary>Plays in a window of its own, in a process of its own.</summary>
        /// <param name="scene">Null starts the program as a child does.</param>
        /// <param name="prepare">Gets the data folder before the program does.</param>
        /// <param name="pace">Above 1 the game's time runs faster than the real one.</param>
        public static void Play(string? scene, Action<RealWindow> test, Action<TemporaryFolder>? prepare = null, double pace = 1)
        {
            Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
            OwnProcess.Run(() =>
            {
                using var folder = new TemporaryFolder();
                RealWindow.SetEnvironment("ALSOFT_DRIVERS", "null");
                prepare?.Invoke(folder);
                // Small, since the processor has to draw every pixel.
                using var window = new RealWindow(new(800, 640), folder.Path, scene, pace);
                test(window);
            });
        }
    }
}
