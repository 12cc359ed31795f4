using System.ComponentModel;
using System.Diagnostics;

namespace Tolvik.Pack;

/// <summary>The packages of other makers that package.json names.</summary>
public sealed class Packages
{
    private readonly string modules;

    private Packages(string modules) => this.modules = modules;

    /// <summary>Fetches them when they are missing or outdated. Null, and a word to whoever builds, when that isn't possible.</summary>
    public static Packages? Fetch(string source)
    {
        var modules = Path.Combine(source, "node_modules");
        var installed = new FileInfo(Path.Combine(modules, ".package-lock.json"));
        var wanted = new FileInfo(Path.Combine(source, "package-lock.json"));
        if ((installed.Exists && installed.LastWriteTimeUtc >= wanted.LastWriteTimeUtc) || Install(source))
            return new(modules);
        Console.WriteLine("The game's pictures, letters and sounds could not be fetched (is npm installed?). "
            + "The game plays with painted pictures and simple sounds; the next build tries again.");
        return null;
    }

    public string File(string package, string path) => Path.Combine(modules, package, path);

    private static bool Install(string source)
    {
        var windows = OperatingSystem.IsWindows();
        try
        {
            using var npm = Process.Start(new ProcessStartInfo(windows ? "cmd" : "npm", windows ? "/c npm ci --ignore-scripts" : "ci --ignore-scripts")
            {
                WorkingDirectory = source,
            })!;
            npm.WaitForExit();
            return npm.ExitCode == 0;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}
