using System.Text.Json;

namespace Tolvik.Pack;

/// <summary>A name and what it means.</summary>
/// <param name="File">The list that says so, from the content folder.</param>
public sealed record Entry(string File, string Name, string Value);

/// <summary>
/// Each game keeps its own list of a kind, so that adding a game only adds files; the lists of one folder are read as one.
/// A name may stand in several if it means the same in all.
/// </summary>
/// <param name="complain">Hears the file and its mistake.</param>
public sealed class Lists(string content, Action<string, string> complain)
{
    /// <summary>Reads text files. Each line has a name, a space, and what belongs to it; "#" starts a remark.</summary>
    public IReadOnlyCollection<Entry> Lines(string folder, Func<Entry, IEnumerable<Entry>>? spellOut = null) =>
        Join(Files(folder, ".txt").SelectMany(ReadLines).SelectMany(spellOut ?? (entry => [entry])));

    /// <summary>Reads JSON files. Each is one object of texts.</summary>
    public IReadOnlyCollection<Entry> Pairs(string folder) => Join(Files(folder, ".json").SelectMany(ReadPairs));

    /// <summary>The languages that have a folder of lists in this one.</summary>
    public IEnumerable<string> Languages(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, folder)))
            complain($"{folder}/{Path.GetFileName(file)}", "a list belongs in the folder of its language.");
        return Directory.EnumerateDirectories(Path.Combine(content, folder)).Select(language => Path.GetFileName(language));
    }

    private IEnumerable<string> Files(string folder, string extension)
    {
        if (!Directory.Exists(Path.Combine(content, folder)))
            yield break;
        foreach (var path in Directory.EnumerateFiles(Path.Combine(content, folder), "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var file = Path.GetRelativePath(content, path).Replace('\\', '/');
            if (Path.GetExtension(file) == extension)
                yield return file;
            else if (!Path.GetFileName(file).StartsWith('.'))
                complain(file, $"only lists that end in {extension} stand in this folder.");
        }
    }

    private IEnumerable<Entry> ReadLines(string file)
    {
        foreach (var line in File.ReadLines(Path.Combine(content, file)))
            switch (line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            {
                case [] or [['#', ..], ..]:
                    break;
                case [var name]:
                    complain(file, $"nothing follows the name \"{name}\".");
                    break;
                case [var name, .. var words]:
                    yield return new(file, name, string.Join(' ', words));
                    break;
            }
    }

    private List<Entry> ReadPairs(string file)
    {
        try
        {
            using var table = JsonDocument.Parse(File.ReadAllText(Path.Combine(content, file)));
            return [.. table.RootElement.EnumerateObject().Select(pair => new Entry(file, pair.Name, pair.Value.GetString() ?? ""))];
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            complain(file, $"this is no table of texts: {e.Message}");
            return [];
        }
    }

    private Dictionary<string, Entry>.ValueCollection Join(IEnumerable<Entry> entries)
    {
        var joined = new Dictionary<string, Entry>();
        foreach (var entry in entries)
            if (!joined.TryAdd(entry.Name, entry) && joined[entry.Name] is var first && first.Value != entry.Value)
                complain(entry.File, $"\"{entry.Name}\" has two meanings: \"{entry.Value}\" here, \"{first.Value}\" in content/{first.File}.".ReplaceLineEndings("\\n"));
        return joined.Values;
    }
}
