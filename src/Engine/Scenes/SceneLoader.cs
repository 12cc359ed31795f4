namespace Tolvik.Engine;

/// <summary>
/// Opens scenes by name. A load takes effect between two frames: the caller's next lines still run, and still find its
/// objects.
/// </summary>
public static class SceneLoader
{
    private static Scenes Scenes => RunningGame.Current.Scenes;

    /// <summary>The scene that new objects belong to.</summary>
    public static string ActiveName => Scenes.Active.Name;

    public static int ActiveIndex => Catalog.Scenes.TryGetValue(ActiveName, out var entry) ? entry.Attribute.Index : -1;

    /// <summary>Replaces all open scenes.</summary>
    public static SceneLoad Load(string name) => Scenes.Ask(name, SceneLoad.Kind.Replace);

    public static SceneLoad Load(int index) => Load(NameOf(index));

    /// <summary>Opens the scene anew.</summary>
    public static SceneLoad Reload() => Load(ActiveName);

    /// <summary>Opens a scene beside the ones that are open.</summary>
    public static SceneLoad LoadBeside(string name) => Scenes.Ask(name, SceneLoad.Kind.Beside);

    public static SceneLoad Unload(string name) => Scenes.Ask(name, SceneLoad.Kind.Unload);

    public static bool IsOpen(string name) => Scenes.Loaded.Exists(scene => scene.Name == name);

    /// <summary>Whether a scene of this name can be opened now.</summary>
    public static bool CanLoad(string name) => Catalog.Scenes.GetValueOrDefault(name) is { Attribute.IsOffered: true } && !Scenes.Withheld.Contains(name);

    /// <summary>Takes scenes out of reach until <see cref="Release"/>, as for content that isn't there yet.</summary>
    public static void Withhold(IEnumerable<string> names) => Scenes.Withheld.UnionWith(names);

    public static void Release(IEnumerable<string> names) => Scenes.Withheld.ExceptWith(names);

    /// <summary>Called with the name after every scene load.</summary>
    public static Handlers<string> Loaded => Scenes.LoadedHandlers;

    /// <summary>Keeps an object, with all below it, across scenes.</summary>
    public static void KeepAcrossScenes(SceneObject thing) => Scenes.Keep(thing);

    public static string NameOf(int index) =>
        Catalog.Scenes.Values.FirstOrDefault(entry => entry.Attribute.Index == index)?.Attribute.Name ?? $"scene {index}";
}

/// <summary>A load that was asked for. It can be waited for in a routine.</summary>
public sealed class SceneLoad : IAwaited
{
    internal enum Kind { Replace, Beside, Unload }

    internal SceneLoad(string name, Kind what) => (Name, What) = (name, what);

    internal Kind What { get; }

    public string Name { get; }

    public bool IsDone { get; internal set; }

    /// <summary>Set when no scene of that name could be opened: the open ones then stay.</summary>
    public bool Failed { get; internal set; }

    bool IAwaited.IsOver => IsDone || Failed;

    public static implicit operator Wait(SceneLoad load) => Wait.Until(() => ((IAwaited)load).IsOver);
}
