using System.Diagnostics;

namespace Tolvik.Service.Tests;

/// <summary>A disk of 2 MB, where the system lets a test have one; elsewhere the test is skipped.</summary>
sealed class SmallDisk : IDisposable
{
    private readonly string place = Directory.CreateTempSubdirectory("tolvik-disk-").FullName;

    public SmallDisk()
    {
        if (OperatingSystem.IsLinux() && Run($"mount -t tmpfs -o size=2m tmpfs {place}"))
            return;
        Directory.Delete(place);
        Assert.Skip("Only an administrator of Linux can make a small disk");
    }

    /// <summary>What is made here may also be deleted whole.</summary>
    public string Folder => Path.Combine(place, "data");

    private string Ballast => Path.Combine(place, "ballast");

    /// <summary>Leaves room for so many bytes.</summary>
    public void Fill(int room)
    {
        using var ballast = File.Create(Ballast);
        ballast.Write(new byte[Math.Max(0, new DriveInfo(place).AvailableFreeSpace - room)]);
    }

    public void Protect() => Run($"mount -o remount,ro {place}");

    public void Clear() => File.Delete(Ballast);

    public void Dispose()
    {
        Run($"umount --lazy {place}");
        Directory.Delete(place);
    }

    private static bool Run(string command)
    {
        using var run = Process.Start(new ProcessStartInfo("sh", ["-c", command]) { RedirectStandardError = true })!;
        run.WaitForExit();
        return run.ExitCode == 0;
    }
}
