using System.Diagnostics;
using System.Reflection;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

/// <summary>The built service in a process of its own, shared as a grown-up does it.</summary>
public sealed class SharedService : IDisposable
{
    private static readonly string File = typeof(SharedService).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Service").Value!;

    private readonly TemporaryFolder data = new();
    private Process program;
    private string port = "0";

    public SharedService() => program = Start();

    public string Database => data.File("service.db");

    public string JoinFolder => Path.Combine(data.Path, "share", "join");

    public void CopyJoinTo(TemporaryFolder game) => CopyJoin(JoinFolder, game);

    public static void CopyJoin(string from, TemporaryFolder game)
    {
        Directory.CreateDirectory(game.File("join"));
        foreach (var file in Directory.GetFiles(from))
            System.IO.File.Copy(file, Path.Combine(game.File("join"), Path.GetFileName(file)));
    }

    /// <summary>As if its machine were switched off.</summary>
    public void Stop()
    {
        program.Kill();
        program.WaitForExit();
    }

    /// <summary>At the address that it had.</summary>
    public void StartAgain() => program = Start();

    public void Dispose()
    {
        Stop();
        data.Dispose();
    }

    /// <summary>For a start that is refused: the exit code and what it says.</summary>
    public static (int Code, string Words) RunToItsEnd(params string[] arguments)
    {
        using var started = Process.Start(new ProcessStartInfo(File, arguments) { RedirectStandardError = true })!;
        var words = started.StandardError.ReadToEnd();
        started.WaitForExit();
        return (started.ExitCode, words);
    }

    private Process Start()
    {
        var started = Process.Start(new ProcessStartInfo(File, [port, data.Path, "--share", ThisMachine.Address!]) { RedirectStandardOutput = true })!;
        port = new Uri(started.StandardOutput.ReadLine()!.Split(' ').First(word => word.StartsWith("https:", StringComparison.Ordinal)).TrimEnd(',')).Port.ToString();
        // By then the folder to be copied is written.
        started.StandardOutput.ReadLine();
        return started;
    }
}
