using System.Security.Cryptography;
using System.Text.Json;

namespace Tolvik.Engine;

/// <summary>
/// Files that are whole at every moment: whoever reads one, also after a crash or a power cut, finds what stood there
/// before or what was written last, never a part of it.
/// </summary>
internal static class SafeFile
{
    /// <summary>False when the old file still stands; the reason is in the log.</summary>
    public static bool Write(string path, ReadOnlySpan<byte> content)
    {
        var draft = path + ".draft";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var stream = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            File.Move(draft, path, overwrite: true);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            GameLog.Error($"{Path.GetFileName(path)} can't be written: {exception.Message}");
            return false;
        }
    }

    /// <summary>What a file holds, as <paramref name="parse"/> reads it; null without a file or with a broken one, which is kept aside.</summary>
    public static T? Load<T>(string path, Func<byte[], T> parse) where T : class
    {
        try
        {
            return File.Exists(path) ? parse(File.ReadAllBytes(path)) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException or CryptographicException)
        {
            SetAside(path, exception.Message);
            return null;
        }
    }

    /// <summary>Keeps a broken file beside its place, for whoever wants to save what is in it.</summary>
    private static void SetAside(string path, string reason)
    {
        GameLog.Error($"{Path.GetFileName(path)} is broken and kept aside: {reason}");
        try
        {
            File.Move(path, path + ".broken", overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            GameLog.Error($"{Path.GetFileName(path)} can't be moved: {exception.Message}");
        }
    }
}
