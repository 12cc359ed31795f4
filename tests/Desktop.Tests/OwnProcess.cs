using System.Diagnostics;

namespace Tolvik.Desktop.Tests;

/// <summary>A process can open the window once, and on one screen. So each test that does gets a process of its own.</summary>
internal static class OwnProcess
{
    private const string Chosen = "TOLVIK_WINDOW_TEST";

    /// <summary>Runs the test that calls this again, alone, and does its work there.</summary>
    public static void Run(Action work)
    {
        var now = TestContext.Current;
        var name = now.Test!.TestDisplayName;
        if (Environment.GetEnvironmentVariable(Chosen) is { } chosen)
        {
            // The other rows of a table come by here as well.
            if (chosen == name)
                work();
            return;
        }
        var program = Path.ChangeExtension(typeof(OwnProcess).Assembly.Location, null);
        using var alone = Process.Start(new ProcessStartInfo(program, ["-method", $"{now.TestClass!.TestClassName}.{now.TestMethod!.MethodName}", "-explicit", "on", "-noColor"])
        {
            Environment = { [Chosen] = name },
            RedirectStandardOutput = true,
        })!;
        var report = alone.StandardOutput.ReadToEnd();
        alone.WaitForExit();
        Assert.True(alone.ExitCode == 0 && !report.Contains("Total: 0"), report);
    }
}
