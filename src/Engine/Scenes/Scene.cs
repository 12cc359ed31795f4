namespace Tolvik.Engine;

/// <summary>A loaded scene: the objects that live and die with it.</summary>
public sealed class Scene(string name)
{
    internal readonly List<SceneObject> RootList = [];

    public string Name { get; } = name;

    public IReadOnlyList<SceneObject> Roots => RootList;
}
