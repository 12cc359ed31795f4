using System.Globalization;
using System.Text;

namespace Tolvik.Engine;

/// <summary>One file of a content folder, with what must be known before it is read.</summary>
/// <param name="Path">From the folder, with "/" and extension.</param>
/// <param name="First">A picture's width; a sound's length in samples of one channel.</param>
/// <param name="Second">A picture's height; a sound's samples a second.</param>
public sealed record ContentEntry(string Path, int First, int Second)
{
    /// <summary>The path without extension: what the game calls it.</summary>
    public string Name => Path[..^System.IO.Path.GetExtension(Path.AsSpan()).Length];

    public ContentKind Kind => ContentKinds.Of(Path);
}

/// <summary>
/// The list of what a content folder holds. It is written when the folder is packed, so that opening the folder reads one
/// file and no picture or sound. It stays a text: a name is searched in it when it is first asked for, which is quicker
/// than sorting two thousand names while the game starts.
/// </summary>
public sealed class ContentIndex
{
    public const string FileName = "index.txt";

    /// <summary>Takes the place of a picture's extension where the picture could not be had when the folder was packed.</summary>
    public const string StandIn = ".stand-in";

    /// <summary>Each line begins, not ends, with its break: so a name can be searched from its first letter on.</summary>
    private readonly string lines;

    private ContentIndex(string lines) => this.lines = lines;

    /// <summary>Reads the list of a folder, or makes it when there is none. A folder that can't be read is empty.</summary>
    public static ContentIndex Read(string folder, Action<string> log)
    {
        var file = Path.Combine(folder, FileName);
        var lines = "\n";
        try
        {
            lines += File.Exists(file) ? File.ReadAllText(file) : Format(Scan(folder, log));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            log($"The content folder {folder} can't be read: {e.Message}");
        }
        if (!StaysInside(lines))
        {
            log($"The content list {file} leads out of its folder; those lines are left out.");
            lines = string.Concat(lines.Split('\n').Select(line => "\n" + line).Where(StaysInside));
        }
        return new(lines);
    }

    public bool HasStandIns => lines.Contains(StandIn, StringComparison.Ordinal);

    /// <summary>The file of a name without extension; null when there is none of this kind.</summary>
    public ContentEntry? Find(ContentKind kind, string name)
    {
        var start = $"\n{name}.";
        for (var at = lines.IndexOf(start, StringComparison.Ordinal); at >= 0; at = lines.IndexOf(start, at + 1, StringComparison.Ordinal))
            if (Parse(lines.AsSpan(at + 1)) is { } entry && entry.Name.Length == name.Length && entry.Kind == kind)
                return entry;
        return null;
    }

    /// <summary>Everything in a folder and its folders; "" lists all.</summary>
    public IEnumerable<ContentEntry> In(string folder)
    {
        var start = folder.Length == 0 ? "\n" : $"\n{folder.TrimEnd('/')}/";
        for (var at = lines.IndexOf(start, StringComparison.Ordinal); at >= 0; at = lines.IndexOf(start, at + 1, StringComparison.Ordinal))
            if (Parse(lines.AsSpan(at + 1)) is { } entry)
                yield return entry;
    }

    private static ContentEntry? Parse(ReadOnlySpan<char> line)
    {
        var end = line.IndexOf('\n');
        var parts = (end < 0 ? line : line[..end]).ToString().Split('\t');
        return parts.Length == 3 && int.TryParse(parts[1], CultureInfo.InvariantCulture, out var first) && int.TryParse(parts[2], CultureInfo.InvariantCulture, out var second)
            ? new(parts[0], first, second)
            : null;
    }

    /// <summary>Keeps a list in its folder.</summary>
    public static void Write(string folder, IEnumerable<ContentEntry> entries) => File.WriteAllText(Path.Combine(folder, FileName), Format(entries));

    internal static string Format(IEnumerable<ContentEntry> entries)
    {
        var text = new StringBuilder();
        foreach (var entry in entries.OrderBy(e => e.Path, StringComparer.Ordinal))
            text.Append(CultureInfo.InvariantCulture, $"{entry.Path}\t{entry.First}\t{entry.Second}\n");
        return text.ToString();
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

    private static bool StaysInside(string lines) =>
        !lines.Contains("../", StringComparison.Ordinal) && !lines.Contains("\n/", StringComparison.Ordinal) && !lines.Contains('\\') && !lines.Contains(':');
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
