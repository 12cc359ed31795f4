namespace Tolvik.Engine;

/// <summary>The data folder holds codes that open a child's profile, so nobody but its owner may look into it.</summary>
public static class OwnerOnly
{
    private const UnixFileMode ReadWrite = UnixFileMode.UserRead | UnixFileMode.UserWrite, All = ReadWrite | UnixFileMode.UserExecute;

    /// <summary>Makes the folder, or closes one that is there. What lies in it need not be ours: who uses a file closes it.</summary>
    public static void MakeFolder(string path)
    {
        var folder = Directory.CreateDirectory(path);
        // A place that all users share, such as the one for temporary files, is not ours to close.
        if (OperatingSystem.IsWindows() || !folder.UnixFileMode.HasFlag(UnixFileMode.StickyBit))
            Close(folder);
    }

    /// <summary>Closes a file of ours, if it is there. One that was read-only can be written again.</summary>
    public static void CloseFile(string path)
    {
        if (new FileInfo(path) is { Exists: true, LinkTarget: null } file)
            Close(file);
    }

    public static FileStream Open(string path, FileMode mode)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write, Share = FileShare.None };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = ReadWrite;
        return new(path, options);
    }

    /// <summary>For a file that a library fills, which would make it readable by all.</summary>
    public static void MakeFile(string path)
    {
        if (File.Exists(path))
            CloseFile(path);
        else
            Open(path, FileMode.OpenOrCreate).Dispose();
    }

    private static void Close(FileSystemInfo entry)
    {
        try
        {
            // There the user's application data is closed to others already.
            if (OperatingSystem.IsWindows())
                entry.Attributes &= ~FileAttributes.ReadOnly;
            else if ((entry is DirectoryInfo ? All : entry.UnixFileMode & All | ReadWrite) is var mode && mode != entry.UnixFileMode)
                entry.UnixFileMode = mode;
        }
        catch (Exception exception) when (SafeFile.IsRefusal(exception))
        {
            // Somebody else's, gone meanwhile, or on a disk that knows no owners.
        }
    }
}
