namespace Tolvik.Engine;

/// <summary>
/// The pictures, sounds and texts that stand in files beside the program, asked for by name: "apple", "music/menu",
/// "terms/en-us". A name has no extension; a picture, a sound and a text may share one. The same name gives the same object.
/// Further folders, such as downloaded content, can be opened on top: the one opened last answers first.
/// What is missing or damaged gives null or a stand-in and one line in the log. May be used from any thread; so may the log.
/// </summary>
public sealed class ContentFolder(Action<string> log)
{
    private readonly Lock opening = new();
    private readonly HashSet<string> missed = [];
    private volatile Layer[] layers = [];

    /// <summary>Where the program's own content stands: beside the program or, in a checkout, where building put it.</summary>
    public static string? FindPacked()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            foreach (var place in (string[])["content", Path.Combine("artifacts", "content")])
                if (File.Exists(Path.Combine(folder.FullName, place, ContentIndex.FileName)))
                    return Path.Combine(folder.FullName, place);
        return null;
    }

    /// <summary>The program's own content, if there is any.</summary>
    public static ContentFolder OpenPacked(Action<string> log)
    {
        var content = new ContentFolder(log);
        if (FindPacked() is { } folder)
            content.Open(folder);
        else
            log("There is no packed content: the game goes on without pictures and sounds from files.");
        return content;
    }

    /// <summary>Lays a folder on top. Opening one that is open already brings it to the top.</summary>
    public void Open(string folder)
    {
        var layer = new Layer(Path.GetFullPath(folder), log);
        lock (opening)
        {
            layers = [layer, .. Array.FindAll(layers, l => l.Folder != layer.Folder)];
            missed.Clear();
        }
    }

    /// <summary>Takes a folder away. Pictures and sounds that somebody still holds go on working.</summary>
    public void Close(string folder)
    {
        lock (opening)
            layers = Array.FindAll(layers, l => l.Folder != Path.GetFullPath(folder));
    }

    public Picture? Picture(string name) => Find(ContentKind.Picture, name)?.Picture;

    public AudioClip? Sound(string name) => Find(ContentKind.Sound, name)?.Sound;

    public string? Text(string name) => Find(ContentKind.Text, name)?.Text();

    /// <summary>A file as it stands, for what is neither picture, sound nor text: letters, for instance.</summary>
    public byte[]? Bytes(string name) => Find(ContentKind.Other, name)?.Bytes();

    /// <summary>Whether there is such a thing, without a line in the log.</summary>
    public bool Has(ContentKind kind, string name) => layers.Any(layer => layer.Files[(int)kind].ContainsKey(name));

    /// <summary>The names of all that stands in a folder and its folders, in the order of the alphabet; "" lists everything.</summary>
    public IReadOnlyList<string> Names(string folder)
    {
        var start = folder.Length == 0 ? "" : folder.TrimEnd('/') + "/";
        return [.. layers.SelectMany(layer => layer.Files).SelectMany(files => files.Keys)
            .Where(name => name.StartsWith(start, StringComparison.Ordinal)).Distinct().Order(StringComparer.Ordinal)];
    }

    private PackedFile? Find(ContentKind kind, string name)
    {
        foreach (var layer in layers)
            if (layer.Files[(int)kind].TryGetValue(name, out var file))
                return file;
        var complaint = $"There is no {(kind == ContentKind.Other ? "file" : kind.ToString().ToLowerInvariant())} named \"{name}\".";
        lock (opening)
            if (!missed.Add(complaint))
                return null;
        log(complaint);
        return null;
    }

    private sealed class Layer
    {
        public readonly string Folder;

        /// <summary>By kind, then by name.</summary>
        public readonly Dictionary<string, PackedFile>[] Files = [[], [], [], []];

        public Layer(string folder, Action<string> log)
        {
            Folder = folder;
            try
            {
                var standIns = false;
                foreach (var entry in ContentIndex.Read(folder, log))
                {
                    standIns |= entry.Path.EndsWith(ContentIndex.StandIn, StringComparison.Ordinal);
                    var name = entry.Path[..^Path.GetExtension(entry.Path.AsSpan()).Length];
                    Files[(int)ContentKinds.Of(entry.Path)].TryAdd(name, new(folder, name, entry, log));
                }
                if (standIns)
                    log("Pictures could not be fetched when the game was built, so painted ones stand in. With npm installed, building again brings them.");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                log($"The content folder {folder} can't be read: {e.Message}");
            }
        }
    }
}

/// <summary>A file of an open folder; it makes its picture or sound once.</summary>
internal sealed class PackedFile(string folder, string name, ContentEntry entry, Action<string> log)
{
    private Picture? picture;
    private AudioClip? sound;

    public Picture Picture => picture ?? Keep(ref picture, entry.Path.EndsWith(ContentIndex.StandIn, StringComparison.Ordinal)
        ? new StandInPicture(name, entry.First, entry.Second)
        : new FilePicture(name, entry.First, entry.Second, Bytes, log));

    public AudioClip Sound => sound ?? Keep(ref sound, new(name, entry.First / (float)Math.Max(1, entry.Second), Samples));

    public string? Text()
    {
        try
        {
            return File.ReadAllText(FullPath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return Missing<string>(e);
        }
    }

    public byte[]? Bytes()
    {
        try
        {
            return File.ReadAllBytes(FullPath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return Missing<byte[]>(e);
        }
    }

    private string FullPath => Path.Combine(folder, entry.Path);

    private AudioSamples? Samples()
    {
        try
        {
            return Bytes() is { } file ? SoundFile.Read(file) : null;
        }
        catch (InvalidDataException e)
        {
            return Missing<AudioSamples>(e);
        }
    }

    private T? Missing<T>(Exception e) where T : class
    {
        log($"The content file {FullPath} can't be read: {e.Message}");
        return null;
    }

    private static T Keep<T>(ref T? kept, T made) where T : class => Interlocked.CompareExchange(ref kept, made, null) ?? made;
}
