namespace Tolvik.Engine;

public sealed partial class SceneObject
{
    /// <summary>The widget and the panel that this object carries, if any: asked for every object in every frame.</summary>
    internal Widget? Widget { get; private set; }
    internal Panel? Panel { get; private set; }

    /// <summary>
    /// Adds a component. In play its creation runs inside this call; while a scene or a copy is being made, when that is
    /// whole.
    /// </summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        if (!Usable("extend"))
            return component;
        Carry(component);
        Lifecycle.Refresh(component);
        return component;
    }

    internal void Carry(Component component)
    {
        component.Object = this;
        component.HasObject = true;
        components.Add(component);
        if (component is Widget widget)
            Widget ??= widget;
        if (component is Panel panel)
            Panel ??= panel;
        Game.Tree.Changed();
    }

    internal void Drop(Component component)
    {
        components.Remove(component);
        if (Widget == component)
            Widget = Find<Widget>();
        if (Panel == component)
            Panel = Find<Panel>();
        Game.Tree.Changed();
    }

    /// <summary>The first component of a kind on this object, or null.</summary>
    public T? Find<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;
        return null;
    }

    public bool Has<T>() where T : class => Find<T>() is not null;

    /// <summary>
    /// The first component of a kind on this object; where there is none, a loose one that does nothing, so that a scene
    /// may leave out an optional part.
    /// </summary>
    public T Get<T>() where T : Component, new()
    {
        if (Find<T>() is { } found)
            return found;
        GameLog.Debug($"{Name} has no {typeof(T).Name}");
        return new T();
    }

    /// <summary>The first component of a kind, added if there is none.</summary>
    public T Need<T>() where T : Component, new() => Find<T>() ?? Add<T>();

    public IEnumerable<T> All<T>() where T : class => components.OfType<T>();

    /// <summary>The first on this object or below it, in hierarchy order.</summary>
    public T? FindInChildren<T>(bool hiddenToo = false) where T : class => AllInChildren<T>(hiddenToo).FirstOrDefault();

    /// <summary>All on this object and below it, in hierarchy order.</summary>
    public IEnumerable<T> AllInChildren<T>(bool hiddenToo = false) where T : class
    {
        if (!hiddenToo && !ActiveInHierarchy)
            yield break;
        foreach (var component in components.ToArray())
            if (component is T found)
                yield return found;
        foreach (var child in children.ToArray())
            foreach (var found in child.AllInChildren<T>(hiddenToo))
                yield return found;
    }

    /// <summary>The first on this object or above it.</summary>
    public T? FindInParents<T>() where T : class
    {
        for (var here = this; here is not null; here = here.Parent)
            if (here.Find<T>() is { } found)
                return found;
        return null;
    }
}
