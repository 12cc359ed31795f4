using System.Numerics;

namespace Tolvik.Engine;

/// <summary>What stands where in a scene, and which control calls what. It reads like a list.</summary>
public abstract class SceneDesign : TemplateDesign
{
    /// <summary>The attribute that this scene was opened by: one class may build several scenes.</summary>
    public SceneAttribute Attribute { get; internal set; } = null!;

    /// <summary>Upright unless a scene turns the screen.</summary>
    public virtual Vector2 StageSize => new(1080, 1920);

    /// <summary>Lets another design build this scene, under this one's name.</summary>
    protected void BuildAs(SceneDesign design)
    {
        design.Attribute = Attribute;
        design.BuildInto(Here);
    }

    internal void BuildScene()
    {
        var root = new SceneObject("UI Root");
        // Comes first, so that the parts know their place in the world while they are built.
        root.Add<InterfaceRoot>().Fit();
        BuildInto(root);
    }
}

/// <summary>
/// The top of an interface: below it lengths are interface units. It is the parent for panels made in play, found as the
/// first object that carries this.
/// </summary>
public sealed class InterfaceRoot : Component
{
    public int ManualWidth { get; set; } = 1080;

    public int ManualHeight { get; set; } = 1920;

    /// <summary>Its width fills the screen, whatever becomes of its height; else the other way round.</summary>
    public bool FitsWidth
    {
        get;
        set
        {
            field = value;
            if (IsCreated)
                Fit();
        }
    }

    protected internal override void OnCreated() => Fit();

    internal void Fit()
    {
        var stage = Object.Game.StageSize;
        Object.LocalScale = new((FitsWidth ? stage.X / ManualWidth : stage.Y / ManualHeight) / Camera.UnitsPerWorld);
    }
}

/// <summary>An object tree that is made as often as it is needed.</summary>
public abstract class TemplateDesign : Composer
{
    /// <summary>
    /// Called with <see cref="Composer.Here"/> set to the top object: of a template the new copy, which bears its name, of a
    /// scene the interface root.
    /// </summary>
    protected abstract void Build();

    internal void BuildInto(SceneObject top)
    {
        using (Inside(top))
            Build();
    }
}

/// <summary>Makes objects from the packed templates.</summary>
public static class Templates
{
    public static bool Has(string path) => Catalog.Templates.ContainsKey(path);

    /// <summary>
    /// A new object tree, alive when this returns, so that the caller may set it up on the next line. Null, and a line in
    /// the log, where no template has this path.
    /// </summary>
    public static SceneObject? Make(string path, SceneObject? parent = null)
    {
        if (!Catalog.Templates.TryGetValue(path, out var template))
        {
            GameLog.Error($"There is no template {path}");
            return null;
        }
        var tree = RunningGame.Current.Tree;
        tree.Held++;
        SceneObject top;
        try
        {
            top = new(path[(path.LastIndexOf('/') + 1)..], parent);
            ((TemplateDesign)Activator.CreateInstance(template.Type, nonPublic: true)!).BuildInto(top);
        }
        finally
        {
            tree.Held--;
        }
        if (tree.Held == 0)
            Lifecycle.Wake(top);
        return top;
    }

    /// <summary>The behaviour that a template's top object carries.</summary>
    public static T? Make<T>(string path, SceneObject? parent = null) where T : Component => Make(path, parent)?.Find<T>();
}
