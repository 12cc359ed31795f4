using System.Globalization;
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Tolvik.Engine;

/// <summary>
/// A content bundle as it travels: a zip file with pictures, sounds, letters and texts, laid out like the packed content,
/// and a list of their checksums. "scenes.txt" names the scenes that it opens; their code is in the program.
/// </summary>
public static class BundleFile
{
    public const string Scenes = "scenes.txt";

    private const string Checksums = "checksums.txt";

    /// <summary>The same files always make the same bundle. With a list of them in it, a large one opens at once.</summary>
    public static byte[] Write(IReadOnlyDictionary<string, byte[]> files)
    {
        var entries = files.Select(file => ContentIndex.Measure(file.Key, () => file.Value, static _ => { })).OfType<ContentEntry>();
        files = new Dictionary<string, byte[]>(files) { [ContentIndex.FileName] = Encoding.UTF8.GetBytes(ContentIndex.Format(entries)) };
        var sums = new StringBuilder();
        using var bundle = new MemoryStream();
        using (var zip = new ZipArchive(bundle, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (path, content) in files.OrderBy(file => file.Key, StringComparer.Ordinal))
            {
                sums.Append(CultureInfo.InvariantCulture, $"{Sum(content)} {path}\n");
                Add(zip, path, content);
            }
            Add(zip, Checksums, Encoding.UTF8.GetBytes(sums.ToString()));
        }
        return bundle.ToArray();
    }

    /// <summary>Unpacks a bundle into a new folder, of which nothing is left unless all of it is sound.</summary>
    /// <exception cref="InvalidDataException">The bundle is damaged, or an entry leads out of the folder.</exception>
    public static void Unpack(byte[] bundle, string folder)
    {
        folder = Path.GetFullPath(folder);
        try
        {
            using var zip = new ZipArchive(new MemoryStream(bundle));
            foreach (var entry in zip.Entries)
            {
                var place = Path.GetFullPath(Path.Join(folder, entry.FullName));
                if (!place.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal))
                    throw new InvalidDataException($"The entry \"{entry.FullName}\" leads out of the bundle");
                Directory.CreateDirectory(Path.GetDirectoryName(place)!);
                using var file = new FileStream(place, FileMode.CreateNew);
                using var content = entry.Open();
                content.CopyTo(file);
            }
            if (!IsSound(folder))
                throw new InvalidDataException("The bundle is damaged");
        }
        catch
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
            throw;
        }
    }

    /// <summary>Whether an unpacked bundle still is what was packed: asked each time before it is used.</summary>
    public static bool IsSound(string folder)
    {
        try
        {
            var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFullPath).ToHashSet();
            files.Remove(Path.GetFullPath(Path.Join(folder, Checksums)));
            foreach (var line in File.ReadLines(Path.Join(folder, Checksums)))
                if (line.Split(' ', 2) is not [var sum, var path] || !files.Remove(Path.GetFullPath(Path.Join(folder, path))) ||
                    Sum(File.ReadAllBytes(Path.Join(folder, path))) != sum)
                    return false;
            return files.Count == 0;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static void Add(ZipArchive zip, string path, byte[] content)
    {
        // Pictures and sounds are small already.
        var isText = ContentKinds.Of(path) is ContentKind.Text or ContentKind.Other;
        var entry = zip.CreateEntry(path, isText ? CompressionLevel.Fastest : CompressionLevel.NoCompression);
        entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
        using var stream = entry.Open();
        stream.Write(content);
    }

    private static string Sum(byte[] content) => Convert.ToHexStringLower(SHA256.HashData(content));
}
