/*
 * Tries each developer scene the way a person would: opened from the list, with its buttons tapped
 * one after another, and left by its back button. A second test checks that the loader refuses
 * these scenes on a stage whose game was entered without the development setup. Both take the
 * scenes from the catalog by their ToolAttribute, so a new tool is covered as soon as it bears
 * one.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>The scenes for developers: whoever wants to try something isn't stopped by the tool.</summary>
public class EveryToolTests
{
    private const string List = "AllScenes";

    public static TheoryData<string> Tools => [.. Found.Where(static name => name != List)];

    private static IEnumerable<string> Found =>
        from scene in Catalog.Scenes.Values where scene.Attribute is ToolAttribute select scene.Attribute.Name;

    [Theory, MemberData(nameof(Tools))]
    public async Task It_opens_from_the_list_answers_every_control_and_leads_back(string name)
    {
        await using var place = await ToolPlace.Open(List);
        var stage = place.Stage.Tap("group Tools").Seconds(1);
        place.ScrollTo(name);
        stage.Tap(name).Until(() => stage.SceneName == name).Seconds(1);
        foreach (var control in Controls())
        {
            // Opens the scene anew, since the last control may have opened something that covers this one.
            stage.Open(name).Seconds(1);
            // A button that is gone or disabled after the scene was opened anew is passed over.
            if (Finder.Named(control) is { } thing && thing.Find<Collider>() is { Enabled: true })
                stage.Tap(thing).Seconds(0.5f);
        }
        stage.Open(name).Seconds(1);
        stage.Tap("frame/back").Until(() => stage.SceneName == List);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Only_the_development_build_opens_one()
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        // Uses Found rather than Tools, so that the list itself is checked too.
        Assert.DoesNotContain(Found, SceneLoader.CanLoad);
    }

    /// <summary>
    /// Leaves out "back", which would leave the scene; the test taps it at the end.
    /// </summary>
    private static string[] Controls() =>
        [.. Finder.All<Button>().Select(static button => button.Name).Where(static name => name != "back").Distinct()];
}
