using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>A bundle on its way. Ask it once a frame, or wait for it in a routine.</summary>
public sealed class BundleLoad : IAwaited
{
    private readonly string address;
    private readonly int version;
    private WebRequest? request;

    internal BundleLoad(string address, int version)
    {
        (this.address, this.version) = (address, version);
        Coroutiner.StartCoroutine(Run());
    }

    public bool IsDone { get; private set; }

    /// <summary>How much has arrived, from 0 to 1.</summary>
    public float Progress => IsDone ? 1 : request?.Progress ?? 0;

    /// <summary>Why there is no bundle; null when there is one.</summary>
    public string? Error { get; private set; }

    /// <summary>Open already; null until it has come, and when it can't be had.</summary>
    public ContentBundle? Bundle { get; private set; }

    bool IAwaited.IsOver => IsDone;

    public static implicit operator Wait(BundleLoad load) => Wait.Until(() => load.IsDone);

    /// <summary>Gives up. What was fetched so far is forgotten.</summary>
    public void Abort()
    {
        if (IsDone)
            return;
        End(null, "Aborted");
        request?.Abort();
    }

    private IEnumerator<Wait> Run()
    {
        if (BundleCache.FolderOf(address, version) is not { } folder)
        {
            End(null, $"\"{address}\" names no bundle");
            yield break;
        }
        var isHere = false;
        if (Directory.Exists(folder))
            yield return Beside(() => isHere = BundleFile.IsSound(folder) || Discard(folder));
        if (!isHere && !IsDone)
        {
            request = WebRequest.Get(address);
            yield return request;
            if (!IsDone && request.Error is { } error)
                End(null, error);
            var (bytes, draft) = (request.Bytes, folder + ".draft");
            if (!IsDone)
                yield return Beside(() =>
                {
                    // In a restored data folder these folders may be read-only, which this mends.
                    var versions = Path.GetDirectoryName(folder)!;
                    OwnerOnly.MakeFolder(Path.GetDirectoryName(versions)!);
                    OwnerOnly.MakeFolder(versions);
                    Discard(draft);
                    BundleFile.Unpack(bytes, draft);
                    Discard(folder);
                    Directory.Move(draft, folder);
                });
        }
        if (!IsDone)
            End(new(folder), null);
    }

    /// <summary>Works on files while the game goes on; what goes wrong ends the load.</summary>
    private Wait Beside(Action work)
    {
        var isOver = false;
        Engine.Beside.Run(() =>
        {
            work();
            return Task.FromResult(true);
        }, (_, exception) =>
        {
            isOver = true;
            if (exception is not null)
                End(null, exception.Message);
        });
        return Wait.Until(() => isOver);
    }

    /// <summary>Deletes the folder. Always returns false: the bundle is no longer here.</summary>
    private static bool Discard(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        return false;
    }

    private void End(ContentBundle? bundle, string? error)
    {
        if (IsDone)
            return;
        (IsDone, Bundle, Error) = (true, bundle, error);
        if (error is not null)
            GameLog.Warning($"The bundle {address} can't be had: {error}");
        bundle?.Open();
    }
}

/// <summary>A bundle that lies in the cache: while it is open, its content comes before that of the program.</summary>
public sealed class ContentBundle(string folder)
{
    private string[] released = [];

    public string Folder => folder;

    /// <summary>The scenes that it opens.</summary>
    public IReadOnlyList<string> Scenes { get; } = GradeContent.ReadScenes(Path.Join(folder, BundleFile.Scenes));

    public void Open()
    {
        RunningGame.Current.Content.Open(folder);
        released = [.. released, .. Scenes.Where(scene => Catalog.Scenes.ContainsKey(scene) && !SceneLoader.CanLoad(scene))];
        SceneLoader.Release(released);
    }

    /// <summary>Closes it. Pictures and sounds that somebody still holds go on working.</summary>
    public void Unload()
    {
        RunningGame.Current.Content.Close(folder);
        SceneLoader.Withhold(released);
        released = [];
    }
}
