namespace Tolvik.Engine;

/// <summary>What stays the same when an object gets another parent.</summary>
public enum Keep
{
    /// <summary>Its place on screen.</summary>
    World,

    /// <summary>Its position, rotation and scale as seen from the parent.</summary>
    Local,
}

/// <summary>
/// A thing in a scene: a name, a place, children in order, and components. Names and the order of children carry meaning
/// in this game, so a copy keeps its template's name, and a new child always comes last.
/// </summary>
public sealed partial class SceneObject
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private string? layer;
    private bool active = true;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Game = RunningGame.Current;
        if (parent is null)
            Game.Scenes.AddRoot(this);
        else
            Attach(parent);
        ActiveInHierarchy = ParentIsActive;
    }

    private SceneObject(RunningGame game, string name)
    {
        Name = name;
        Game = game;
        active = false;
    }

    internal RunningGame Game { get; }

    /// <summary>The scene that this object dies with; null while it has a parent.</summary>
    internal Scene? RootOf { get; set; }

    public string Name { get; set; }

    /// <summary>A word by which others find this object.</summary>
    public string Tag { get; set; } = "";

    internal const string DefaultLayer = "Default";

    /// <summary>Which cameras draw this: its own layer, else its parent's.</summary>
    public string Layer
    {
        get => layer ?? Parent?.Layer ?? DefaultLayer;
        set
        {
            layer = value;
            Game.Tree.Changed();
        }
    }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public int ChildCount => children.Count;

    public IReadOnlyList<Component> Components => components;

    /// <summary>True once the object is gone for good; ask with <see cref="Existence.Exists(SceneObject?)"/>.</summary>
    public bool Destroyed { get; internal set; }

    /// <summary>The top of this object's tree.</summary>
    public SceneObject Root => Parent?.Root ?? this;

    public bool IsPartOf(SceneObject whole) => this == whole || Parent?.IsPartOf(whole) == true;

    /// <summary>The object's own flag. Whether it can be seen also depends on its ancestors.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || !Usable("show or hide"))
                return;
            active = value;
            Lifecycle.ActivityChanged(this, ParentIsActive);
        }
    }

    /// <summary>This object and all its ancestors are active.</summary>
    public bool ActiveInHierarchy { get; internal set; }

    internal bool ParentIsActive => Parent is null ? RootOf is not null && active : Parent.ActiveInHierarchy && active;

    public void Show() => Active = true;

    public void Hide() => Active = false;

    /// <summary>Plays particles or a motion that start when their object is shown, also when it is shown already.</summary>
    public void Replay()
    {
        Hide();
        Show();
    }

    /// <summary>A child by its place in order. Where there is none, a loose object that does nothing.</summary>
    public SceneObject Child(int index)
    {
        if (index >= 0 && index < children.Count)
            return children[index];
        GameLog.Warning($"{Name} has no child {index}");
        return new(Game, "(missing)");
    }

    /// <summary>A descendant by its path of names, "Panel/Title"; hidden ones included. Null where there is none.</summary>
    public SceneObject? Find(string path)
    {
        var here = this;
        foreach (var name in path.Split('/'))
        {
            here = here.children.Find(child => child.Name == name);
            if (here is null)
                return null;
        }
        return here;
    }

    /// <summary>Place among the siblings; moving there reorders them.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            if (!siblings.Remove(this))
                return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Game.Tree.Changed();
        }
    }

    private List<SceneObject> Siblings => Parent?.children ?? RootOf?.RootList ?? [];

    /// <summary>Moves this object under another, as its last child. Null makes it a root of the open scene.</summary>
    public void SetParent(SceneObject? parent, Keep keep)
    {
        if (!Usable("move") || parent is { Destroyed: true })
            return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this)
            {
                GameLog.Error($"{Name} can't move under itself");
                return;
            }
        var (position, turn, size) = (Position, WorldTurn, WorldScale);
        Detach();
        if (parent is null)
            Game.Scenes.AddRoot(this);
        else
            Attach(parent);
        MarkMoved();
        if (keep == Keep.World)
            PlaceInWorld(position, turn, size);
        Lifecycle.ActivityChanged(this, ParentIsActive);
    }

    /// <summary>
    /// A whole copy with the same name, as the last child of <paramref name="parent"/> (or beside this object). It comes
    /// to life inside this call, so its caller may set it up on the next line.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null) => Copier.Copy(this, parent ?? Parent);

    internal void TakeLooks(SceneObject source)
    {
        (Tag, layer) = (source.Tag, source.layer);
        (position, angles, scale) = (source.position, source.angles, source.scale);
        MarkMoved();
    }

    internal void Attach(SceneObject parent)
    {
        Parent = parent;
        parent.children.Add(this);
        Game.Tree.Changed();
    }

    internal void Detach()
    {
        Siblings.Remove(this);
        Parent = null;
        RootOf = null;
        Game.Tree.Changed();
    }

    /// <summary>Gone at the end of this frame; its handlers still run until then.</summary>
    public void Destroy() => Lifecycle.Condemn(this);

    public void Destroy(float afterSeconds) => Game.DelayedCalls.Add(this, Destroy, afterSeconds, 0);

    /// <summary>Gone when this call returns.</summary>
    public void DestroyNow() => Lifecycle.Remove(this);

    public void DestroyChildren()
    {
        foreach (var child in children)
            child.Destroy();
    }

    internal bool Usable(string wish)
    {
        if (!Destroyed)
            return true;
        GameLog.Warning($"{Name} is destroyed: can't {wish} it");
        return false;
    }

    /// <summary>An object outside every scene, never active, on which a component that nobody placed can stand.</summary>
    internal static SceneObject Loose(Component component)
    {
        var loose = new SceneObject(RunningGame.Current, "(loose)");
        loose.components.Add(component);
        return loose;
    }

    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";
}
