using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// The bundles that were downloaded, in the data folder. A bundle is known by the file name at the end of its address and by
/// its version: the same file under another address, or offline under none, is found again.
/// </summary>
public static class BundleCache
{
    private const string FolderName = "bundles";

    public static bool Has(string address, int version) => FolderOf(address, version) is { } folder && Directory.Exists(folder);

    /// <summary>Fetches a bundle from here or, when it isn't here or damaged, from its address, and opens it.</summary>
    public static BundleLoad Load(string address, int version) => new(address, version);

    /// <summary>Removes every bundle; true when nothing is left.</summary>
    public static bool Clear() => Remove(_ => true);

    /// <summary>Removes the bundles whose file name fits.</summary>
    public static bool Remove(Func<string, bool> fits)
    {
        var root = Path.Join(DataFiles.Folder, FolderName);
        if (!Directory.Exists(root))
            return true;
        try
        {
            foreach (var folder in Directory.GetDirectories(root))
                if (fits(Path.GetFileName(folder)))
                    Directory.Delete(folder, recursive: true);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            GameLog.Error($"Downloaded content can't be removed: {exception.Message}");
            return false;
        }
    }

    /// <summary>Null for an address that ends in no plain file name.</summary>
    internal static string? FolderOf(string address, int version)
    {
        var name = address[(address.LastIndexOf('/') + 1)..];
        return name.Length is > 0 and < 100 && name[0] != '.' && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-')
            ? Path.Join(DataFiles.Folder, FolderName, name, $"{version}")
            : null;
    }
}
