namespace Tolvik.Engine;

/// <summary>A loaded scene: the objects that live and die with it.</summary>
public sealed class Scene(string name, SceneDesign? design)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; } = name;

    /// <summary>The class that built it; null for the place where kept objects live.</summary>
    public SceneDesign? Design { get; } = design;

    public IReadOnlyList<SceneObject> Roots => RootList;
}
