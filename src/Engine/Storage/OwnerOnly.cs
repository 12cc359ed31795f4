namespace Tolvik.Engine;

/// <summary>
/// Closes files and folders to all other users of the machine: the data folder holds codes that open a child's profile.
/// </summary>
public static class OwnerOnly
{
    private const UnixFileMode ReadWrite = UnixFileMode.UserRead | UnixFileMode.UserWrite, All = ReadWrite | UnixFileMode.UserExecute;

    /// <summary>Makes the folder, or closes one that exists. The files in it stay as they are: whoever uses one closes it.</summary>
    public static void MakeFolder(string path)
    {
        var folder = Directory.CreateDirectory(path);
        // A place that all users share, such as the one for temporary files, is not ours to close.
        if (OperatingSystem.IsWindows() || !folder.UnixFileMode.HasFlag(UnixFileMode.StickyBit))
            Close(folder);
    }

    /// <summary>Closes a file, if it exists, and lets its owner write to it, also if it was read-only.</summary>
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

    /// <summary>
    /// Makes an empty closed file for a library to fill: a file that the library makes itself could be read by everybody.
    /// </summary>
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
            // On Windows, other users can't look into the application data anyway.
            if (OperatingSystem.IsWindows())
                entry.Attributes &= ~FileAttributes.ReadOnly;
            else if ((entry is DirectoryInfo ? All : entry.UnixFileMode & All | ReadWrite) is var mode && mode != entry.UnixFileMode)
                entry.UnixFileMode = mode;
        }
        catch (Exception exception) when (SafeFile.IsRefusal(exception))
        {
            // It belongs to somebody else, was deleted meanwhile, or lies on a disk that knows no owners.
        }
    }
}
