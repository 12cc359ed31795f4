using System.Collections.Concurrent;
using System.Reflection;
using Tolvik.Engine;

namespace Tolvik.Games.Tests.House;

/// <summary>
/// Builds every scene and every template of the program. A finding is a fault to be mended; where it is meant to be so,
/// <see cref="MeantAttribute"/> on the scene's class says why.
/// </summary>
public class AllScenesTests
{
    [Fact]
    public void Every_scene_is_whole() => Check(
        from scene in Catalog.Scenes.Values select (scene.Attribute.Name, scene.Type), SceneCheck.OfScene);

    [Fact]
    public void Every_template_is_whole() => Check(
        from template in Catalog.Templates select (template.Key, template.Value.Type), SceneCheck.OfTemplate);

    /// <summary>Fails on each finding that the class doesn't excuse, and on each excuse that is left over.</summary>
    internal static void Check(IEnumerable<(string Name, Type Type)> designs, Func<string, Type, List<string>> check)
    {
        var rooms = Rooms.OfTheGame.ToHashSet();
        var found = new ConcurrentBag<string>();
        var used = new ConcurrentDictionary<(string Owner, string Finding), bool>();
        Parallel.ForEach(designs.Where(design => rooms.Contains(design.Type.Assembly)), design =>
        {
            var meant = design.Type.GetCustomAttributes<MeantAttribute>().Where(static excuse => !excuse.InPlay).ToList();
            foreach (var excuse in meant)
                used.TryAdd((design.Type.Name, excuse.Finding), false);
            foreach (var finding in check(design.Name, design.Type))
                if (meant.Find(excuse => finding.Contains(excuse.Finding, StringComparison.Ordinal)) is { } excuse)
                    used[(design.Type.Name, excuse.Finding)] = true;
                else
                    found.Add($"{design.Name}: {finding}");
        });
        foreach (var ((owner, finding), _) in used.Where(static excuse => !excuse.Value))
            found.Add($"{owner}: [Meant(\"{finding}\")] is no longer needed");
        HouseRulesTests.Nothing([.. found.Order(StringComparer.Ordinal)]);
    }
}
