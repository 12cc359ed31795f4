using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus;
using Tolvik.Stage;

namespace Tolvik.Games.Tests;

/// <summary>The way from the planet menu into each game and back, for a child who has played nothing yet.</summary>
public class EveryPlanetTests
{
    public static TheoryData<string> Planets => [.. PlanetCatalog.All.Select(planet => planet.Id)];

    [Theory]
    [MemberData(nameof(Planets))]
    public async Task A_planet_opens_from_the_menu_in_its_grade_and_has_its_star_afterwards(string id)
    {
        var planet = PlanetCatalog.Find(id)!;
        await using var open = await OpenMenu.Start(hasDemoPlayers: false);
        var stage = open.Enter(await open.NewChild("Ada", planet.Grade));
        stage.GoToPlanet(id);
        Assert.Equal((id, 0), (open.Front, Stars()));
        Assert.Equal(planet.SceneName, open.Play());
        var played = new Playthrough(stage).Play();

        stage.LeaveResult().WaitForPlay();
        Assert.Equal((id, played.Stars), (open.Front, Stars()));
        Assert.NotEqual(0, played.Stars);
        Assert.Empty(stage.Errors);

        static int Stars() => Finder.All<Sprite>().Count(star => star is { Name: "gold", CanBeSeen: true });
    }
}
