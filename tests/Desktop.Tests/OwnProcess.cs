using System.Diagnostics;
using System.Runtime.CompilerServices;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

/// <summary>A process can open the window once, and on one screen. So each test that does gets a process of its own.</summary>
internal static class OwnProcess
{
    private const string Chosen = "TOLVIK_WINDOW_TEST";

    /// <summary>Programs that tests start open no doors for debuggers: one that is killed would leave them in the temporary folder.</summary>
    [ModuleInitializer]
    internal static void CloseDoors() => Environment.SetEnvironmentVariable("DOTNET_EnableDiagnostics", "0");

    /// <summary>Runs the test that calls this again, alone, and does its work there.</summary>
    public static void Run(Action work) => RunTogether(_ => work());

    /// <summary>The same with several works at once, each in a process of its own. All are given one folder, in which they can meet.</summary>
    public static void RunTogether(params Action<string>[] works)
    {
        var now = TestContext.Current;
        if (Environment.GetEnvironmentVariable(Chosen)?.Split('\n') is [var test, var number, var meeting])
        {
            // This process is for one test, but the other rows of its theory run here as well.
            if (test == now.Test!.TestDisplayName)
                works[int.Parse(number)](meeting);
            return;
        }
        using var folder = new TemporaryFolder();
        var reports = works.Select((_, i) => Task.Run(() => Report(now, i, folder.Path))).ToArray();
        Assert.All(reports, static report => Assert.True(report.Result.IsWell, report.Result.Text));
    }

    private static (bool IsWell, string Text) Report(ITestContext now, int number, string meeting)
    {
        var program = Path.ChangeExtension(typeof(OwnProcess).Assembly.Location, null);
        using var alone = Process.Start(new ProcessStartInfo(program, ["-method", $"{now.TestClass!.TestClassName}.{now.TestMethod!.MethodName}", "-explicit", "on", "-noColor"])
        {
            Environment = { [Chosen] = $"{now.Test!.TestDisplayName}\n{number}\n{meeting}" },
            RedirectStandardOutput = true,
        })!;
        var report = alone.StandardOutput.ReadToEnd();
        alone.WaitForExit();
        return (alone.ExitCode == 0 && !report.Contains("Total: 0"), report);
    }
}
