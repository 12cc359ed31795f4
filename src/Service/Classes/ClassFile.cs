using System.Text;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Service.Data;
using Tolvik.Service.Play;

namespace Tolvik.Service.Classes;

/// <summary>
/// The teacher's file in the data folder. It is read again when it was saved, and never written. While it is broken, its last good
/// content serves on, which is kept beside it for that.
/// </summary>
sealed class ClassFile
{
    public const string Name = "classes.json";

    /// <summary>A file that is saved twice within it may bear the same time.</summary>
    private static readonly TimeSpan FinestTime = TimeSpan.FromSeconds(2);

    private readonly Lock gate = new();
    private readonly string path;
    private readonly SafeFile lastGood;
    private readonly LocalServiceOptions options;
    private readonly Planets planets;
    private readonly ClassPictures pictures;
    private SchoolClass[]? classes;
    private string? accepted;
    private (DateTime SavedAt, long Length)? seen;

    /// <summary>After another save it is told again, even in the same words: the teacher has mended something, but not all.</summary>
    private (string Message, (DateTime SavedAt, long Length) File)? toldFlaw;

    public ClassFile(LocalServiceOptions options, Planets planets, ClassPictures pictures)
    {
        (this.options, this.planets, this.pictures) = (options, planets, pictures);
        path = Path.Join(options.DataFolder, Name);
        lastGood = new(Path.Join(options.DataFolder, "classes.kept"), options.Troubled);
        // So that a flaw is told at the start, and not when the first child asks.
        Read();
    }

    public SchoolClass[] Read()
    {
        lock (gate)
        {
            try
            {
                var file = new FileInfo(path);
                var found = file.Exists ? (file.LastWriteTimeUtc, file.Length) : default;
                if (found != seen)
                {
                    seen = (DateTimeOffset.UtcNow - file.LastWriteTimeUtc).Duration() < FinestTime ? null : found;
                    ReadAnew(found);
                }
            }
            catch (Exception refusal) when (SafeFile.IsRefusal(refusal))
            {
                // The drive fails for a moment. The next look comes soon.
            }
            return classes ?? [];
        }
    }

    /// <summary>Reads it whatever its time says. What was missing may be there now, such as a picture.</summary>
    public void Look()
    {
        lock (gate)
        {
            seen = null;
            Read();
        }
    }

    private void ReadAnew((DateTime SavedAt, long Length) file)
    {
        try
        {
            if (Path.Exists(path))
                Accept(File.ReadAllText(path));
            else if (File.Exists(Path.Join(options.DataFolder, DatabaseFile.Name)))
                Forget();
            else
                // The whole drive is away, so nobody has deleted the file.
                return;
            toldFlaw = null;
        }
        catch (Exception broken) when (broken is FileFlaw || SafeFile.IsRefusal(broken))
        {
            Tell(broken as FileFlaw ?? new FileEntry(default).Flaw($"it can't be opened"), file);
            classes ??= lastGood.Load(ReadKept);
        }
    }

    /// <summary>Codes are typed in any case.</summary>
    public static bool IsCode(string code, string typed) => code.Equals(typed.Trim(), StringComparison.OrdinalIgnoreCase);

    private void Accept(string text)
    {
        if (text == accepted)
            return;
        (classes, accepted) = (new ClassReader(options.Clock.LocalTimeZone, HasBuild, pictures.Has).Read(text), text);
        var content = Encoding.UTF8.GetBytes(text);
        if (!lastGood.Exists || !content.AsSpan().SequenceEqual(lastGood.ReadCopy()))
            lastGood.Write(content);
    }

    /// <summary>The teacher deleted the file: there are no classes any more, so the copy is deleted too.</summary>
    private void Forget()
    {
        (classes, accepted) = ([], null);
        if (lastGood.Exists)
            lastGood.Delete();
    }

    /// <summary>It was checked when it was kept. A planet or picture that has gone since must not take all classes with it.</summary>
    private SchoolClass[] ReadKept(byte[] content) =>
        new ClassReader(options.Clock.LocalTimeZone, (_, _) => true, _ => true).Read(Encoding.UTF8.GetString(content));

    /// <summary>
    /// Whether a planet has a game of this build. A service without games beside it can't know, and accepts every planet.
    /// </summary>
    private bool HasBuild(string planet, GameBuild build) => planets.All.Count == 0 ||
        planets.IsListed(planet) && PlanetCatalog.BuildsOf(planet).Any(scene => scene.Build == build);

    private void Tell(FileFlaw flaw, (DateTime SavedAt, long Length) file)
    {
        if (toldFlaw == (flaw.Message, file))
            return;
        toldFlaw = (flaw.Message, file);
        options.Log($"{Name} can't be used, so the classes stay as they were. Look at {flaw.Message}.");
        options.ClassFileBroken(flaw.Text, file.SavedAt);
    }
}
