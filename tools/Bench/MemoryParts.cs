namespace Tolvik.Bench;

/// <summary>Says where a program's memory lies, by the file that each stretch of it comes from.</summary>
internal static class MemoryParts
{
    private const string Data = "data: objects, pictures, sounds, stacks";

    /// <summary>The first that fits counts.</summary>
    private static readonly (string Part, string[] Files)[] Parts =
    [
        ("code that stands in for a graphics card", ["libLLVM", "swrast", "libgallium", "libz3"]),
        ("the runtime, with what it compiled", ["Microsoft.NETCore.App", "doublemapper"]),
        ("the service's web server", ["Microsoft.AspNetCore.App"]),
        ("the game's code and its packages", ["/src/App/"]),
        ("other libraries of the system", ["/"]),
    ];

    /// <summary>Bytes of each part, the largest first.</summary>
    public static IEnumerable<KeyValuePair<string, long>> Of(int process)
    {
        var (bytes, part) = (new Dictionary<string, long>(), Data);
        foreach (var line in File.ReadLines($"/proc/{process}/smaps"))
            if (!char.IsUpper(line[0]))
                part = Parts.FirstOrDefault(known => known.Files.Any(line.Contains)).Part ?? Data;
            else if (line.StartsWith("Rss:"))
                bytes[part] = bytes.GetValueOrDefault(part) + long.Parse(line["Rss:".Length..^"kB".Length]) * 1024;
        return bytes.OrderByDescending(sum => sum.Value);
    }
}
