using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests;

public class PlanetArtTests
{
    [Fact]
    public void A_planet_looks_the_same_by_its_listing_as_in_the_list_and_unlike_the_others()
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        Picture[] inList = [.. PlanetCatalog.All.Select(planet => PlanetArt.Of(planet, 200))];
        Assert.Equal(inList, PlanetCatalog.Listings.SelectMany(grade => grade.listPlanetData).Select(data => PlanetArt.Of(data.planetSpriteFileName, 200)));
        Assert.Distinct(inList);
    }
}
