namespace Tolvik.Engine;

/// <summary>
/// Names a scene. The class below it says what stands where. Scenes are found by this attribute; nothing else lists them.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public class SceneAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>The place among scenes that some code goes by; −1 for none.</summary>
    public int Index { get; init; } = -1;

    /// <summary>Whether it can be opened here and now.</summary>
    public virtual bool IsOffered => true;
}

/// <summary>Names a packed template, such as "Prefabs/Blocker".</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
