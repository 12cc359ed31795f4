using System.Globalization;
using System.Text;

namespace Tolvik.Engine;

/// <summary>One file of a content folder, with what must be known before it is read.</summary>
/// <param name="Path">From the folder, with "/" and extension.</param>
/// <param name="First">A picture's width; a sound's length in samples of one channel.</param>
/// <param name="Second">A picture's height; a sound's samples a second.</param>
public sealed record ContentEntry(string Path, int First, int Second);

/// <summary>
/// The list of what a content folder holds. It is written when the folder is packed, so that opening the folder reads one
/// file and no picture or sound.
/// </summary>
public static class ContentIndex
{
    public const string FileName = "index.txt";

    /// <summary>Takes the place of a picture's extension where the picture could not be had when the folder was packed.</summary>
    public const string StandIn = ".stand-in";

    /// <summary>Reads the list of a folder, or makes it when there is none. What is damaged or points out of the folder is left out.</summary>
    public static List<ContentEntry> Read(string folder, Action<string> log)
    {
        var file = Path.Combine(folder, FileName);
        if (!File.Exists(file))
            return Scan(folder, log);
        var entries = new List<ContentEntry>();
        foreach (var line in File.ReadAllText(file).Split('\n', StringSplitOptions.RemoveEmptyEntries))
            if (line.Split('\t') is [var path, var first, var second] && StaysInside(path)
                && int.TryParse(first, CultureInfo.InvariantCulture, out var a) && int.TryParse(second, CultureInfo.InvariantCulture, out var b))
                entries.Add(new(path, a, b));
            else
                log($"The content list {file} has a line that is no entry: {line}");
        return entries;
    }

    /// <summary>Keeps a list in its folder.</summary>
    public static void Write(string folder, IEnumerable<ContentEntry> entries)
    {
        var text = new StringBuilder();
        foreach (var entry in entries.OrderBy(e => e.Path, StringComparer.Ordinal))
            text.Append(CultureInfo.InvariantCulture, $"{entry.Path}\t{entry.First}\t{entry.Second}\n");
        File.WriteAllText(Path.Combine(folder, FileName), text.ToString());
    }

    /// <summary>Lists the folder's files by reading each of them.</summary>
    public static List<ContentEntry> Scan(string folder, Action<string> log)
    {
        var entries = new List<ContentEntry>();
        if (!Directory.Exists(folder))
            return entries;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            if (path != FileName && Measure(path, () => File.ReadAllBytes(file), log) is { } entry)
                entries.Add(entry);
        }
        return entries;
    }

    /// <summary>The entry of one file; null, and a line in the log, when it is a damaged picture or sound.</summary>
    public static ContentEntry? Measure(string path, Func<byte[]> read, Action<string> log)
    {
        try
        {
            switch (ContentKinds.Of(path))
            {
                case ContentKind.Picture:
                    if (FilePicture.Measure(read()) is { } size)
                        return new(path, size.Width, size.Height);
                    break;
                case ContentKind.Sound:
                    var (frames, rate) = SoundFile.Measure(read());
                    return new(path, frames, rate);
                default:
                    return new(path, 0, 0);
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
        }
        log($"The content file \"{path}\" is damaged and left out.");
        return null;
    }

    private static bool StaysInside(string path)
    {
        var framed = $"/{path}/";
        return !framed.Contains("//") && !framed.Contains("/./") && !framed.Contains("/../") && !path.Contains('\\') && !path.Contains(':');
    }
}

public enum ContentKind { Other, Picture, Sound, Text }

public static class ContentKinds
{
    public static ContentKind Of(ReadOnlySpan<char> path) => Path.GetExtension(path) switch
    {
        ".webp" or ".png" or ".jpg" or ".jpeg" or ContentIndex.StandIn => ContentKind.Picture,
        ".wav" or ".ogg" => ContentKind.Sound,
        ".txt" or ".json" => ContentKind.Text,
        _ => ContentKind.Other,
    };
}
