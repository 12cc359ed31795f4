namespace Tolvik.Engine;

/// <summary>
/// Creation, enabling, start and removal. Objects made by a scene or a copy come to life only when that is whole:
/// first all creations, then all enabled handlers; starts follow before the next handlers of a frame.
/// </summary>
internal static class Lifecycle
{
    /// <summary>Brings one component in line with its flags and its object.</summary>
    public static void Refresh(Component component)
    {
        var game = component.Object.Game;
        if (!component.ListedWhenDisabled || !component.IsCreated)
            game.Tree.Changed();
        if (game.Tree.Held > 0)
            return;
        if (component.Object.ActiveInHierarchy && !component.IsCreated)
            Create(component);
        RefreshLive(component);
    }

    /// <summary>After an object's own flag or its parent changed.</summary>
    public static void ActivityChanged(SceneObject top, bool active)
    {
        var game = top.Game;
        game.Tree.Changed();
        if (active == top.ActiveInHierarchy)
            return;
        Mark(top, active);
        if (game.Tree.Held > 0)
            return;
        if (active)
            Wake(top);
        else
            Sleep(top);
    }

    /// <summary>Runs what was held back while these were being made.</summary>
    public static void Wake(params ReadOnlySpan<SceneObject> tops)
    {
        // A handler may move its object out of this list, for instance to keep it across scenes. The next object must still get its turn.
        var family = new List<SceneObject>();
        foreach (var top in tops)
            Gather(top, family);
        foreach (var thing in family)
            for (var i = 0; i < thing.Components.Count && thing.ActiveInHierarchy; i++)
                if (!thing.Components[i].IsCreated)
                    Create(thing.Components[i]);
        foreach (var thing in family)
            for (var i = 0; i < thing.Components.Count && thing.ActiveInHierarchy; i++)
                RefreshLive(thing.Components[i]);
    }

    private static void Gather(SceneObject here, List<SceneObject> family)
    {
        if (!here.ActiveInHierarchy)
            return;
        family.Add(here);
        foreach (var child in here.Children)
            Gather(child, family);
    }

    private static void Mark(SceneObject here, bool active)
    {
        here.ActiveInHierarchy = active;
        foreach (var child in here.Children)
            if (child.Active)
                Mark(child, active);
    }

    private static void Sleep(SceneObject here)
    {
        for (var i = 0; i < here.Components.Count; i++)
        {
            RefreshLive(here.Components[i]);
            if (i < here.Components.Count)
                (here.Components[i] as Behaviour)?.StopAllRoutines();
        }
        for (var i = 0; i < here.ChildCount; i++)
            if (here.Children[i].Active)
                Sleep(here.Children[i]);
    }

    private static void Create(Component component)
    {
        component.IsCreated = true;
        Safely(component.OnCreated);
    }

    private static void RefreshLive(Component component)
    {
        var live = component.ActiveAndEnabled;
        if (component.IsLive == live || !component.IsCreated)
            return;
        component.IsLive = live;
        Safely(live ? component.OnEnabled : component.OnDisabled);
    }

    /// <summary>Start is due before a behaviour's first handler of a frame. False when it has hidden itself in it.</summary>
    public static bool EnsureStarted(Behaviour behaviour)
    {
        if (behaviour.IsStarted)
            return true;
        behaviour.IsStarted = true;
        Safely(behaviour.Start);
        return behaviour.IsLive;
    }

    public static void Condemn(SceneObject thing)
    {
        if (!thing.Destroyed)
            thing.Game.Condemned.Add(thing);
    }

    public static void Condemn(Component component)
    {
        if (!component.Destroyed)
            component.Object.Game.Condemned.Add(component);
    }

    public static void RemoveCondemned(RunningGame game)
    {
        // A handler may condemn more while these go.
        for (var i = 0; i < game.Condemned.Count; i++)
            if (game.Condemned[i] is SceneObject thing)
                Remove(thing);
            else
                Remove((Component)game.Condemned[i]);
        game.Condemned.Clear();
    }

    public static void Remove(SceneObject thing)
    {
        if (thing.Destroyed)
            return;
        if (thing.ActiveInHierarchy)
        {
            Mark(thing, false);
            Sleep(thing);
        }
        MarkDestroyed(thing);
        thing.Detach();
    }

    private static void MarkDestroyed(SceneObject here)
    {
        for (var i = 0; i < here.ChildCount; i++)
            MarkDestroyed(here.Children[i]);
        for (var i = 0; i < here.Components.Count; i++)
            Bury(here.Components[i]);
        here.Destroyed = true;
    }

    private static void Remove(Component component)
    {
        if (component.Destroyed)
            return;
        if (component.IsLive)
        {
            component.IsLive = false;
            Safely(component.OnDisabled);
        }
        (component as Behaviour)?.StopAllRoutines();
        component.Object.Drop(component);
        Bury(component);
    }

    private static void Bury(Component component)
    {
        if (component.Destroyed)
            return;
        if (component.IsCreated)
            Safely(component.OnDestroyed);
        component.Destroyed = true;
    }

    /// <summary>A handler that throws is logged; the others go on.</summary>
    public static void Safely(Action handler)
    {
        try
        {
            handler();
        }
        catch (Exception exception)
        {
            GameLog.Error(exception);
        }
    }
}
