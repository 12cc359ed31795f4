using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Startup;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Games.Tests;

/// <summary>From the first picture to a game and back, as the program is put together: nothing is set up by hand.</summary>
public sealed class MainRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-road-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(false, false), InlineData(true, false), InlineData(false, true)]
    public async Task A_child_plays_a_planet_and_finds_its_new_stars_in_the_list(bool isLeftOut, bool isResultLost)
    {
        var (planet, isLosing) = (PlanetCatalog.Find("215")!, isResultLost);
        await using var service = await LocalService.Start(new()
        {
            DataFolder = folder, Seed = 1, Faults = path => isLosing && path.EndsWith("result", StringComparison.Ordinal) ? new("", 500) : null,
        });
        using var stage = new PlayStage(
            dataFolder: folder, settings: new Dictionary<string, string>(service.GameSettings) { ["left_out_grades"] = isLeftOut ? planet.Grade : "" });
        stage.Open(SceneLoader.NameOf(0)).Until(() => stage.Shows("Demo"));
        for (var turns = 0; turns < PlanetCatalog.All.Count && !stage.Shows(planet.Title); turns++)
            stage.Tap("next");
        Assert.Equal((true, !isLeftOut), (Stars() < 5, SceneLoader.CanLoad(planet.SceneName)));

        stage.Tap("play").Until(() => stage.SceneName == planet.SceneName);
        var played = new Playthrough(stage).Play();
        Assert.Equal(!isResultLost, played.IsStored);
        isLosing = false;
        // A page without a button goes on wherever it is tapped.
        for (var taps = 0; taps < 8 && stage.SceneName == planet.SceneName; taps++)
            stage.Tap(WayOn()?.MiddleOnStage ?? new(0, 900)).Seconds(6);

        Assert.Equal(GameSetting.SCENE_OF_PLANET_SELECTION_MENU, stage.SceneName);
        Assert.Equal(5, Stars());
        Assert.True(stage.Shows(planet.Title));

        int Stars() => stage.Find<SceneList>().stars.Count(star => star.Active);

        static SceneObject? WayOn() => new[] { "Button_OK", "done", "home", "menu", "leave" }.Select(name => Finder.Named(name)).FirstOrDefault(button => button is not null);
    }
}
