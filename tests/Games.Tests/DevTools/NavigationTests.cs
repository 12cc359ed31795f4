using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.DevTools;

public class NavigationTests
{
    private const string Prototypes = "protoNavigation", ByGrade = "Tool.Navigation";

    public static TheoryData<string> Grades => [.. PlanetCatalog.All.Select(static planet => planet.Grade).Distinct()];

    [Fact]
    public Task Every_prototype_asks_its_first_question() => OpenAll(Prototypes);

    [Theory, MemberData(nameof(Grades))]
    public Task Every_game_of_a_grade_asks_its_first_question(string grade) => OpenAll(ByGrade, "tab " + grade);

    private static async Task OpenAll(string menu, string? tab = null)
    {
        await using var place = await ToolPlace.Open(menu);
        var stage = place.Stage;
        foreach (var game in Turn())
        {
            Turn();
            place.ScrollTo(game);
            stage.Tap(game).Until(() => stage.SceneName == game, game);
            PendingResults.Latest = null;
            Assert.True(new Playthrough(stage).ReachQuestion(), game);
            Assert.Equal(menu, DataManager.MenuOfGame);
        }
        Assert.Empty(stage.Errors);

        string[] Turn()
        {
            stage.Open(menu).Seconds(0.3f);
            if (tab is not null)
                stage.Tap(tab);
            return [.. Finder.All<Button>().Select(static button => button.Name).Where(Catalog.Scenes.ContainsKey)];
        }
    }
}
