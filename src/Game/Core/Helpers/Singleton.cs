using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// A behaviour of which there is one, across all scenes: taken from the scene that holds it, or made on first use. Copies
/// that later scenes bring along go at once.
/// </summary>
public abstract class Singleton<T> : Behaviour where T : Singleton<T>, new()
{
    private static readonly Shared<T?> _instance = new(() => null);
    private static readonly Shared<bool> applicationIsQuitting = new(() => false);

    /// <summary>Null only once the game has begun to end.</summary>
    public static T? Instance
    {
        get
        {
            if (applicationIsQuitting.Value)
            {
                GameLog.Warning($"[Singleton] Instance '{typeof(T)}' already destroyed on application quit. Won't create again - returning null.");
                return null;
            }
            return _instance.Value ??= Find() ?? Make();
        }
    }

    /// <summary>In place of the creation handler; it also runs on a copy that is about to go.</summary>
    protected virtual void OnAwake() { }

    protected sealed override void OnCreated()
    {
        if (_instance.Value is null)
        {
            _instance.Value = Find() ?? (T)this;
            RunningGame.Current.Quitting.Add(static () => applicationIsQuitting.Value = true);
        }
        if (_instance.Value != this)
            Object.Destroy();
        SceneLoader.KeepAcrossScenes(Object);
        OnAwake();
    }

    private static T? Find()
    {
        var all = Finder.All<T>().ToArray();
        if (all.Length > 1)
            GameLog.Error("[Singleton] Something went really wrong  - there should never be more than 1 singleton! Reopening the scene might fix it.");
        else if (all.Length == 1)
            GameLog.Debug("[Singleton] Using instance already created: " + all[0].Name);
        return all.FirstOrDefault();
    }

    private static T Make()
    {
        var made = new SceneObject("SINGLETON_" + typeof(T)).Add<T>();
        GameLog.Debug($"[Singleton] {typeof(T)} was needed, so {made.Name} was made; it survives scene changes.");
        return made;
    }
}

/// <summary>A behaviour of which a scene holds one. It is found, never made, and forgotten with its scene.</summary>
public abstract class SingletonForScene<T> : Behaviour where T : SingletonForScene<T>
{
    private static readonly Shared<T?> _instance = new(() => null);

    /// <summary>Null in a scene without one.</summary>
    public static T? Instance => _instance.Value ??= Finder.First<T>();

    protected virtual void OnAwake() { }

    protected override void OnCreated()
    {
        if (_instance.Value is null)
            _instance.Value = Instance;
        else if (_instance.Value != this)
            Object.Destroy();
        OnAwake();
    }

    protected override void OnDestroyed() => _instance.Value = null;
}
