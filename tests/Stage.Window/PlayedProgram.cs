using System.Diagnostics;
using System.Reflection;

namespace Tolvik.Stage;

/// <summary>The built program, started on a virtual screen and seen from outside.</summary>
public sealed class PlayedProgram : IDisposable
{
    private static readonly string File = typeof(PlayedProgram).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Program").Value!;

    public static string Folder => Path.GetDirectoryName(File)!;

    private readonly VirtualScreen? screen;
    private readonly Process program;
    private readonly Stopwatch clock = Stopwatch.StartNew();

    /// <param name="command">Starts another one than the built program.</param>
    public PlayedProgram(VirtualScreen? screen, string folder, string? scene = null, params string[] command)
    {
        this.screen = screen;
        string[] words = [.. command.DefaultIfEmpty(File), folder, .. scene == null ? [] : (string[])[scene]];
        program = Process.Start(new ProcessStartInfo(words[0], words[1..])
        {
            Environment = { ["DISPLAY"] = screen?.Name, ["WAYLAND_DISPLAY"] = "none", ["ALSOFT_DRIVERS"] = "null" },
            RedirectStandardError = true,
        })!;
        program.ErrorDataReceived += (_, line) => Complaints += line.Data + "\n";
        program.BeginErrorReadLine();
    }

    /// <summary>What it wrote about warnings and errors.</summary>
    public string Complaints { get; private set; } = "";

    public int Id => program.Id;

    public double Age => clock.Elapsed.TotalSeconds;

    /// <summary>Seconds of processor time so far.</summary>
    public double ProcessorTime => Fresh.TotalProcessorTime.TotalSeconds;

    public long Memory => Fresh.WorkingSet64;

    private Process Fresh
    {
        get
        {
            program.Refresh();
            return program;
        }
    }

    /// <summary>Looks at the screen until it shows this, and says how old the program is by then.</summary>
    public double Until(Func<VirtualScreen, bool> seen, double patience = 60)
    {
        var start = Age;
        while (!seen(screen!))
        {
            if (program.HasExited)
                throw new InvalidOperationException($"The program ended with {program.ExitCode}:\n{Complaints}");
            if (Age - start > patience)
                throw new TimeoutException($"The screen doesn't show it after {patience} s:\n{Complaints}");
            Thread.Sleep(1);
        }
        return Age;
    }

    /// <summary>Something of the game is on the screen: neither the empty screen nor the empty window is.</summary>
    public double UntilPainted() => Until(static screen => screen.Colours > 10);

    /// <summary>The exit code, once the program has ended by itself.</summary>
    public int? WaitForEnd(double patience = 60)
    {
        if (!program.WaitForExit(TimeSpan.FromSeconds(patience)))
            return null;
        // Until its last words have been read.
        program.WaitForExit();
        return program.ExitCode;
    }

    /// <summary>Asks it to end, as the system does when it shuts down, and gives its exit code.</summary>
    public int? End()
    {
        Process.Start("sh", ["-c", $"kill {Id}"]).Dispose();
        return WaitForEnd();
    }

    public void Dispose()
    {
        // A box of the system is a process of its own on Linux, and would stay.
        if (!program.HasExited)
            program.Kill(entireProcessTree: true);
        program.WaitForExit();
        program.Dispose();
    }
}
