using System.Runtime.InteropServices;

namespace Tolvik.Engine;

/// <summary>What the game runs on.</summary>
public static partial class Device
{
    private static readonly Shared<string> Id = new(LoadId);
    private static readonly Shared<long?> Room = new(() => null);

    /// <summary>A number that is this installation's own and says nothing about the machine or its user.</summary>
    public static string UniqueId => Id.Value;

    public static string Model => $"Desktop ({RuntimeInformation.OSArchitecture})";

    public static string SystemText => RuntimeInformation.OSDescription;

    public static DevicePlatform Platform =>
        OperatingSystem.IsWindows() ? DevicePlatform.Windows : OperatingSystem.IsMacOS() ? DevicePlatform.Mac : DevicePlatform.Linux;

    /// <summary>The language that the system speaks, such as "en" or "es"; empty when it doesn't tell.</summary>
    public static string Language
    {
        get
        {
            var locale = OperatingSystem.IsWindows() ? WindowsLocale() : new[] { "LC_ALL", "LC_MESSAGES", "LANG" }
                .Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? "";
            var code = locale.Split('-', '_', '.')[0].ToLowerInvariant();
            return code is "c" or "posix" ? "" : code;
        }
    }

    /// <summary>Room for downloads, in whole megabytes of a million bytes.</summary>
    public static long FreeDiskMegabytes => Room.Value ?? new DriveInfo(Path.GetFullPath(DataFiles.Folder)).AvailableFreeSpace / 1_000_000;

    /// <summary>For tests and tools: a disk with so much room left; null asks the system again.</summary>
    public static void PretendFreeDisk(long? megabytes) => Room.Value = megabytes;

    private static string LoadId()
    {
        const string name = "device-id.txt";
        if (DataFiles.Load(name, static text => Guid.Parse(text).ToString("N")) is { } known)
            return known;
        var made = Guid.NewGuid().ToString("N");
        DataFiles.Write(name, made);
        return made;
    }

    private static string WindowsLocale()
    {
        Span<ushort> name = stackalloc ushort[85];
        var length = GetUserDefaultLocaleName(name, name.Length);
        return length > 1 ? new(MemoryMarshal.Cast<ushort, char>(name[..(length - 1)])) : "";
    }

    [LibraryImport("kernel32.dll")]
    private static partial int GetUserDefaultLocaleName(Span<ushort> name, int size);
}

public enum DevicePlatform { Windows, Mac, Linux }
