using System.Reflection;
using System.Runtime.Loader;

namespace Tolvik.Engine;

/// <summary>
/// Every scene and template of the program, found by attribute in its assemblies, once a process. They never change,
/// so all running games share them.
/// </summary>
public static class Catalog
{
    private static readonly Lazy<Dictionary<string, Marked<SceneAttribute>>> AllScenes = new(static () => ByName<SceneAttribute>(static scene => scene.Name));
    private static readonly Lazy<Dictionary<string, Marked<TemplateAttribute>>> AllTemplates = new(static () => ByName<TemplateAttribute>(static template => template.Path));

    /// <summary>By name, in alphabetical order.</summary>
    public static IReadOnlyDictionary<string, Marked<SceneAttribute>> Scenes => AllScenes.Value;

    public static IReadOnlyDictionary<string, Marked<TemplateAttribute>> Templates => AllTemplates.Value;

    /// <summary>Every type of the program's own assemblies that can be made and carries the attribute.</summary>
    public static IEnumerable<Marked<T>> With<T>() where T : Attribute => Assemblies().SelectMany(AttributeReader.Find<T>);

    /// <summary>Every type of the program's own assemblies that can be made, derives from this one and has a name that ends so.</summary>
    public static IEnumerable<Type> Kinds<T>(string ending) where T : class =>
        Assemblies().SelectMany(assembly => AttributeReader.Named(assembly, ending))
            .Where(type => type is { IsAbstract: false, ContainsGenericParameters: false } && type.IsSubclassOf(typeof(T)));

    /// <summary>The program's own assemblies.</summary>
    public static IEnumerable<Assembly> Assemblies()
    {
        // An assembly is loaded when it is first used, so this looks for the files: some may not have been used yet.
        foreach (var file in Directory.EnumerateFiles(AppContext.BaseDirectory, "Tolvik*.dll").Order(StringComparer.Ordinal))
        {
            Assembly assembly;
            try
            {
                assembly = AssemblyLoadContext.Default.LoadFromAssemblyPath(file);
            }
            catch (Exception exception) when (exception is BadImageFormatException or IOException)
            {
                GameLog.Warning($"{Path.GetFileName(file)} can't be read: {exception.Message}");
                continue;
            }
            yield return assembly;
        }
    }

    private static Dictionary<string, Marked<T>> ByName<T>(Func<T, string> nameOf) where T : Attribute
    {
        var found = new Dictionary<string, Marked<T>>();
        foreach (var marked in With<T>().OrderBy(marked => nameOf(marked.Attribute), StringComparer.Ordinal))
            if (!found.TryAdd(nameOf(marked.Attribute), marked))
                throw new InvalidOperationException($"Two are named {nameOf(marked.Attribute)}: {found[nameOf(marked.Attribute)].Type} and {marked.Type}");
        return found;
    }
}
