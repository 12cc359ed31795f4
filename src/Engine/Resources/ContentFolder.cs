namespace Tolvik.Engine;

/// <summary>
/// The pictures, sounds and texts that stand in files beside the program, asked for by name: "apple", "music/menu",
/// "terms/en-us". A name has no extension; a picture, a sound and a text may share one. The same name gives the same object.
/// Further folders, such as downloaded content, can be opened on top: the one opened last answers first.
/// For a missing or damaged file it gives null or a stand-in, and writes one line into the log. Any thread may use it, and the log.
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

    /// <summary>Whether there is such a thing, without a line in the log.</summary>
    public bool Has(ContentKind kind, string name) => Array.Exists(layers, layer => layer.Find(kind, name) != null);

    /// <summary>The names of all that stands in a folder and its folders, in the order of the alphabet; "" lists everything.</summary>
    public IReadOnlyList<string> Names(string folder) =>
        [.. layers.SelectMany(layer => layer.Index.In(folder)).Select(entry => entry.Name).Distinct().Order(StringComparer.Ordinal)];

    private PackedFile? Find(ContentKind kind, string name)
    {
        foreach (var layer in layers)
            if (layer.Find(kind, name) is { } file)
                return file;
        var complaint = $"There is no {kind.ToString().ToLowerInvariant()} named \"{name}\".";
        lock (opening)
            if (!missed.Add(complaint))
                return null;
        log(complaint);
        return null;
    }

    private sealed class Layer
    {
        public readonly string Folder;
        public readonly ContentIndex Index;
        private readonly Action<string> log;

        /// <summary>What was asked for already: by kind, then by name.</summary>
        private readonly Dictionary<string, PackedFile?>[] found = [[], [], [], []];

        public Layer(string folder, Action<string> log)
        {
            (Folder, this.log) = (folder, log);
            Index = ContentIndex.Read(folder, log);
            if (Index.HasStandIns)
                log("Pictures could not be fetched when the game was built, so painted ones stand in. With npm installed, building again brings them.");
        }

        public PackedFile? Find(ContentKind kind, string name)
        {
            lock (found)
            {
                if (!found[(int)kind].TryGetValue(name, out var file))
                    found[(int)kind][name] = file = Index.Find(kind, name) is { } entry ? new(Folder, name, entry, log) : null;
                return file;
            }
        }
    }
}

/// <summary>A file of an open folder; it makes its picture or sound once.</summary>
internal sealed class PackedFile(string folder, string name, ContentEntry entry, Action<string> log)
{
    /// <summary>Seconds from which a sound is read while it plays.</summary>
    private const float LongSound = 10;

    private Picture? picture;
    private AudioClip? sound;

    public Picture Picture => picture ?? Keep(ref picture, entry.Path.EndsWith(ContentIndex.StandIn, StringComparison.Ordinal)
        ? new StandInPicture(name, entry.First, entry.Second)
        : new FilePicture(name, entry.First, entry.Second, Bytes, log));

    public AudioClip Sound => sound ?? Keep(ref sound, new(name, Seconds, Samples, Seconds > LongSound ? Open : null));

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

    private float Seconds => entry.First / (float)Math.Max(1, entry.Second);

    private SoundReader? Open()
    {
        FileStream? file = null;
        try
        {
            return new(file = new(FullPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            // Ogg Vorbis, or damaged: reading it whole will tell.
            file?.Dispose();
            return null;
        }
    }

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
