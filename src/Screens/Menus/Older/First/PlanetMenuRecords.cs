/*
 * Shapes the service's reply as nested lists of systems, planets and subjects, from which
 * GameManagerPlanetMenu draws the stars by planet id.
 */
namespace Tolvik.Screens.Menus;

/// <summary>The first planet menu's user map: systems with their planets, and nothing about the player.</summary>
public sealed class JsonResponsePlanetMenu00
{
    public string? status { get; set; }
    public List<ResponseDataPlanetMenu00>? data { get; set; }
}

public sealed class ResponseDataPlanetMenu00
{
    public string? system_id { get; set; }
    public string? name { get; set; }
    /// <summary>
    /// Null counts as no planets when the stars are drawn.
    /// </summary>
    public List<ResponsePlanetPlanetMenu00>? planets { get; set; }
}

public sealed class ResponsePlanetPlanetMenu00
{
    public string? planet_id { get; set; }
    public string? name { get; set; }
    public string? description { get; set; }
    /// <summary>
    /// Where an id occurs more than once, the menu takes the highest: 1 and 3 give 3.
    /// </summary>
    public int star { get; set; }
    public List<ResponseSubjectPlanetMenu00>? subjects { get; set; }
    public string? enable { get; set; }
}

public sealed class ResponseSubjectPlanetMenu00
{
    public string? id { get; set; }
    public string? code { get; set; }
}
