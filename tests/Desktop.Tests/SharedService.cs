using System.Diagnostics;
using System.Reflection;

namespace Tolvik.Desktop.Tests;

/// <summary>The built service, shared by a process of its own as a grown-up starts it.</summary>
public sealed class SharedService : IDisposable
{
    private static readonly string File = typeof(SharedService).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Service").Value!;

    private readonly TemporaryFolder data = new();
    private readonly Process program;

    public SharedService()
    {
        program = Process.Start(new ProcessStartInfo(File, ["0", data.Path, "--share", "127.0.0.1"]) { RedirectStandardOutput = true })!;
        // It names the folder to be copied once it answers.
        while (program.StandardOutput.ReadLine() is { } line && !line.Contains(JoinFolder))
        {
        }
    }

    public string Database => data.File("service.db");

    private string JoinFolder => Path.Combine(data.Path, "share", "join");

    /// <summary>As the grown-up does it.</summary>
    public void CopyJoinTo(TemporaryFolder game)
    {
        Directory.CreateDirectory(game.File("join"));
        foreach (var file in Directory.GetFiles(JoinFolder))
            System.IO.File.Copy(file, Path.Combine(game.File("join"), Path.GetFileName(file)));
    }

    public void Dispose()
    {
        program.Kill();
        program.WaitForExit();
        program.Dispose();
        data.Dispose();
    }
}
