namespace Tolvik.Game.Core;

/// <summary>Which scene plays a planet, and its picture in the menus.</summary>
public class PlanetData
{
    public int planetID;
    public string planetSceneName = "";
    public string planetSpriteFileName = "";
}

/// <summary>The planets of one grade.</summary>
public class PlanetListing
{
    public GameSetup.GameGrade planetGrade;
    public List<PlanetData> listPlanetData = [];
}
