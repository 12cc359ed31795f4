using System.Collections.Concurrent;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Tolvik.Engine;

namespace Tolvik.Pack;

/// <summary>
/// The packed folder. What was made from the same recipe before is kept, what nobody asks for any more is removed, and the
/// list of contents is written last. May be used from several threads.
/// </summary>
public sealed class Output
{
    private readonly string folder;
    private readonly Action<string> say;
    private readonly string memory;
    private readonly Dictionary<string, (ContentEntry Entry, string Recipe)> before = [];
    private readonly ConcurrentDictionary<string, (ContentEntry Entry, string Recipe)> made = new();
    private readonly ConcurrentDictionary<string, string> names = new(StringComparer.OrdinalIgnoreCase);
    private volatile bool isUnfinished;

    // A changed tool may make something else of the same recipe.
    private readonly string version = typeof(Output).Module.ModuleVersionId.ToString("N");

    /// <param name="say">Hears each mistake, written as a build reads it.</param>
    public Output(string folder, Action<string> say)
    {
        (this.folder, this.say) = (folder, say);
        memory = folder.TrimEnd('/', '\\') + ".made";
        Directory.CreateDirectory(folder);
        if (!File.Exists(memory))
            return;
        foreach (var line in File.ReadLines(memory))
            if (line.Split('\t') is [var path, var first, var second, var recipe])
                before[path] = (new(path, int.Parse(first, CultureInfo.InvariantCulture), int.Parse(second, CultureInfo.InvariantCulture)), recipe);
    }

    /// <summary>Makes a file unless it was made from this recipe already. The recipe names all that the result depends on.</summary>
    public void Make(string path, string recipe, Func<byte[]> make)
    {
        if (!Claim(path))
            return;
        recipe = Hash(Encoding.UTF8.GetBytes(version + recipe));
        if (before.TryGetValue(path, out var old) && old.Recipe == recipe && File.Exists(Place(path)))
            made[path] = old;
        else
            Write(path, recipe, make());
    }

    /// <summary>Takes a file over as it stands. Of thousands, only those are read that were written since the last time.</summary>
    public void Copy(string path, string from)
    {
        var file = new FileInfo(from);
        Make(path, $"{from} {file.Length} {file.LastWriteTimeUtc.Ticks}", () => File.ReadAllBytes(from));
    }

    /// <summary>Notes a picture that could not be had; the game paints something in its place.</summary>
    public void StandIn(string name, int width, int height) =>
        made[name + ContentIndex.StandIn] = (new(name + ContentIndex.StandIn, width, height), "");

    /// <summary>Tells whoever builds about a mistake in a file of the content folder; the build then fails, but all else is packed.</summary>
    public void Complain(string file, string mistake)
    {
        isUnfinished = true;
        say($"content/{file} : error PACK1: {mistake}");
    }

    /// <summary>Tells at each build what is still to be made.</summary>
    public void Remind(string file, string what)
    {
        isUnfinished = true;
        say($"content/{file} : warning PACK2: {what}");
    }

    /// <param name="complete">False lets the next build try again.</param>
    public void Finish(bool complete)
    {
        ContentIndex.Write(folder, made.Values.Select(m => m.Entry));
        File.WriteAllLines(memory, made.Values.Select(m => string.Create(CultureInfo.InvariantCulture,
            $"{m.Entry.Path}\t{m.Entry.First}\t{m.Entry.Second}\t{m.Recipe}")));
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            if (Path.GetRelativePath(folder, file).Replace('\\', '/') is var path && path != ContentIndex.FileName && !made.ContainsKey(path))
                File.Delete(file);
        if (!complete || isUnfinished)
            File.SetLastWriteTimeUtc(Path.Combine(folder, ContentIndex.FileName), DateTime.UnixEpoch);
    }

    /// <summary>The game asks without an extension, and some disks don't tell capitals from small letters.</summary>
    private bool Claim(string path)
    {
        var name = $"{ContentKinds.Of(path)} {Path.ChangeExtension(path, null)}";
        if (names.TryAdd(name, path))
            return true;
        Complain(path, $"its name has two meanings: {names[name]} is packed already.");
        return false;
    }

    private void Write(string path, string recipe, byte[] file)
    {
        if (ContentIndex.Measure(path, () => file, text => Complain(path, text)) is not { } entry)
            return;
        // A running game may be reading the old file.
        var place = Place(path);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllBytes(place + ".new", file);
        File.Move(place + ".new", place, overwrite: true);
        made[path] = (entry, recipe);
    }

    private string Place(string path) => Path.Combine(folder, path);

    private static string Hash(byte[] data) => Convert.ToHexString(SHA256.HashData(data));
}
